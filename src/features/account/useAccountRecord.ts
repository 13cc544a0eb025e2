import { appStore } from '@/engine/store/appStore';
import type { AccountBasicInfo } from '@/engine/store/records/accountRecords';
import type { Currency } from '@/engine/store/records/currency';
import { useRefreshOperations } from '@/hooks';

/**
 * Gives what is known of the customer's account in a currency. Where a link led past the screens that
 * load it, it is loaded now.
 */
export function useAccountRecord(): (currency: Currency) => Promise<AccountBasicInfo | undefined> {
  const { joinVACard } = useRefreshOperations();
  return async (currency) => {
    const find = () => appStore.getState().user.VACardInfo[currency];
    // Whoever had none may have opened one meanwhile.
    if (!find()) await joinVACard();
    return find() ?? undefined;
  };
}
