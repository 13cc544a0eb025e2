import { ACTIVATE_FLAG } from '@/engine/configuration/cardActivation';
import { appStore } from '@/engine/store/appStore';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { creditCardSlice } from '@/engine/store/slices/creditCardSlice';
import { useLocalization, useRenewedCard, useRequestToast, useSoleSubmit } from '@/hooks';
import { useToast } from '@/kit';
import {
  doubtsAbout,
  endDoubt,
  findOutcome,
  isInDoubt,
  keepDoubt,
  type Outcome,
  sendOnce,
} from '@/services/requests/doubts';
import { markCardsChanged } from '@/services/shared-data/cardFigures';
import { orderPhysicalCard } from '../../api';

/** A call without an answer may have been carried out, and a second order is charged too. */
const ORDER = 'physical card';
/** The server has taken the order, but the card may read as not issued for long. */
const TAKEN_ORDER = 'physical card, taken';

/** Orders the physical card once. The submission lasts until the card tells of the order. */
export function usePhysicalCardIssue(card: CreditCardRecord, onIssued: () => void) {
  const { customerCardInfoId, cardNo } = card;
  const { t } = useLocalization();
  const toast = useToast();
  const { post } = useRequestToast();
  const renewCard = useRenewedCard();
  const reference = String(customerCardInfoId);

  /** Loads the cards again and tells whether this one has been issued meanwhile. */
  async function isIssued(): Promise<boolean> {
    const known = await renewCard(customerCardInfoId);
    if (!known || known.physicalActivateFlag === ACTIVATE_FLAG.NOT_ISSUED) return false;
    for (const matter of [ORDER, TAKEN_ORDER]) doubtsAbout(matter, reference).forEach(endDoubt);
    return true;
  }

  async function findEarlier(): Promise<Outcome> {
    if (isInDoubt(TAKEN_ORDER, reference)) return 'done';
    const [doubt] = doubtsAbout(ORDER, reference);
    return doubt ? findOutcome(doubt, isIssued) : 'notDone';
  }

  async function order(): Promise<Outcome> {
    const { attempt, isLost } = await sendOnce({ matter: ORDER, reference }, () =>
      orderPhysicalCard(post, cardNo),
    );
    if (isLost) return findOutcome(attempt, isIssued);
    keepDoubt(TAKEN_ORDER, reference, { customer: attempt.customer });
    return 'done';
  }

  function noteOrder(): void {
    // The fee is charged to the card.
    markCardsChanged();
    const { selCardDetail } = appStore.getState().creditCard;
    if (selCardDetail?.customerCardInfoId !== customerCardInfoId) return;
    const ordered = { ...selCardDetail, physicalActivateFlag: ACTIVATE_FLAG.WAITING };
    appStore.dispatch(creditCardSlice.actions.setCreditCardDetail(ordered));
  }

  return useSoleSubmit(`physical card ${reference}`, async () => {
    const earlier = await findEarlier();
    const outcome = earlier === 'notDone' ? await order() : earlier;
    if (outcome !== 'done') {
      toast.show({ title: t('card_change_outcome_unclear') });
      return;
    }
    // The order stands, whatever becomes of the list.
    await isIssued().catch(() => {});
    noteOrder();
    onIssued();
  });
}
