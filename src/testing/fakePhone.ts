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

type Timer = { callAt: number };

/** Those of the clock that `prepareScreenTests` sets up. */
const listTimers = (): Timer[] => {
  const { clock }: { clock?: { timers?: Record<string, Timer> } } = Object(setTimeout);
  return Object.values(clock?.timers ?? {});
};

/**
 * Stands in for a phone whose application comes and goes, and whose biometrics answer as the native
 * modules do. `strong` sensors keep values; a simple face unlock is a `weak` one alone. Behind other
 * applications the timers stand still, while the clock goes on and answers arrive.
 *
 *     const phone = fakePhone();
 *     await phone.leave();
 *     await phone.comeBack(60_000);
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

  const { getItem, getItemAsync, setItemAsync } = SecureStore;
  /** Each service has its own, and makes it when it first keeps something. */
  const keys = new Map<string | undefined, 'good' | 'refused'>();
  const tryKey = (options: SecureStore.SecureStoreOptions | undefined, code: string) => {
    const isRefused = keys.get(options?.keychainService) === 'refused';
    if (isRefused) throw Object.assign(new Error('Keystore operation failed'), { code });
  };
  jest.spyOn(SecureStore, 'getItem').mockImplementation((key, options) => {
    const value = getItem(key, options);
    if (value !== null) tryKey(options, 'ERR_DECRYPT');
    return value;
  });
  jest.spyOn(SecureStore, 'getItemAsync').mockImplementation(async (key, options) => {
    const value = await getItemAsync(key, options);
    if (value !== null) tryKey(options, 'ERR_DECRYPT');
    if (value !== null && options?.requireAuthentication) await authenticate();
    return value;
  });
  jest.spyOn(SecureStore, 'setItemAsync').mockImplementation(async (key, value, options) => {
    tryKey(options, 'ERR_ENCRYPT');
    if (options?.requireAuthentication) await authenticate();
    await setItemAsync(key, value, options);
    keys.set(options?.keychainService, 'good');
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

  /** `tap`: what brings the customer back, if it isn't the icon. The application hears of it first. */
  async function wake(after: number, tap?: () => void): Promise<void> {
    if (after > 0) jest.setSystemTime(Date.now() + after);
    if (tap) await act(async () => tap());
    await turn('active');
  }

  return {
    sensors,
    /** An update of the system, after which the phone refuses every key that was made before. */
    loseKeys: () => {
      for (const service of keys.keys()) keys.set(service, 'refused');
    },
    isPromptShown: () => prompt !== undefined,
    touch: () => act(async () => prompt?.resolve()),
    /** The customer turns to another application, or switches the phone off. */
    leave: async () => {
      await turn('background');
      await act(async () => prompt?.reject(failure('Unknown error (code: 5). Canceled')));
    },
    /** They are back after this time. What was due meanwhile comes next, each timer once. */
    comeBack: async (after = 0, tap?: () => void) => {
      const timers = listTimers();
      await wake(after, tap);
      for (const timer of timers) timer.callAt = Math.max(Date.now(), timer.callAt - after);
    },
    /** The phone has slept for this time. Its timers have as long to go as they had before. */
    wake,
  };
}
