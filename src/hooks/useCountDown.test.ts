/*
 * Drives the countdown with fake timers, so that the end of a step can be checked to the
 * millisecond.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useCountDown } from './useCountDown';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

test('counts down step by step, resumes with a full step and stays at 0', () => {
  const { result } = renderHook(() => useCountDown(3));
  pass(5000);
  expect(result.current.counter).toBe(3);

  act(() => result.current.start());
  pass(999);
  expect(result.current.counter).toBe(3);
  pass(1);
  expect(result.current.counter).toBe(2);

  // Pausing drops the 900 ms that have gone by, so the next step takes a full 1000 ms again.
  pass(900);
  act(() => result.current.pause());
  pass(5000);
  act(() => result.current.start());
  pass(999);
  expect(result.current.counter).toBe(2);
  pass(1);
  expect(result.current.counter).toBe(1);

  // One `act` for each second, because the next timer is set only after the new counter is drawn.
  // A single `pass(3000)` would count one step.
  for (let second = 0; second < 3; second += 1) pass(1000);
  act(() => result.current.start());
  pass(1000);
  expect(result.current.counter).toBe(0);
});

test('reset stops at the given value, or at the start value of now', () => {
  const { result, rerender } = renderHook(({ from }: { from: number }) => useCountDown(from), {
    initialProps: { from: 60 },
  });
  act(() => result.current.start());
  pass(1000);
  act(() => result.current.reset(10));
  pass(2000);
  expect(result.current.counter).toBe(10);

  // A new start value leaves the counter at 10 until `reset` takes it.
  rerender({ from: 30 });
  act(() => result.current.reset());
  expect(result.current.counter).toBe(30);
});
