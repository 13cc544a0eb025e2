import 'react-native-gesture-handler/jestSetup';

jest.mock('react-native-worklets', () => require('react-native-worklets/lib/module/mock'));
jest.mock('react-native-keyboard-controller', () =>
  require('react-native-keyboard-controller/jest'),
);
jest.mock(
  'react-native-safe-area-context',
  () => require('react-native-safe-area-context/jest/mock').default,
);
jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

// Real randomness and a secure store that remembers, where the native modules' own mocks do nothing.
jest.mock('expo-crypto', () => ({
  ...jest.requireActual('expo-crypto'),
  getRandomValues: (bytes: Uint8Array) => require('node:crypto').webcrypto.getRandomValues(bytes),
}));
jest.mock('expo-secure-store', () => {
  const items = new Map<string, string>();
  const getItem = (key: string) => items.get(key) ?? null;
  return {
    isAvailableAsync: async () => true,
    getItem,
    getItemAsync: async (key: string) => getItem(key),
    setItemAsync: async (key: string, text: string) => void items.set(key, text),
    deleteItemAsync: async (key: string) => void items.delete(key),
  };
});

// The build's settings: the defaults, and keys made for the tests alone.
jest.mock('expo-constants', () => {
  const actual = jest.requireActual('expo-constants');
  const { readDeploymentSettings } = jest.requireActual('./deploymentSettings');
  const extra = readDeploymentSettings({
    VELK_REQUEST_WRAPPING_KEY: 'testWrappingKey0',
    VELK_REQUEST_SIGNING_KEY: 'testSigningKey000000000000000000',
    VELK_REQUEST_VECTOR: 'testVector000000',
    VELK_IMAGE_SIGNING_KEY: 'testimgsign',
  });
  return {
    ...actual,
    __esModule: true,
    default: Object.create(actual.default, { expoConfig: { value: { extra } } }),
  };
});
