/*
 * Checks the two module-wide gates: the one that is set by hand, and the count of native
 * dismissals, which falls by itself when nobody ends them.
 */
import { isModalGateBlocked, setModalGateBlocked, subscribeModalGate } from './modalGate';
import {
  beginNativeModalDismiss,
  isNativeModalDismissing,
  subscribeNativeModalGate,
} from './nativeDismissCounter';

test('the gate tells each listener once per change', () => {
  const listener = jest.fn();
  subscribeModalGate(listener);
  const unsubscribe = subscribeModalGate(listener);

  setModalGateBlocked(true);
  setModalGateBlocked(true);
  expect(listener).toHaveBeenCalledTimes(1);
  expect(isModalGateBlocked()).toBe(true);

  unsubscribe();
  unsubscribe();
  setModalGateBlocked(false);
  expect(listener).toHaveBeenCalledTimes(1);
});

test('a dismissal ends once: by its end function or after a second', () => {
  jest.useFakeTimers();
  const listener = jest.fn();
  subscribeNativeModalGate(listener);

  const end = beginNativeModalDismiss();
  jest.advanceTimersByTime(500);
  beginNativeModalDismiss();
  jest.advanceTimersByTime(500);
  end();
  expect(isNativeModalDismissing()).toBe(true);
  // The count went 1, 2, 1: the first timer ran out at 1000 ms, so the end that came after it
  // changed nothing and told nobody.
  expect(listener).toHaveBeenCalledTimes(3);

  jest.advanceTimersByTime(500);
  expect(isNativeModalDismissing()).toBe(false);
});
