/*
 * Follows a toast host through its states 'none', 'shown' and 'leaving', reading getState after
 * calls and stretches of time. Covered are how long a toast stays, what becomes of the one toast
 * that can wait, and when a new toast keeps the entrance number of the last. The fake clock has to
 * be in place before a toast is shown, as showing it starts a timer.
 */
import { createToastHost } from './createToastHost';

beforeEach(() => jest.useFakeTimers());

function createHost() {
  const { toast, getState } = createToastHost();
  return { toast, kind: () => getState().kind, getState };
}

// 'Copied' would need 6 * 60 = 360 ms and gets the shortest time, 3500. The Chinese sentence has
// 10 characters, 30 when repeated; its full stop lies outside the counted range, which leaves 27
// at 200 ms and 3 at 60, or 5580.
test.each([
  ['a text', 'Copied', 3500],
  ['a loading toast', { isLoading: true }, 15_000],
  ['a payment toast', { payment: true }, 3500],
  ['an English sentence', { title: 'x'.repeat(100) }, 6000],
  ['a Chinese one', { description: '请先核对余额再重试。'.repeat(3) }, 27 * 200 + 3 * 60],
  ['a duration of its own', { title: 'Sent', duration: 800 }, 800],
])('%s leaves by itself', (_, options, duration) => {
  const { toast, kind } = createHost();
  const id = toast.show(options);

  jest.advanceTimersByTime(duration - 1);
  expect(kind()).toBe('shown');
  jest.advanceTimersByTime(1);
  expect(kind()).toBe('leaving');
  expect(toast.isActive(id)).toBe(true);
  jest.advanceTimersByTime(200);
  expect(kind()).toBe('none');
  expect(toast.isActive(id)).toBe(false);
});

test('a toast without an end stays until its own identity closes it', () => {
  const { toast, kind } = createHost();
  const id = toast.show({ payment: true, duration: null });

  jest.advanceTimersByTime(60_000);
  toast.close('another');
  expect(kind()).toBe('shown');
  toast.close(id);
  expect(kind()).toBe('leaving');
});

test('what gives way takes the place of a loading toast, and comes after a message', () => {
  const { toast, getState } = createHost();
  const lost = { title: 'Network Error', givesWay: true };
  toast.show({ isLoading: true });
  toast.show(lost);
  expect(getState()).toMatchObject({ toast: lost });

  toast.show('Your card was ordered');
  toast.show(lost);
  expect(getState()).toMatchObject({ toast: { description: 'Your card was ordered' } });
  // end sets the waiting toast aside before closeAll clears it, then shows it. A toast that is
  // 'leaving' no longer counts as a message, so the next one does not wait again.
  jest.advanceTimersByTime(3500);
  expect(getState()).toMatchObject({ kind: 'shown', toast: lost });
  jest.advanceTimersByTime(3500);
  expect(getState().kind).toBe('leaving');

  toast.show('Copied');
  toast.show(lost);
  // Drops the waiting toast too, so the 200 ms exit leads to 'none'.
  toast.closeAll();
  jest.advanceTimersByTime(3500);
  expect(getState().kind).toBe('none');
});

test('a message that the page tells itself is taken back, and what waited for it comes', () => {
  const { toast, takeBack, getState } = createToastHost();
  const isTold = ({ title }: { title?: unknown }) => title === 'Refused';
  toast.show('Your card was ordered');
  expect(takeBack(isTold)).toBeUndefined();
  expect(getState().kind).toBe('shown');

  toast.show({ title: 'Refused' });
  toast.show({ title: 'Network Error', givesWay: true });
  expect(takeBack(isTold)).toMatchObject({ title: 'Refused' });
  expect(getState()).toMatchObject({ kind: 'shown', toast: { title: 'Network Error' } });

  toast.show('Copied');
  toast.show({ title: 'Refused', givesWay: true });
  // Only the waiting toast matches: it is dropped, 'Copied' stays with its timer, and nothing
  // follows it.
  takeBack(isTold);
  jest.advanceTimersByTime(3500);
  expect(getState().kind).toBe('leaving');
});

test('success takes the place of loading, also while that fades out; all else comes in anew', () => {
  const { toast, getState } = createHost();
  const entrance = () => {
    const state = getState();
    return state.kind === 'none' ? undefined : state.entrance;
  };

  toast.show({ isLoading: true });
  const first = entrance();
  toast.closeAll();
  jest.advanceTimersByTime(150);
  toast.show({ isSuccess: true, title: 'Saved' });
  expect(getState()).toMatchObject({ kind: 'shown', entrance: first, toast: { title: 'Saved' } });

  // At 150 ms the exit had 50 to go; showing the success cleared that timer, or the toast would be
  // gone by now.
  jest.advanceTimersByTime(3499);
  expect(getState().kind).toBe('shown');
  toast.show({ isSuccess: true });
  expect(entrance()).not.toBe(first);
});
