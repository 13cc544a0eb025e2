import { routeNavigate } from '@/engine/navigation/navigationRef';
import { type CreditCardRecord, isIssued } from '@/engine/store/records/cardRecords';
import { useLocalization, useRefreshOperations } from '@/hooks';
import { useToast } from '@/kit';

/** Gives the function that opens a card from a list, and says whether the card can be opened yet. */
export function useOpenCard(): (card: CreditCardRecord) => boolean {
  const { t } = useLocalization();
  const toast = useToast();
  const { setCreditCardDetail } = useRefreshOperations();

  return (card) => {
    if (card.canLinkDetail !== 1) {
      const title = t(isIssued(card) ? 'card_activate_first' : 'status_processing');
      toast.show({ title, id: 'card-active-toast' });
      return false;
    }
    routeNavigate('CardDetail', { customerCardInfoId: String(card.customerCardInfoId) });
    // The card is selected at once; its detail does without the totals.
    setCreditCardDetail(card).catch(() => {});
    return true;
  };
}
