/*
 * Drives `useSubmit` through a fake payment whose promise the tests settle by hand. `open` renders
 * the hook inside the application wrapper, `submit` calls `pay`, and `pay` leaves its resolve and
 * reject functions in `settle`, so a test can look at the hook while the action still runs and
 * then end it either way. The cases cover repeated taps, which failures the user is told of and
 * which are logged, state chosen just before the tap, and an action that throws at once. Because
 * `settle` is shared and overwritten, a test has to end one payment before it starts another.
 */
import { act, renderHook, screen } from '@testing-library/react-native';
import { AxiosError } from 'axios';
import { useState } from 'react';
import { failedLoads } from '@/engine/http/failedLoads';
import { noteTold } from '@/services/requests/toldFailures';
import { Application } from '@/testing/Application';
import { prepareScreenTests } from '@/testing/prepareScreenTests';
import { useSubmit } from './useSubmit';

prepareScreenTests();

/**
 * The wording that the toast shows for `common_failed_try_again`. The tests look it up as drawn
 * text, so a new wording of that message has to be copied here.
 */
const FAILED = 'Failed, please try again';

/**
 * Belongs to the latest call of `pay`: an earlier call that is still waiting can no longer be
 * settled through it.
 */
let settle: { resolve: () => void; reject: (failure: unknown) => void };
/**
 * The promise stays pending until a test settles it, which is what keeps `isBusy` true for as long
 * as the test needs.
 */
const pay = jest.fn(
  (_amount: number) =>
    new Promise<void>((resolve, reject) => {
      // The executor runs within the call itself, so `settle` is ready as soon as `pay` has been
      // called.
      settle = { resolve, reject };
    }),
);

// Clears the recorded calls but keeps the implementation; a full reset would leave `pay` without a
// promise to return. `void` keeps the hook from returning the mock.
beforeEach(() => void pay.mockClear());

const open = () => renderHook(() => useSubmit(pay), { wrapper: Application });

it('runs once, however fast the taps follow one another', async () => {
  const { result } = open();
  // Both calls happen before React draws again, so `isBusy` is still false for the second one and
  // only the `isRunning` ref can turn it away.
  act(() => {
    void result.current.submit(5);
    void result.current.submit(5);
  });
  expect(result.current.isBusy).toBe(true);
  // This third call comes after the busy state was drawn, while the first payment still waits. The
  // async `act` also lets the first `submit` get past its `await null`, so `pay` has been called
  // by the next check.
  await act(async () => void result.current.submit(5));
  expect(pay.mock.calls).toEqual([[5]]);
  await act(async () => settle.resolve());
  expect(result.current.isBusy).toBe(false);
  // Shows that the ref is released along with the drawn state: with `isRunning` left true, `pay`
  // would not see the 6.
  await act(async () => void result.current.submit(6));
  expect(pay).toHaveBeenLastCalledWith(6);
  // Ends the second payment inside `act`, so that no state update is left over after the test.
  await act(async () => settle.resolve());
});

/**
 * Makes a new error object at each call. The cases below expect different results from errors with
 * the same message and code, so what was noted about a failure has to hang on the object itself
 * and not on its text.
 */
const timeOut = () => new AxiosError('timeout of 10000ms exceeded', AxiosError.ECONNABORTED);
const toldTimeOut = timeOut();
// Noted once, when the module loads, and thus before the cases run. `useSubmit` must then keep
// quiet, or the user would hear of the same time-out twice.
noteTold(toldTimeOut);
const shownTimeOut = timeOut();
failedLoads.note(shownTimeOut);

// The last column says whether `useSubmit` itself shows the toast. A refusal is a plain object
// with a code, which counts as a failed request, so it stays silent; only the time-out that nobody
// has told of and the `TypeError` bring the toast up.
it.each([
  ['a refusal, which the user knows of', { code: 9, msg: 'No' }, false],
  ['a time-out, which requests are silent about', timeOut(), true],
  ['a time-out that was told of', toldTimeOut, false],
  ['a time-out that the page tells of', shownTimeOut, false],
  ['a fault of the application', new TypeError('amount is undefined'), true],
])('is free again after %s', async (_, failure, isTold) => {
  const { result } = open();
  await act(async () => void result.current.submit(5));
  // `submit` catches the rejection, so it doesn't surface here; what is left to check is the freed
  // control, the toast and the log.
  await act(async () => settle.reject(failure));
  expect(result.current.isBusy).toBe(false);
  expect(screen.queryByText(FAILED) !== null).toBe(isTold);
  // Being told and being logged are separate: the untold time-out shows the toast but leaves no
  // log entry, while the `TypeError` does both.
  expect(jest.mocked(console.error).mock.calls.length > 0).toBe(failure instanceof TypeError);
});

/**
 * Passes a new closure at each render, and each closure keeps the `amount` of its own render.
 * Which amount reaches `pay` therefore shows which render's action `submit` has picked up.
 */
function useChoice() {
  const [amount, choose] = useState(5);
  return { choose, ...useSubmit(() => pay(amount)) };
}

it('sends what was chosen right before the tap, though a slow phone has not drawn it yet', async () => {
  const { result } = renderHook(useChoice, { wrapper: Application });
  // `submit` starts while the drawn amount is still 5 and stops at its `await null`. Leaving `act`
  // draws 6 and brings the newer closure in, and only then does `submit` fetch the action. Without
  // that wait, or with the action fetched before it, `pay` would get 5.
  act(() => {
    result.current.choose(6);
    void result.current.submit();
  });
  // Does nothing itself but gives the waiting `submit` its turn, so that `pay` has been called
  // before the check.
  await act(async () => {});
  expect(pay.mock.calls).toEqual([[6]]);
  await act(async () => settle.resolve());
});

it('is free again when the action fails before it waits for anything', async () => {
  // Throws before there is a promise. The call stands inside the `try` of `submit`, so this is
  // caught like a rejection; outside it, `isRunning` would stay true and the control would be
  // blocked for good.
  const failAtOnce = () => {
    throw new Error('No key');
  };
  const { result } = renderHook(() => useSubmit(failAtOnce), { wrapper: Application });
  // Hands the promise of `submit` to `act`, so a rejection of `submit` would fail the test here.
  await act(() => result.current.submit());
  expect(result.current.isBusy).toBe(false);
  // Throws when the text isn't there, so it is a check in its own right.
  screen.getByText(FAILED);
});
