import { deriveReasonCode, type ReasonCode } from '@/engine/store/reasonCodes';
import type { ChallengeDetail } from '@/engine/store/records/challengeRecords';
import { type ThreeDSState, threeDSSlice } from '@/engine/store/slices/threeDSSlice';
import { isRecord } from '@/engine/utilities/isRecord';
import { trackThreeDSOob } from '@/tracking/trackThreeDSOob';
import type { ConfirmMethod, ThreeDSApi, ThreeDSCallResult, ThreeDSFailure } from '../callResults';
import { MAX_ATTEMPTS, THREEDS_CODE, THREEDS_VERIFY_CODE } from '../codes';
import { resetBioEnrollPrompt } from '../credential/enrollRules';
import type { ChallengeEntry } from '../offers/parkedChallenge';
import { getThreeDSActive, setThreeDSActive } from '../offers/sheetState';
import type { SubmitOutcome, ThreeDSController } from './controllerTypes';
import { isLive, isTerminal, type Opening, refusalOf, replacesIdleSheet } from './openingRules';
import { pendingOrder, remainingFromDetail, secondsLeft } from './remaining';

const PULL_INTERVAL_MS = 3000;
const FRESH_DETAIL_MS = 2000;
const PENDING_PAGE = { status: 'PENDING', size: 10 };

const slice = threeDSSlice.actions;
type SliceAction = ReturnType<(typeof slice)[keyof typeof slice]>;

export type ThreeDSControllerDependencies = {
  api: ThreeDSApi;
  dispatch: (action: SliceAction) => void;
  getState: () => ThreeDSState;
  isLoggedIn?: () => boolean;
  openSheet: () => void;
  closeSheet: () => void;
  /** The server no longer honours this device's credential. */
  onLocalBioInvalid?: () => void;
  /** The login ended while the challenge was in hand. */
  onAuthLost: (challengeId: string, entry?: ChallengeEntry) => void;
  isSheetOpen?: () => boolean;
  now?: () => number;
};

/** What the controller knows of one login. */
type Memory = {
  /** Closed by the user, so they don't open by themselves again. */
  dismissedIds: Set<string>;
  bannerClosedIds: Set<string>;
  /** The server had handled them when they were answered. */
  closedIds: Set<string>;
  authParkedIds: Set<string>;
  loadingId: string | null;
  otpSendingId: string | null;
  dismissedWhileLoadingId: string | null;
  lastPullAt: number;
  lastPushOpenAt: number;
  lastDetailLoadAt: number;
};

const emptyMemory = (): Memory => ({
  dismissedIds: new Set(),
  bannerClosedIds: new Set(),
  closedIds: new Set(),
  authParkedIds: new Set(),
  loadingId: null,
  otpSendingId: null,
  dismissedWhileLoadingId: null,
  lastPullAt: 0,
  lastPushOpenAt: 0,
  lastDetailLoadAt: 0,
});

const APPROVAL_REASONS: Record<ConfirmMethod, ReasonCode> = {
  FINGERPRINT: 'APPROVED_FINGERPRINT',
  OTP: 'APPROVED_OTP',
  REJECT: 'USER_DENIED',
};

const FAILED: SubmitOutcome = { ok: false, retry: false };

const isHandled = ({ code }: ThreeDSFailure) =>
  code === THREEDS_CODE.ALREADY_HANDLED || code === THREEDS_CODE.NOT_FOUND;

const errorOf = ({ msg, kind }: ThreeDSFailure) => msg || kind;

/**
 * Every answer is dropped when the store holds another challenge by the time it arrives, or another
 * login: nothing that was meant for one payment may touch the next.
 */
