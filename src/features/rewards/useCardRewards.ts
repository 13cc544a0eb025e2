import { currencyOf } from '@/engine/store/records/cardRecords';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { getCurrencySymbol } from '@/kit/display/currencyObj';

/** The selected card with what its reward programme has come to. */
export function useCardRewards() {
  const card = useAppSelector(({ creditCard }) => creditCard.selCardDetail);
  const statistics = useAppSelector(({ user }) => user.equityStatistics);
  const currency = statistics?.currency ?? (card && currencyOf(card)) ?? '';
  return {
    card,
    statistics,
    programme: statistics?.loyaltyProjectId,
    /** Of the programme's amounts, for use inside texts. */
    symbol: getCurrencySymbol(currency),
  };
}
