/*
 * Types into the payment password field through its on-screen keypad and checks what reaches the
 * caller. The six digits are handed over from a zero-delay timeout, so the tests use fake timers
 * and run the pending ones before they look at the calls.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { Application } from '@/testing/Application';
import { FormPinField, type FormPinFieldHandle } from './FormPinField';

const press = (digits: string) => {
  for (const name of digits) fireEvent.press(screen.getByRole('button', { name }));
};

test('six digits are handed over once, and again after they were cleared', () => {
  jest.useFakeTimers();
  const field = createRef<FormPinFieldHandle>();
  const onChange = jest.fn();
  const onDigit = jest.fn();
  render(<FormPinField ref={field} onChange={onChange} currentSetValFun={onDigit} />, {
    wrapper: Application,
  });

  // The seventh digit is dropped because the field is already full, so onDigit counts six calls
  // and the 7 starts no second timeout.
  press('1234567');
  expect(onChange).not.toHaveBeenCalled();
  act(() => jest.runOnlyPendingTimers());
  expect(onChange.mock.calls).toEqual([['123456']]);
  expect(onDigit).toHaveBeenCalledTimes(6);

  act(() => field.current?.removeValueFun());
  press('654321');
  act(() => jest.runOnlyPendingTimers());
  expect(onChange).toHaveBeenLastCalledWith('654321');
});

test('no digit is lost that is typed before the one before is drawn', () => {
  jest.useFakeTimers();
  const onChange = jest.fn();
  render(<FormPinField onChange={onChange} />, { wrapper: Application });
  // One act around the whole loop holds back drawing between the presses, so the digits add up
  // only if the field reads its present text and not the last drawn one.
  act(() => press('1234567'));
  act(() => jest.runOnlyPendingTimers());
  expect(onChange.mock.calls).toEqual([['123456']]);
});

test.each([
  [0, false],
  [1, true],
])('after %p wrong attempts the rest is shown: %p', (errNumber, isShown) => {
  render(<FormPinField onChange={jest.fn()} errNumber={errNumber} hideForget />, {
    wrapper: Application,
  });
  expect(screen.queryByText(/You have 2 more attempts/) !== null).toBe(isShown);
  expect(screen.queryByText('Forgot your payment password?')).toBeNull();
});
