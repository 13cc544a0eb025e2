import type { Text } from '../../wire/Language';

/** A term that is offered, with what it costs once. */
export type InstalmentProduct = {
  code: string;
  term: number;
  /** In percent of the amount. */
  feeRate: number;
  /** In place of the fee rate, while a promotion runs. */
  discountFeeRate?: number;
  tag?: Text;
  isPreselected?: true;
};

export const instalmentProducts: InstalmentProduct[] = [
  { code: 'PTV03', term: 3, feeRate: 1.5 },
  {
    code: 'PTV06',
    term: 6,
    feeRate: 3,
    discountFeeRate: 2.5,
    tag: { en: 'Best value', zh: '超值优惠' },
    isPreselected: true,
  },
  { code: 'PTV12', term: 12, feeRate: 5 },
  {
    code: 'PTV24',
    term: 24,
    feeRate: 8,
    discountFeeRate: 6.88,
    tag: { en: 'Limited offer', zh: '限时优惠' },
  },
];

/** What is paid in one month, in cents. */
export type Instalment = { term: number; principal: number; fee: number };

/** Shares an amount out to the cent; the first instalment takes what doesn't divide, and the fee. */
export function planOf({ term, ...rates }: InstalmentProduct, amount: number): Instalment[] {
  const share = Math.floor(amount / term);
  return Array.from({ length: term }, (_, index) => ({
    term: index + 1,
    principal: index === 0 ? amount - share * (term - 1) : share,
    fee: index === 0 ? feeOf(rates, amount) : 0,
  }));
}

export function feeOf(
  { feeRate, discountFeeRate = feeRate }: Pick<InstalmentProduct, 'feeRate' | 'discountFeeRate'>,
  amount: number,
): number {
  return Math.round((amount * discountFeeRate) / 100);
}
