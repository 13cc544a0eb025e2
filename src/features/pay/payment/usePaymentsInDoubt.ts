import { serverNow } from '@/engine/http/serverClock';
import { useLocalization } from '@/hooks';
import { useDialog } from '@/kit';
import { useVoice } from '@/kit/overlays/useVoice';
import { doubtsAbout, endDoubt, endWhenRead, isOver, keepDoubt } from '@/services/requests/doubts';
import { isOutcomeUnclear } from '@/services/requests/errorPolicy';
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
    const attempt = keepDoubt(PAYMENT, String(serverNow()));
    try {
      const result = await pay();
      if (!result.transactionFlag) endDoubt(attempt);
      else if (isHeard()) endWhenRead(attempt);
      return result;
    } catch (failure) {
      if (!isOutcomeUnclear(failure)) endDoubt(attempt);
      throw failure;
    }
  };

  /** Tells whether an earlier payment stands in the way, of which the payer hears then. */
  const tellEarlier = (): boolean => {
    const doubts = doubtsAbout(PAYMENT);
    if (doubts.every(isOver)) return false;
    const settle = () => doubts.forEach(endDoubt);
    showDialog({
      content: t('pay_last_outcome_unclear'),
      confirmText: t('common_understood'),
      hideCancelText: true,
      // Another dialog that takes its place leaves it unread.
      onOk: settle,
      onClose: settle,
    });
    return true;
  };

  return { remember, tellEarlier };
}
