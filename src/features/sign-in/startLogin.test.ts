/*
 * Checks what startLogin leaves of the previous customer, both in the store and in the saved
 * profile. Before each test the shared store is filled with Grace's data, and a token listener
 * keeps the state as it is when the new token is set. The assertions on atLogin read that state,
 * so data that was cleared only after the token would still fail them. The last two tests look at
 * the order of the steps and at the announcement that a login has ended.
 */
import { onLoginEnded } from '@/engine/session/loginEnd';
import { TokenService } from '@/engine/session/TokenService';
import { appStore } from '@/engine/store/appStore';
import type { RootState } from '@/engine/store/rootReducer';
import { cardApplyProcessSlice } from '@/engine/store/slices/cardApplyProcessSlice';
import { creditCardSlice } from '@/engine/store/slices/creditCardSlice';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { userSlice } from '@/engine/store/slices/userSlice';
import { UserInfoService } from '@/engine/user/UserInfoService';
import { dismissMessages } from '@/platform/pushMessaging';
import type { LoginAnswer } from './api';
import { startLogin } from './startLogin';

jest.mock('@/platform/pushMessaging', () => ({ dismissMessages: jest.fn() }));

const grace: LoginAnswer = { userId: 1, username: 'Grace', defaultCurrency: 'SGD', token: 'g' };
/**
 * USD together with a multiCurrencyFlag of 0 makes onlyUSDCurrency true in takeOver. Grace's SGD
 * makes it false.
 */
const arun: LoginAnswer = { userId: 2, defaultCurrency: 'USD', multiCurrencyFlag: 0, token: 'a' };

/** What the store held at the moment when the home tab would have opened. */
let atLogin: RootState;

beforeAll(() => {
  jest.spyOn(console, 'info').mockImplementation(() => {});
  // Redux replaces the state object with every change, so holding the reference is enough to keep
  // this moment.
  TokenService.getInstance().onTokenChange((token) => {
    if (token) atLogin = appStore.getState();
  });
});

beforeEach(() => {
  const { dispatch } = appStore;
  UserInfoService.getInstance().saveUserInfo(grace);
  // This id tells whose records the store holds. The saved profile doesn't decide it, as a test
  // below shows by setting the two apart.
  dispatch(userSlice.actions.setCustomer('1'));
  dispatch(creditCardSlice.actions.setVipFlag('1'));
  dispatch(creditCardSlice.actions.setLastPeriodList([]));
  dispatch(userSlice.actions.setTotalInfo({ SGD: { customerCreditLimit: 5 } }));
  dispatch(userSlice.actions.setIsUserOpenVA({ SGD: true }));
  dispatch(userSlice.actions.setHasOpenBiometricLogin(true));
  dispatch(globalSlice.actions.setDefaultCurrency('USD'));
  dispatch(globalSlice.actions.setNotificationCount(3));
  dispatch(globalSlice.actions.setPayPwd(true));
  dispatch(globalSlice.actions.setHasOpenBiometricPay(true));
  dispatch(globalSlice.actions.setHomeNewUserGuideFlag(1));
  dispatch(cardApplyProcessSlice.actions.setApplayCardDraftData({ email: 'grace@example.com' }));
  dispatch(cardApplyProcessSlice.actions.setIsApplyMasterCardFlag(0));
});

/**
 * toMatchObject compares just the fields named here. homeNewUserGuideFlag is expected to keep the
 * 1 from the setup, so a change of customer doesn't clear it. isApplyMasterCardFlag goes from 0 to
 * 1, which offerOncePerLogin does at each login.
 */
const nothingOfGrace = {
  creditCard: creditCardSlice.getInitialState(),
  user: { totalInfo: undefined, isUserOpenVA: { SGD: false, USD: false } },
  global: {
    notificationCount: 0,
    payPwdFlag: undefined,
    hasOpenBiometricPay: false,
    homeNewUserGuideFlag: 1,
  },
  cardApply: { applayCardDraftData: undefined, isApplyMasterCardFlag: 1 },
};

