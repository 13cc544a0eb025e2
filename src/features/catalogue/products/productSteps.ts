import type { ApplyCardProduct } from '@/engine/store/records/applicationRecords';
import { buildSettings } from '@/platform/buildSettings';
import { type CatalogueItem, isZenthe } from './productList';

/** What a tap in the product list leads to. */
export type ProductStep =
  | { kind: 'outside'; address: string | undefined }
  | { kind: 'premium' }
  | { kind: 'detail'; url: string | undefined; cardName?: string }
  /** The product is applied for alone. */
  | { kind: 'apply' }
  /** Further cards are offered with it. */
  | { kind: 'addOns' };

const isPremium = ({ vipFlag }: ApplyCardProduct) => vipFlag === 1;

/** Some products are applied for on the web site of a partner. */
const isExternal = ({ applyLink, productCode }: ApplyCardProduct) =>
  Boolean(applyLink) && productCode === buildSettings.externalProductCode;

/** A tap on the card: whoever wants to know more. */
export function learnMoreStep(item: CatalogueItem): ProductStep {
  if (isZenthe(item) || isExternal(item)) return { kind: 'outside', address: item.appLink };
  if (isPremium(item)) return { kind: 'premium' };
  return { kind: 'detail', url: item.appLink, cardName: item.channelCardName };
}

/** A tap on its button. The first rule that fits counts. */
export function applyStep(item: CatalogueItem): ProductStep {
  if (isZenthe(item)) return { kind: 'outside', address: item.appLink };
  const { applyLink, appLink, productFaceList, recommend } = item;
  if (isExternal(item)) return { kind: 'outside', address: applyLink };
  if (applyLink) return { kind: 'detail', url: applyLink };
  if (isPremium(item)) return { kind: 'premium' };
  if (productFaceList?.length) return { kind: 'detail', url: appLink && faceChoicePage(appLink) };
  if (recommend === 0) return { kind: 'apply' };
  return { kind: 'addOns' };
}

/** The page on which a product's card face is chosen stands beside its detail page. */
export function faceChoicePage(appLink: string): string {
  return appLink
    .replace('/card-detail/visa-corvel-limited', '/equity')
    .replace('/card-detail/visa-corvel', '/equity');
}
