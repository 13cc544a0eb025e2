import { navigationRef, routeGetState, routeNavigate } from '@/engine/navigation/navigationRef';
import { whenNavigationIsReady } from '@/engine/navigation/whenNavigationIsReady';
import { appStore } from '@/engine/store/appStore';
import { getThreeDSApi } from '../api';
import type { ThreeDSController } from '../controller/controllerTypes';
import { createThreeDSController } from '../controller/createThreeDSController';
import { invalidateLocalBio } from '../credential/localCredential';
import { setPending3ds } from './parkedChallenge';

export type { OpenChallengeResult } from '../controller/controllerTypes';

let controller: ThreeDSController | undefined;

/** The one controller of this process. */
export function getThreeDSController(): ThreeDSController {
  controller ??= createThreeDSController({
    api: getThreeDSApi(),
    dispatch: appStore.dispatch,
    getState: () => appStore.getState().threeDS,
    isLoggedIn: () => appStore.getState().user.isLogin,
    // The pages may just be made anew, with the payment still in hand.
    openSheet: () => {
      whenNavigationIsReady(() => {
        if (!isSheetOnTop()) routeNavigate('ThreeDSSheet');
      });
    },
    closeSheet: () => {
      if (isSheetOnTop() && navigationRef.canGoBack()) navigationRef.goBack();
    },
    onLocalBioInvalid: () => invalidateLocalBio('server'),
    onAuthLost: (challengeId, entry = 'coldstart') => {
      setPending3ds(challengeId, entry);
      console.info('[3ds] session lost while challenge pending, parked for re-open after login', {
        challengeId,
      });
    },
  });
  return controller;
}

function isSheetOnTop(): boolean {
  return navigationRef.isReady() && routeGetState()?.routes.at(-1)?.name === 'ThreeDSSheet';
}
