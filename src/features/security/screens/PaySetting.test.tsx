/*
 * Checks what the payment settings show and where they lead, depending on the password flag in the
 * store and on the server's answer to pay/query. The store is filled before the screen opens,
 * since the first render already reads it.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { appStore } from '@/engine/store/appStore';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { biometricStore } from '@/platform/biometricStore';
import { frontRoute, openScreen } from '@/testing/openScreen';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { press } from '@/testing/userActions';

const { refuse, server } = prepareScreenTests();
/**
 * undefined stands for not knowing, unlike false, which says that there is no password.
 */
const know = (passwordFlag?: boolean) =>
  appStore.dispatch(globalSlice.actions.setPayPwd(passwordFlag));

test('whoever may have a payment password is not led to set one', async () => {
  know(undefined);
  await openScreen('PaySetting');
  server.lastCallTo('pay/query')?.refuse();
  await pass();
  // A refused query proves nothing, so the screen must not claim that no password exists.
  expect(screen.queryByText('Not Enabled')).toBeNull();
  fireEvent.press(screen.getByText('Retry'));
  await pass();
  server.lastCallTo('pay/query')?.answer({ passwordFlag: true });
  await pass();
  fireEvent.press(screen.getByText('Change Password'));
  // The answer has reached the store: the same row would otherwise open the pad for a first
  // password.
  expect(frontRoute()?.name).toBe('PwdChange');
});

test('a password known of stays while the server says nothing', async () => {
  know(true);
  await openScreen('PaySetting');
  // The query fails as in the test above, but the flag is true, and that keeps the failure page
  // away.
  server.lastCallTo('pay/query')?.refuse();
  await pass();
  expect(screen.getByText('Change Password')).toBeTruthy();
});

test('a phone without secure biometrics is sent to its settings before a password is asked for', async () => {
  jest.spyOn(biometricStore, 'isAvailable').mockResolvedValue(false);
  know(true);
  appStore.dispatch(globalSlice.actions.setHasOpenBiometricPay(false));
  // Answered on arrival; a query still running would show a spinner in place of the switch.
  server.when('pay/query', (call) => call.answer({ passwordFlag: true }));
  await openScreen('PaySetting');
  fireEvent.press(screen.getByRole('switch'));
  // The pad has not opened, so nobody types a password for something the phone cannot do.
  expect(frontRoute()?.name).toBe('PaySetting');
  expect(screen.getByText('Go to settings')).toBeTruthy();
});

test('switched off, biometric payment ends on the phone and on the server', async () => {
  know(true);
  appStore.dispatch(globalSlice.actions.setHasOpenBiometricPay(true));
  server.when('pay/query', (call) => call.answer({ passwordFlag: true }));
  await openScreen('PaySetting');
  fireEvent.press(screen.getByRole('switch'));
  await pass();
  // The press alone sends nothing; the dialog has to be confirmed first.
  expect(server.callsTo('noPassword/unPay')).toHaveLength(0);
  await press('Confirm');
  // The server refuses here, and the checks below hold all the same, because the flag falls before
  // the request is sent.
  expect(await refuse('noPassword/unPay')).toEqual({ authType: 'ALL' });
  expect(appStore.getState().global.hasOpenBiometricPay).toBe(false);
  expect(screen.getByRole('switch')).not.toBeChecked();
});
