/*
 * Sends each product to its destination: "remitto" through the payee list gate, others to their
 * loan page in a web view. The card check has to come before, as none is made here.
 */
import { pageAddress } from '@/engine/environment/pageAddress';
import { routeNavigate } from '@/engine/navigation/navigationRef';
import { usePayeeListGate } from '@/features/profile/offers/usePayeeListGate';
import { useLocalization } from '@/hooks';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import { useToast } from '@/kit';
import type { CashHubProduct } from '../api';
import { loanPageAddress } from './hubRules';

/** Gives the function that opens a product for who has a card for it. */
export function useEnterProduct(): (product: CashHubProduct) => void {
  const { t } = useLocalization();
  const language = useMessageLanguage();
  const toast = useToast();
  const openPayees = usePayeeListGate();

  return ({ type, url }) => {
    // This comes first because "remitto" needs no `url`; for other products a missing one ends in
    // a toast.
    if (type === 'remitto') openPayees();
    else if (!url) toast.show({ title: t('common_no_network') });
    else {
      routeNavigate('WebviewPage', { url: loanPageAddress(url, pageAddress(''), language) });
    }
  };
}
