/*
 * Tests the text inputs through what they render and report: borders, props, focus and callbacks.
 * Each render is wrapped in the application's store, and the screen capture calls are mocked, so
 * that their order can be checked without a phone. Time is faked, so a test moves the clock
 * itself. The password copy gate and `ENV.appMode` outlive a single test, so the test that changes
 * them has to put them back.
 */
import { act, fireEvent, render as renderAlone, screen } from '@testing-library/react-native';
import { createRef, type ReactElement, type ReactNode, useState } from 'react';
import { StyleSheet, type TextInput } from 'react-native';
import { Provider } from 'react-redux';
import { ENV } from '@/engine/environment/env';
import { appStore } from '@/engine/store/appStore';
import { allowScreenCapture, preventScreenCapture } from '@/platform/screenCapture';
import { fakePhone } from '@/testing/fakePhone';
import { Input, type InputProps } from './Input';
import { PasswordInput, type PasswordInputProps } from './PasswordInput';
import { setPasswordCopyAllowed } from './passwordCopyGate';
import { SearchBar } from './SearchBar';

// Both mocks resolve at once by default. Capture requests run in a chain, so one that never
// settled would hold up those behind it.
jest.mock('@/platform/screenCapture', () => ({
  allowScreenCapture: jest.fn(async () => {}),
  preventScreenCapture: jest.fn(async () => {}),
}));

