import { act, renderHook } from '@testing-library/react-native';
import { FPS_HISTORY, useFps } from './useFps';

/** The display's frames, each this many milliseconds after the last. */
let frameMs = 20;

beforeEach(() => {
  jest.useFakeTimers();
  jest
    .spyOn(global, 'requestAnimationFrame')
    .mockImplementation((count) => Number(setTimeout(count, frameMs)));
  jest.spyOn(global, 'cancelAnimationFrame').mockImplementation((frame) => clearTimeout(frame));
});

afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

it('takes a rate a second, keeps the last minute and stands still while it is off', () => {
  const { result, rerender, unmount } = renderHook(({ isOn }: { isOn: boolean }) => useFps(isOn), {
    initialProps: { isOn: true },
  });
  act(() => jest.advanceTimersByTime(999));
  expect(result.current).toEqual({ current: 0, min: 0, avg: 0, history: [] });
  act(() => jest.advanceTimersByTime(1));
  expect(result.current).toEqual({ current: 50, min: 50, avg: 50, history: [50] });

  // The next frame was asked for before the display slowed down.
  frameMs = 50;
  act(() => jest.advanceTimersByTime(1020));
  expect(result.current).toMatchObject({ current: 21, min: 21, avg: 36 });
  act(() => jest.advanceTimersByTime(65_000));
  expect(result.current.history).toHaveLength(FPS_HISTORY);

  rerender({ isOn: false });
  const { history } = result.current;
  act(() => jest.advanceTimersByTime(5000));
  expect(result.current.history).toBe(history);
  unmount();
  expect(jest.getTimerCount()).toBe(0);
});
