import { useLatest, useLocalization, useRefreshOperations } from '@/hooks';
import type { Translate } from '@/i18n/translate';
import { hasNumber } from '@/services/shared-data/hasNumber';
import { sendAddCardOtp, verifyAddCardAndEnroll } from '../api';
import type { ThreeDSCallResult, ThreeDSFailure } from '../callResults';
import { ADD_CARD_CODE, MAX_ATTEMPTS, THREEDS_ENROLL_CODE } from '../codes';
import { type Setback, useCodeEnrollment } from '../enrollment/useCodeEnrollment';
import type { OtpSendResult } from '../records';

/** 'cardOnly': the card is linked, but this device keeps no credential. */
export type AddCardOutcome = 'enrolled' | 'cardOnly';

const COOLDOWN_SEC = 60;
const WRONG_CODES: readonly unknown[] = [
  ADD_CARD_CODE.OTP_INVALID,
  THREEDS_ENROLL_CODE.OTP_INVALID,
];

/**
 * Links a card and sets up approval by biometrics in one step, by one code. `onDone` is called once
 * the card is linked.
 */
export function useAddCardEnroll(onDone: (outcome: AddCardOutcome, cardNo: string) => void) {
  const { t } = useLocalization();
  const getDone = useLatest(onDone);
  const { start, layer } = useCodeEnrollment();
  const { refreshData } = useRefreshOperations();
  const isLinked = (cardNo: string) =>
    refreshData('creditCardList').then(
      ({ cardList }) => cardList.some(hasNumber(cardNo)),
      () => false,
    );

  const startWith = (cardNo: string) =>
    start({
      source: 'add_card',
      sendCode: () => sendCode(cardNo),
      sendLimits: [THREEDS_ENROLL_CODE.SEND_RATE_LIMITED],
      explainUnsent: (failure, isResend) => explainUnsent(failure, isResend, t),
      verifyCode: async (sessionId, otp) => {
        const answer = await verifyAddCardAndEnroll({ cardNo, sessionId, otp });
        const isLost = !answer.ok && answer.kind === 'network';
        // The credential is lost with its answer, but the card may be linked.
        return isLost && (await isLinked(cardNo)) ? { ok: true, data: { token: null } } : answer;
      },
      explainRefused: (failure, errCount) => explainRefused(failure, errCount, t),
      onVerified: (isKept) => getDone()(isKept ? 'enrolled' : 'cardOnly', cardNo),
    });
  return { start: startWith, layer };
}

async function sendCode(cardNo: string): Promise<ThreeDSCallResult<OtpSendResult>> {
  const sent = await sendAddCardOtp(cardNo);
  if (!sent.ok) return sent;
  const { sessionId, phoneMask } = sent.data;
  return { ok: true, data: { otpRef: sessionId, phoneMask, cooldownSec: COOLDOWN_SEC } };
}

function explainUnsent(failure: ThreeDSFailure, isResend: boolean, t: Translate): Setback {
  const { kind, code, msg } = failure;
  if (kind === 'auth') return { kind: 'over' };
  if (code === THREEDS_ENROLL_CODE.FROZEN) return frozen(t);
  if (isResend && code === THREEDS_ENROLL_CODE.SEND_RATE_LIMITED) {
    return { kind: 'notice', msg: t('threeds_enroll_send_limit') };
  }
  return { kind: 'notice', msg: (kind === 'business' && msg) || t('threeds_otp_send_failed') };
}

function explainRefused(failure: ThreeDSFailure, errCount: number, t: Translate): Setback {
  const { kind, code, msg } = failure;
  if (kind === 'auth') return { kind: 'over' };
  if (kind === 'network') return { kind: 'retry', msg: t('networl_timeout') };
  if (code === THREEDS_ENROLL_CODE.FROZEN) return frozen(t);
  if (!WRONG_CODES.includes(code)) {
    return { kind: 'over', msg: msg || t('common_failed_try_again') };
  }
  return errCount < MAX_ATTEMPTS ? { kind: 'count' } : frozen(t);
}

const frozen = (t: Translate): Setback => ({
  kind: 'over',
  msg: t('threeds_enroll_add_card_failed'),
  isFrozen: true,
});
