import { useEffect } from 'react';
import { navigationRef } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import { userSlice } from '@/engine/store/slices/userSlice';
import { useAppDispatch } from '@/engine/store/useAppDispatch';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useIsLoggedIn } from '@/engine/user/useIsLoggedIn';
import { useRequestToast } from '@/hooks';
import { isSignInRoute, signInRoute } from './firstRoute';

const HEARTBEAT_MS = 60_000;
const { updateLoginStatus, setTimeId } = userSlice.actions;

/**
 * Begins every start of the router signed out, keeps a login alive while it lasts, and brings the
 * user back to a sign-in screen when it has ended.
 */
export function useLoginSession(): void {
  const dispatch = useAppDispatch();
  const { post } = useRequestToast();
  const isLogin = useIsLoggedIn();
  const hasOpenBiometricLogin = useAppSelector(({ user }) => user.hasOpenBiometricLogin);

  useEffect(() => {
    dispatch(updateLoginStatus(false));
  }, [dispatch]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: runs at every change of either flag
  useEffect(() => {
    const { user } = appStore.getState();
    // The flag was cleared since this render: the next one is about to follow.
    if (user.isLogin !== isLogin) return;

    // The store stops the interval when the login ends.
    if (isLogin && user.timerId === undefined) {
      const beat = () => void post('/velk-service-auth/userInfo/loginStatus').catch(() => {});
      dispatch(setTimeId(setInterval(beat, HEARTBEAT_MS)));
    }
    resetToSignIn();
  }, [isLogin, hasOpenBiometricLogin, dispatch, post]);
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
