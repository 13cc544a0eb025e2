/*
 * Carries the user's decision, or the wish for a code, to the server and turns the answer into
 * changes of the store and a `SubmitOutcome` for the screen. `submit` and `sendOtp` first check
 * the store and the memory of the login, then wait through `answerFor`, which gives null once
 * another challenge or login has taken over. Refusals go to an explaining function each. Where the
 * server has handled the challenge already, its detail is loaded to learn how it stands.
 */
import type { ReasonCode } from '@/engine/store/reasonCodes';
import { isLive, threeDSSlice } from '@/engine/store/slices/threeDSSlice';
import type { ConfirmMethod, ThreeDSFailure } from '../callResults';
import { THREEDS_CODE, THREEDS_VERIFY_CODE } from '../codes';
import { countWrong } from '../wrongCodes';
import type { ChallengeInHand } from './challengeInHand';
import type { SubmitOutcome, ThreeDSController } from './controllerTypes';
import { secondsLeft } from './remaining';

const slice = threeDSSlice.actions;

const REASONS: Record<ConfirmMethod, ReasonCode> = {
  FINGERPRINT: 'APPROVED_FINGERPRINT',
  OTP: 'APPROVED_OTP',
  REJECT: 'USER_DENIED',
};

/**
 * The base that other outcomes are spread over: whatever stands after it in a literal wins, such
 * as the `retry: true` of `lockedOutcome`.
 */
const FAILED: SubmitOutcome = { ok: false, retry: false };

const isHandled = ({ code }: ThreeDSFailure) =>
  code === THREEDS_CODE.ALREADY_HANDLED || code === THREEDS_CODE.NOT_FOUND;

/** The text of a failure, for the store. */
export const errorOf = ({ msg, kind }: ThreeDSFailure) => msg || kind;

