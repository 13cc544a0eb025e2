import type { ChallengeDetail } from '@/engine/store/records/challengeRecords';
import { isTerminal, threeDSSlice } from '@/engine/store/slices/threeDSSlice';
import type { ChallengeInHand } from './challengeInHand';
import type { PullSource, ThreeDSController } from './controllerTypes';
import { pendingOrder } from './remaining';

const PULL_INTERVAL_MS = 3000;
const PULL_REPEATS = 5;
const PENDING_PAGE = { status: 'PENDING', size: 10 };

/** These look however soon after another look. */
const ALWAYS: readonly PullSource[] = ['manual', 'result', 'notification'];

const slice = threeDSSlice.actions;

type PullDependencies = {
  isLoggedIn: () => boolean;
  isSheetOpen: () => boolean;
  /** Opens a challenge by itself, in the place of the other one if that is given. */
  openFound: (challengeId: string, insteadOf?: string) => Promise<unknown>;
};

/** Looks for challenges that wait: the most urgent opens, or hangs on the bubble if all were closed. */
export function createPullPending(
  challenge: ChallengeInHand,
  { isLoggedIn, isSheetOpen, openFound }: PullDependencies,
): ThreeDSController['pullPending'] {
  const { api, dispatch, getState, getMemory, now } = challenge;

  async function pullPending(source: PullSource = 'foreground', excludeId?: string): Promise<void> {
    if (!mayPull(source)) return;
    getMemory().lastPullAt = now();
    await lookForPending(source, excludeId);
  }

  function mayPull(source: PullSource): boolean {
    if (!isLoggedIn()) return false;
    if (ALWAYS.includes(source)) return true;
    const { lastPullAt, lastPushOpenAt } = getMemory();
    const isRecent = (time: number) => now() - time < PULL_INTERVAL_MS;
    return !isRecent(lastPullAt) && !(source === 'foreground' && isRecent(lastPushOpenAt));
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
    // Whoever taps a notification wants to see what waits, also if they have closed it before.
    if (source === 'notification') dismissedIds.delete(mostUrgent);
    const next = waiting.find((id) => !dismissedIds.has(id));
    if (next !== undefined) await openFound(next, excludeId);
    else if (!bannerClosedIds.has(mostUrgent)) dispatch(slice.setBanner(mostUrgent));
  }

  return pullPending;
}
