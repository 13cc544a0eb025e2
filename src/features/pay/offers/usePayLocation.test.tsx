/*
 * Runs usePayLocation against a simulated phone and checks both the position it tells and the
 * prompts it causes. The mocks of the Expo modules and of the SystemLocation module read one
 * shared mockPhone whenever they are called, and prompts change it, so a later read sees what an
 * earlier prompt did. Each case lays its differences over the ready phone before the hook is
 * rendered.
 */
import { renderHook } from '@testing-library/react-native';
import { Application } from '@/testing/Application';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { usePayLocation } from './usePayLocation';

const MINUTE = 60_000;
/**
 * Fresh and last known positions differ so that the result shows which was used: 1.25/103.5 is a
 * fresh one, 1.5/103 the last known.
 */
const HERE = { latitude: 1.25, longitude: 103.5 };
const THERE = { latitude: 1.5, longitude: 103 };

/** It switches location on when it is asked to, unless that is declined. */
const ready = {
  hasGoogle: true,
  isGranted: true,
  isOn: true,
  accepts: true,
  fixAfter: 500,
  lastAge: MINUTE,
};
let mockPhone = ready;
const mockPrompts: string[] = [];

const mockWait = (time: number) => new Promise((resolve) => setTimeout(resolve, time));
/**
 * The prompt is recorded at once but takes ten seconds to be answered. Until then isOn keeps its
 * old value; afterwards it equals accepts.
 */
const mockOffer = async (prompt: string) => {
  mockPrompts.push(prompt);
  await mockWait(10_000);
  mockPhone = { ...mockPhone, isOn: mockPhone.accepts };
};
/**
 * Location that is off fails immediately, before any waiting, whereas a slow fix merely takes
 * long.
 */
const mockFindPosition = async () => {
  if (!mockPhone.isOn) throw new Error('Current location is unavailable');
  await mockWait(mockPhone.fixAfter);
};

/** Google's services. Where they are switched off, they never answer. */
const mockAskGoogle = () => (mockPhone.hasGoogle ? undefined : new Promise(() => {}));
jest.mock('expo-location', () => ({
  Accuracy: { Low: 2 },
  getForegroundPermissionsAsync: async () => ({ granted: mockPhone.isGranted }),
  requestForegroundPermissionsAsync: async () => {
    mockPrompts.push('permission');
    mockPhone = { ...mockPhone, isGranted: true };
    return { granted: true };
  },
  hasServicesEnabledAsync: async () => mockPhone.isOn,
  // A declined offer rejects here, unlike the settings screen below, which resolves either way.
  enableNetworkProviderAsync: async () => {
    await mockAskGoogle();
    await mockOffer('switch on');
    if (!mockPhone.isOn) throw new Error('Location provider settings are unsatisfied');
  },
  getCurrentPositionAsync: async () => {
    await mockAskGoogle();
    await mockFindPosition();
    return { coords: HERE };
  },
  getLastKnownPositionAsync: async ({ maxAge }: { maxAge: number }) => {
    await mockAskGoogle();
    return mockPhone.lastAge <= maxAge ? { coords: THERE } : null;
  },
}));

/** Android itself. */
Object.assign(globalThis.expo.modules, {
  SystemLocation: {
    isNeeded: async () => !mockPhone.hasGoogle,
    // Gives up after three seconds: a fix after 500 ms gives HERE, one after 60,000 ms gives null.
    // With location off, the rejection wins the race.
    readPosition: async () => {
      await Promise.race([mockFindPosition(), mockWait(3000)]);
      return mockPhone.fixAfter < 3000 ? HERE : null;
    },
    readLastPosition: async (maxAge: number) => (mockPhone.lastAge <= maxAge ? THERE : null),
  },
});
jest.mock('expo-intent-launcher', () => ({
  startActivityAsync: (action: string) => mockOffer(action),
}));

prepareScreenTests();

it.each<[string, Partial<typeof ready>, string | null, string[]]>([
  ['a fresh position', {}, '1.25/103.5', []],
  ['no fresh position indoors', { fixAfter: 60 * MINUTE }, '1.5/103', []],
  ['only an old position', { fixAfter: 60 * MINUTE, lastAge: 61 * MINUTE }, null, []],
  ['location switched off', { isOn: false }, '1.25/103.5', ['switch on']],
  ['location kept off', { isOn: false, accepts: false }, '1.5/103', ['switch on']],
  ['no permission yet', { isGranted: false }, '1.25/103.5', ['permission']],
  ['no Google services', { hasGoogle: false }, '1.25/103.5', []],
  ['neither these nor a fresh position', { hasGoogle: false, fixAfter: MINUTE }, '1.5/103', []],
  [
    'neither these nor location switched on',
    { hasGoogle: false, isOn: false },
    '1.25/103.5',
    ['android.settings.LOCATION_SOURCE_SETTINGS'],
  ],
])('tells the network where a phone is that has %s', async (_, phone, expected, prompts) => {
  // A new object is made for each case, since prompts replace mockPhone and the next case must
  // start from ready again.
  mockPhone = { ...ready, ...phone };
  // Emptied in place, because the mocks push into this same array.
  mockPrompts.length = 0;
  const { result } = renderHook(usePayLocation, { wrapper: Application });
  const told = jest.fn();
  void result.current.requestLocation().then(told);
  // Leaves room for the longest way through: with location switched off, ten seconds of prompt and
  // 500 ms for the fix make 10,500.
  await pass(13_000);
  expect(told).toHaveBeenCalledWith(expected);
  // The whole list is compared, so an unexpected or repeated prompt fails the case as well.
  expect(mockPrompts).toEqual(prompts);
});
