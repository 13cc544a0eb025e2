import type { ChallengeDetail } from '@/engine/store/records/challengeRecords';
import { isTerminal, threeDSSlice } from '@/engine/store/slices/threeDSSlice';
import { trackThreeDSOob } from '@/tracking/trackThreeDSOob';
import type { ThreeDSFailure } from '../callResults';
import { THREEDS_CODE } from '../codes';
import type { PendingThreeDS } from '../offers/parkedChallenge';
import { errorOf } from './answerChallenge';
import type { ChallengeInHand } from './challengeInHand';
import type { OpenChallengeResult, PullSource, ThreeDSController } from './controllerTypes';
import { type Opening, refusalOf, replacesIdleSheet } from './openingRules';
import { pendingOrder, secondsLeft } from './remaining';

const PULL_INTERVAL_MS = 3000;
const PULL_REPEATS = 5;
const PENDING_PAGE = { status: 'PENDING', size: 10 };

const slice = threeDSSlice.actions;

/** A challenge that is to be shown; a parked one may be another customer's. */
type Asked = PendingThreeDS & {
  isParked?: true;
  /** The challenge that gives way to it, also while it loads. */
  insteadOf?: string;
};

export type SheetDependencies = {
  isLoggedIn: () => boolean;
  isSheetOpen: () => boolean;
  openSheet: () => void;
  /** The server no longer honours this device's credential. */
  onLocalBioInvalid: () => void;
};

type Operations = 'openChallenge' | 'openParked' | 'retryLoad' | 'pullPending' | 'onSheetDismissed';

