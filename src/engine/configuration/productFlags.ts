import { buildSettings } from '@/platform/buildSettings';
import { appConfigCache } from './appConfigCache';

export const KESTRA_PRODUCT_CODE = buildSettings.kestraProductCode;
export const HARBROOK_PRODUCT_CODE = buildSettings.harbrookProductCode;

/**
 * The card products that wallet and top-up features are offered for, or not. Nothing asks for
 * `enableApplePay`: it is for phones of another system.
 */
export const FeatureConfig = {
  enableApplePay: true,
  pirelCardCodes: buildSettings.pirelProductCodes,
  masterCardCodes: buildSettings.masterCardProductCodes,
  allowFomoPayPirelCardCodes: buildSettings.cardTopUpProductCodes,
  unionPayCardCodes: buildSettings.unionPayProductCodes,
};

/** A card chosen in an application; its product code is its own or that of its first product. */
export type AppliedCard = {
  productCode?: string | null;
  productList?: readonly { productCode?: string | null }[] | null;
};

type ProductCode = string | null | undefined;
type AppliedCards = readonly AppliedCard[] | null | undefined;

/** The Kestra card can be switched off by the server at any time. */
export const isKestraEnabled = (): boolean => String(appConfigCache.get().openKestraCard) !== '0';

export const isKestraProductCode = (code: ProductCode): boolean =>
  isKestraEnabled() && code === KESTRA_PRODUCT_CODE;

export const isKestraApplyCard = (cards: AppliedCards): boolean =>
  someProductCode(cards, isKestraProductCode);

/** No build overrides the Harbrook checks. */
export const getHarbrookDevOverride = (): boolean => false;

export const setHarbrookDevOverride = (_flag: boolean): void => {};

export const isHarbrookProductCode = (code: ProductCode): boolean =>
  getHarbrookDevOverride() || code === HARBROOK_PRODUCT_CODE;

export const isHarbrookApplyCard = (cards: AppliedCards): boolean =>
  getHarbrookDevOverride() || someProductCode(cards, isHarbrookProductCode);

function someProductCode(cards: AppliedCards, matches: (code: ProductCode) => boolean): boolean {
  return (cards ?? []).some((card) =>
    matches(card.productCode ?? card.productList?.[0]?.productCode),
  );
}
