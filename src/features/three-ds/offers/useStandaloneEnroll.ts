import { useLatest, useLocalization } from '@/hooks';
import type { Translate } from '@/i18n/translate';
import { useToast } from '@/kit';
import { enrollBiometric, sendEnrollOtp } from '../api';
import type { ThreeDSFailure } from '../callResults';
import { THREEDS_ENROLL_CODE } from '../codes';
import { type Setback, useCodeEnrollment } from '../enrollment/useCodeEnrollment';

/** Where on the home the customer has asked for it. */
export type EnrollSource = 'home_banner' | 'home_popup';

/**
 * Sets up approval by biometrics without a payment that waits. `onDone` is called when an attempt has
 * ended for good, not when the customer closes the layer, which `start` opens again.
 */
export function useStandaloneEnroll(onDone?: (outcome: 'succeeded' | 'failed') => void) {
  const toast = useToast();
  const { t } = useLocalization();
  const getDone = useLatest(onDone);
  const { start, layer } = useCodeEnrollment();

  const startFrom = (source: EnrollSource) =>
    start({
      source,
      reopens: true,
      sendCode: sendEnrollOtp,
      sendLimits: [THREEDS_ENROLL_CODE.SEND_RATE_LIMITED, THREEDS_ENROLL_CODE.SEND_LIMIT_FROZEN],
      explainUnsent: (failure) => explainUnsent(failure, t),
      verifyCode: (otpRef, otpCode) => enrollBiometric({ otpRef, otpCode }),
      explainRefused: (failure) => explainRefused(failure, t),
      onVerified: (isKept) => {
        if (isKept) toast.show({ title: t('threeds_bio_enroll_succeed') });
        getDone()?.(isKept ? 'succeeded' : 'failed');
      },
      onFailed: () => getDone()?.('failed'),
    });
  return { start: startFrom, layer };
}

function explainUnsent({ kind, code }: ThreeDSFailure, t: Translate): Setback {
  if (kind === 'auth') return { kind: 'over' };
  switch (code) {
    case THREEDS_ENROLL_CODE.FROZEN:
      return { kind: 'over', msg: t('threeds_enroll_frozen'), isFrozen: true };
    case THREEDS_ENROLL_CODE.SEND_LIMIT_FROZEN:
      return { kind: 'over', msg: t('threeds_enroll_send_frozen'), isFrozen: true };
    case THREEDS_ENROLL_CODE.NO_CARD_OR_PHONE:
      return { kind: 'over', msg: t('threeds_enroll_unavailable') };
    case THREEDS_ENROLL_CODE.SEND_RATE_LIMITED:
      return { kind: 'notice', msg: t('threeds_enroll_send_limit') };
    default:
      return { kind: 'notice', msg: t('threeds_otp_send_failed') };
  }
}

function explainRefused({ kind, code, msg }: ThreeDSFailure, t: Translate): Setback {
  if (kind === 'auth') return { kind: 'over' };
  if (code === THREEDS_ENROLL_CODE.FROZEN) {
    return { kind: 'over', msg: t('threeds_enroll_frozen'), isFrozen: true };
  }
  if (code === THREEDS_ENROLL_CODE.OTP_INVALID) return { kind: 'count' };
  return { kind: 'retry', msg: (kind === 'business' && msg) || t('networl_timeout') };
}
