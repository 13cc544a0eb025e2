import { routeHome } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import type { RootState } from '@/engine/store/rootReducer';
import { useLocalization } from '@/hooks';
import { useToast } from '@/kit';

/**
 * For what takes something that money can come from or go to: says whether it can begin, or the
 * account's terms have to be accepted first. Whoever has nothing is led home and told why.
 */
export function useCardOrAccount(): () => 'agreement' | 'ready' | undefined {
  const { t } = useLocalization();
  const toast = useToast();
  return () => {
    const found = cardOrAccount(appStore.getState());
    if (found !== 'none') return found;
    routeHome();
    toast.show({ id: 'tab_card_active', title: t('card_activate_have') });
    return undefined;
  };
}

/** Cards come first, then the Tessary account of the present currency. */
export function cardOrAccount({
  creditCard,
  user,
  global,
}: RootState): 'none' | 'agreement' | 'ready' {
  if (creditCard.creditCardList.length > 0) return 'ready';
  if (!user.isUserOpenVA[global.defaultCurrency]) return 'none';
  return user.unAgreementTessary ? 'agreement' : 'ready';
}