/** Decides which challenge the sheet shows, and loads it. */
export function createOpening(
  challenge: ChallengeInHand,
  { isLoggedIn, isSheetOpen, openSheet, onLocalBioInvalid }: SheetDependencies,
): Pick<ThreeDSController, Operations> {
  const { api, dispatch, getState, getMemory, now, anchorOf } = challenge;
  let latest: Asked | undefined;

  function skip({ challengeId, entry }: Asked, why: OpenChallengeResult): OpenChallengeResult {
    const { status } = getState();
    console.info('[3ds] open skipped', {
      challengeId,
      entry,
      why,
      status,
      sheetOpen: isSheetOpen(),
    });
    return why;
  }

  function openingOf({ challengeId, entry, insteadOf }: Asked): Opening {
    const { loadingId, otpSendingId, dismissedIds } = getMemory();
    return {
      challengeId,
      entry,
      slice: getState(),
      isLoggedIn: isLoggedIn(),
      isSheetOpen: isSheetOpen(),
      loadingId: loadingId === insteadOf ? null : loadingId,
      otpSendingId,
      isDismissed: dismissedIds.has(challengeId),
    };
  }

  /** Why this challenge isn't opened now, if it isn't. */
  function refuse(asked: Asked): OpenChallengeResult | undefined {
    const { challengeId, entry } = asked;
    const opening = openingOf(asked);
    const refusal = refusalOf(opening);
    const { slice: held } = opening;
    if (held.challengeId && held.challengeId !== challengeId && !isTerminal(held)) {
      getMemory().isOtherLeft = true;
    }
    if (entry === 'push' || entry === 'coldstart') {
      if (refusal === 'logged_out') challenge.park(challengeId, entry);
      else getMemory().lastPushOpenAt = now();
    }
    if (!refusal && replacesIdleSheet(opening)) {
      const from = opening.slice.challengeId;
      console.info('[3ds] newer challenge replaces idle sheet', { from, to: challengeId });
    }
    return refusal && skip(asked, refusal);
  }

  /**
   * A notification outlives its payment. Whoever taps an old one has come for the payment that waits
   * now: that takes the old one's place before anything is told of it.
   */
  async function fetchDetail({ challengeId, entry }: Asked) {
    const answer = await api.fetchChallengeDetail(challengeId);
    const isNotified = entry === 'push' || entry === 'coldstart';
    const isSettled = answer.ok ? answer.data.status !== 'PENDING' : isTerminal(getState());
    if (isNotified && isSettled) await pullPending('result', challengeId);
    return answer;
  }

  async function load(asked: Asked) {
    const { challengeId } = asked;
    const memory = getMemory();
    if (memory.dismissedWhileLoadingId === challengeId) memory.dismissedWhileLoadingId = null;
    const { challengeId: heldId, status, error } = getState();
    if (heldId === challengeId && status === 'loading' && error) dispatch(slice.setError(null));
    dispatch(slice.start(challengeId));

    latest = asked;
    memory.loadingId = challengeId;
    const answer = await challenge.answerFor(challengeId, fetchDetail(asked));
    if (memory.loadingId === challengeId) memory.loadingId = null;

    const wasDismissed = memory.dismissedWhileLoadingId === challengeId;
    if (answer && wasDismissed) memory.dismissedWhileLoadingId = null;
    return { answer, wasDismissed };
  }

  async function open(asked: Asked): Promise<OpenChallengeResult> {
    const refusal = refuse(asked);
    if (refusal) return refusal;
    const { answer, wasDismissed } = await load(asked);
    if (!answer) return skip(asked, 'stale');
    return answer.ok
      ? showDetail(asked, answer.data, wasDismissed)
      : showFailure(asked, answer, wasDismissed);
  }

  function showDetail(
    asked: Asked,
    detail: ChallengeDetail,
    wasDismissed: boolean,
  ): OpenChallengeResult {
    const { challengeId, entry } = asked;
    if (detail.biometricEnrolled === false) onLocalBioInvalid();
    dispatch(slice.loaded({ detail, remaining: anchorOf(detail) }));
    getMemory().lastDetailLoadAt = now();
    const isSettled = challenge.settleFromServer(challengeId, detail);
    if (wasDismissed) {
      if (!isSettled) dismiss(challengeId);
      return skip(asked, 'dismissed');
    }
    openSheet();
    if (isSettled) return 'settled';
    trackThreeDSOob('transactionVerificationPopupView', {
      challenge_id: challengeId,
      remaining_seconds: secondsLeft(anchorOf(detail), now()),
      entry_method: entry,
    });
    return 'opened';
  }

  /** A parked payment that the server doesn't know for this customer was another's. */
  function dropForeign(asked: Asked): OpenChallengeResult {
    dispatch(slice.reset());
    void pullPending('result', asked.challengeId);
    return skip(asked, 'stale');
  }

  function showFailure(
    asked: Asked,
    failure: ThreeDSFailure,
    wasDismissed: boolean,
  ): OpenChallengeResult {
    const isAuthLost = failure.kind === 'auth';
    if (!isAuthLost || isSheetOpen()) dispatch(slice.setError(errorOf(failure)));
    if (isAuthLost) return 'auth';
    if (asked.isParked && failure.code === THREEDS_CODE.NOT_FOUND) return dropForeign(asked);
    if (wasDismissed) return skip(asked, 'dismissed');
    openSheet();
    return 'error';
  }

  /** The user has closed a challenge that can still be answered: it hangs on the bubble. */
  function dismiss(challengeId: string): void {
    const { dismissedIds, bannerClosedIds } = getMemory();
    dismissedIds.add(challengeId);
    const hasTime = secondsLeft(getState().remaining, now()) > 0;
    if (hasTime && !bannerClosedIds.has(challengeId)) dispatch(slice.setBanner(challengeId));
  }

  function mayPull(source: PullSource): boolean {
    if (!isLoggedIn()) return false;
    if (source === 'manual' || source === 'result') return true;
    const { lastPullAt, lastPushOpenAt } = getMemory();
    const isRecent = (time: number) => now() - time < PULL_INTERVAL_MS;
    return !isRecent(lastPullAt) && !(source === 'foreground' && isRecent(lastPushOpenAt));
  }

  async function pullPending(source: PullSource = 'foreground', excludeId?: string): Promise<void> {
    if (!mayPull(source)) return;
    getMemory().lastPullAt = now();
    await lookForPending(source, excludeId);
  }

  /**
   * The first request after a return often finds its connection broken, so it is sent again, unless
   * another look has begun by then.
   */
  async function lookForPending(
    source: PullSource,
    excludeId?: string,
    repeats = PULL_REPEATS,
  ): Promise<void> {
    const memory = getMemory();
    const { lastPullAt } = memory;
    const answer = await api.fetchPendingList(PENDING_PAGE);
    if (memory !== getMemory()) return;
    if (answer.ok) {
      await showPending(answer.data.items, source, excludeId);
      return;
    }
    if (answer.kind !== 'network' || repeats === 0) return;
    setTimeout(() => {
      const isLatest = memory === getMemory() && memory.lastPullAt === lastPullAt;
      if (isLatest) void lookForPending(source, excludeId, repeats - 1);
    }, PULL_INTERVAL_MS);
  }

  async function showPending(
    items: ChallengeDetail[],
    source: PullSource,
    excludeId: string | undefined,
  ): Promise<void> {
    const isSheetTaken = isSheetOpen() && getState().challengeId !== excludeId;
    // The payment there may have ended meanwhile, whether or not others wait.
    if (isSheetTaken && source !== 'coldstart') void challenge.refreshRemaining();

    const settledId = isTerminal(getState()) ? getState().challengeId : null;
    const waiting = pendingOrder(items, now(), excludeId).filter((id) => id !== settledId);
    const [mostUrgent] = waiting;
    if (mostUrgent === undefined) {
      if (pendingOrder(items, now()).length === 0) dispatch(slice.setBanner(null));
      return;
    }
    if (isSheetTaken) return;
    const { dismissedIds, bannerClosedIds } = getMemory();
    const next = waiting.find((id) => !dismissedIds.has(id));
    if (next !== undefined) {
      await open({ challengeId: next, entry: 'foreground', insteadOf: excludeId });
    } else if (!bannerClosedIds.has(mostUrgent)) dispatch(slice.setBanner(mostUrgent));
  }

  return {
    openChallenge: (challengeId, entry) => open({ challengeId, entry }),
    openParked(parked) {
      // It takes the place of the look for others that follows a sign-in.
      getMemory().isOtherLeft = true;
      return open({ ...parked, isParked: true });
    },
    async retryLoad() {
      if (latest && latest.challengeId === getState().challengeId) await open(latest);
    },
    pullPending,
    onSheetDismissed() {
      const { challengeId, status } = getState();
      if (!challengeId) return;
      const memory = getMemory();
      const isLoading = status === 'loading' && memory.loadingId === challengeId;
      if (isLoading) memory.dismissedWhileLoadingId = challengeId;
      if (status === 'pending') dismiss(challengeId);
    },
  };
}