beforeEach(() => {
  // This fakes `Date.now` as well, by which `useClearField` tells a repeated touch from a new one.
  jest.useFakeTimers();
  // Forgets earlier calls but keeps the implementations, so the capture mocks go on returning
  // promises.
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

const inStore = ({ children }: { children: ReactNode }) => (
  <Provider store={appStore}>{children}</Provider>
);
const render = (element: ReactElement) => renderAlone(element, { wrapper: inStore });

const field = () => screen.getByPlaceholderText('Name');
const clearControl = () => screen.queryByLabelText('Clear text');

describe('Input', () => {
  // The border is read from the outermost rendered view, not from the text field inside it. An
  // empty tree or several roots give null, which matches no row of the table.
  const boxBorder = (props: InputProps, isFocused: boolean) => {
    render(<Input placeholder="Name" testID="field" {...props} />);
    if (isFocused) fireEvent(field(), 'focus');
    const box = screen.toJSON();
    return box && !Array.isArray(box) ? StyleSheet.flatten(box.props.style).borderColor : null;
  };

  // The rows fix which state wins: focus turns the red of an error blue, and a disabled field in
  // error is as borderless as one at rest.
  it.each<[string, InputProps, boolean, string]>([
    ['at rest', {}, false, 'transparent'],
    ['in error', { error: true }, false, '#DC3E42'],
    ['in error and focused', { error: true }, true, '#1740FF'],
    ['disabled in error', { error: true, disabled: true }, false, 'transparent'],
  ])('shows its state by the border: %s', (_, props, isFocused, color) => {
    expect(boxBorder(props, isFocused)).toBe(color);
  });

  it('is laid out anew once it has the focus, or password managers offer nothing', () => {
    render(<Input placeholder="Name" />);
    const atRest = StyleSheet.flatten(field().props.style);
    fireEvent(field(), 'focus');
    // As wide as before, or its lines could break elsewhere.
    expect(StyleSheet.flatten(field().props.style)).toEqual({ ...atRest, top: expect.any(Number) });
  });

  // The field is given no `value`, so the control has to follow the text without the caller's
  // help: hidden at rest despite "Ann", shown on focus, gone after the clear, and back with "B".
  it('offers to clear a text while it is being edited', () => {
    const onChangeText = jest.fn();
    render(<Input placeholder="Name" defaultValue="Ann" clearable onChangeText={onChangeText} />);
    expect(clearControl()).toBeNull();

    fireEvent(field(), 'focus');
    fireEvent(screen.getByLabelText('Clear text'), 'pressIn');
    expect(onChangeText).toHaveBeenLastCalledWith('');
    expect(clearControl()).toBeNull();

    fireEvent.changeText(field(), 'B');
    expect(clearControl()).not.toBeNull();
  });

  it.each([
    [undefined, 'Roboto'],
    ['600', 'Roboto-SemiBold'],
  ] as const)('takes the font of its weight: %s', (fontWeight, fontFamily) => {
    render(<Input placeholder="Name" style={fontWeight && { fontWeight }} />);
    expect(field()).toHaveStyle({ fontFamily });
  });

  it('lets a selected text be read, and its cursor be seen', () => {
    render(<Input placeholder="Name" />);
    const { selectionColor, cursorColor, selectionHandleColor } = field().props;
    // The last two digits are the opacity: 4D is 77 of 255, about 30 percent, so the text shows
    // through the selection.
    expect(selectionColor).toBe('#1740FF4D');
    expect([cursorColor, selectionHandleColor]).toEqual(['#1740FF', '#1740FF']);
  });

  it('hands its caller the platform field', () => {
    const ref = createRef<TextInput>();
    render(<Input ref={ref} />);
    expect(ref.current?.focus).toEqual(expect.any(Function));
  });
});

describe('SearchBar', () => {
  // The clear at 0 ms counts, the press at 200 ms falls within the 300 ms guard, and the one at
  // 400 ms counts again. An ignored press must not restart the guard, or the last one would be
  // lost too. The mock stores nothing, so `value` stays "visa" and the control stays in place.
  it('clears once for a touch that arrives twice', () => {
    const onChangeText = jest.fn();
    render(<SearchBar value="visa" onChangeText={onChangeText} />);
    const control = screen.getByLabelText('Clear search');

    fireEvent(control, 'pressIn');
    jest.advanceTimersByTime(200);
    fireEvent.press(control);
    expect(onChangeText).toHaveBeenCalledTimes(1);

    jest.advanceTimersByTime(200);
    fireEvent.press(control);
    expect(onChangeText).toHaveBeenCalledTimes(2);
  });

  it('offers nothing to clear while disabled', () => {
    render(<SearchBar value="visa" onChangeText={jest.fn()} disabled />);
    expect(screen.queryByLabelText('Clear search')).toBeNull();
  });
});

function Password(props: PasswordInputProps) {
  return <PasswordInput placeholder="Password" {...props} />;
}

/**
 * Both fields write the same state. Typing in the password field comes back to it as an echo,
 * while typing in the other one changes its value from outside.
 */
function PasswordForm() {
  const [text, setText] = useState('');
  return (
    <>
      <Password value={text} onChangeText={setText} />
      <Input placeholder="Name" onChangeText={setText} />
    </>
  );
}

describe('PasswordInput', () => {
  const password = () => screen.getByPlaceholderText('Password');

  it('leaves the field alone while its caller echoes the text, and replaces it on a reset', () => {
    render(<PasswordForm />);
    const platformField = password();

    fireEvent.changeText(platformField, 's');
    fireEvent.changeText(platformField, 'secret');
    // Compares the element itself, so a remount would fail here even if the text were right.
    expect(password()).toBe(platformField);

    fireEvent.changeText(field(), 'prefill');
    expect(password().props.defaultValue).toBe('prefill');
  });

  it('goes back to the text that its caller keeps', () => {
    render(<Password value="secret" />);
    // Without `onChangeText` the caller's value stays "secret", so each edit must bring a fresh
    // field. The second round shows that this works repeatedly, and it looks the field up again
    // because the earlier one has been replaced.
    for (const typed of ['secrets', 'secretss']) {
      const platformField = password();
      fireEvent.changeText(platformField, typed);
      expect(password()).not.toBe(platformField);
      expect(password().props.defaultValue).toBe('secret');
    }
  });

  it('masks the text again when the application leaves the front', async () => {
    const phone = fakePhone();
    render(<Password value="secret" />);
    fireEvent.press(screen.getByLabelText('Show password'));
    expect(password().props.secureTextEntry).toBe(false);

    await phone.leave();
    expect(password().props.secureTextEntry).toBe(true);
  });

  it('lets a test build alone open the copy menu', () => {
    render(<Password />);
    const { appMode } = ENV;

    // The mode is read when the setter is called, so it has to be set first. Under "prod" the call
    // is ignored and the gate stays closed.
    ENV.appMode = 'prod';
    act(() => setPasswordCopyAllowed(true));
    expect(password().props.contextMenuHidden).toBe(true);

    ENV.appMode = 'uat';
    act(() => setPasswordCopyAllowed(true));
    expect(password().props.contextMenuHidden).toBe(false);

    // Closes the gate before the mode is restored, since the setter would do nothing if that mode
    // were "prod".
    act(() => setPasswordCopyAllowed(false));
    ENV.appMode = appMode;
  });

  // The first request to block is held open by hand. Two fields take the guard count from 0 to 2
  // with one request, and unmounting both brings it back to 0 and queues the release. That release
  // must wait until `finishBlocking` settles the block.
  it('blocks screen capture from the first field to the last, one request after the other', async () => {
    let finishBlocking = () => {};
    jest
      .mocked(preventScreenCapture)
      .mockReturnValueOnce(new Promise((resolve) => (finishBlocking = resolve)));

    const first = render(<Password />);
    const second = render(<Password />);
    // Requests start in a promise callback, so pending promises have to run before calls are
    // counted.
    await act(async () => {});
    first.unmount();
    second.unmount();
    await act(async () => {});
    expect(preventScreenCapture).toHaveBeenCalledTimes(1);
    expect(allowScreenCapture).not.toHaveBeenCalled();

    finishBlocking();
    await act(async () => {});
    expect(allowScreenCapture).toHaveBeenCalledTimes(1);
  });
});
