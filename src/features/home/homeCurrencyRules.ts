import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import type { Currency } from '@/engine/store/records/currency';

/**
 * The customer's own choice, unless all cards are in the other currency. A card whose currency isn't
 * known has no say.
 */
export function homeCurrencyFor(
  defaultCurrency: Currency,
  cards: readonly Pick<CreditCardRecord, 'currency'>[],
): Currency {
  const [shared, ...others] = new Set(cards.flatMap(({ currency }) => currency ?? []));
  return shared && others.length === 0 ? shared : defaultCurrency;
}
