/*
 * Carries a request to show one challenge through a check, a fetch and a choice of what the sheet
 * tells. `open` leads the way: `refuse` may end it before anything is fetched, `load` marks the
 * challenge as loading and waits for the server, and `showDetail` or `showFailure` then updates
 * the store and mostly opens the sheet. What must outlive one call lies in the memory of the
 * challenge in hand, such as a sheet closed while its detail was on its way. The look for pending
 * payments shares that memory and comes back into `open` with what it finds.
 */
import type { ChallengeDetail } from '@/engine/store/records/challengeRecords';
import { isTerminal, threeDSSlice } from '@/engine/store/slices/threeDSSlice';
import { trackThreeDSOob } from '@/tracking/trackThreeDSOob';
import type { ThreeDSFailure } from '../callResults';
import { THREEDS_CODE } from '../codes';
import { errorOf } from './answerChallenge';
import type { Asked, ChallengeInHand } from './challengeInHand';
import type { OpenChallengeResult, ThreeDSController } from './controllerTypes';
import { type Opening, refusalOf, replacesIdleSheet } from './openingRules';
import { createPullPending } from './pullPending';
import { secondsLeft } from './remaining';

const slice = threeDSSlice.actions;

/** It was announced, or waited for a sign-in: the customer has come for it. */
const isNotified = ({ entry }: Asked) => entry === 'push' || entry === 'coldstart';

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
  const pullPending = createPullPending(challenge, {
    isLoggedIn,
    isSheetOpen,
    // `fetchDetail` waits for this look while the old challenge is still noted as loading.
    // `insteadOf` names that one, so that the found payment isn't refused as busy because of it.
    openFound: (challengeId, insteadOf) => open({ challengeId, entry: 'foreground', insteadOf }),
  });

  async function open(asked: Asked): Promise<OpenChallengeResult> {
    const refusal = refuse(asked);
    if (refusal) return refusal;
    const { answer, wasDismissed } = await load(asked);
    // Without an answer there is nothing to show, so neither the sheet nor the store is touched
    // here.
    if (!answer) return skip(asked, 'stale');
    return answer.ok
      ? showDetail(asked, answer.data, wasDismissed)
      : showFailure(asked, answer, wasDismissed);
  }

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
    // With "c1" loading and "c2" opened instead of "c1", `loadingId` becomes null here; left as
    // "c1", it would make `refusalOf` answer "busy" for a foreground entry. A load of some third
    // challenge still counts.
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
    const opening = openingOf(asked);
    const refusal = refusalOf(opening);
    // Noted before the refusal returns, so that a payment left behind is remembered even if this
    // one isn't opened.
    noteOtherLeft(opening);
    // Signed out, the challenge is parked for later. Otherwise the time is noted, even if the
    // answer is "busy" or "already_open".
    if (isNotified(asked)) {
      if (refusal === 'logged_out') challenge.park(asked.challengeId, asked.entry);
      else getMemory().lastPushOpenAt = now();
    }
    if (refusal) return skip(asked, refusal);
    if (replacesIdleSheet(opening)) {
      const ids = { from: opening.slice.challengeId, to: asked.challengeId };
      console.info('[3ds] newer challenge replaces idle sheet', ids);
    }
    return undefined;
  }

  // With "c1" held and unfinished, a request for "c2" sets the flag; a request for "c1" itself, or
  // an ended "c1", leaves it as it was.
  function noteOtherLeft({ challengeId, slice: held }: Opening): void {
    const isOtherHeld = held.challengeId && held.challengeId !== challengeId;
    if (isOtherHeld && !isTerminal(held)) getMemory().isOtherLeft = true;
  }

  /**
   * A notification outlives its payment. Whoever taps an old one has come for the payment that waits
   * now: that takes the old one's place before anything is told of it. A push may come late, too, but
   * brings back nothing that was closed.
   */
  async function fetchDetail(asked: Asked) {
    const answer = await api.fetchChallengeDetail(asked.challengeId);
    // A failed fetch brings no status, so the store tells whether the challenge has ended
    // meanwhile.
    const isSettled = answer.ok ? answer.data.status !== 'PENDING' : isTerminal(getState());
    // Only an explicit false counts as not tapped; a missing value is treated as a tap.
    const source = asked.isTapped === false ? 'result' : 'notification';
    if (isNotified(asked) && isSettled) await pullPending(source, asked.challengeId);
    return answer;
  }

  async function load(asked: Asked) {
    const { challengeId } = asked;
    const memory = getMemory();
    // A mark left by an earlier load of this challenge would make the new one look closed by the
    // user.
    if (memory.dismissedWhileLoadingId === challengeId) memory.dismissedWhileLoadingId = null;
    const { challengeId: heldId, status, error } = getState();
    if (heldId === challengeId && status === 'loading' && error) dispatch(slice.setError(null));
    dispatch(slice.start(challengeId));

    memory.lastAsked = asked;
    // Set before `fetchDetail` starts, because the look for pending payments inside it compares
    // against this id.
    memory.loadingId = challengeId;
    const answer = await challenge.answerFor(challengeId, fetchDetail(asked));
    // Another load may have begun during the wait: if "c2" has taken over from "c1", the late end
    // of "c1" must not clear the note for "c2".
    if (memory.loadingId === challengeId) memory.loadingId = null;

    const wasDismissed = memory.dismissedWhileLoadingId === challengeId;
    if (answer && wasDismissed) memory.dismissedWhileLoadingId = null;
    return { answer, wasDismissed };
  }

  function showDetail(
    asked: Asked,
    detail: ChallengeDetail,
    wasDismissed: boolean,
  ): OpenChallengeResult {
    const { challengeId, entry } = asked;
    if (detail.biometricEnrolled === false) onLocalBioInvalid();
    // The store is filled before `dismiss` can run, since that reads the remaining time from
    // there.
    dispatch(slice.loaded({ detail, remaining: anchorOf(detail) }));
    getMemory().lastDetailLoadAt = now();
    const isSettled = challenge.settleFromServer(challengeId, detail);
    // The user closed the sheet during the load, so it stays closed; an unsettled challenge goes
    // to the banner instead.
    if (wasDismissed) {
      if (!isSettled) dismiss(challengeId);
      return skip(asked, 'dismissed');
    }
    openSheet();
    // A settled challenge opens the sheet too, but isn't tracked as a verification view.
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
    // A lost sign-in is written to the store only if a sheet is there to show it, and never opens
    // one.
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
    // Remembered even with no time left: `refusalOf` then keeps the challenge from opening by
    // itself, while a banner the user closed isn't brought back.
    dismissedIds.add(challengeId);
    const hasTime = secondsLeft(getState().remaining, now()) > 0;
    if (hasTime && !bannerClosedIds.has(challengeId)) dispatch(slice.setBanner(challengeId));
  }

  return {
    openChallenge: (challengeId, entry, options) => open({ challengeId, entry, ...options }),
    openParked(parked) {
      // It takes the place of the look for others that follows a sign-in.
      getMemory().isOtherLeft = true;
      return open({ ...parked, isParked: true });
    },
    async retryLoad() {
      // The whole request is kept, so a retry of a parked challenge is still treated as parked. If
      // the store holds another challenge by now, nothing happens.
      const { lastAsked } = getMemory();
      if (lastAsked && lastAsked.challengeId === getState().challengeId) await open(lastAsked);
    },
    pullPending,
    onSheetDismissed() {
      const { challengeId, status } = getState();
      if (!challengeId) return;
      const memory = getMemory();
      // After a failed load `loadingId` is already cleared, so closing the sheet then leaves no
      // mark.
      const isLoading = status === 'loading' && memory.loadingId === challengeId;
      if (isLoading) memory.dismissedWhileLoadingId = challengeId;
      if (status === 'pending') dismiss(challengeId);
    },
  };
}
