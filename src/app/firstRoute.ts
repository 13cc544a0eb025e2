import type { RootState } from '@/engine/store/rootReducer';

type FirstRouteState = Pick<RootState, 'user' | 'global'>;

/** Where somebody belongs who comes from nowhere. */
export function homeRoute({ user }: Pick<RootState, 'user'>): 'TabBar' | 'QuickLogin' | 'Login' {
  return user.isLogin ? 'TabBar' : signInRoute({ user });
}

export function signInRoute({ user }: Pick<RootState, 'user'>): 'QuickLogin' | 'Login' {
  return user.hasOpenBiometricLogin ? 'QuickLogin' : 'Login';
}

/** The screen that a start opens: the guide comes before every sign-in screen. */
export function firstRoute(state: FirstRouteState) {
  const isGuideDue = state.global.isFirstTimeOpenApp && !state.user.isLogin;
  return isGuideDue ? 'Guide' : homeRoute(state);
}

export function isSignInRoute(name: string | undefined): boolean {
  return name === 'Login' || name === 'QuickLogin';
}
