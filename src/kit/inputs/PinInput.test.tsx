/*
 * Drives the PIN field through the platform's text input and looks at what it reports, shows and
 * asks of the phone. The first tests need only a render or a series of rerenders. The keyboard
 * tests run against `openOnPhone`, a small model of focus and keyboard that replaces the field's
 * methods and keeps time by Jest's fake clock. `pass` moves that clock, after which the returned
 * functions tell how the keyboard stands.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { StyleSheet, TextInput, UIManager } from 'react-native';
import { KeyboardController } from 'react-native-keyboard-controller';
import type { ReactTestInstance } from 'react-test-renderer';
import { Application } from '@/testing/Application';
import { PinInput, type PinInputProps } from './PinInput';

describe('PinInput', () => {
  it('reports digits alone, and no more than it has cells', () => {
    const onChangeText = jest.fn();
    render(<PinInput value="" onChangeText={onChangeText} />, { wrapper: Application });

    const field = screen.UNSAFE_getByType(TextInput);
    // Seven digits among other characters: what is left after filtering is 1234567, of which six
    // are kept.
    fireEvent.changeText(field, 'ABC-12 34567');
    expect(onChangeText).toHaveBeenCalledWith('123456');
    // The phone would cut a pasted text before its letters are taken out.
    expect(field.props.maxLength).toBeUndefined();
  });

  it('is one field to a screen reader, and one that the phone may fill in', () => {
    const textInputProps = { accessibilityLabel: 'Code' };
    render(<PinInput value="" onChangeText={jest.fn()} textInputProps={textInputProps} />, {
      wrapper: Application,
    });
    // At -1, Android would let nobody but a finger press it.
    expect(screen.getAllByLabelText('Code').map(({ props }) => props.tabIndex)).toEqual([
      undefined,
    ]);
    // Goes up to the root, since an ancestor with opacity 0 would hide the field as much as its
    // own style.
    let view: ReactTestInstance | null = screen.UNSAFE_getByType(TextInput);
    for (; view; view = view.parent) {
      expect(StyleSheet.flatten(view.props.style)?.opacity).not.toBe(0);
    }
  });

  it('has its field laid out anew once that has the focus, or the phone offers no codes', () => {
    render(<PinInput value="" onChangeText={jest.fn()} />, { wrapper: Application });
    const place = () => StyleSheet.flatten(screen.UNSAFE_getByType(TextInput).props.style).top;
    expect(place()).toBeUndefined();
    fireEvent(screen.UNSAFE_getByType(TextInput), 'focus');
    expect(place()).toBeGreaterThan(0);
  });

  it('shows an error until the next digit, and again when there is a new one', () => {
    // The rows build on each other, as one instance is rerendered throughout. 'Wrong' stays hidden
    // at '12' because '1' has dismissed it, while 'Expired' appears at the same '12' because the
    // text is new.
    const steps: [string, Omit<PinInputProps, 'value'> & { value: string }, string | null][] = [
      ['six digits', { value: '123456' }, null],
      ['the server refuses', { value: '123456', errorText: 'Wrong' }, 'Wrong'],
      ['the caller clears the value', { value: '', errorText: 'Wrong' }, 'Wrong'],
      ['the first new digit', { value: '1', errorText: 'Wrong' }, null],
      ['the same error passed on', { value: '12', errorText: 'Wrong' }, null],
      ['another error', { value: '12', errorText: 'Expired' }, 'Expired'],
      ['typing on', { value: '123', errorText: 'Expired' }, null],
      ['the error switched on', { value: '123', errorText: 'Expired', error: true }, 'Expired'],
      ['disabled', { value: '123', errorText: 'Expired', error: true, disabled: true }, null],
    ];

    render(<PinInput value="" />, { wrapper: Application });
    for (const [step, props, shown] of steps) {
      screen.rerender(<PinInput {...props} />);
      const error = screen.queryByText(/Wrong|Expired/);
      expect([step, error?.props.children ?? null]).toEqual([step, shown]);
    }
  });

  it('shows an error that was there from the start', () => {
    render(<PinInput value="123456" errorText="Wrong" />, { wrapper: Application });
    expect(screen.getByText('Wrong')).toBeTruthy();
  });

  it.each([
    ['the back button', false],
    // The keyboard's package may miss it.
    ['a visit to another application', true],
  ])('brings back the keyboard that %s has hidden', (_, isStillCalledVisible) => {
    jest.mocked(KeyboardController.isVisible).mockReturnValue(isStillCalledVisible);
    const phone = openOnPhone(<PinInput value="1" onChangeText={jest.fn()} />);
    const tap = () => fireEvent.press(screen.getByText('1', { includeHiddenElements: true }));
    tap();
    pass(1000);
    // The field keeps its focus here, so a plain `focus()` does nothing in this model. It takes
    // the view command, or a blur first, to start the keyboard again.
    phone.hideKeyboard();
    tap();
    pass(1000);
    expect(phone.hasKeyboard()).toBe(true);
  });

  it.each<[string, PhoneEvents & { value?: string }, boolean]>([
    ['at once', { windowAt: 0 }, true],
    ['once its window is there', { windowAt: 400 }, true],
    ['after a dialog that was just closing', { windowAt: 0, focusLostAt: 200 }, true],
    ['no more when all digits are there', { windowAt: 0, value: '123456' }, false],
  ])('brings up the keyboard by itself: %s', (_, { value = '', ...events }, isShown) => {
    const pin = <PinInput value={value} onChangeText={jest.fn()} autoFocus />;
    const phone = openOnPhone(pin, events);
    pass(2000);
    expect(phone.hasKeyboard()).toBe(isShown);
    // Repeated attempts must not dismiss a keyboard that is already up or coming.
    expect(phone.timesSentBack()).toBe(0);
  });
});

/** What happens is drawn before the next turn. */
function pass(milliseconds: number) {
  for (let turn = 0; turn < milliseconds / 50; turn += 1) act(() => jest.advanceTimersByTime(50));
}

