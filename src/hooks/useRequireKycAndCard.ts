import { routeNavigate } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import { UserInfoService } from '@/engine/user/UserInfoService';
import { useLocalization } from '@/i18n/useLocalization';
import { useToast } from '@/kit/overlays/useToast';

/** Runs what only verified customers with a card can use; others are told or shown what is missing. */
export function useRequireKycAndCard(): (action: () => void) => void {
  const { t } = useLocalization();
  const toast = useToast();

  return (action) => {
    if (UserInfoService.getInstance().getUserInfo()?.authorizedStatus !== 1) routeNavigate('KYC');
    else if (appStore.getState().creditCard.creditCardList.length > 0) action();
    else toast.show({ title: t('va_apply_credit_card_tip') });
  };
}
