/*
 * Sends the code of a text message, opens the layer that takes it and submits what was entered.
 * Whether the layer is open and whether a code was sent stand in the store; only the notice of the
 * last failure is kept here. `start` and `submit` each run through their own `useSubmit`, which
 * gives the busy flags for the button and for the layer. The result of a submission comes through
 * `answer`, which also shows the toast, so this code adds just the notice within the layer.
 */
import { useEffect, useState } from 'react';
import { appStore } from '@/engine/store/appStore';
import { threeDSSlice } from '@/engine/store/slices/threeDSSlice';
import { useAppDispatch } from '@/engine/store/useAppDispatch';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useLocalization, useSubmit } from '@/hooks';
import { useToast } from '@/kit';
import type { OtpFailNotice, OtpLayerProps } from '../../components/OtpLayer';
import type { SubmitOutcome } from '../../controller/controllerTypes';
import { getThreeDSController } from '../../offers/getThreeDSController';
import { getThreeDSActive } from '../../offers/sheetState';
import { sendFailureText } from './approvalRules';
import { trackChallenge } from './trackChallenge';
import type { Answer } from './useAnswer';

const { setOtpLayerOpen, closeOtpLayerByUser } = threeDSSlice.actions;

type CodeApprovalOptions = {
  answer: Answer;
  /** Whether the payment can still be answered on this sheet. */
  canAnswer: (challengeId: string | null) => boolean;
};

/** Approval by the code of a text message: `start` sends it, unless it was sent, and asks for it. */
export function useCodeApproval({ answer, canAnswer }: CodeApprovalOptions) {
  const dispatch = useAppDispatch();
  const toast = useToast();
  const { t } = useLocalization();
  const { challengeId, detail, otp, otpLayerOpen, status } = useAppSelector(
    ({ threeDS }) => threeDS,
  );
  const [fail, setFail] = useState<OtpFailNotice | null>(null);

  // Reports a view each time that the layer opens or gets another payment. The cleanup drops the
  // old notice, so a reopened layer doesn't start with the failure of an earlier code.
  useEffect(() => {
    if (!otpLayerOpen || !challengeId) return;
    trackChallenge('otpVerificationPageView', { otp_purpose: 'transaction' });
    return () => setFail(null);
  }, [otpLayerOpen, challengeId]);

  // Tells whether a code went out. `start` sends without `force`, the resend button with it.
  const send = async (force: boolean): Promise<boolean> => {
    const outcome = await getThreeDSController().sendOtp({ force });
    if (!outcome.silent) {
      trackChallenge('otpVerificationOtpSendResult', {
        send_status: sendStatus(outcome),
        delivery_channel: 'sms',
      });
    }
    const text = sendFailureText(outcome);
    // Whoever has closed the sheet waits for no code any more.
    if (text && getThreeDSActive()) toast.show({ title: t(text) });
    return outcome.ok;
  };

  const { isBusy: isSending, submit: start } = useSubmit(async () => {
    const { challengeId: startedId, otp: started } = appStore.getState().threeDS;
    // With a code already sent, nothing is awaited and the layer opens directly. Otherwise the
    // send must succeed, and the payment of the tap must still be answerable after it: if a newer
    // one came in meanwhile, the layer stays shut.
    if (!started.sent && (!(await send(false)) || !canAnswer(startedId))) return;
    dispatch(setOtpLayerOpen(true));
  });

  // After a lost answer, this lasts until the payment was looked up: nobody knows before what the code has done.
  const { isBusy: isChecking, submit } = useSubmit(async (otpCode: string) => {
    // Read at the moment of submitting, as a resend may have changed it since the last render.
    const { otpRef } = appStore.getState().threeDS.otp;
    const outcome = await answer('OTP', { otpCode, otpRef: otpRef ?? undefined });
    // Without a retry there is nothing more to enter, so the layer gets no notice.
    if (outcome.ok || !outcome.retry) return;
    if (outcome.otpWrong) {
      trackChallenge('otpVerificationOtpErrorNoticeView', { failure_reason: 'wrong' });
    }
    // The time may have run out meanwhile, and closed the layer.
    if (!appStore.getState().threeDS.otpLayerOpen) return;
    const kind = outcome.otpWrong ? 'count' : 'retry';
    // The nonce tells two equal failures apart: a first wrong code gives 'count' with 1, a second
    // one 'count' with 2. After the layer was closed it starts at 1 again.
    setFail((last) => ({ kind, nonce: (last?.nonce ?? 0) + 1 }));
  });

  // Undefined as long as the layer is closed or the payment's details aren't there.
  const layer: OtpLayerProps | undefined =
    otpLayerOpen && detail
      ? {
          phoneMask: detail.phoneMask,
          resendUntil: otp.resendUntil,
          errCount: otp.errCount,
          nextCode: otp.nextCode,
          fail,
          busy: isChecking || status === 'verifying',
          onClose: () => dispatch(closeOtpLayerByUser()),
          onSubmit: (code) => void submit(code),
          onResend: () => {
            trackChallenge('otpVerificationClickResendOtp', { otp_purpose: 'transaction' });
            void send(true);
          },
          onInputStart: () =>
            trackChallenge('otpVerificationOtpInputStart', { otp_purpose: 'transaction' }),
        }
      : undefined;

  return { start, isSending, layer };
}

/**
 * A send that went through counts as 'success' before the rate limit is looked at.
 */
function sendStatus({ ok, rateLimited }: SubmitOutcome) {
  if (ok) return 'success';
  return rateLimited ? 'rate_limited' : 'failure';
}
