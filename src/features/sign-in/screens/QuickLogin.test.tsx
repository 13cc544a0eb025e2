/*
 * Opens the screen with biometric login switched on and follows the prompt, the request and the
 * flag from there. The biometric store is mocked, while the app's store and the user record are
 * real. Outcomes are judged by the text on the screen, the route in front and the failures that
 * were reported.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { TokenService } from '@/engine/session/TokenService';
import { appStore } from '@/engine/store/appStore';
import { userSlice } from '@/engine/store/slices/userSlice';
import { UserInfoService } from '@/engine/user/UserInfoService';
import { reportedCalls } from '@/platform/analytics';
import { biometricStore } from '@/platform/biometricStore';
import { frontRoute, openScreen } from '@/testing/openScreen';
import { prepareScreenTests } from '@/testing/prepareScreenTests';

const { server } = prepareScreenTests();

// With the flag off the screen would give way to Login before any prompt.
beforeEach(() => {
  appStore.dispatch(userSlice.actions.setHasOpenBiometricLogin(true));
});

const open = () => openScreen('QuickLogin', undefined, []);
/**
 * A reported call has the event's name first and its details second; this keeps the details of the
 * failed sign-ins.
 */
const failures = () =>
  reportedCalls.filter(({ values }) => values[0] === 'auth_failed').map(({ values }) => values[1]);

it('signs in with the secret as soon as it opens', async () => {
  jest.spyOn(biometricStore, 'decrypt').mockResolvedValue('secret');
  await open();
  const call = await server.call(0);
  expect([call.path, call.body]).toEqual([
    '/velk-service-auth/login/withoutSecret',
    { authType: 'FACE_ID', secretToken: 'secret' },
  ]);
  // A refusal by the server doesn't mean that the secret is lost: its message is shown, the code
  // is reported as a string, and biometric login stays on.
  await act(async () => call.refuse({ code: 11030130, msg: 'Not today.' }));
  expect(screen.getByText('Not today.')).toBeTruthy();
  expect(failures()).toMatchObject([{ auth_method: 'biometric', error_code: '11030130' }]);
  expect(appStore.getState().user.hasOpenBiometricLogin).toBe(true);
});

// The last column says whether the secret is lost. After KEY_INVALID or DATA_NOT_FOUND the store
// is cleared once and the flag goes off, which brings Login to the front. After FAILED both stay
// as they were, and the customer can try again.
it.each([
  ['KEY_INVALID', /Biometric data changed/, true],
  ['DATA_NOT_FOUND', /not set correctly/, true],
  ['FAILED', /verification failed/, false],
])('after %s, tells why and leaves only when the secret is lost', async (code, text, isLost) => {
  jest.spyOn(biometricStore, 'decrypt').mockRejectedValue({ code });
  const clear = jest.spyOn(biometricStore, 'clear').mockResolvedValue();
  await open();
  expect(screen.getByText(text)).toBeTruthy();
  expect(appStore.getState().user.hasOpenBiometricLogin).toBe(!isLost);
  expect(clear).toHaveBeenCalledTimes(isLost ? 1 : 0);
  expect(frontRoute()?.name).toBe(isLost ? 'Login' : 'QuickLogin');
  expect(failures()).toHaveLength(1);
});

it('signs nobody in but the customer whom it names', async () => {
  jest.spyOn(biometricStore, 'decrypt').mockResolvedValue('secret');
  const clear = jest.spyOn(biometricStore, 'clear').mockResolvedValue();
  // The screen names user 1, but the server will answer for user 2. The token 'another' must then
  // not become a login, and the secret is given up like a lost one.
  UserInfoService.getInstance().saveUserInfo({ userId: 1, displayPhoneNumber: '****4567' });
  await open();
  // The record has no area code, so the screen puts +65 in front.
  screen.getByText('+65 ****4567');
  const call = await server.call(0);
  await act(async () => call.answer({ userId: 2, token: 'another' }));
  expect(screen.getByText(/not set correctly/)).toBeTruthy();
  expect(TokenService.getInstance().hasLogin()).toBe(false);
  expect(frontRoute()?.name).toBe('Login');
  expect(clear).toHaveBeenCalledTimes(1);
  // The service is one shared instance, so this record could otherwise reach the next test.
  UserInfoService.getInstance().clearUserInfo();
});

it('says nothing of a prompt that was cancelled, and offers it again', async () => {
  const decrypt = jest
    .spyOn(biometricStore, 'decrypt')
    .mockRejectedValue({ code: 'USER_CANCELED' });
  await open();
  expect(failures()).toEqual([]);
  fireEvent.press(screen.getByText('Login with Touch or Face ID'));
  await act(async () => {});
  // The first call came from opening the screen, the second from the button.
  expect(decrypt).toHaveBeenCalledTimes(2);

  fireEvent.press(screen.getByText('Switch Account'));
  expect(frontRoute()?.name).toBe('Login');
});
