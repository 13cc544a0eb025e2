import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import type { Currency } from '@/engine/store/records/currency';

/** The customer's own choice, unless all cards are in the other currency. */
export function homeCurrencyFor(
  defaultCurrency: Currency,
  cards: readonly Pick<CreditCardRecord, 'currency'>[],
): Currency {
  const [firstCard] = cards;
  const isShared = cards.every(({ currency }) => currency === firstCard?.currency);
  return firstCard && isShared ? firstCard.currency : defaultCurrency;
}
