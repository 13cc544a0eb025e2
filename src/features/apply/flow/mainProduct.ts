import type { ApplyCardProduct } from '@/engine/store/records/applicationRecords';

type Cards = readonly ApplyCardProduct[];

/** The first product of the main card decides what an application asks for. */
export const mainProduct = ([main]: Cards) => main?.productList?.[0];

/** A lite product asks for less. */
export const isLiteApplication = (cards: Cards): boolean =>
  Boolean(mainProduct(cards)?.tenRovuvFlag);

/** The product has one limit for all. */
export const hasFixedLimit = (cards: Cards): boolean => mainProduct(cards)?.fixedLimit === '1';

/** Whoever holds the account of some cards is known by the number, which can't be changed then. */
export const isMobileFixed = ([main]: Cards): boolean => Boolean(main?.imtokenFlag);
