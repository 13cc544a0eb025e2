/*
 * Drives the code sheet through its text field and buttons, with callbacks in place of a server.
 * `openPanel` draws the sheet with a ready phone number, `type` fills the cells in, and `pass`
 * moves the faked clock on and lets pending promises run. Much of it is about order: a code typed
 * while another is verified, a resend that overlaps typing, answers that come late or not at all.
 * Promises that never settle keep the sheet in such a state for as long as a test needs.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AxiosError } from 'axios';
import { TextInput } from 'react-native';
import { Button } from '@/kit/buttons/Button';
import { Application } from '@/testing/Application';
import { OTPInputPanel, type OTPInputPanelProps } from './OTPInputPanel';
import { shownPhoneNumber } from './shownPhoneNumber';

type Props = OTPInputPanelProps<unknown>;
type ResendEnds = Parameters<NonNullable<Props['onResent']>>;

beforeEach(() => {
  jest.useFakeTimers();
  // With the clock at zero, `countdownEndsAt` can be read as milliseconds from the opening, and a
  // negative one is already over.
  jest.setSystemTime(0);
});

/**
 * The callback is async so that `act` also waits for promise handlers; `pass(0)` is therefore
 * enough to let an answered submission be drawn.
 */
const pass = (milliseconds: number) => act(async () => jest.advanceTimersByTime(milliseconds));

async function openPanel(props: Partial<Props> = {}) {
  // `more` wins over the opening props. An update isn't remembered: the next one starts from the
  // opening props again.
  const panel = (more?: Partial<Props>) => (
    <OTPInputPanel show onSubmit={async () => true} phoneNum="91234567" {...props} {...more} />
  );
  render(panel(), { wrapper: Application });
  await pass(0);
  return {
    update: async (more: Partial<Props>) => {
      screen.rerender(panel(more));
      await pass(300);
    },
  };
}

/** The text field, which lies over the cells. */
const cells = () => screen.UNSAFE_getByType(TextInput);
/**
 * Sets the whole text at once, as a paste would; going from '123456' to '12345' stands for
 * deleting a digit.
 */
async function type(code: string) {
  fireEvent.changeText(cells(), code);
  await pass(0);
}

// Fewer than six characters stay as they are. An x becomes an asterisk, and a number that has an
// asterisk or a plus by then isn't masked further; any other keeps just its last four digits.
test.each([
  ['91234567', '****4567'],
  ['9123XXXX', '9123****'],
  ['+65 91234567', '+65 91234567'],
  ['12345', '12345'],
  [undefined, ''],
])('the number %p is shown as %p', (phoneNumber, shown) => {
  expect(shownPhoneNumber(phoneNumber)).toBe(shown);
});

test('a right code closes the sheet, then tells the caller', async () => {
  const calls: string[] = [];
  const record = (name: string) => (result: unknown) => void calls.push(`${name} ${result}`);
  // Resolves with 'token' for the right code and with false for another. False is still an answer
  // and no failure, so the sheet closes on it too.
  const onSubmit = jest.fn(async (code: string) => code === '123456' && 'token');
  await openPanel({
    onSubmit,
    onClose: record('onClose'),
    onOk: record('onOk'),
    onOk2: record('onOk2'),
  });

  await type('12345');
  expect(onSubmit).not.toHaveBeenCalled();
  await type('123456');
  expect(calls).toEqual(['onClose token', 'onOk token', 'onOk2 token']);

  await type('654321');
  // `onOk` is left out for a falsy result, while `onClose` and `onOk2` get it all the same.
  expect(calls.slice(3)).toEqual(['onClose false', 'onOk2 false']);
});

test('a wrong code shows its error until the next digit, each time anew', async () => {
  const onError = jest.fn();
  await openPanel({ onSubmit: () => Promise.reject({ code: 1, msg: 'Wrong code' }), onError });

  // The second round shows that clearing the first error doesn't keep a later one from being
  // drawn.
  for (const code of ['111111', '222222']) {
    await type(code);
    expect(screen.getByText('Wrong code')).toBeTruthy();
    expect(cells().props.value).toBe('');
    await type('1');
    expect(screen.queryByText('Wrong code')).toBeNull();
  }
  expect(onError).toHaveBeenCalledWith('{"code":1,"msg":"Wrong code"}');
});

