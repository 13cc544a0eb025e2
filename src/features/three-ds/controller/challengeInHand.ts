import { deriveReasonCode, type ReasonCode, terminalStatusOf } from '@/engine/store/reasonCodes';
import type { ChallengeDetail } from '@/engine/store/records/challengeRecords';
import { type ThreeDSState, threeDSSlice } from '@/engine/store/slices/threeDSSlice';
import { markCardsChanged } from '@/services/shared-data/cardFigures';
import type { ThreeDSApi, ThreeDSCallResult } from '../callResults';
import type { ChallengeEntry, PendingThreeDS } from '../offers/parkedChallenge';
import { remainingFromDetail } from './remaining';

const FRESH_DETAIL_MS = 2000;

const slice = threeDSSlice.actions;
export type SliceAction = ReturnType<(typeof slice)[keyof typeof slice]>;

/** A challenge that is to be shown; a parked one may be another customer's. */
export type Asked = PendingThreeDS & {
  isParked?: true;
  /** False for a push that has only arrived, with the application in front. */
  isTapped?: boolean;
  /** The challenge that gives way to it, also while it loads. */
  insteadOf?: string;
};

/** What is known of the challenges of one login. */
type Memory = {
  /** Closed by the user, so they don't open by themselves again. */
  dismissedIds: Set<string>;
  bannerClosedIds: Set<string>;
  /** The server had handled them when they were answered. */
  closedIds: Set<string>;
  authParkedIds: Set<string>;
  lastAsked: Asked | null;
  loadingId: string | null;
  otpSendingId: string | null;
  dismissedWhileLoadingId: string | null;
  /** Two payments have met: one of them is left with the server, and nobody has looked for it since. */
  isOtherLeft: boolean;
  lastPullAt: number;
  lastPushOpenAt: number;
  lastDetailLoadAt: number;
};

const emptyMemory = (): Memory => ({
  dismissedIds: new Set(),
  bannerClosedIds: new Set(),
  closedIds: new Set(),
  authParkedIds: new Set(),
  lastAsked: null,
  loadingId: null,
  otpSendingId: null,
  dismissedWhileLoadingId: null,
  isOtherLeft: false,
  lastPullAt: 0,
  lastPushOpenAt: 0,
  lastDetailLoadAt: 0,
});

export type ChallengeDependencies = {
  api: ThreeDSApi;
  dispatch: (action: SliceAction) => void;
  getState: () => ThreeDSState;
  /** The login ended while the challenge was in hand. */
  onAuthLost: (challengeId: string, entry?: ChallengeEntry) => void;
  now: () => number;
};

export type ChallengeInHand = ReturnType<typeof createChallengeInHand>;

/**
 * The challenge in the store's `threeDS` slice, and what the server says of it. Every answer is
 * dropped when the store holds another challenge by the time it arrives, or another login: nothing
 * that was meant for one payment may touch the next.
 */
export function createChallengeInHand(dependencies: ChallengeDependencies) {
  const { api, dispatch, getState, onAuthLost, now } = dependencies;
  let memory = emptyMemory();

  /** Parks a challenge once for each login: one that the server refuses again would come back forever. */
  function park(challengeId: string, entry?: ChallengeEntry, { authParkedIds } = memory): void {
    if (authParkedIds.has(challengeId)) {
      const warning = '[3ds] auth lost again for the same challenge, not parking it again';
      console.warn(warning, { challengeId });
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
    if (isAuthLost && (isInHand || hasLoginEnded)) park(challengeId, undefined, asked);
    return isInHand ? answer : null;
  }

  const anchorOf = (detail: ChallengeDetail) => remainingFromDetail(detail, now());

  function settle(challengeId: string, reasonCode: ReasonCode, isPaid: boolean): void {
    if (isPaid) markCardsChanged();
    dispatch(slice.settle({ challengeId, reasonCode }));
  }

  /** Ends the challenge as the server has ended it; false while the server still waits. */
  function settleFromServer(challengeId: string, detail: ChallengeDetail): boolean {
    if (detail.status === 'PENDING') return false;
    const reasonCode =
      detail.reasonCode ??
      deriveReasonCode(detail.status, detail.decision) ??
      'OTHER_DEVICE_HANDLED';
    dispatch(slice.detailSettled(detail));
    settle(challengeId, reasonCode, detail.status === 'APPROVED');
    return true;
  }

  /** Ends the challenge at once; the server's own texts follow for the result page. */
  function settleLocal(challengeId: string, reasonCode: ReasonCode): void {
    settle(challengeId, reasonCode, terminalStatusOf(reasonCode) === 'approved');
    const asked = memory;
    void api.fetchChallengeDetail(challengeId).then((answer) => {
      const isInHand = asked === memory && getState().challengeId === challengeId;
      if (answer.ok && isInHand) dispatch(slice.detailSettled(answer.data));
    });
  }

  /** Takes what the server tells of the time that is left, or of the end. */
  async function refreshRemaining({ ifStale = false } = {}): Promise<ChallengeDetail | null> {
    const { challengeId, status } = getState();
    if (!challengeId || status !== 'pending') return null;
    if (ifStale && now() - memory.lastDetailLoadAt < FRESH_DETAIL_MS) return null;

    const answer = await answerFor(challengeId, api.fetchChallengeDetail(challengeId));
    if (!answer?.ok || getState().status === 'verifying') return null;
    dispatch(slice.setRemaining(anchorOf(answer.data)));
    settleFromServer(challengeId, answer.data);
    return answer.data;
  }

  return {
    ...dependencies,
    /** Whoever waits keeps it, to write to the login that they began in. */
    getMemory: () => memory,
    forget: () => {
      memory = emptyMemory();
    },
    park,
    answerFor,
    anchorOf,
    settleFromServer,
    settleLocal,
    refreshRemaining,
  };
}
