import { verifyCardCode } from '@/forms/codeSheet/cardCode';
import type { Post } from '@/services/requests/post';
import type { ActivationRequest, ActivationResult } from '../bridge/activateCardHandler';
import { ACTIVATE_ERR, BRIDGE_ERR } from '../bridge/bridgeProtocol';
import { readFailure } from '../bridge/readFailure';

/** What the user sees: the offer to activate, then the sheet for the card's code. */
export type ActivationStage = 'none' | 'guide' | 'code';

type ActivationOptions = {
  post: Post;
  activate: () => Promise<void>;
  onStage: (stage: ActivationStage) => void;
  /** Called before the result, so that the user and the card list know as soon as the page does. */
  onActivated: () => void;
  onDone: (result: ActivationResult) => void;
};

export type Activation = ReturnType<typeof beginActivation>;

const otpCancelled = { code: ACTIVATE_ERR.CANCELLED_OTP, msg: 'otp cancelled', data: null };

/** One activation of a virtual card, from the offer to its end. It ends once. */
export function beginActivation(
  { card }: ActivationRequest,
  { post, activate, onStage, onActivated, onDone }: ActivationOptions,
) {
  let isFinished = false;
  let isVerifying = false;
  let isCancelPending = false;

  function finish(result: ActivationResult): void {
    if (isFinished) return;
    isFinished = true;
    onStage('none');
    onDone(result);
  }

  onStage('guide');

  return {
    declineGuide: () =>
      finish({ code: ACTIVATE_ERR.CANCELLED_GUIDE, msg: 'user cancelled', data: null }),

    acceptGuide: () => onStage('code'),

    /** Rejects with the server's refusal, for the sheet to show. */
    async submitCode(otp: string, otpSessionId: string): Promise<void> {
      isVerifying = true;
      try {
        await verifyCardCode(post, otp, otpSessionId);
      } catch (failure) {
        isVerifying = false;
        if (isCancelPending) finish(otpCancelled);
        throw failure;
      }
    },

    async activate(): Promise<void> {
      if (isFinished) return;
      isVerifying = true;
      try {
        await activate();
      } catch (failure) {
        const { code = BRIDGE_ERR.NETWORK, msg = '' } = readFailure(failure);
        finish({ code, msg, data: null });
        return;
      }
      onActivated();
      finish({
        code: 0,
        msg: '',
        data: { activated: true, customerCardInfoId: card.customerCardInfoId },
      });
    },

    /**
     * The sheet has closed. That may be the end of a code that was right, so while one is being
     * checked only its failure makes this a cancel.
     */
    closeSheet(): void {
      if (isVerifying) isCancelPending = true;
      else finish(otpCancelled);
    },

    /** Ends it without an outcome, when nobody is left to hear of one: after a sign-out, say. */
    abandon(): void {
      isFinished = true;
    },
  };
}
