import { ACTIVATE_FLAG } from '@/engine/configuration/cardActivation';
import { appStore } from '@/engine/store/appStore';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { creditCardSlice } from '@/engine/store/slices/creditCardSlice';
import { useLocalization, useRefreshOperations, useRequestToast, useSubmit } from '@/hooks';
import { useToast } from '@/kit';
import { isOutcomeUnclear } from '@/services/requests/errorPolicy';
import { markCardsChanged } from '@/services/shared-data/cardFigures';
import { orderPhysicalCard } from '../../api';

/**
 * Orders after which the card still read as not issued, by card: it may take long to tell, and a
 * call without an answer may have been carried out. They outlive the screen, since a second order
 * is charged too.
 */
const openOrders = new Map<number, 'taken' | 'unanswered'>();

/** Orders the physical card once. The submission lasts until the card tells of the order. */
export function usePhysicalCardIssue(card: CreditCardRecord, onIssued: () => void) {
  const { customerCardInfoId, cardNo } = card;
  const { t } = useLocalization();
  const toast = useToast();
  const { post } = useRequestToast();
  const { refreshData } = useRefreshOperations();

  /** Loads the cards again and tells whether this one has been issued meanwhile. */
  async function isIssued(): Promise<boolean> {
    const { cardList } = await refreshData('creditCardList');
    const known = cardList.find((other) => other.customerCardInfoId === customerCardInfoId);
    if (!known || known.physicalActivateFlag === ACTIVATE_FLAG.NOT_ISSUED) return false;
    openOrders.delete(customerCardInfoId);
    return true;
  }

  async function order(): Promise<void> {
    try {
      await orderPhysicalCard(post, cardNo);
      openOrders.set(customerCardInfoId, 'taken');
    } catch (failure) {
      if (!isOutcomeUnclear(failure)) throw failure;
      openOrders.set(customerCardInfoId, 'unanswered');
      if (await isIssued().catch(() => false)) return;
      toast.show({ title: t('card_change_outcome_unclear') });
      throw failure;
    }
  }

  function noteOrder(): void {
    // The fee is charged to the card.
    markCardsChanged();
    const { selCardDetail } = appStore.getState().creditCard;
    if (selCardDetail?.customerCardInfoId !== customerCardInfoId) return;
    const ordered = { ...selCardDetail, physicalActivateFlag: ACTIVATE_FLAG.WAITING };
    appStore.dispatch(creditCardSlice.actions.setCreditCardDetail(ordered));
  }

  return useSubmit(async () => {
    const earlier = openOrders.get(customerCardInfoId);
    const isOrdered = earlier === 'taken' || (earlier === 'unanswered' && (await isIssued()));
    if (!isOrdered) await order();
    // The order stands, whatever becomes of the list.
    await isIssued().catch(() => {});
    noteOrder();
    onIssued();
  });
}
