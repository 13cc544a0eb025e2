import { appStore } from '@/engine/store/appStore';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { useLoadingToast } from './useLoadingToast';
import { useRefreshOperations } from './useRefreshOperations';

/**
 * Gives the function that reads the customer's cards. Right after a sign-in, or when their load has
 * failed, no cards are known: that isn't having none, so they are asked for, and a failure is one.
 */
export function useReadCards(): () => Promise<readonly CreditCardRecord[]> {
  const { joinCardList } = useRefreshOperations();
  const showLoading = useLoadingToast();

  return async () => {
    const { creditCardList } = appStore.getState().creditCard;
    if (creditCardList.length > 0) return creditCardList;
    const { cardList } = await showLoading(joinCardList);
    return cardList;
  };
}
