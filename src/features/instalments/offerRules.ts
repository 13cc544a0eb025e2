/*
 * Decides what is shown of the terms on offer: which is chosen first, which rate applies and what
 * advertises it.
 */
import { number } from '@/engine/http/readers';
import type { Language } from '@/engine/store/slices/localizationSlice';
import type { InstalmentTermOption } from './api';

type Rates = Pick<InstalmentTermOption, 'feeRate' | 'discountFeeRate'>;
type Rate = Rates['feeRate'];

export function defaultTermIndex(
  options: readonly Pick<InstalmentTermOption, 'defaultSelected'>[],
): number {
  // `findIndex` gives -1 when no term is marked, which becomes 0, the first term.
  return Math.max(
    0,
    options.findIndex(({ defaultSelected }) => defaultSelected === true),
  );
}

export function applyDefaultTerm(
  options: readonly InstalmentTermOption[],
): InstalmentTermOption | undefined {
  // Undefined when there are no terms, since index 0 is then empty.
  return options[defaultTermIndex(options)];
}

/**
 * The number 0 stands for no rate, but the string '0' passes as one.
 */
const isGiven = (rate: Rate) => rate !== undefined && rate !== '' && rate !== 0;

export function isDiscounted({ feeRate, discountFeeRate }: Rates): boolean {
  // Text that is no number becomes NaN, and comparing with NaN is false, so no discount results.
  return isGiven(feeRate) && isGiven(discountFeeRate) && Number(discountFeeRate) < Number(feeRate);
}

export function effectiveRate(rates: Rates): Rate {
  return isDiscounted(rates) ? rates.discountFeeRate : rates.feeRate;
}

/** "1.50" reads "1.5"; what is no number stays as it is. */
export function formatRate(rate: Rate = ''): string {
  return `${number(rate) ?? rate}%`;
}

/** What a term is advertised with; '' when it isn't. */
export function promotionTagText(
  { offerTagEn = '', offerTagZh = '' }: Pick<InstalmentTermOption, 'offerTagEn' | 'offerTagZh'>,
  language: Language,
): string {
  return (language === 'zh' ? offerTagZh : offerTagEn).trim();
}
