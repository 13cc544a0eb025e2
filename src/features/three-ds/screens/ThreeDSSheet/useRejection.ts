/*
 * Holds the id of the payment that the question is about, and answers 'REJECT' only if the store
 * still has that id. `start` sets it and so brings up the dialog; both of its buttons clear it.
 */
import { useState } from 'react';
import { appStore } from '@/engine/store/appStore';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useLocalization } from '@/hooks';
import type { SheetDialog } from './ThreeDSDialogHost';
import { trackChallenge } from './trackChallenge';
import type { Answer } from './useAnswer';

/** Asks before a payment is rejected, and rejects only the one that was asked about. */
export function useRejection(answer: Answer) {
  const { t } = useLocalization();
  const [challengeId, setChallengeId] = useState<string | null>(null);
  const heldId = useAppSelector(({ threeDS }) => threeDS.challengeId);

  const cancel = () => setChallengeId(null);
  const confirm = () => {
    // Closes the question first, so that it goes away even when nothing is rejected.
    cancel();
    // Asked about payment A with B in the store by now, this sends nothing.
    if (appStore.getState().threeDS.challengeId !== challengeId) return;
    trackChallenge('transactionVerificationClickRejectConfirm');
    void answer('REJECT');
  };

  // When another payment takes the sheet, the ids differ and the question disappears with that
  // render.
  const dialog: SheetDialog | null =
    challengeId !== null && challengeId === heldId
      ? {
          title: t('threeds_reject_confirm_title'),
          content: t('threeds_reject_confirm_content'),
          okText: t('threeds_reject_confirm_ok'),
          cancelText: t('threeds_btn_cancel'),
          showClose: true,
          onOk: confirm,
          onCancel: cancel,
        }
      : null;

  const start = () => {
    trackChallenge('transactionVerificationClickReject');
    setChallengeId(appStore.getState().threeDS.challengeId);
  };
  return { start, dialog };
}
