import { useEffect, useSyncExternalStore } from 'react';
import { navigationRef, routeGetState } from '@/engine/navigation/navigationRef';
import { whenNavigationIsReady } from '@/engine/navigation/whenNavigationIsReady';
import { useIsLoggedIn } from '@/engine/user/useIsLoggedIn';
import { onApplicationState } from '@/platform/applicationState';
import { onForegroundMessage, type PushData } from '@/platform/pushMessaging';
import { randomUuid } from '@/platform/random';
import { clearOwnerlessLocalBio, syncDeviceBio } from '../credential/localCredential';
import { handleThreeDSPush } from './challengePush';
import { getThreeDSController } from './getThreeDSController';
import { getThreeDSMock } from './mockBackEnd';
import { peekPending3ds, subscribePending3ds, takePending3ds } from './parkedChallenge';
import { getThreeDSActive, markThreeDSSheetReopen } from './sheetState';

/**
 * Draws nothing. It brings to the controller the payments that wait for approval, wherever they are
 * heard of, for as long as the application runs.
 */
export function ThreeDSProvider(): null {
  const isLogin = useIsLoggedIn();
  const parked = useSyncExternalStore(subscribePending3ds, peekPending3ds);

  useEffect(() => {
    clearOwnerlessLocalBio();
    const stopMessages = onForegroundMessage(receive);
    const stopWatching = navigationRef.addListener('state', keepSheetOnTop);
    return () => {
      stopMessages();
      stopWatching();
    };
  }, []);

  useEffect(() => {
    if (isLogin) return followLogin();
    // Also at the start: the login may have ended while there were no pages.
    getThreeDSController().onLogout();
  }, [isLogin]);

  useEffect(() => {
    if (!isLogin || !parked) return undefined;
    // A sign-in first puts the tabs in the place of its own screens.
    return whenNavigationIsReady(() => setTimeout(openParked, 0));
  }, [isLogin, parked]);

  return null;
}

function receive(data: PushData, hasNotification: boolean): void {
  const handled = handleThreeDSPush(data, { entry: 'push', isTapped: false });
  const { type = null } = data;
  console.info('[3ds] onMessage', { type, keys: Object.keys(data), hasNotification, handled });
}

/** Looks for payments that wait, and after the device's biometrics, until the sign-out. */
function followLogin(): () => void {
  const scenario = getThreeDSMock();
  if (scenario) {
    const message = '[3ds] mock scenario still armed, pending list / detail go to mock';
    console.info(message, { scenario });
  }
  void syncDeviceBio();
  const stopStates = onApplicationState((state) => {
    if (state !== 'active') return;
    void getThreeDSController().pullPending('foreground');
    void syncDeviceBio();
  });
  if (peekPending3ds()) return stopStates;

  const stopWaiting = whenNavigationIsReady(() => getThreeDSController().pullPending('coldstart'));
  return () => {
    stopStates();
    stopWaiting();
  };
}

function openParked(): void {
  const challenge = takePending3ds();
  if (challenge) void getThreeDSController().openParked(challenge);
}

const SHEET = 'ThreeDSSheet';

/** No screen that another flow opens may hide a payment that waits for its approval. */
function keepSheetOnTop(): void {
  const state = navigationRef.isReady() ? routeGetState() : undefined;
  if (!state || !getThreeDSActive()) return;
  const isBuried = state.routes.slice(0, -1).some(({ name }) => name === SHEET);
  if (!isBuried) return;

  const others = state.routes.filter(({ name }) => name !== SHEET);
  const stack = [...others.map(({ name }) => name), SHEET];
  console.info('[3ds] sheet buried by navigation → reopen on top', { stack });
  markThreeDSSheetReopen();
  const routes = [...others, { name: SHEET, key: `${SHEET}-${randomUuid()}` }];
  navigationRef.reset({ ...state, index: others.length, routes });
}
