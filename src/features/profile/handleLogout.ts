import { clearAgreementCachesOnLogout } from '@/engine/agreements/agreementUpdate';
import { TokenService } from '@/engine/session/TokenService';
import { appStore } from '@/engine/store/appStore';
import { userSlice } from '@/engine/store/slices/userSlice';
import { UserInfoService } from '@/engine/user/UserInfoService';
import { dismissMessages } from '@/platform/pushMessaging';
import type { Post } from '@/services/requests/post';
import { reportFun } from '@/tracking/reportFun';
import { signOut } from './api';

/**
 * Signs the customer out, whatever the server says. The order counts: the screens of the login close
 * first, then the server hears of it with the token still in place, and the token goes last. Whatever
 * was under way for this login is too late from the start, and somebody who signs in while the server
 * is being asked keeps the new token.
 */
export async function handleLogout(post: Post): Promise<void> {
  const tokenService = TokenService.getInstance();
  tokenService.endLogin();
  const login = tokenService.getLogin();

  reportFun('setUserId', null);
  appStore.dispatch(userSlice.actions.clearFun());
  UserInfoService.getInstance().clearUserInfo();
  // Whoever signs in next could open them.
  void dismissMessages();

  // The request has told the user of a failure.
  await signOut(post).catch(() => {});

  if (tokenService.getLogin() !== login) return;
  void tokenService.removeToken();
  clearAgreementCachesOnLogout();
}
