import { appStore } from '@/engine/store/appStore';
import type { Currency } from '@/engine/store/records/currency';
import { useRefreshOperations } from '@/hooks';

/**
 * Tells whether the customer has opened the account of a currency. Where nobody knows yet, the server is
 * asked, and nobody is led to open another while it doesn't answer: then this fails.
 */
export function useIsAccountOpen(): (currency: Currency) => Promise<boolean> {
  const { joinVALimit } = useRefreshOperations();
  return async (currency) => {
    const isUnknown = appStore.getState().user.virtualAccountInfo[currency] === undefined;
    if (isUnknown) await joinVALimit();
    return appStore.getState().user.isUserOpenVA[currency];
  };
}
