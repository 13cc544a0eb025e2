import { useEffect } from 'react';
import { navigationRef } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import { userSlice } from '@/engine/store/slices/userSlice';
import { useAppDispatch } from '@/engine/store/useAppDispatch';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useIsLoggedIn } from '@/engine/user/useIsLoggedIn';
import { useRequestToast } from '@/hooks';
import { useDialog } from '@/kit/overlays/useDialog';
import { deleteCustomerFiles } from '@/platform/customerFiles';
import { isSignInRoute, signInRoute } from './firstRoute';

const HEARTBEAT_MS = 60_000;
const { setTimeId } = userSlice.actions;

/** Keeps a login alive while it lasts, and brings the user back to a sign-in screen when it ends. */
export function useLoginSession(): void {
  const dispatch = useAppDispatch();
  const { post } = useRequestToast();
  const { closeDialog } = useDialog();
  const isLogin = useIsLoggedIn();
  const hasOpenBiometricLogin = useAppSelector(({ user }) => user.hasOpenBiometricLogin);

  useEffect(() => {
    // The login may have ended since it was drawn.
    if (!isLogin || !appStore.getState().user.isLogin) return;
    const beat = () => void post('/velk-service-auth/userInfo/loginStatus').catch(() => {});
    const heartbeat = setInterval(beat, HEARTBEAT_MS);
    // The store stops it within the dispatch that ends the login.
    dispatch(setTimeId(heartbeat));
    return () => clearInterval(heartbeat);
  }, [isLogin, dispatch, post]);

  // Also at the start, for what a process left that was killed before its login ended.
  useEffect(() => {
    if (isLogin) return;
    deleteCustomerFiles().catch((failure) => console.warn('[files] not deleted', failure));
  }, [isLogin]);

  // What a dialog tells or asks is for the customer whose login ends, and for nobody after them.
  useEffect(() => (isLogin ? closeDialog : undefined), [isLogin, closeDialog]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: runs at every change of either flag
  useEffect(() => {
    // The flag has changed since it was drawn: the next drawing is about to follow.
    if (appStore.getState().user.isLogin === isLogin) resetToSignIn();
  }, [isLogin, hasOpenBiometricLogin]);
}

/** A screen that both route sets hold stays on top when a login ends. */
function resetToSignIn(): void {
  const { user, global } = appStore.getState();
  const isEnabledLocalAuth = user.hasOpenBiometricLogin;
  console.info('RootRouter', {
    isLoggedIn: user.isLogin,
    isFirstTimeLaunch: global.isFirstTimeOpenApp,
    isEnabledLocalAuth,
  });
  if (user.isLogin || global.isFirstTimeOpenApp || !navigationRef.isReady()) return;
  const current = navigationRef.getCurrentRoute();
  if (!current || isSignInRoute(current.name)) return;

  console.info('[route] cold_start_force_logout', { isEnabledLocalAuth });
  navigationRef.reset({ index: 0, routes: [{ name: signInRoute({ user }) }] });
}
