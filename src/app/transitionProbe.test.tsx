/*
 * Drives the probe with fake timers and reads what it writes to the console. The module's maps and
 * sets live on from test to test, so a route key that one test has opened counts as seen in the
 * next; each test therefore uses a key of its own.
 */
import { act, render } from '@testing-library/react-native';
import { Text } from 'react-native';
import { noteActiveRoute, transitionProbeListeners, withTransitionProbe } from './transitionProbe';

// Only test builds measure.
jest.mock('@/engine/environment/env', () => ({ ENV: { appMode: 'uat' } }));

type ScreenProps = { route: { key: string } };
const Screen = ({ route }: ScreenProps) => <Text>{route.key}</Text>;

let log: jest.SpyInstance;

beforeEach(() => {
  jest.useFakeTimers();
  // Runs the callback at once, so a line is in the log as soon as its push is finished.
  globalThis.requestIdleCallback = (run) => {
    run({ didTimeout: false, timeRemaining: () => 50 });
    return 0;
  };
  log = jest.spyOn(console, 'info').mockImplementation(() => {});
});

afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const lines = () => log.mock.calls.filter(([label]) => label === '[nav-perf] push');

function open(key: string) {
  const Probe = withTransitionProbe(Screen, 'Detail');
  return render(<Probe route={{ key }} />);
}

const endTransition = (key: string, closing: boolean) =>
  act(() => transitionProbeListeners?.({ route: { key } }).transitionEnd({ data: { closing } }));

it('keeps one wrapper for a screen, until the route gets another', () => {
  const probe = withTransitionProbe(Screen, 'Detail');
  expect(withTransitionProbe(Screen, 'Detail')).toBe(probe);
  expect(withTransitionProbe(() => null, 'Detail')).not.toBe(probe);
});

it('writes one line for a push, once its animation has ended', () => {
  // The second "B" and the empty name are ignored. Seven names remain, of which the last six are
  // kept: B to G.
  for (const name of ['A', 'B', 'B', 'C', 'D', 'E', 'F', 'G', '']) noteActiveRoute(name);
  open('detail-1');
  // 950 ms from commit to end lie above the limit of 900, which makes the push slow.
  act(() => jest.advanceTimersByTime(950));
  endTransition('detail-1', true);
  expect(lines()).toHaveLength(0);
  endTransition('detail-1', false);
  // The timer for unfinished pushes runs out in this time, but finds the push gone and writes no
  // second line.
  act(() => jest.advanceTimersByTime(10_000));
  expect(lines()).toHaveLength(1);
  expect(lines()[0]?.[1]).toMatchObject({
    from: 'G',
    to: 'Detail',
    complete: true,
    slow: true,
    commitToEndMs: 950,
    recent: 'B>C>D>E>F>G',
  });
});

it('reports a screen that goes away too early as incomplete, and doesn’t measure it again', () => {
  open('detail-2').unmount();
  // The key has been seen, so no new push begins and the log stays at one line.
  open('detail-2');
  act(() => jest.advanceTimersByTime(10_000));
  expect(lines()).toHaveLength(1);
  expect(lines()[0]?.[1]).toMatchObject({ complete: false, commitToEndMs: null });
});
