/*
 * Checks which push data yields a challenge, and how long opening waits for the application to
 * come to the front. The application state is mocked, so each case sets it and decides whether a
 * change is ever announced.
 */
import { getApplicationState, onApplicationState } from '@/platform/applicationState';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { parseThreeDSPush, whenAppActive } from './challengePush';

jest.mock('@/platform/applicationState', () => ({
  getApplicationState: jest.fn(),
  onApplicationState: jest.fn(),
}));

prepareScreenTests();

// The id is trimmed and must not be blank, and the type has to match in its case too.
it.each([
  [{ type: '3ds', challengeId: ' c1 ' }, { challengeId: 'c1' }],
  [{ type: '3ds', challengeId: '  ' }, null],
  [{ type: '3ds' }, null],
  [{ type: '3DS', challengeId: 'c1' }, null],
  [undefined, null],
])('finds in %j the challenge %j', (data, challenge) => {
  expect(parseThreeDSPush(data)).toEqual(challenge);
});

it.each([
  ['at once when the application is in front', 'active', 0],
  ['when it comes to the front', 'inactive', 1000],
  ['after five seconds in any case', 'background', 5000],
] as const)('opens a push %s', async (_name, state, after) => {
  jest.mocked(getApplicationState).mockReturnValue(state);
  const stop = jest.fn();
  jest.mocked(onApplicationState).mockImplementation((listener) => {
    // Only the middle case announces a change. In the background case nothing comes, so the
    // five-second limit has to act.
    if (after === 1000) setTimeout(() => listener('active'), 1000);
    return stop;
  });
  const open = jest.fn();
  whenAppActive().then(open);
  if (after) {
    // Stops one millisecond short, at 999 or 4999, to catch an opening that comes too early.
    await pass(after - 1);
    expect(open).not.toHaveBeenCalled();
  }
  await pass(1);
  expect(open).toHaveBeenCalledTimes(1);
  expect(stop).toHaveBeenCalledTimes(after ? 1 : 0);
  // Coming to the front after one second must also clear the five-second timer.
  expect(jest.getTimerCount()).toBe(0);
});