// An Axios error leaves open whether the server counted the code, so its text asks for a new one.
// The other two have no `msg` to show and fall back to the general text.
test.each([
  ['a server out of reach', new AxiosError('Network Error'), /Please request a new code/],
  ['a refusal without a text', { code: 1 }, /^Failed/],
  ['a fault that no request has told of', new Error('No key'), /^Failed/],
])('tells of %s', async (_, failure, text) => {
  await openPanel({ onSubmit: () => Promise.reject(failure) });
  await type('111111');
  screen.getByText(text);
});

test('a code is verified once, whatever is typed meanwhile', async () => {
  // The promise never settles, so verification lasts to the end of the test and the later typing
  // has to be ignored.
  const onSubmit = jest.fn(() => new Promise(() => {}));
  await openPanel({ onSubmit });
  await type('123456');
  await type('12345');
  await type('123457');
  expect(onSubmit).toHaveBeenCalledTimes(1);
});

test('the sheet stays open until a code is answered', async () => {
  const onClose = jest.fn();
  // Takes the `reject` of the pending submission, so that the test decides when the code is
  // answered.
  let answer = (_: unknown) => {};
  const onSubmit = () => new Promise((_, reject) => (answer = reject));
  await openPanel({ onSubmit, onClose });

  await type('123456');
  fireEvent.press(screen.getByLabelText('Close'));
  expect(onClose).not.toHaveBeenCalled();
  await act(async () => answer({ msg: 'Wrong code' }));
  fireEvent.press(screen.getByLabelText('Close'));
  expect(onClose).toHaveBeenCalledTimes(1);
});

