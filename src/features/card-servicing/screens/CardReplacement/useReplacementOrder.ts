import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import type { Doubt } from '@/engine/store/slices/globalSlice';
import {
  useLocalization,
  useOutcome,
  useRenewedCard,
  useRequestToast,
  useStaysOpen,
} from '@/hooks';
import { useToast } from '@/kit';
import {
  doubtsAbout,
  endWhenRead,
  findOutcome,
  isOver,
  type Outcome,
  sendOnce,
} from '@/services/requests/doubts';
import { replaceCard } from '../../api';

/** A call without an answer may have been carried out. The next would replace the new card, for a fee. */
const REPLACEMENT = 'card replacement';

type Order = Pick<Parameters<typeof replaceCard>[1], 'reasonCode' | 'otp' | 'otpSessionId'>;

/** Orders a replacement once. The card's new number tells of one whose answer was lost. */
export function useReplacementOrder(card: CreditCardRecord) {
  const { t } = useLocalization();
  const toast = useToast();
  const { post } = useRequestToast();
  const { tellFailure } = useOutcome();
  const isOpen = useStaysOpen();
  const renewCard = useRenewedCard();
  const reference = String(card.customerCardInfoId);

  /** What became of an order without an answer. */
  const findReplacement = (doubt: Doubt) =>
    findOutcome(doubt, async () => {
      const known = await renewCard(card.customerCardInfoId);
      return known !== undefined && known.dispalyCardNo2 !== doubt.before;
    });

  /** The same of an earlier order, of which the customer hears unless it came to nothing. */
  async function tellEarlier(): Promise<Outcome> {
    const [doubt] = doubtsAbout(REPLACEMENT, reference);
    // The new card has long been among the others, and may be lost by now.
    if (!doubt || isOver(doubt)) return 'notDone';
    const outcome = await findReplacement(doubt);
    if (outcome === 'unknown') toast.show({ title: t('card_change_outcome_unclear') });
    if (outcome === 'done') {
      endWhenRead(doubt);
      toast.show({ title: t('common_earlier_attempt_done') });
    }
    return outcome;
  }

  /** Resolves whatever comes of it, of which the customer has heard by then. */
  async function replace(order: Order): Promise<void> {
    const { cardNo, currency, dispalyCardNo2 } = card;
    const sent = await sendOnce({ matter: REPLACEMENT, reference, before: dispalyCardNo2 }, () =>
      replaceCard(post, { ...order, cardNo, currency }),
    ).catch(tellFailure);
    if (!sent) return;
    const { attempt, isLost } = sent;
    if (isLost) {
      if ((await findReplacement(attempt)) !== 'done') {
        toast.show({ title: t('card_change_outcome_unclear') });
        return;
      }
      // The request may have told of the lost connection.
      toast.closeAll();
    }
    // Who has left is told when they want the card replaced again.
    if (!isOpen()) return;
    endWhenRead(attempt);
    toast.show({ title: t('apply_physical_card_toast') });
  }

  return { tellEarlier, replace };
}
