/*
 * Checks that debug links arm a scenario and, when they ask for it, park or open a challenge. The
 * tests share module state and depend on their order: the first installs the listener, and the
 * later ones send addresses through the callback that it registered. Timers are fake, so the wait
 * before a challenge opens takes no real time.
 */
import { act } from '@testing-library/react-native';
import { ENV } from '@/engine/environment/env';
import { navigationRef } from '@/engine/navigation/navigationRef';
import { getThreeDSController } from '@/features/three-ds/offers/getThreeDSController';
import { takePending3ds } from '@/features/three-ds/offers/parkedChallenge';
import { getInitialAddress, onAddress } from '@/platform/links';
import { installThreeDSDebugBoot } from './installThreeDSDebugBoot';
import { getThreeDSMock, setThreeDSMock } from './threeDSMock';

jest.mock('@/platform/links', () => ({
  getInitialAddress: jest.fn(async () => 'app://__3ds__?scenario=shortExpire'),
  onAddress: jest.fn(() => () => {}),
}));

/**
 * Does nothing until the first test has had the listener registered.
 */
const follow = (address: string) => jest.mocked(onAddress).mock.lastCall?.[0](address);
const openChallenge = jest.spyOn(getThreeDSController(), 'openChallenge');

beforeEach(() => {
  jest.useFakeTimers();
  openChallenge.mockClear().mockResolvedValue('opened');
});
afterEach(() => jest.useRealTimers());

test('Links start scenarios in test builds alone, from the first one on', async () => {
  installThreeDSDebugBoot();
  expect(getInitialAddress).not.toHaveBeenCalled();
  jest.replaceProperty(ENV, 'appMode', 'sit');
  installThreeDSDebugBoot();
  installThreeDSDebugBoot();
  // Lets the promise of the opening address settle, which is what arms shortExpire.
  await act(async () => {});
  expect(onAddress).toHaveBeenCalledTimes(1);
  expect(getThreeDSMock()).toBe('shortExpire');
});

test('A challenge opens once there is a screen to open it on', () => {
  const isReady = jest.spyOn(navigationRef, 'isReady').mockReturnValue(false);
  follow('https://any.example.com/__3ds__?scenario=otpOnly&open=1');
  expect(getThreeDSMock()).toBe('otpOnly');
  jest.advanceTimersByTime(5000);
  expect(openChallenge).not.toHaveBeenCalled();
  isReady.mockReturnValue(true);
  // Has to cover the notice that navigation is ready and the 1500 ms that follow it.
  jest.advanceTimersByTime(2000);
  expect(openChallenge).toHaveBeenCalledWith(expect.stringMatching(/^mock-3ds-\d+$/), 'push');
});

// An unknown scenario such as toString arms nothing, yet its link still parks, and park wins over
// open.
test.each([
  ['app://__3ds__?scenario=toString&park=1&open=1', 'pending', true],
  ['app://__3ds__', 'pending', false],
  ['app://Home?scenario=otpOnly&park=1', 'pending', false],
  ['app://x/__3ds__?scenario=otpOnly', 'otpOnly', false],
])('%s', (address, armed, parks) => {
  // A link that arms nothing is told by this value staying in place.
  setThreeDSMock('pending');
  follow(address);
  jest.advanceTimersByTime(5000);
  expect(getThreeDSMock()).toBe(armed);
  expect(takePending3ds() !== null).toBe(parks);
  expect(openChallenge).not.toHaveBeenCalled();
});
