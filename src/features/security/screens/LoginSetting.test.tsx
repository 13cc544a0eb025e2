/*
 * Drives the login settings from outside: the code sheet that comes before a password change, and
 * the switch for biometric login. Presses stand in for the customer, while the requests pile up in
 * server.calls in the order they were sent and are answered or dropped by hand. The index of a
 * call is therefore its place in the journey.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { appStore } from '@/engine/store/appStore';
import { userSlice } from '@/engine/store/slices/userSlice';
import { biometricStore } from '@/platform/biometricStore';
import { fakePhone } from '@/testing/fakePhone';
import { frontRoute, openScreen } from '@/testing/openScreen';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { typeSmsCode } from '@/testing/typeSmsCode';
import { goBack, press } from '@/testing/userActions';

const { server } = prepareScreenTests();

async function startChange() {
  fireEvent.press(screen.getByText('Modify Login Password'));
  await pass(1000);
}

test('a code that was sent still counts when the customer comes back', async () => {
  await openScreen('LoginSetting');
  await startChange();
  const session = { areaCode: '+65', phoneNumber: '81234567', sessionId: 's', otpPrefix: 'ABC' };
  server.calls[0]?.answer(session);
  await pass();
  // Unmounting throws away the component's state, so whatever the second visit knows of the code
  // must have been kept outside the screen.
  screen.unmount();

  await openScreen('LoginSetting');
  await startChange();
  // The pattern takes 50 to 59, so the test does not hang on the exact second.
  expect(screen.getByText(/^Resend 5\d/)).toBeTruthy();
  // Still the one request of the first visit: coming back sent no second code.
  expect(server.calls).toHaveLength(1);

  await typeSmsCode('123456');
  const { areaCode, phoneNumber, sessionId } = session;
  // toEqual fails on extra fields, so this also shows that otpPrefix is not sent along.
  expect(server.calls[1]?.body).toEqual({
    areaCode,
    phoneNumber,
    sessionId,
    registerCode: '123456',
  });
  server.calls[1]?.answer('proof');
  await pass();
  expect(frontRoute()).toMatchObject({
    name: 'ModifyLoginPassword',
    params: { checkCredentials: 'proof' },
  });

  // The code is used up now: another change needs another one.
  await goBack();
  await startChange();
  // The first two calls sent and checked the old code; the third asks for a new one.
  expect(server.calls).toHaveLength(3);
});

test('whoever comes back after a lost answer gets another code', async () => {
  await openScreen('LoginSetting');
  await startChange();
  server.calls[0]?.answer({ areaCode: '+65', phoneNumber: '81234567', sessionId: 's' });
  await pass(1000);
  await typeSmsCode('123456');
  // The connection breaks during the check, which leaves open whether the server has used up the
  // code.
  server.calls[1]?.loseConnection();
  await pass();
  screen.getByText(/Please request a new code/);
  await press('Close');
  await startChange();
  // One code, one check, and then a second code instead of a resumed session.
  expect(server.calls).toHaveLength(3);
});

test('a phone without secure biometrics is sent to its settings, until they are set up', async () => {
  const phone = fakePhone();
  phone.sensors.strong = 'nothing enrolled';
  await openScreen('LoginSetting');
  fireEvent.press(screen.getByRole('switch'));
  expect(screen.getByText('Go to settings')).toBeTruthy();
  // No secret is requested from the server while the phone could not keep it.
  expect(server.calls).toHaveLength(0);
  await press('Cancel');
  await phone.leave();
  // The sensors change while the app is away, so the screen, still open, has to notice on the
  // return.
  phone.sensors.strong = 'ready';
  await phone.comeBack();
  fireEvent.press(screen.getByRole('switch'));
  await pass();
  expect(server.calls).toHaveLength(1);
});

test('switched off, biometric login loses its secret before it counts as off', async () => {
  const isOn = () => appStore.getState().user.hasOpenBiometricLogin;
  appStore.dispatch(userSlice.actions.setHasOpenBiometricLogin(true));
  jest.spyOn(biometricStore, 'isAvailable').mockResolvedValue(true);
  // The rejection counts for one call; later calls get the standing resolved value set below.
  const clear = jest.spyOn(biometricStore, 'clear').mockRejectedValueOnce({ code: 'FAILED' });
  clear.mockResolvedValue();
  await openScreen('LoginSetting');
  fireEvent.press(screen.getByRole('switch'));
  // At the first Confirm clear rejects and the flag stays true. The dialog can be confirmed again,
  // and the second time the flag falls.
  for (const isStillOn of [true, false]) {
    await press('Confirm');
    expect(isOn()).toBe(isStillOn);
  }
  expect(clear.mock.calls).toEqual([['LOGIN_SECRET_TOKEN'], ['LOGIN_SECRET_TOKEN']]);
});
