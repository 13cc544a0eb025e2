import { beginRecordsOf, hasRecordsOf } from '@/engine/session/keptRecords';
import { announceLoginEnded } from '@/engine/session/loginEnd';
import { TokenService } from '@/engine/session/TokenService';
import { appStore } from '@/engine/store/appStore';
import { cardApplyProcessSlice } from '@/engine/store/slices/cardApplyProcessSlice';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { repaymentSlice } from '@/engine/store/slices/repaymentSlice';
import { userSlice } from '@/engine/store/slices/userSlice';
import { UserInfoService } from '@/engine/user/UserInfoService';
import { reportFun } from '@/tracking/reportFun';
import type { LoginAnswer } from './api';
import { trackAuth } from './trackAuth';

export type LoginWay = 'password' | 'registration' | 'biometric';

/**
 * The start of a login, by whatever way. The token comes last: the moment it is set, the home tab
 * opens and shows what the store holds, so nothing of the phone's previous customer may be left.
 */
export async function startLogin(way: LoginWay, answer: LoginAnswer): Promise<void> {
  // The last login may still stand, or be about to be signed out.
  TokenService.getInstance().endLogin();
  if (TokenService.getInstance().getTokenCache()) announceLoginEnded();
  const isReturning = way === 'biometric' && hasRecordsOf(answer);
  if (!isReturning) takeOver(answer);
  if (way !== 'biometric') switchBiometricsOff();
  offerOncePerLogin();

  UserInfoService.getInstance().saveUserInfo(answer);
  await closeOpenScreens();
  await TokenService.getInstance().setToken(answer.token ?? '');
  reportLogin(way, answer);
}

function takeOver(answer: LoginAnswer): void {
  const { defaultCurrency, multiCurrencyFlag = 0 } = answer;
  const { setHomeCurrency, setMultiCurrencyFlag, setOnlyUSDCurrency } = globalSlice.actions;

  beginRecordsOf(answer);
  if (defaultCurrency) appStore.dispatch(setHomeCurrency(defaultCurrency));
  appStore.dispatch(setMultiCurrencyFlag(multiCurrencyFlag));
  appStore.dispatch(setOnlyUSDCurrency(!multiCurrencyFlag && defaultCurrency === 'USD'));
}

/** A customer who proved a password decides anew about biometrics, and is invited to. */
function switchBiometricsOff(): void {
  appStore.dispatch(userSlice.actions.setHasOpenBiometricLogin(false));
  appStore.dispatch(userSlice.actions.setDoneBioFaceGuide(false));
  appStore.dispatch(globalSlice.actions.setHasOpenBiometricPay(false));
}

function offerOncePerLogin(): void {
  appStore.dispatch(repaymentSlice.actions.setRepayDialog(true));
  appStore.dispatch(cardApplyProcessSlice.actions.setIsApplyMasterCardFlag(1));
}

/**
 * A web page may lead a customer who is signed in to the sign-in page. The screens below it belong to
 * the login that ends here, and the tabs open only for somebody who wasn't signed in.
 */
async function closeOpenScreens(): Promise<void> {
  if (!appStore.getState().user.isLogin) return;
  appStore.dispatch(userSlice.actions.updateLoginStatus(false));
  // They leave with the next drawing.
  await new Promise((resolve) => setTimeout(resolve));
}

function reportLogin(way: LoginWay, { userId }: LoginAnswer): void {
  const user_id = userId == null ? undefined : String(userId);
  if (user_id) reportFun('setUserId', user_id);

  if (way === 'registration') reportFun('logSignUp', { method: 'phoneNumber' });
  else reportFun('logLogin', { method: way === 'password' ? 'phoneNumber' : 'biometric' });

  trackAuth('authFormAuthSuccess', {
    auth_method: way === 'biometric' ? 'biometric' : 'password',
    journey_type: way === 'registration' ? 'register' : 'login',
    user_id,
  });
}
