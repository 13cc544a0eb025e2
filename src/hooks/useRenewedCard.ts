import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { useRefreshOperations } from './useRefreshOperations';

/** Gives the function that loads the cards again and gives one of them as it stands now. */
export function useRenewedCard(): (cardId: number) => Promise<CreditCardRecord | undefined> {
  const { refreshData } = useRefreshOperations();
  return async (cardId) => {
    const { cardList } = await refreshData('creditCardList');
    return cardList.find(({ customerCardInfoId }) => customerCardInfoId === cardId);
  };
}