export function createThreeDSController({
  api,
  dispatch,
  getState,
  isLoggedIn = () => true,
  openSheet,
  closeSheet,
  onLocalBioInvalid = () => {},
  onAuthLost,
  isSheetOpen = getThreeDSActive,
  now = () => Date.now(),
}: ThreeDSControllerDependencies): ThreeDSController {
  let memory = emptyMemory();
  let mountedSheets = 0;

  /** Parks a challenge once for each login: one that the server refuses again would come back forever. */
  function park(challengeId: string, { authParkedIds }: Memory, entry?: ChallengeEntry): void {
    if (authParkedIds.has(challengeId)) {
      console.warn('[3ds] auth lost again for the same challenge, not parking it again', {
        challengeId,
      });
      return;
    }
    authParkedIds.add(challengeId);
    onAuthLost(challengeId, entry);
  }

  /**
   * Waits for an answer about a challenge; null when it is no longer the one in hand. Where the login
   * has ended the challenge is parked, also when the sign-out has already emptied the store.
   */
  async function answerFor<Data>(
    challengeId: string,
    request: Promise<ThreeDSCallResult<Data>>,
  ): Promise<ThreeDSCallResult<Data> | null> {
    const asked = memory;
    const answer = await request;
    const hasLoginEnded = asked !== memory;
    const isInHand = !hasLoginEnded && getState().challengeId === challengeId;
    const isAuthLost = !answer.ok && answer.kind === 'auth';
    if (isAuthLost && (isInHand || hasLoginEnded)) park(challengeId, asked);
    return isInHand ? answer : null;
  }

  const anchorOf = (detail: ChallengeDetail) => remainingFromDetail(detail, now());

  /** Ends the challenge as the server has ended it; false while the server still waits. */
  function settleFromServer(challengeId: string, detail: ChallengeDetail): boolean {
    if (detail.status === 'PENDING') return false;
    const reasonCode =
      detail.reasonCode ??
      deriveReasonCode(detail.status, detail.decision) ??
      'OTHER_DEVICE_HANDLED';
    dispatch(slice.detailSettled(detail));
    dispatch(slice.settle({ challengeId, reasonCode }));
    return true;
  }

  /** Ends the challenge at once; the server's own texts follow for the result page. */
  function settleLocal(challengeId: string, reasonCode: ReasonCode): void {
    dispatch(slice.settle({ challengeId, reasonCode }));
    const asked = memory;
    void api.fetchChallengeDetail(challengeId).then((answer) => {
      const isInHand = asked === memory && getState().challengeId === challengeId;
      if (answer.ok && isInHand) dispatch(slice.detailSettled(answer.data));
    });
  }

  /** Hangs a challenge that can still be answered on the bubble. */
  function hangOnBanner(challengeId: string): void {
    const hasTime = secondsLeft(getState().remaining, now()) > 0;
    if (hasTime && !memory.bannerClosedIds.has(challengeId)) {
      dispatch(slice.setBanner(challengeId));
    }
  }

  function openingOf(challengeId: string, entry: ChallengeEntry): Opening {
    return {
      challengeId,
      entry,
      slice: getState(),
      isLoggedIn: isLoggedIn(),
      isSheetOpen: isSheetOpen(),
      loadingId: memory.loadingId,
      otpSendingId: memory.otpSendingId,
      isDismissed: memory.dismissedIds.has(challengeId),
    };
  }

  async function loadDetail(challengeId: string) {
    const own = memory;
    if (own.dismissedWhileLoadingId === challengeId) own.dismissedWhileLoadingId = null;
    const { challengeId: heldId, status, error } = getState();
    if (heldId === challengeId && status === 'loading' && error) dispatch(slice.setError(null));
    dispatch(slice.start(challengeId));

    own.loadingId = challengeId;
    const answer = await answerFor(challengeId, api.fetchChallengeDetail(challengeId));
    if (own.loadingId === challengeId) own.loadingId = null;

    const wasDismissed = own.dismissedWhileLoadingId === challengeId;
    if (answer && wasDismissed) own.dismissedWhileLoadingId = null;
    return { answer, wasDismissed };
  }

  const open = async (
    challengeId: string,
    entry: ChallengeEntry,
    isParked = false,
  ): ReturnType<ThreeDSController['openChallenge']> => {
    const skip = <Why>(why: Why): Why => {
      const { status } = getState();
      const sheetOpen = isSheetOpen();
      console.info('[3ds] open skipped', { challengeId, entry, why, status, sheetOpen });
      return why;
    };

    const opening = openingOf(challengeId, entry);
    const refusal = refusalOf(opening);
    const isPushed = entry === 'push' || entry === 'coldstart';
    if (isPushed && refusal === 'logged_out') park(challengeId, memory, entry);
    if (isPushed && refusal !== 'logged_out') memory.lastPushOpenAt = now();
    if (refusal) return skip(refusal);
    if (replacesIdleSheet(opening)) {
      const from = opening.slice.challengeId;
      console.info('[3ds] newer challenge replaces idle sheet', { from, to: challengeId });
    }

    const { answer, wasDismissed } = await loadDetail(challengeId);
    if (!answer) return skip('stale');
    if (!answer.ok) {
      if (answer.kind === 'auth') {
        if (isSheetOpen()) dispatch(slice.setError(errorOf(answer)));
        return 'auth';
      }
      if (isParked && answer.code === THREEDS_CODE.NOT_FOUND) {
        dispatch(slice.reset());
        void pullPending('result', challengeId);
        return skip('stale');
      }
      dispatch(slice.setError(errorOf(answer)));
      if (wasDismissed) return skip('dismissed');
      openSheet();
      return 'error';
    }

    const detail = answer.data;
    if (detail.biometricEnrolled === false) onLocalBioInvalid();
    dispatch(slice.loaded({ detail, remaining: anchorOf(detail) }));
    memory.lastDetailLoadAt = now();
    const isSettled = settleFromServer(challengeId, detail);
    if (wasDismissed) {
      if (!isSettled) {
        memory.dismissedIds.add(challengeId);
        hangOnBanner(challengeId);
      }
      return skip('dismissed');
    }

    openSheet();
    if (isSettled) return 'settled';
    trackThreeDSOob('transactionVerificationPopupView', {
      challenge_id: challengeId,
      remaining_seconds: secondsLeft(anchorOf(detail), now()),
      entry_method: entry,
    });
    return 'opened';
  };

  const refreshRemaining: ThreeDSController['refreshRemaining'] = async ({ ifStale } = {}) => {
    const { challengeId, status } = getState();
    if (!challengeId || status !== 'pending') return null;
    if (ifStale && now() - memory.lastDetailLoadAt < FRESH_DETAIL_MS) return null;

    const answer = await answerFor(challengeId, api.fetchChallengeDetail(challengeId));
    if (!answer?.ok || getState().status === 'verifying') return null;
    dispatch(slice.setRemaining(anchorOf(answer.data)));
    settleFromServer(challengeId, answer.data);
    return answer.data;
  };

  /** The server has taken an answer to this challenge, whatever it still makes of it. */
  function isClosed(challengeId: string): boolean {
    const { challengeId: heldId, detail } = getState();
    const isInWork = detail?.status === 'PENDING' && detail.decision !== null;
    return memory.closedIds.has(challengeId) || (heldId === challengeId && isInWork);
  }

  /** Asks how a closed challenge stands, and tells what the user can make of it. */
  async function lockedOutcome(challengeId: string): Promise<Partial<SubmitOutcome>> {
    const detail = await refreshRemaining();
    const { challengeId: heldId, status } = getState();
    if (heldId !== challengeId || status !== 'pending') return {};
    return detail ? { locked: true } : { retry: true };
  }

  const submit: ThreeDSController['submit'] = async (method, proof = {}) => {
    const { challengeId, status, remaining } = getState();
    const canAnswer = status === 'pending' && secondsLeft(remaining, now()) > 0;
    if (!challengeId || !canAnswer) return FAILED;
    if (isClosed(challengeId)) return { ...FAILED, ...(await lockedOutcome(challengeId)) };

    dispatch(slice.verifying());
    const request = api.submitChallenge({ ...proof, challengeId, method });
    const answer = await answerFor(challengeId, request);
    if (!answer) return FAILED;
    if (answer.ok) {
      settleLocal(challengeId, APPROVAL_REASONS[method]);
      return { ok: true, retry: false };
    }
    return handleRefusal(challengeId, answer);
  };

  async function handleRefusal(
    challengeId: string,
    failure: ThreeDSFailure,
  ): Promise<SubmitOutcome> {
    if (failure.kind === 'auth') {
      dispatch(slice.verifyFailed());
      return FAILED;
    }
    if (isHandled(failure)) {
      memory.closedIds.add(challengeId);
      dispatch(slice.verifyFailed());
      return { ...FAILED, ...(await lockedOutcome(challengeId)) };
    }
    const error = failure.msg;
    switch (failure.code) {
      case THREEDS_VERIFY_CODE.OTP_LIMIT_EXCEEDED:
        dispatch(slice.verifyFailed({ otpWrong: true, error }));
        settleLocal(challengeId, 'VERIFY_FAILED_LIMIT');
        return { ...FAILED, otpWrong: true };
      case THREEDS_VERIFY_CODE.OTP_INVALID: {
        const otpErrCount = wrongEntriesOf(failure.data);
        dispatch(slice.verifyFailed({ otpWrong: true, error, otpErrCount }));
        return { ok: false, retry: true, otpWrong: true };
      }
      case THREEDS_VERIFY_CODE.BIO_TOKEN_INVALID:
      case THREEDS_VERIFY_CODE.BIO_LIMIT_EXCEEDED:
        dispatch(slice.verifyFailed({ error }));
        dispatch(slice.suppressBio());
        if (failure.code === THREEDS_VERIFY_CODE.BIO_TOKEN_INVALID) onLocalBioInvalid();
        return { ok: false, retry: true, bioWrong: true, bioLimit: true };
      default:
        dispatch(slice.verifyFailed({ error: errorOf(failure) }));
        return { ok: false, retry: true };
    }
  }

  const sendOtp: ThreeDSController['sendOtp'] = async ({ force = false } = {}) => {
    const { challengeId, otp } = getState();
    if (!challengeId || !isLive(getState())) return FAILED;
    if (otp.sent && !force) return { ok: true, retry: false, resent: false };
    if (memory.otpSendingId === challengeId) return { ...FAILED, silent: true };
    if (isClosed(challengeId)) return closedOutcome(challengeId);

    const own = memory;
    own.otpSendingId = challengeId;
    const answer = await answerFor(challengeId, api.sendOtp(challengeId));
    if (own.otpSendingId === challengeId) own.otpSendingId = null;
    if (!answer) return { ...FAILED, silent: true };
    if (answer.ok) {
      const { otpRef, cooldownSec } = answer.data;
      dispatch(slice.otpSent({ otpRef, resendUntil: now() + cooldownSec * 1000 }));
      return { ok: true, retry: false, resent: otp.sent };
    }

    if (answer.kind === 'auth') return FAILED;
    if (answer.code === THREEDS_VERIFY_CODE.OTP_LIMIT_EXCEEDED) {
      settleLocal(challengeId, 'VERIFY_FAILED_LIMIT');
      return FAILED;
    }
    if (isHandled(answer)) {
      own.closedIds.add(challengeId);
      return closedOutcome(challengeId);
    }
    dispatch(slice.setError(errorOf(answer)));
    const rateLimited = answer.code === THREEDS_VERIFY_CODE.OTP_SEND_RATE_LIMITED;
    return { ok: false, retry: !rateLimited, rateLimited };
  };

  const closedOutcome = async (challengeId: string): Promise<SubmitOutcome> => ({
    ...FAILED,
    closed: true,
    ...(await lockedOutcome(challengeId)),
  });

  const pullPending: ThreeDSController['pullPending'] = async (
    source = 'foreground',
    excludeId,
  ) => {
    if (!isLoggedIn()) return;
    const own = memory;
    const isThrottled = source !== 'manual' && source !== 'result';
    if (isThrottled && now() - own.lastPullAt < PULL_INTERVAL_MS) return;
    if (source === 'foreground' && now() - own.lastPushOpenAt < PULL_INTERVAL_MS) return;

    own.lastPullAt = now();
    const answer = await api.fetchPendingList(PENDING_PAGE);
    if (!answer.ok || own !== memory) return;

    const settledId = isTerminal(getState()) ? getState().challengeId : null;
    const { items } = answer.data;
    const waiting = pendingOrder(items, now(), excludeId).filter((id) => id !== settledId);
    const [mostUrgent] = waiting;
    if (mostUrgent === undefined) {
      if (pendingOrder(items, now()).length === 0) dispatch(slice.setBanner(null));
      return;
    }
    if (isSheetOpen()) {
      if (source !== 'coldstart') void refreshRemaining();
      return;
    }
    const next = waiting.find((id) => !own.dismissedIds.has(id));
    if (next !== undefined) await open(next, 'foreground');
    else if (!own.bannerClosedIds.has(mostUrgent)) dispatch(slice.setBanner(mostUrgent));
  };

  return {
    openChallenge: (challengeId, entry) => open(challengeId, entry),
    openParked: ({ challengeId, entry }) => open(challengeId, entry, true),
    notePushOpen() {
      memory.lastPushOpenAt = now();
    },
    refreshRemaining,
    submit,
    sendOtp,
    pullPending,

    onSheetDismissed() {
      const { challengeId, status } = getState();
      if (!challengeId) return;
      if (status === 'loading' && memory.loadingId === challengeId) {
        memory.dismissedWhileLoadingId = challengeId;
      }
      if (status === 'pending') {
        memory.dismissedIds.add(challengeId);
        hangOnBanner(challengeId);
      }
    },

    closeSheetForExternalFlow: closeSheet,

    closeBanner() {
      const { bannerChallengeId } = getState();
      if (bannerChallengeId) memory.bannerClosedIds.add(bannerChallengeId);
      dispatch(slice.setBanner(null));
    },

    // A sheet that is stacked anew may be there twice for a moment.
    onStackMount() {
      mountedSheets += 1;
      setThreeDSActive(true);
    },
    onStackUnmount() {
      mountedSheets = Math.max(0, mountedSheets - 1);
      setThreeDSActive(mountedSheets > 0);
    },

    onLogout() {
      memory = emptyMemory();
      resetBioEnrollPrompt();
      if (isSheetOpen()) closeSheet();
      dispatch(slice.reset());
    },
  };
}

/** How often a wrong code was entered, when the server counts. */
function wrongEntriesOf(data: unknown): number | undefined {
  const remaining = isRecord(data) ? data.remainingAttempts : undefined;
  if (typeof remaining !== 'number' || !Number.isFinite(remaining)) return undefined;
  return Math.max(0, MAX_ATTEMPTS - remaining);
}
