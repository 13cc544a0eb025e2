import type { ApplyCardProduct } from '@/engine/store/records/applicationRecords';
import { buildSettings } from '@/platform/buildSettings';

/** The maker's other card, which is applied for on a web site of its own. */
export type ZentheTile = {
  channelCardType: 'zenthe';
  channelCardName: string;
  channelCardDescribe: string;
  appLink: string;
};

export type CatalogueItem = ApplyCardProduct | ZentheTile;

export const isZenthe = (item: CatalogueItem): item is ZentheTile =>
  item.channelCardType === 'zenthe';

/** At most one criterion narrows the list. */
export type ProductFilter = { name: FilterName; value: string };
export type FilterName = 'cardIssuer' | 'cardType' | 'cardFollowingBenefits';

export type Catalogue = { featured: ApplyCardProduct[]; more: ApplyCardProduct[] };

/** How the answer is laid out. A product that is neither featured nor not isn't shown. */
export function arrangeProducts(products: readonly ApplyCardProduct[]): Catalogue {
  return {
    featured: products.filter(({ suggestFlag }) => suggestFlag === 1),
    more: products.filter(({ suggestFlag }) => suggestFlag === 0 || suggestFlag === undefined),
  };
}

/** The other card belongs to the whole list, and to whatever else its sister card is in. */
export function hasZentheTile(
  { featured, more }: Catalogue,
  filter: ProductFilter | undefined,
  showZenthe: number,
): boolean {
  if (!showZenthe || featured.length + more.length === 0) return false;
  return !filter || [...featured, ...more].some(({ channelCardName }) => isPirel(channelCardName));
}

const pirelNames = ['Pirel', buildSettings.pirelChineseName].filter(Boolean);

const isPirel = (name = '') => pirelNames.some((pirel) => name.includes(pirel));

export const columnsFor = (width: number) => (width < 600 ? 2 : 3);

export function itemKey(item: CatalogueItem, index: number): string {
  return isZenthe(item) ? `${item.channelCardType}-${index}` : String(item.channelCreditCardId);
}