/** In milliseconds after the cells were drawn. */
type PhoneEvents = { windowAt?: number; focusLostAt?: number };

const KEYBOARD_MS = 300;

/**
 * Gives and takes the focus as React Native and its field on Android do: the former passes no wish on to a
 * field that has the focus. The latter then asks for the keyboard alone, and gets none before its window has
 * come.
 */
function openOnPhone(pin: ReactElement, { windowAt = 0, focusLostAt }: PhoneEvents = {}) {
  // Has to precede the render and the first reading of the time, so that `openedAt` and the
  // component's timers go by the clock that `pass` moves.
  jest.useFakeTimers();
  const openedAt = Date.now();
  render(pin, { wrapper: Application });
  const field = screen.UNSAFE_getByType(TextInput);
  let hasFocus = false;
  // Infinity means that no keyboard is coming, a future time that it is on its way, a past one
  // that it is up. A request granted at 400 ms shows it from 700 ms.
  let keyboardAt = Number.POSITIVE_INFINITY;
  let timesSentBack = 0;

  const hasKeyboard = () => Date.now() >= keyboardAt;
  const hideKeyboard = () => {
    keyboardAt = Number.POSITIVE_INFINITY;
  };
  const turn = (event: 'focus' | 'blur') => {
    // Set before the event, so that a handler asking `isFocused` gets the new answer.
    hasFocus = event === 'focus';
    act(() => void fireEvent(field, event));
  };
  const leave = () => {
    hideKeyboard();
    turn('blur');
  };

  const takeFocus = () => {
    if (!hasFocus) turn('focus');
    const isOnItsWay = Number.isFinite(keyboardAt);
    // A request before the window has come is lost, not queued, and one made while the keyboard is
    // coming doesn't delay it.
    if (!isOnItsWay && Date.now() >= openedAt + windowAt) keyboardAt = Date.now() + KEYBOARD_MS;
  };
  Object.assign(field.instance, { _nativeTag: 1 });
  jest.mocked(UIManager.dispatchViewManagerCommand).mockImplementation(takeFocus);
  field.instance.isFocused.mockImplementation(() => hasFocus);
  field.instance.focus.mockImplementation(() => {
    if (!hasFocus) takeFocus();
  });
  field.instance.blur.mockImplementation(() => {
    // Counted before `leave`, which resets `keyboardAt`.
    if (Number.isFinite(keyboardAt)) timesSentBack += 1;
    leave();
  });
  // Calls `leave` directly, so that a focus lost to a dialog isn't counted as the component's own
  // blur.
  if (focusLostAt) setTimeout(leave, focusLostAt);
  return { hasKeyboard, hideKeyboard, timesSentBack: () => timesSentBack };
}
