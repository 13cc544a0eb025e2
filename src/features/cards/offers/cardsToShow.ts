import { type CreditCardRecord, currencyOf } from '@/engine/store/records/cardRecords';
import type { Currency } from '@/engine/store/records/currency';

/** The cards of the currency that a list stands at, or all of them when it has none. */
export function cardsToShow(
  cards: readonly CreditCardRecord[],
  currency: Currency,
): readonly CreditCardRecord[] {
  const ofCurrency = cards.filter((card) => currencyOf(card) === currency);
  return ofCurrency.length > 0 ? ofCurrency : cards;
}
