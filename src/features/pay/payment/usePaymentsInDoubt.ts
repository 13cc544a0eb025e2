import { serverNow } from '@/engine/http/serverClock';
import { useLocalization } from '@/hooks';
import { useDialog } from '@/kit';
import { useVoice } from '@/kit/overlays/useVoice';
import { doubtsAbout, endDoubt, endWhenRead, isOver, sendOnce } from '@/services/requests/doubts';
import type { PayResult } from '../api';

const PAYMENT = 'payment';

/**
 * Remembers payments until the payer has heard how they ended, whichever code was paid: whoever begins
 * anew may scan another code of the same shop.
 */
export function usePaymentsInDoubt() {
  const { t } = useLocalization();
  const { showDialog } = useDialog();
  const isHeard = useVoice();

  /** Sends a payment. Its answer may find nobody: neither the payer nor the application. */
  const remember = async (pay: () => Promise<PayResult>): Promise<PayResult> => {
    // An earlier payment that is still on its way has a doubt of its own.
    const sent = await sendOnce({ matter: PAYMENT, reference: String(serverNow()) }, pay);
    if (sent.isLost) throw sent.failure;
    const { attempt, answer } = sent;
    if (!answer.transactionFlag) endDoubt(attempt);
    else if (isHeard()) endWhenRead(attempt);
    return answer;
  };

  /** Tells whether an earlier payment stands in the way, of which the payer hears then. */
  const tellEarlier = (): boolean => {
    const doubts = doubtsAbout(PAYMENT);
    if (doubts.every(isOver)) return false;
    const endAll = () => doubts.forEach(endDoubt);
    showDialog({
      content: t('pay_last_outcome_unclear'),
      confirmText: t('common_understood'),
      hideCancelText: true,
      // Another dialog that takes its place leaves it unread.
      onOk: endAll,
      onClose: endAll,
    });
    return true;
  };

  return { remember, tellEarlier };
}
