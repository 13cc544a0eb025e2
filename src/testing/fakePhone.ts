import { act } from '@testing-library/react-native/pure';
import * as LocalAuthentication from 'expo-local-authentication';
import * as SecureStore from 'expo-secure-store';
import { AppState, type AppStateStatus } from 'react-native';

/** What the system answers when it is asked whether biometrics can be used. */
type Sensor = 'ready' | 'nothing enrolled' | 'busy' | 'absent';

const REFUSALS: Record<Exclude<Sensor, 'ready'>, string> = {
  'nothing enrolled': 'No biometrics are currently enrolled',
  busy: 'No hardware available for biometric authentication.',
  absent: 'No hardware available for biometric authentication.',
};

const failure = (cause: string) =>
  Object.assign(new Error(`Could not Authenticate the user: ${cause}`), {
    code: 'ERR_AUTHENTICATION',
  });

/**
 * Stands in for a phone whose application comes and goes, and whose biometrics answer as the native
 * modules do. `strong` sensors keep values; a simple face unlock is a `weak` one alone.
 */
export function fakePhone() {
  const sensors: { strong: Sensor; weak: Sensor } = { strong: 'ready', weak: 'ready' };
  const listeners = new Set<(state: AppStateStatus) => void>();
  let prompt: { resolve: () => void; reject: (failure: Error) => void } | undefined;
  let isAsking = false;

  jest.spyOn(AppState, 'addEventListener').mockImplementation((_event, listener) => {
    listeners.add(listener);
    return { remove: () => listeners.delete(listener) };
  });
  AppState.currentState = 'active';
  const turn = (state: AppStateStatus) =>
    act(async () => {
      AppState.currentState = state;
      for (const listener of [...listeners]) listener(state);
    });

  /** One prompt at a time. Asked for behind other applications it neither shows nor answers. */
  async function authenticate(): Promise<void> {
    if (isAsking) throw failure('Authentication is already in progress');
    isAsking = true;
    try {
      if (sensors.strong !== 'ready') throw failure(REFUSALS[sensors.strong]);
      await new Promise<void>((resolve, reject) => {
        if (AppState.currentState === 'active') prompt = { resolve, reject };
      });
    } finally {
      isAsking = false;
      prompt = undefined;
    }
  }

  const { getItemAsync, setItemAsync } = SecureStore;
  jest.spyOn(SecureStore, 'getItemAsync').mockImplementation(async (key, options) => {
    const value = await getItemAsync(key, options);
    if (value !== null && options?.requireAuthentication) await authenticate();
    return value;
  });
  jest.spyOn(SecureStore, 'setItemAsync').mockImplementation(async (key, value, options) => {
    if (options?.requireAuthentication) await authenticate();
    await setItemAsync(key, value, options);
  });
  jest
    .spyOn(SecureStore, 'canUseBiometricAuthentication')
    .mockImplementation(() => sensors.strong === 'ready');
  jest
    .spyOn(LocalAuthentication, 'hasHardwareAsync')
    .mockImplementation(async () => sensors.weak !== 'absent');
  jest
    .spyOn(LocalAuthentication, 'isEnrolledAsync')
    .mockImplementation(async () => sensors.weak === 'ready');

  return {
    sensors,
    isPromptShown: () => prompt !== undefined,
    touch: () => act(async () => prompt?.resolve()),
    leave: async () => {
      await turn('background');
      await act(async () => prompt?.reject(failure('Unknown error (code: 5). Canceled')));
    },
    comeBack: () => turn('active'),
  };
}
