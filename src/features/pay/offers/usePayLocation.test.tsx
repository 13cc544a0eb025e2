import { renderHook } from '@testing-library/react-native';
import { Application } from '@/testing/Application';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { usePayLocation } from './usePayLocation';

const MINUTE = 60_000;
const HERE = { coords: { latitude: 1.25, longitude: 103.5 } };
const THERE = { coords: { latitude: 1.5, longitude: 103 } };

/** It switches location on when it is asked to, unless that is declined. */
const ready = { isGranted: true, isOn: true, accepts: true, fixAfter: 500, lastAge: MINUTE };
let mockPhone = ready;
const mockPrompts: string[] = [];

jest.mock('expo-location', () => ({
  Accuracy: { Low: 2 },
  getForegroundPermissionsAsync: async () => ({ granted: mockPhone.isGranted }),
  requestForegroundPermissionsAsync: async () => {
    mockPrompts.push('permission');
    mockPhone = { ...mockPhone, isGranted: true };
    return { granted: true };
  },
  hasServicesEnabledAsync: async () => mockPhone.isOn,
  enableNetworkProviderAsync: async () => {
    mockPrompts.push('switch on');
    await new Promise((resolve) => setTimeout(resolve, 10_000));
    if (!mockPhone.accepts) throw new Error('Location provider settings are unsatisfied');
    mockPhone = { ...mockPhone, isOn: true };
  },
  getCurrentPositionAsync: async () => {
    if (!mockPhone.isOn) throw new Error('Current location is unavailable');
    await new Promise((resolve) => setTimeout(resolve, mockPhone.fixAfter));
    return HERE;
  },
  getLastKnownPositionAsync: async ({ maxAge }: { maxAge: number }) =>
    mockPhone.lastAge <= maxAge ? THERE : null,
}));

prepareScreenTests();

it.each<[string, Partial<typeof ready>, string | null, string[]]>([
  ['a fresh position', {}, '1.25/103.5', []],
  ['no fresh position indoors', { fixAfter: 60 * MINUTE }, '1.5/103', []],
  ['only an old position', { fixAfter: 60 * MINUTE, lastAge: 61 * MINUTE }, null, []],
  ['location switched off', { isOn: false }, '1.25/103.5', ['switch on']],
  ['location kept off', { isOn: false, accepts: false }, '1.5/103', ['switch on']],
  ['no permission yet', { isGranted: false }, '1.25/103.5', ['permission']],
])('tells the network where a phone is that has %s', async (_, phone, expected, prompts) => {
  mockPhone = { ...ready, ...phone };
  mockPrompts.length = 0;
  const { result } = renderHook(usePayLocation, { wrapper: Application });
  const told = jest.fn();
  void result.current.requestLocation().then(told);
  await pass(13_000);
  expect(told).toHaveBeenCalledWith(expected);
  expect(mockPrompts).toEqual(prompts);
});