/** What the user answers to the challenge in hand, and the code that they may need for it. */
export function createAnswering(
  challenge: ChallengeInHand,
  onLocalBioInvalid: () => void,
): Pick<ThreeDSController, 'submit' | 'sendOtp'> {
  const { api, dispatch, getState, getMemory, now } = challenge;
  // The latest request for a code, shared by callers that come while it runs.
  // `memory.otpSendingId` tells whether it still does.
  let sending = Promise.resolve(FAILED);

  /** The server has taken an answer already, whatever it still makes of it. */
  function isClosed(challengeId: string): boolean {
    const { detail } = getState();
    const isInWork = detail?.status === 'PENDING' && detail.decision !== null;
    return isInWork || getMemory().closedIds.has(challengeId);
  }

  /** Asks how a closed challenge stands, and tells what the user can make of it. */
  async function lockedOutcome(challengeId: string): Promise<Partial<SubmitOutcome>> {
    // This may settle the challenge, so the store is read after it and not before.
    const detail = await challenge.refreshRemaining();
    const { challengeId: heldId, status } = getState();
    // The store already shows the end or another payment, so the caller's plain failure stands and
    // nothing is offered.
    if (heldId !== challengeId || status !== 'pending') return {};
    // No detail while the challenge still waits means that the question itself failed, and asking
    // again is worth it.
    return detail ? { locked: true } : { retry: true };
  }

  /** An answer that broke off may have been taken all the same: then the challenge tells its end. */
  async function hasArrived(challengeId: string): Promise<boolean> {
    await challenge.refreshRemaining();
    const { challengeId: heldId, status } = getState();
    return heldId !== challengeId || status !== 'pending';
  }

  async function submit(
    ...[method, proof]: Parameters<ThreeDSController['submit']>
  ): Promise<SubmitOutcome> {
    const { challengeId, status, remaining } = getState();
    // Also stops a second tap: the first has set 'verifying' by then.
    const canAnswer = status === 'pending' && secondsLeft(remaining, now()) > 0;
    if (!challengeId || !canAnswer) return FAILED;
    // A closed challenge isn't sent again; the server is asked how it stands.
    if (isClosed(challengeId)) return { ...FAILED, ...(await lockedOutcome(challengeId)) };

    dispatch(slice.verifying());
    const request = api.submitChallenge({ ...proof, challengeId, method });
    const answer = await challenge.answerFor(challengeId, request);
    // The answer belongs to a challenge or login that is gone, so the store is left alone.
    if (!answer) return FAILED;
    if (!answer.ok) return explainRefusal(challengeId, answer);
    challenge.settleLocal(challengeId, REASONS[method]);
    return { ok: true, retry: false };
  }

  async function explainRefusal(
    challengeId: string,
    failure: ThreeDSFailure,
  ): Promise<SubmitOutcome> {
    // `answerFor` has parked the challenge by now, so there is nothing to tell.
    if (failure.kind === 'auth') {
      dispatch(slice.verifyFailed());
      return FAILED;
    }
    if (isHandled(failure)) {
      getMemory().closedIds.add(challengeId);
      // Has to come before `lockedOutcome`: `refreshRemaining` asks nothing unless the status is
      // 'pending' again.
      dispatch(slice.verifyFailed());
      return { ...FAILED, ...(await lockedOutcome(challengeId)) };
    }
    const { code, msg: error } = failure;
    switch (code) {
      case THREEDS_VERIFY_CODE.OTP_LIMIT_EXCEEDED:
        // The wrong code is counted first, then the challenge ends as denied.
        dispatch(slice.verifyFailed({ otpWrong: true, error }));
        challenge.settleLocal(challengeId, 'VERIFY_FAILED_LIMIT');
        return { ...FAILED, otpWrong: true };
      case THREEDS_VERIFY_CODE.OTP_INVALID:
        dispatch(slice.verifyFailed({ otpWrong: true, error, otpErrCount: countWrong(failure) }));
        return { ok: false, retry: true, otpWrong: true };
      case THREEDS_VERIFY_CODE.BIO_TOKEN_INVALID:
      case THREEDS_VERIFY_CODE.BIO_LIMIT_EXCEEDED:
        dispatch(slice.verifyFailed({ error }));
        dispatch(slice.suppressBio());
        // A refused token is reported to the caller's hook; a limit that was reached says nothing
        // against the token.
        if (code === THREEDS_VERIFY_CODE.BIO_TOKEN_INVALID) onLocalBioInvalid();
        return { ok: false, retry: true, bioWrong: true, bioLimit: true };
      default:
        dispatch(slice.verifyFailed({ error: errorOf(failure) }));
        // Asked just for a broken connection, where the server may have taken the decision. Other
        // failures are its answer.
        if (failure.kind === 'network' && (await hasArrived(challengeId))) return FAILED;
        return { ok: false, retry: true };
    }
  }

  async function sendOtp({ force = false } = {}): Promise<SubmitOutcome> {
    const { challengeId, otp } = getState();
    const memory = getMemory();
    if (!challengeId || !isLive(getState())) return FAILED;
    // A code that was sent before is enough; the sheet can call this each time it opens.
    if (otp.sent && !force) return { ok: true, retry: false, resent: false };
    if (memory.otpSendingId === challengeId) {
      // A code may take long. Whoever has left the sheet meanwhile and is back waits for the same one.
      return { ...(force ? FAILED : await sending), silent: true };
    }
    if (isClosed(challengeId)) return explainClosed(challengeId);

    // `requestOtp` sets `otpSendingId` before its first wait, so a call right after this one finds
    // it and sends no second code.
    sending = requestOtp(challengeId);
    return sending;
  }

  async function requestOtp(challengeId: string): Promise<SubmitOutcome> {
    // Taken before the request, so `resent` below tells of an earlier code and not of this one.
    const { otp } = getState();
    const memory = getMemory();
    memory.otpSendingId = challengeId;
    dispatch(slice.setNextCode('onItsWay'));
    const answer = await challenge.answerFor(challengeId, api.sendOtp(challengeId));
    // The memory from before the wait is used, and just its own id is cleared: another challenge
    // may have begun to send meanwhile.
    if (memory.otpSendingId === challengeId) memory.otpSendingId = null;
    if (!answer) return { ...FAILED, silent: true };
    if (!answer.ok) {
      // After a broken connection a code may still arrive; after a refusal none does.
      dispatch(slice.setNextCode(answer.kind === 'network' ? 'lost' : 'none'));
      return explainUnsent(challengeId, answer);
    }
    const { otpRef, cooldownSec } = answer.data;
    // Counted on the phone's clock: a cooldown of 60 gives `now()` + 60000 ms.
    dispatch(slice.otpSent({ otpRef, resendUntil: now() + cooldownSec * 1000 }));
    return { ok: true, retry: false, resent: otp.sent };
  }

  async function explainUnsent(
    challengeId: string,
    failure: ThreeDSFailure,
  ): Promise<SubmitOutcome> {
    if (failure.kind === 'auth') return FAILED;
    if (failure.code === THREEDS_VERIFY_CODE.OTP_LIMIT_EXCEEDED) {
      challenge.settleLocal(challengeId, 'VERIFY_FAILED_LIMIT');
      return FAILED;
    }
    if (isHandled(failure)) {
      getMemory().closedIds.add(challengeId);
      return explainClosed(challengeId);
    }
    dispatch(slice.setError(errorOf(failure)));
    const rateLimited = failure.code === THREEDS_VERIFY_CODE.OTP_SEND_RATE_LIMITED;
    // Too many requests is the one failure here that isn't worth an immediate repeat.
    return { ok: false, retry: !rateLimited, rateLimited };
  }

  async function explainClosed(challengeId: string): Promise<SubmitOutcome> {
    return { ...FAILED, closed: true, ...(await lockedOutcome(challengeId)) };
  }

  return { submit, sendOtp };
}
