import { act, renderHook, screen } from '@testing-library/react-native';
import { appStore } from '@/engine/store/appStore';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { biometricProbe } from '@/platform/biometricProbe';
import { biometricStore } from '@/platform/biometricStore';
import { Application } from '@/testing/Application';
import { prepareScreenTests } from '@/testing/prepareScreenTests';
import { useLocalAuth } from './useLocalAuth';

prepareScreenTests();

async function openHook() {
  const { result } = renderHook(useLocalAuth, { wrapper: Application });
  await act(async () => {});
  return result.current;
}

it.each([
  [async () => true, true],
  [async () => JSON.parse('"true"'), false],
  [async () => Promise.reject({ code: 'X' }), false],
])('finds out on every screen whether biometrics can be used (%#)', async (isAvailable, answer) => {
  appStore.dispatch(globalSlice.actions.setBiometricChecked(false));
  jest.spyOn(biometricStore, 'isAvailable').mockImplementation(isAvailable);
  expect((await openHook()).isBiometricAvailable).toBe(answer);
  expect(appStore.getState().global).toMatchObject({
    isBiometricAvailable: answer,
    biometricChecked: true,
  });
});

it.each([
  ['USER_CANCELED', 'USER_CANCELED', 'USER_CANCELED'],
  ['KEY_INVALID', 'KEY_INVALID', 'KEY_INVALID'],
  ['GENERATE_KEY_FAILED', 'GENERATE_KEY_FAILED', 'AUTHENTICATION_FAILED'],
  ['DATA_NOT_FOUND', 'AUTHENTICATION_FAILED', 'DATA_NOT_FOUND'],
  ['FAILED', 'AUTHENTICATION_FAILED', 'AUTHENTICATION_FAILED'],
])('names the failure %s to who stores and to who reads', async (code, storing, reading) => {
  jest.spyOn(biometricStore, 'encrypt').mockRejectedValue({ code });
  jest.spyOn(biometricStore, 'decrypt').mockRejectedValue({ code });
  const { encryptData, decryptData } = await openHook();
  await expect(encryptData('PAY_TOKEN', 'x')).rejects.toBe(storing);
  await expect(decryptData('PAY_TOKEN')).rejects.toBe(reading);
});

it('clears what is not there, and says when clearing failed', async () => {
  const clear = jest.spyOn(biometricStore, 'clear').mockRejectedValue({ code: 'DATA_NOT_FOUND' });
  const { clearSensitiveData } = await openHook();
  await expect(clearSensitiveData('PAY_TOKEN')).resolves.toBeUndefined();
  clear.mockRejectedValue({ code: 'FAILED' });
  await expect(clearSensitiveData('PAY_TOKEN')).rejects.toBe('CLEAR_FAILED');
});

it.each([
  [false, 'unused', {}, /you must give permission/],
  [true, 'not_enrolled', { success: false, error: 'not_enrolled' }, /you must give permission/],
  [true, 'lockout', { success: false, error: 'lockout' }, /attempts exceeded/],
  [true, 'user_cancel', { success: false, error: 'user_cancel' }, undefined],
])('authenticates only on success (hardware %s, %s)', async (hasHardware, error, reason, text) => {
  jest.spyOn(biometricProbe, 'hasHardware').mockResolvedValue(hasHardware);
  jest.spyOn(biometricProbe, 'authenticate').mockResolvedValue({ success: false, error });
  const { authentication } = await openHook();
  await act(() => expect(authentication()).rejects.toEqual(reason));
  expect(screen.queryAllByText(/Touch ID/)).toHaveLength(text ? 1 : 0);
  if (text) screen.getByText(text);
});
