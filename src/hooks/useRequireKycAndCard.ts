import { useNavigation } from '@react-navigation/native';
import { routeNavigate } from '@/engine/navigation/navigationRef';
import { UserInfoService } from '@/engine/user/UserInfoService';
import { useLocalization } from '@/i18n/useLocalization';
import { useToast } from '@/kit/overlays/useToast';
import { useReadCards } from './useReadCards';
import { useSubmit } from './useSubmit';

/** Runs what only verified customers with a card can use; others are told or shown what is missing. */
export function useRequireKycAndCard(): (action: () => void) => void {
  const { t } = useLocalization();
  const toast = useToast();
  const navigation = useNavigation();
  const readCards = useReadCards();

  const { submit } = useSubmit(async (action: () => void) => {
    const cards = await readCards().catch(() => undefined);
    // The customer may have gone elsewhere meanwhile.
    if (!navigation.isFocused()) return;
    if (!cards) toast.show({ title: t('common_failed_try_again') });
    else if (cards.length > 0) action();
    else toast.show({ title: t('va_apply_credit_card_tip') });
  });

  return (action) => {
    if (UserInfoService.getInstance().getUserInfo()?.authorizedStatus !== 1) routeNavigate('KYC');
    else void submit(action);
  };
}