it.each([
  ['password', false],
  ['registration', false],
  ['biometric', true],
] as const)(
  'leaves a new customer nothing of the last one, by way of %s',
  async (way, keepsBiometricLogin) => {
    await startLogin(way, arun);
    expect(atLogin).toMatchObject(nothingOfGrace);
    // Biometrics with another customer's records still runs takeOver but skips
    // switchBiometricsOff, so the true from the setup remains.
    expect(atLogin.user.hasOpenBiometricLogin).toBe(keepsBiometricLogin);
    expect(atLogin.global).toMatchObject({
      homeCurrency: 'USD',
      multiCurrencyFlag: 0,
      onlyUSDCurrency: true,
    });
    // Arun's answer has no username, so Grace's would show up here if the old profile were merged
    // instead of dropped.
    expect(UserInfoService.getInstance().getUserInfo()).toEqual({ userId: 2 });
  },
);

it.each([
  ['stay for the customer whose they are', grace, 0],
  ['go before another one comes', arun, 1],
])("messages among the system's notifications %s", async (_, customer, times) => {
  // The mock is shared by the whole file, so calls from earlier tests have to be forgotten before
  // counting.
  jest.mocked(dismissMessages).mockClear();
  await startLogin('password', customer);
  expect(dismissMessages).toHaveBeenCalledTimes(times);
});

it('keeps what belongs to a customer who comes back by biometrics', async () => {
  // The id arrives as the string '1' where Grace's profile has the number 1, and both must count
  // as the same customer. The answer has no username either, so the name checked below can only
  // come from the kept profile.
  await startLogin('biometric', { userId: '1', token: 'again' });
  expect(atLogin.creditCard.vipFlag).toBe('1');
  expect(atLogin.user.isUserOpenVA.SGD).toBe(true);
  expect(atLogin.global.hasOpenBiometricPay).toBe(true);
  expect(atLogin.cardApply.isApplyMasterCardFlag).toBe(1);
  expect(UserInfoService.getInstance().getUserInfo()?.username).toBe('Grace');
});

it('leaves a customer nothing of what another has saved, whatever the profile says', async () => {
  // The profile still says customer 1 while the records now belong to 2, so Grace's own biometric
  // login must clear them.
  appStore.dispatch(userSlice.actions.setCustomer('2'));
  await startLogin('biometric', grace);
  expect(atLogin).toMatchObject(nothingOfGrace);
  expect(atLogin.user.customer).toBe('1');
});

it('has a customer who proves the password again decide anew about biometrics', async () => {
  // Only the biometric way counts as returning, so even the same customer goes through takeOver
  // here.
  await startLogin('password', grace);
  expect(atLogin.user).toMatchObject({ hasOpenBiometricLogin: false, doneBioFaceGuide: false });
  expect(atLogin.global).toMatchObject({ hasOpenBiometricPay: false, onlyUSDCurrency: false });
});

it('begins once the screens of the last customer are gone', async () => {
  appStore.dispatch(userSlice.actions.updateLoginStatus(true));
  const events: string[] = [];
  const stop = appStore.subscribe(() => {
    if (appStore.getState().user.isLogin) return;
    stop();
    // This timer is set during the dispatch that turns isLogin off, so before the one that
    // startLogin waits for. Timers of equal delay fire in order, so "login" comes second only if
    // the token waits for that timeout.
    setTimeout(() => events.push('screens gone'));
  });
  TokenService.getInstance().onTokenChange((token) => token && events.push('login'));
  await startLogin('password', arun);
  expect(events).toEqual(['screens gone', 'login']);
});

it('ends the login that it replaces', async () => {
  const onEnd = jest.fn();
  onLoginEnded(onEnd);
  // With no token there is no login to end, so Grace's start must stay silent. It leaves the token
  // 'g', which Arun's start then replaces with one announcement.
  await TokenService.getInstance().removeToken();
  await startLogin('password', grace);
  expect(onEnd).not.toHaveBeenCalled();
  await startLogin('password', arun);
  expect(onEnd).toHaveBeenCalledTimes(1);
});
