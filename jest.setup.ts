import 'react-native-gesture-handler/jestSetup';

// The phone's engine lacks these, so what calls them fails here as it would there.
for (const [owner, names] of [
  [globalThis, ['FinalizationRegistry']],
  [Intl, ['DisplayNames', 'Locale', 'PluralRules']],
  [Array, ['fromAsync']],
  [Array.prototype, ['toSorted']],
  [Object, ['groupBy']],
  [Object.getPrototypeOf(Object.getPrototypeOf([].values())), ['filter', 'map', 'toArray']],
] as const) {
  for (const name of names) Reflect.deleteProperty(owner, name);
}

// The phone speaks Turkish, in which an i has other capitals than in names and addresses.
const { toLocaleLowerCase, toLocaleUpperCase } = String.prototype;
Object.assign(String.prototype, {
  toLocaleLowerCase(this: string, locale = 'tr') {
    return toLocaleLowerCase.call(this, locale);
  },
  toLocaleUpperCase(this: string, locale = 'tr') {
    return toLocaleUpperCase.call(this, locale);
  },
});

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

// Fails where a style would lose something on a phone, and only there.
jest.mock('./src/design/jsx/createElements', () => {
  const { createElements } = jest.requireActual('./src/design/jsx/createElements');
  const { refuseLostStyles } = jest.requireActual('./src/testing/refuseLostStyles');
  return { createElements: (...layers: unknown[]) => refuseLostStyles(createElements(...layers)) };
});

// Real randomness and a secure store that remembers, where the native modules' own mocks do nothing.
jest.mock('expo-crypto', () => ({
  ...jest.requireActual('expo-crypto'),
  getRandomValues: (bytes: Uint8Array) => require('node:crypto').webcrypto.getRandomValues(bytes),
}));
jest.mock('expo-secure-store', () => {
  const items = new Map<string, string>();
  const place = (key: string, options?: { keychainService?: string }) =>
    `${options?.keychainService ?? ''}-${key}`;
  const getItem = (key: string, options?: { keychainService?: string }) =>
    items.get(place(key, options)) ?? null;
  return {
    __esModule: true,
    isAvailableAsync: async () => true,
    canUseBiometricAuthentication: () => true,
    getItem,
    getItemAsync: async (key: string, options?: { keychainService?: string }) =>
      getItem(key, options),
    setItemAsync: async (key: string, text: string, options?: { keychainService?: string }) => {
      items.set(place(key, options), text);
    },
    deleteItemAsync: async (key: string, options?: { keychainService?: string }) => {
      items.delete(place(key, options));
    },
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

// The application notes its every step, which says nothing about a test. Neither does the warning
// that callbacks among a screen's parameters aren't saved: nothing here saves the navigation state.
console.info = () => {};
const warn = console.warn;
console.warn = (...texts: unknown[]) => {
  if (!String(texts[0]).startsWith('Non-serializable values were found')) warn(...texts);
};

// Views and services that exist only in the native build.
jest.mock('react-native-webview', () => ({ __esModule: true, default: 'WebView' }));
jest.mock('react-native-pdf', () => ({ __esModule: true, default: 'Pdf' }));
jest.mock('react-native-blob-util', () => ({ fs: {} }));
jest.mock('expo-sensors', () => ({
  LightSensor: { setUpdateInterval: () => {}, addListener: () => ({ remove: () => {} }) },
}));
jest.mock('expo-application', () => ({ getAndroidId: () => 'android-id' }));
jest.mock('expo-intent-launcher', () => ({ startActivityAsync: jest.fn(async () => ({})) }));
jest.mock('@react-native-community/datetimepicker', () => ({
  DateTimePickerAndroid: { open: jest.fn() },
}));
jest.mock('expo-notifications', () => ({
  AndroidImportance: { HIGH: 6 },
  addNotificationReceivedListener: () => ({ remove: () => {} }),
  addNotificationResponseReceivedListener: () => ({ remove: () => {} }),
  clearLastNotificationResponse: () => {},
  dismissAllNotificationsAsync: async () => {},
  getLastNotificationResponse: () => null,
  getPermissionsAsync: async () => ({ granted: false, canAskAgain: true }),
}));
