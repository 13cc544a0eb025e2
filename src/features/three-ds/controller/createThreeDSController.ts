import { resultViewOf } from '@/engine/store/reasonCodes';
import { isLive, threeDSSlice } from '@/engine/store/slices/threeDSSlice';
import { resetBioEnrollPrompt } from '../credential/enrollRules';
import { getThreeDSActive, setThreeDSActive } from '../offers/sheetState';
import { createAnswering } from './answerChallenge';
import { type ChallengeDependencies, createChallengeInHand } from './challengeInHand';
import type { ThreeDSController } from './controllerTypes';
import { createOpening, type SheetDependencies } from './openChallenge';

const slice = threeDSSlice.actions;

type Defaults = 'now' | 'isLoggedIn' | 'isSheetOpen' | 'onLocalBioInvalid';
type AllDependencies = ChallengeDependencies & SheetDependencies & { closeSheet: () => void };
export type ThreeDSControllerDependencies = Omit<AllDependencies, Defaults> &
  Partial<Pick<AllDependencies, Defaults>>;

export function createThreeDSController(given: ThreeDSControllerDependencies): ThreeDSController {
  const dependencies: AllDependencies = {
    now: () => Date.now(),
    isLoggedIn: () => true,
    isSheetOpen: getThreeDSActive,
    onLocalBioInvalid: () => {},
    ...given,
  };
  const { dispatch, getState, now, isLoggedIn, isSheetOpen, openSheet, closeSheet } = dependencies;
  const challenge = createChallengeInHand(dependencies);
  const opening = createOpening(challenge, dependencies);
  let mountedSheets = 0;

  /**
   * A payment may take the sheet's place while the sheet slides away, and another flow may set the
   * stack anew: what nobody has answered or closed is shown again. Where a page tells the result, the
   * way back from there leads to the next payment, and otherwise it follows here.
   */
  function followSheet(): void {
    if (mountedSheets > 0 || !isLoggedIn()) return;
    const { challengeId, reasonCode } = getState();
    const memory = challenge.getMemory();
    const isDismissed = challengeId !== null && memory.dismissedIds.has(challengeId);
    if (isLive(getState()) && !isDismissed) {
      openSheet();
      return;
    }

    const hasResultPage = reasonCode !== null && resultViewOf(reasonCode).page !== 'toast';
    if (!memory.isOtherLeft || hasResultPage) return;
    memory.isOtherLeft = false;
    void opening.pullPending('result', isDismissed ? undefined : (challengeId ?? undefined));
  }

  return {
    ...opening,
    ...createAnswering(challenge, dependencies.onLocalBioInvalid),
    refreshRemaining: challenge.refreshRemaining,

    notePushOpen() {
      challenge.getMemory().lastPushOpenAt = now();
    },

    closeSheetForExternalFlow: closeSheet,

    closeBanner() {
      const { bannerChallengeId } = getState();
      if (bannerChallengeId) challenge.getMemory().bannerClosedIds.add(bannerChallengeId);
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
      setTimeout(followSheet, 0);
    },

    onLogout() {
      challenge.forget();
      resetBioEnrollPrompt();
      if (isSheetOpen()) closeSheet();
      dispatch(slice.reset());
    },
  };
}
