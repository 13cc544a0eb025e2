/*
 * Sends the customer to one of three screens or shows a toast, depending on verification, cards
 * and a stored flag.
 */
import { routeNavigate } from '@/engine/navigation/navigationRef';
import { UserInfoService } from '@/engine/user/UserInfoService';
import { LS } from '@/engine/utilities';
import { useLocalization, useRefreshData } from '@/hooks';
import { useToast } from '@/kit';

/** Payees are for verified customers with a card; everybody else is told what is missing. */
export function usePayeeListGate(): () => Promise<void> {
  const { t } = useLocalization();
  const toast = useToast();
  const { creditCardList } = useRefreshData();

  return async () => {
    // A missing user record fails this test too and leads to `KYC`.
    if (UserInfoService.getInstance().getUserInfo()?.authorizedStatus !== 1) {
      routeNavigate('KYC');
    } else if (creditCardList.length === 0) {
      toast.show({ title: t('va_apply_credit_card_tip') });
    } else {
      // Read at the press itself, so a flag stored since the last render already counts.
      const hasReadGuide = await LS.get('remittoGuide');
      routeNavigate(hasReadGuide ? 'Remitto' : 'RemittoGuide');
    }
  };
}
