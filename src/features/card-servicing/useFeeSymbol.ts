/*
 * Looks up the symbol of the card's own currency, or of the store's default currency when the card
 * has none; an unknown currency gives ''.
 */
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { findCurrency } from '@/kit/display/currencyObj';

/** The symbol that a card's fee stands beside. */
export function useFeeSymbol({ currency }: CreditCardRecord): string {
  const defaultCurrency = useAppSelector(({ global }) => global.defaultCurrency);
  return findCurrency(currency ?? defaultCurrency)?.currencySymbol ?? '';
}