describe('asking for another code', () => {
  // An interval of 0 counts as none given and yields 60. An earlier end at 10,200 ms leaves 10.2
  // seconds, shown as 11; one at 300,000 ms is cut to the usual 60, since the nearer of the two
  // ends is taken.
  test.each([
    [{}, 60],
    [{ resendIntervalSeconds: 0 }, 60],
    [{ resendIntervalSeconds: 30 }, 30],
    [{ countdownEndsAt: 10_200 }, 11],
    [{ countdownEndsAt: 300_000 }, 60],
  ])('with %p is locked for %p seconds', async (props, seconds) => {
    await openPanel(props);
    // The default normalizer trims the text, which would lose the space after the number; `String`
    // leaves it as drawn.
    expect(screen.getByText(`Resend ${seconds} `, { normalizer: String })).toBeTruthy();
    await pass(seconds * 1000);
    expect(screen.getByText('Resend')).toBeTruthy();
  });

  test('locks again when a code was sent, and tells why when none was', async () => {
    const onResent = jest.fn<void, ResendEnds>();
    // An end before the clock's zero opens the sheet with the resend button unlocked.
    await openPanel({ countdownEndsAt: -1, onResent });

    fireEvent.press(screen.getByText('Resend'));
    // `onResent` is handed two callbacks: index 1 reports a failure, index 0 that the code was
    // sent.
    await act(async () => onResent.mock.calls[0]?.[1]('Too many codes'));
    expect(screen.getByText('Too many codes')).toBeTruthy();

    fireEvent.press(screen.getByText('Resend'));
    expect(screen.queryByText('Too many codes')).toBeNull();
    await act(async () => onResent.mock.calls[1]?.[0]());
    expect(screen.getByText(/Resend 60/)).toBeTruthy();
  });

  // The second column is the code that gets submitted once the resend has ended. Sent, or refused
  // with a reason, the waiting code goes out; without a reason, or with an empty one, a complete
  // code is cleared, as it may belong to either message.
  test.each<[string, string | undefined, (...end: ResendEnds) => void]>([
    ['is sent', '123457', (onSent) => onSent()],
    ['is refused', '123457', (_, onFailed) => onFailed('Too many codes')],
    ['doesn’t come', undefined, (_, onFailed) => onFailed()],
    ['can’t be sent, as is told elsewhere', undefined, (_, onFailed) => onFailed('')],
  ])('has what is typed meanwhile wait until it %s', async (_, submitted, end) => {
    const onSubmit = jest.fn(() => new Promise(() => {}));
    const ends: ResendEnds[] = [];
    const onResent = (...given: ResendEnds) => void ends.push(given);
    await openPanel({ countdownEndsAt: -1, onSubmit, onResent });
    const button = screen.getByText('Resend');
    // Both taps share one `act`, so the second arrives before the button is redrawn as loading.
    act(() => {
      fireEvent.press(button);
      fireEvent.press(button);
    });
    for (const code of ['123456', '12345', '123457']) await type(code);
    // Of two taps, the second call takes the place of the first.
    await act(async () => ends[0]?.[1]());
    await pass(0);
    expect(onSubmit).not.toHaveBeenCalled();

    // The answer to the second request is the one that counts, and it ends the waiting.
    await act(async () => ends[1] && end(...ends[1]));
    await pass(0);
    expect(onSubmit.mock.calls).toEqual(submitted ? [[submitted]] : []);
    expect(cells().props.value).toBe(submitted ?? '');
    // Holds for the refusal too: the waiting code is submitted right after it, and submitting
    // clears the error.
    expect(screen.queryByText('Too many codes')).toBeNull();
  });

  test('is too late once a code is being verified, also for a finger that was down before', async () => {
    const onSubmit = jest.fn(() => new Promise(() => {}));
    await openPanel({ countdownEndsAt: -1, onSubmit, onResent: (onSent) => setTimeout(onSent) });
    // Keeps the handler from before the code was typed. It belongs to an older render but reads
    // the same ref, so it still notices that verification has begun.
    const { onPress } = screen.UNSAFE_getByType(Button).props;
    await type('123456');
    act(() => onPress());
    await pass(1);
    await pass(1);
    expect(onSubmit).toHaveBeenCalledTimes(1);
  });

  // No `countdownEndsAt` is needed here, because the lost answer itself unlocks the button. The
  // empty message means the failure was told elsewhere, so the text that was there before the tap
  // comes back.
  test('is still wanted after a lost answer when that fails too', async () => {
    await openPanel({
      onSubmit: () => Promise.reject(new AxiosError('Network Error')),
      onResent: (_, onFailed) => onFailed(''),
    });
    await type('111111');
    fireEvent.press(screen.getByText('Resend'));
    await pass(0);
    screen.getByText(/Please request a new code/);
  });
});

test('the cells take the focus back from a dialog that was just closing', async () => {
  await openPanel();
  const { focus } = cells().instance;
  await pass(150);
  act(() => void fireEvent(cells(), 'focus'));
  act(() => void fireEvent(cells(), 'blur'));
  // Forgets the earlier calls, so that just a focus regained after the blur counts.
  focus.mockClear();
  await pass(150);
  expect(focus).toHaveBeenCalled();
});

test('the cells take the focus again in a sheet that is asked for while it leaves', async () => {
  const { update } = await openPanel();
  const { focus } = cells().instance;
  await pass(1000);
  // Redrawn directly instead of through `update`, which would let 300 ms pass; after 100 ms the
  // sheet is still on its way out when it is asked for again.
  screen.rerender(<OTPInputPanel show={false} onSubmit={async () => true} />);
  await pass(100);
  focus.mockClear();
  await update({ show: true });
  expect(focus).toHaveBeenCalled();
});

// The text and the cells are cleared on closing as well as on opening, whereas the resend lock is
// set on opening.
test('each opening starts afresh', async () => {
  const { update } = await openPanel({ onSubmit: () => Promise.reject({ msg: 'Wrong code' }) });
  await type('111111');
  await update({ show: false });
  await update({ show: true });
  expect(screen.queryByText('Wrong code')).toBeNull();
  expect(cells().props.value).toBe('');
  expect(screen.getByText(/Resend 60/)).toBeTruthy();
});
