/*
 * Runs keepSecret against the real token service and store, with the biometric encryption mocked.
 * Each case starts from the token 'old' with the flag off, passes a secret through keep, and
 * mostly reads flag and token together, so that a switch which went only half way shows up.
 */
import { act, renderHook } from '@testing-library/react-native';
import { TokenService } from '@/engine/session/TokenService';
import { appStore } from '@/engine/store/appStore';
import { userSlice } from '@/engine/store/slices/userSlice';
import { biometricStore } from '@/platform/biometricStore';
import { Application } from '@/testing/Application';
import { quietConsole } from '@/testing/quietConsole';
import { useEnableBiometricLogin } from './useEnableBiometricLogin';

const tokens = TokenService.getInstance();

beforeEach(async () => {
  quietConsole();
  appStore.dispatch(userSlice.actions.setHasOpenBiometricLogin(false));
  await tokens.setToken('old');
});

/**
 * Runs duringPrompt in place of the encryption, so a test can reject it or end the login while the
 * prompt would be open. The login defaults to the one that is current at the call.
 */
async function keep(
  secretToken: string | undefined,
  duringPrompt = async () => {},
  login = tokens.getLogin(),
) {
  jest.spyOn(biometricStore, 'encrypt').mockImplementation(duringPrompt);
  const { result } = renderHook(useEnableBiometricLogin, { wrapper: Application });
  const secret = { answer: { secretToken, token: 'new' }, login };
  return act(() => result.current.keepSecret(secret));
}

const state = () => [appStore.getState().user.hasOpenBiometricLogin, tokens.getTokenCache()];

it('switches biometric login on once the secret is kept, within the same login', async () => {
  const login = tokens.getLogin();
  expect(await keep('secret')).toBe(true);
  expect(tokens.getLogin()).toBe(login);
  expect(state()).toEqual([true, 'new']);
});

it('changes nothing without a secret, or when the prompt fails', async () => {
  expect(await keep(undefined)).toBe(false);
  expect(await keep('secret', () => Promise.reject({ code: 'USER_CANCELED' }))).toBe(false);
  expect(state()).toEqual([false, 'old']);
});

// A number one below the current login stands for an earlier one, so keepSecret returns before it
// reaches the encryption.
it('asks nobody for a finger once the login has ended that wanted it', async () => {
  const prompt = jest.fn(async () => {});
  expect(await keep('secret', prompt, tokens.getLogin() - 1)).toBe(false);
  expect(prompt).not.toHaveBeenCalled();
});

// The last column is the token expected afterwards: removeToken drops it, endLogin leaves 'old' in
// place. In both cases 'new' must not be stored, and the secret just encrypted is cleared again.
it.each([
  ['has ended', () => tokens.removeToken(), null],
  ['is being signed out', async () => tokens.endLogin(), 'old'],
])('does not revive a login that %s behind the prompt', async (_case, end, token) => {
  const clear = jest.spyOn(biometricStore, 'clear').mockResolvedValue();
  expect(await keep('secret', end)).toBe(false);
  expect(state()).toEqual([false, token]);
  expect(clear).toHaveBeenCalledWith('LOGIN_SECRET_TOKEN');
});
