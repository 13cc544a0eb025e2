import { type UserInfo, UserInfoService } from './UserInfoService';

/** The user's record as of this drawing: a change of the record doesn't draw the screen again. */
export function useUserInfo(): UserInfo | null {
  return UserInfoService.getInstance().getUserInfo();
}
