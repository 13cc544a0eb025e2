import { answerOf, type Read, record, text } from '@/engine/http/readers';
import { sentCode, unsentReason } from '@/services/requests/otpExchange';
import { readCredentials } from '@/services/requests/phoneCheck';
import type { Post } from '@/services/requests/post';
import { isFundraLoanApplyPath, trackFundraApplication } from '@/tracking/trackFundraApplication';
import { CHALLENGE_ERR } from '../bridge/bridgeProtocol';
import { readFailure } from '../bridge/readFailure';
import type { ChallengeError, ChallengeRequest, ChallengeResult } from './runWithChallenge';

const SEND_OTP = '/velk-service-user/challenge/private/v1/sendOtp';
const VERIFY_OTP = '/velk-service-user/challenge/private/v1/verifyOtp';

/** The server's refusals after which no code can help any more. */
const endingCodes = new Map<number | undefined, ChallengeError>([
  [10022150, CHALLENGE_ERR.EXPIRED],
  [10022160, CHALLENGE_ERR.OWNER_MISMATCH],
  [10022190, CHALLENGE_ERR.QUOTA_EXHAUSTED],
  [10020340, CHALLENGE_ERR.SEND_FAILED],
]);

const resultLabels: Record<ChallengeResult['code'], string> = {
  0: 'success',
  [CHALLENGE_ERR.CANCELLED]: 'cancelled',
  [CHALLENGE_ERR.EXPIRED]: 'expired',
  [CHALLENGE_ERR.OWNER_MISMATCH]: 'owner_mismatch',
  [CHALLENGE_ERR.SEND_FAILED]: 'send_failed',
  [CHALLENGE_ERR.QUOTA_EXHAUSTED]: 'quota_exhausted',
  [CHALLENGE_ERR.UNSUPPORTED_TYPE]: 'unsupported_type',
};

/** What the code sheet shows of a challenge. */
export type ChallengeView = {
  show: boolean;
  optPrefix?: string;
  phoneNum?: string;
  resendIntervalSeconds?: number;
};

const sentChallengeCode = record({ ...sentCode, sessionId: text, maskedMobile: text });
const provenCode = record({ checkCredentials: readCredentials });

type ChallengeOptions = {
  post: Post;
  /** Tells the customer of a failure that the request is silent about. */
  tellFailure: (failure: unknown) => void;
  /** Called with what changes in the sheet. */
  onView: (changes: Partial<ChallengeView>) => void;
  onDone: (result: ChallengeResult) => void;
};

export type Challenge = ReturnType<typeof beginChallenge>;

/**
 * One challenge from the first code to its end. It ends once: whatever comes after the first outcome,
 * a late answer or the closing of the sheet, changes nothing.
 */
export function beginChallenge(
  request: ChallengeRequest,
  { post, tellFailure, onView, onDone }: ChallengeOptions,
) {
  const { path, challengeId, challengeType, maskedMobile, expireSeconds } = request;
  const trackFundraOtp = isFundraLoanApplyPath(path) ? trackFundraApplication : () => {};
  let isFinished = false;
  let sessionId = '';
  let expiry: ReturnType<typeof setTimeout> | undefined;

  function finish(result: ChallengeResult): void {
    if (isFinished) return;
    isFinished = true;
    trackFundraOtp('otpOverlayVerifyResult', { result: resultLabels[result.code] });
    clearTimeout(expiry);
    onView({ show: false });
    onDone(result);
  }

  /** Whether the failure was the end of the challenge. */
  function finishWhenHopeless(failure: unknown): boolean {
    const isHopeless = endingCodes.has(readFailure(failure).code);
    if (isHopeless) finish(mapBackendErr(failure));
    return isHopeless;
  }

  async function sendCode(): Promise<Read<typeof sentChallengeCode>> {
    const sent = await post(SEND_OTP, { challengeId }).then(answerOf(sentChallengeCode));
    sessionId = sent.sessionId ?? '';
    const { resendIntervalSeconds: interval } = sent;
    if (isFinished) return sent;
    onView({
      show: true,
      optPrefix: sent.otpPrefix,
      phoneNum: sent.maskedMobile ?? maskedMobile,
      ...(interval && interval > 0 && { resendIntervalSeconds: interval }),
    });
    return sent;
  }

  async function begin(): Promise<void> {
    try {
      const sent = await sendCode();
      if (isFinished) return;
      trackFundraOtp('otpOverlayPageView', {
        entry: 'calculator_continue',
        masked_mobile_present: Boolean(sent.maskedMobile),
      });
    } catch (failure) {
      if (!isFinished) tellFailure(failure);
      finish(mapBackendErr(failure));
    }
  }

  onView({ show: false, optPrefix: undefined, phoneNum: undefined });
  if (challengeType === 'SMS_OTP') {
    if (expireSeconds > 0) {
      const expire = () => finish({ code: CHALLENGE_ERR.EXPIRED, msg: 'challenge expired' });
      expiry = setTimeout(expire, expireSeconds * 1000);
    }
    void begin();
  } else {
    finish({ code: CHALLENGE_ERR.UNSUPPORTED_TYPE, msg: 'unsupported challenge type' });
  }

  return {
    cancel: () => finish({ code: CHALLENGE_ERR.CANCELLED, msg: 'user cancelled' }),

    /** Rejects with the server's refusal, for the sheet to show. */
    async verify(otpCode: string): Promise<void> {
      try {
        const body = { challengeId, sessionId, otpCode };
        const { checkCredentials } = await post(VERIFY_OTP, body).then(answerOf(provenCode));
        // Without the proof the call can't be repeated, so this is no success.
        if (checkCredentials) finish({ code: 0, checkCredentials, sessionId });
        else finish(mapBackendErr(undefined));
      } catch (failure) {
        finishWhenHopeless(failure);
        throw failure;
      }
    },

    async resend(onSent: () => void, onFailed: (message?: string) => void): Promise<void> {
      try {
        await sendCode();
        if (isFinished) return;
        trackFundraOtp('otpOverlayVerifyResult', { result: 'resend_success' });
        onSent();
      } catch (failure) {
        if (finishWhenHopeless(failure) || isFinished) return;
        trackFundraOtp('otpOverlayVerifyResult', { result: 'resend_failed' });
        onFailed(unsentReason(failure));
      }
    },

    /**
     * Ends it without an outcome, when nobody is left to hear of one: a code that turns out right after
     * a sign-out must not repeat the call.
     */
    abandon(): void {
      isFinished = true;
      clearTimeout(expiry);
    },
  };
}

export function mapBackendErr(
  failure: unknown,
  fallback: ChallengeError = CHALLENGE_ERR.SEND_FAILED,
): { code: ChallengeError; msg: string } {
  const { code, msg } = readFailure(failure);
  return { code: endingCodes.get(code) ?? fallback, msg: msg ?? String(code ?? fallback) };
}
