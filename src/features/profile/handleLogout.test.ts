/*
 * Runs `handleLogout` against the real token service, store and user info, with only the push
 * messages mocked and a hand-made `post` in place of the server. The state is read both while the
 * request is being made and after the logout, because the order of the steps matters as much as
 * the end result.
 */
import { TokenService } from '@/engine/session/TokenService';
import { appStore } from '@/engine/store/appStore';
import { userSlice } from '@/engine/store/slices/userSlice';
import { UserInfoService } from '@/engine/user/UserInfoService';
import { dismissMessages } from '@/platform/pushMessaging';
import type { Post } from '@/services/requests/post';
import { handleLogout } from './handleLogout';

jest.mock('@/platform/pushMessaging', () => ({ dismissMessages: jest.fn() }));

const tokenService = TokenService.getInstance();
const userInfo = UserInfoService.getInstance();

type State = { token: string | null | undefined; isLogin: boolean; user: unknown };

const readState = (): State => ({
  token: tokenService.getTokenCache(),
  isLogin: appStore.getState().user.isLogin,
  user: userInfo.getUserInfo(),
});

// The services and the store are shared by all the tests here, so each starts from a full login:
// token `first`, a user, and both store flags on.
beforeEach(async () => {
  jest.mocked(dismissMessages).mockReset().mockResolvedValue();
  await tokenService.setToken('first');
  userInfo.saveUserInfo({ userId: 1 });
  appStore.dispatch(userSlice.actions.updateLoginStatus(true));
  appStore.dispatch(userSlice.actions.setHasOpenBiometricLogin(true));
});

it.each([
  ['the server agrees', () => Promise.resolve()],
  ['the server can not be reached', () => Promise.reject(new Error('offline'))],
])('signs out when %s, and asks it with the token still in place', async (_case, settle) => {
  const statesAtRequest: [string, State][] = [];
  const post = (path: string) => {
    // Recorded before the answer settles, so it shows what the server request would have had to
    // work with.
    statesAtRequest.push([path, readState()]);
    return settle();
  };

  await handleLogout(post as Post);

  // Midway through, the login flag and the user are already gone but the token is not. Afterwards
  // the only difference is that the token is `null`, whether the server agreed or failed.
  const atRequest: State = { token: 'first', isLogin: false, user: null };
  expect(statesAtRequest).toEqual([['/velk-service-auth/login/out', atRequest]]);
  expect(readState()).toEqual({ ...atRequest, token: null });
  expect(appStore.getState().user.hasOpenBiometricLogin).toBe(false);
});

it('takes the messages of this customer away before anybody else can sign in', async () => {
  const post = jest.fn(async () => expect(dismissMessages).toHaveBeenCalledTimes(1));
  await handleLogout(post as unknown as Post);
  expect(post).toHaveBeenCalledTimes(1);
});

it('leaves the token of somebody who signs in meanwhile', async () => {
  // Signing in from within the request puts a new login in place before `handleLogout` resumes, so
  // it must return without removing `second`.
  const post = () => tokenService.setToken('second');
  await handleLogout(post as Post);
  expect(tokenService.getTokenCache()).toBe('second');
});
