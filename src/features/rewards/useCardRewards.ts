import { currencyOf } from '@/engine/store/records/cardRecords';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { getCurrencySymbol } from '@/kit/display/currencyObj';

/**
 * The selected card with what its reward programme has come to, in the card's currency where the
 * programme names none.
 */
export function useCardRewards() {
  const card = useAppSelector(({ creditCard }) => creditCard.selCardDetail);
  const known = useAppSelector(({ user }) => user.equityStatistics);
  const currency = known?.currency || (card ? currencyOf(card) : '');
  const statistics = known && { ...known, currency };
  return {
    card,
    statistics,
    programme: statistics?.loyaltyProjectId,
    /** Of the programme's amounts, for use inside texts. */
    symbol: getCurrencySymbol(currency),
  };
}
