import type { VerifyType } from '@/engine/store/records/challengeRecords';
import { BioErrorCode } from '@/hooks';
import type { MessageKey } from '@/i18n/locales';
import type { SubmitOutcome } from '../../controller/controllerTypes';
import type { DeviceBioState } from '../../credential/deviceBio';

const ALL_TYPES: readonly VerifyType[] = ['BIOMETRIC', 'OTP'];

/** How Confirm approves: a code goes wherever the credential on this device doesn't. */
export function resolveVerifyMethod({
  hasFingerprint,
  bioSuppressed,
  allowedVerifyTypes = ALL_TYPES,
}: {
  hasFingerprint: boolean;
  bioSuppressed: boolean;
  allowedVerifyTypes?: readonly VerifyType[];
}): 'fingerprint' | 'otp' {
  const isAllowed = allowedVerifyTypes.includes('BIOMETRIC');
  return isAllowed && hasFingerprint && !bioSuppressed ? 'fingerprint' : 'otp';
}

/** Why a payment that was to be approved by biometrics asks for a code. */
export type FallbackReason = 'invalid' | 'lockout' | 'fail' | 'cancel' | 'server_rejected';

/** What stands in the way of the prompt, if anything does. */
export const probeFailures: Readonly<Record<DeviceBioState, FallbackReason | null>> = {
  enrolled: null,
  none: 'invalid',
  locked: 'lockout',
  unavailable: 'fail',
  unknown: 'fail',
};

/** Why the prompt gave no token. An invalid credential never will. */
export function readingFailure(code: unknown): FallbackReason {
  switch (code) {
    case BioErrorCode.USER_CANCELED:
      return 'cancel';
    case BioErrorCode.KEY_INVALID:
    case BioErrorCode.DATA_NOT_FOUND:
      return 'invalid';
    default:
      return 'fail';
  }
}

/** What the user is told when no code could be sent. */
export function sendFailureText(outcome: SubmitOutcome): MessageKey | undefined {
  if (outcome.ok || outcome.silent) return undefined;
  if (outcome.locked) return 'threeds_processing_wait';
  if (outcome.rateLimited) return 'threeds_enroll_send_limit';
  if (!outcome.closed) return 'threeds_otp_send_failed';
  return outcome.retry ? 'networl_timeout' : undefined;
}

/** The same for an answer. Wrong codes and refused credentials are told where they are entered. */
export function submitFailureText(outcome: SubmitOutcome): MessageKey | undefined {
  if (outcome.ok) return undefined;
  if (outcome.locked) return 'threeds_processing_wait';
  const isTold = outcome.otpWrong || outcome.bioWrong;
  return outcome.retry && !isTold ? 'networl_timeout' : undefined;
}
