/*
 * Renders the amount field inside the application and works it as a user would, through the keys,
 * the quick amounts and taps above the keypad. Whether the keypad is open is kept in the global
 * store, so the tests read and switch it there while the field reacts. The text comes from the
 * hidden input, and the confirmed numbers from the mock that renderField returns. The estimate
 * tests also hold the server's answers back and release them in a chosen order.
 */
import { act, fireEvent, render, screen, within } from '@testing-library/react-native';
import { Modal, View } from 'react-native';
import { appStore } from '@/engine/store/appStore';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { ActionsheetContent } from '@/kit/overlays/Actionsheet';
import { useToast } from '@/kit/overlays/useToast';
import { Application } from '@/testing/Application';
import { prepareScreenTests } from '@/testing/prepareScreenTests';
import { FormPriceInput, type FormPriceInputProps } from './FormPriceInput';

// The real module stays in place except for useNavigation, which is given a screen that reports
// itself as focused.
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({ isFocused: () => true }),
}));

const { server } = prepareScreenTests();

/**
 * The field passes formatted text to the check as well, so the commas must go first:
 * Number('1,000.00') is NaN, which is not above 500 and would let the amount through.
 */
const atMost500 = (text: string) => (Number(text.replaceAll(',', '')) > 500 ? 'Too much' : '');

function renderField(props: Partial<FormPriceInputProps> = {}) {
  const onConfirm = jest.fn();
  render(
    <FormPriceInput currency="SGD" checkInput={atMost500} onConfirm={onConfirm} {...props} />,
    { wrapper: Application },
  );
  return onConfirm;
}

/**
 * The input is hidden from accessibility because a button over it speaks for it, so the query has
 * to ask for hidden elements.
 */
const amount = () =>
  screen.getByPlaceholderText('Please enter the amount', { includeHiddenElements: true }).props
    .value;
const isOpen = () => appStore.getState().global.customKeyboardAction;
const setOpen = (next: boolean) =>
  act(() => void appStore.dispatch(globalSlice.actions.setCustomKeyboardAction(next)));

/**
 * '<' stands for the delete key and '!' for the confirm key; other characters name their own key.
 */
function press(keys: string) {
  for (const key of keys) {
    const name = { '<': 'Delete', '!': 'Confirm' }[key] ?? key;
    fireEvent.press(screen.getByRole('button', { name }));
  }
}

test('an amount is typed, shown as money when the keypad closes, and typed on', () => {
  const onConfirm = renderField();
  expect(isOpen()).toBe(true);

  press('123.4');
  expect(amount()).toBe('123.4');
  setOpen(false);
  expect(amount()).toBe('123.40');
  expect(onConfirm).not.toHaveBeenCalled();

  // Closing had made the text 123.40, so the delete takes the 0 and the 5 completes 123.45.
  setOpen(true);
  press('<5!');
  expect(amount()).toBe('123.45');
  expect(isOpen()).toBe(false);
  expect(onConfirm.mock.calls).toEqual([[123.45]]);
});

test('no key is lost that is tapped before the one before is drawn', () => {
  const onConfirm = renderField();
  // Within a single act nothing is drawn between the taps: 129 loses its 9, gains a 3 and then
  // .45, and the confirm must already see the whole amount.
  act(() => press('129<3.45!'));
  expect(amount()).toBe('123.45');
  expect(onConfirm.mock.calls).toEqual([[123.45]]);
});

test('a refused amount stays as it was typed and is not confirmed', () => {
  const onConfirm = renderField();
  press('5000');
  expect(screen.getByText('Too much', { includeHiddenElements: true })).toBeTruthy();
  // Confirming closes the keypad even for a refused amount, but the text is neither formatted to
  // 5,000.00 nor handed over.
  press('!');
  expect(amount()).toBe('5000');
  expect(onConfirm).not.toHaveBeenCalled();
});

test('nothing is confirmed while nothing is typed', () => {
  const onConfirm = renderField();
  press('!');
  expect(onConfirm).not.toHaveBeenCalled();
});

test('a quick amount is confirmed at once, whatever the check says', () => {
  const onConfirm = renderField({
    autoFocus: false,
    recommendPrice: { open: 1, data: ['50', '100', '1000', '5000'] },
  });
  // Just the first three amounts are offered, so the fourth must not appear.
  expect(screen.queryByText('S$ 5000')).toBeNull();
  fireEvent.press(screen.getByText('S$ 1000'));
  expect(amount()).toBe('1,000.00');
  expect(screen.getByText('Too much')).toBeTruthy();
  expect(onConfirm.mock.calls).toEqual([[1000]]);
});

test('quick amounts answer above the open keypad, and a tap beside them closes it', () => {
  // Places the row of quick amounts at x 20 and y 300, 320 wide and 40 high, so that two amounts
  // get 160 each.
  jest
    .spyOn(View.prototype, 'measureInWindow')
    .mockImplementation((give) => give(20, 300, 320, 40));
  const onConfirm = renderField({ recommendPrice: { open: 1, data: ['50', '100'] } });
  const tapAbove = (pageX: number, pageY: number) =>
    fireEvent.press(screen.getByRole('button', { name: 'Close' }), {
      nativeEvent: { pageX, pageY },
    });

  // 170 lies 150 into the row, and 150 / 320 * 2 = 0.94 gives the first amount; 190 lies 170 into
  // it, which gives 1.06 and so the second.
  tapAbove(170, 310);
  tapAbove(190, 310);
  expect(onConfirm.mock.calls).toEqual([[50], [100]]);
  expect(isOpen()).toBe(true);
  // 290 is above the row's upper edge at 300, so the tap belongs to no amount and closes the
  // keypad.
  tapAbove(190, 290);
  expect(isOpen()).toBe(false);
  expect(onConfirm).toHaveBeenCalledTimes(2);
});

test('a given amount can be fixed', () => {
  renderField({ defaultValue: '88.5', disabled: true });
  expect(amount()).toBe('88.50');
  expect(isOpen()).toBe(false);
  fireEvent.press(screen.getByRole('button', { name: 'S$ 88.50' }));
  expect(isOpen()).toBe(false);

  // Even when the store says open, a fixed field must show no keypad and keep its formatted text.
  setOpen(true);
  expect(screen.queryByText('Security Keypad')).toBeNull();
  expect(amount()).toBe('88.50');
});

// The open flag outlives the component in the store, so unmounting has to reset it.
test('the keypad closes with the field', () => {
  renderField();
  screen.unmount();
  expect(isOpen()).toBe(false);
});

describe('the estimate in US dollars', () => {
  const estimate = () =>
    screen.queryByText(/Estimated to be USD: /, { includeHiddenElements: true });

  test('comes from the server first, and is made here once the rate is known', async () => {
    renderField({ money2usa: true });
    press('1');
    press('0');
    // Both requests are left waiting so that the later one can be answered first.
    const [first, second] = [await server.call(0), await server.call(1)];
    expect(second.body).toEqual({ exchangeAmount: '10' });

    // The answer to an amount that was typed over must not stand for the new one.
    await act(async () =>
      second.answer({ exchangeAmount: '7.49', exchangeRate: 1.35, markupFeeRate: 0.01 }),
    );
    await act(async () =>
      first.answer({ exchangeAmount: '0.75', exchangeRate: 1.35, markupFeeRate: 0.01 }),
    );
    expect(estimate()).toHaveTextContent(/USD: 7.49,/);

    // The text is now 100. and the known rate is used without a third request: 100 / 1.35 * 1.01 =
    // 74.8148, which the expected 74.82 rounds up.
    press('0.');
    expect(estimate()).toHaveTextContent(/USD: 74.82,/);
    press('<<<<');
    expect(estimate()).toBeNull();
    expect(server.calls).toHaveLength(2);
  });

  // A failed request leaves no rate to reckon with, so the next key has to send the new amount,
  // 15, to the server.
  test('is unknown when the server fails, and asked for again', async () => {
    renderField({ money2usa: true });
    press('1');
    const call = await server.call(0);
    await act(async () => call.refuse({ code: 500, msg: 'Out of order' }));
    expect(estimate()).toHaveTextContent(/USD: --,/);
    press('5');
    expect((await server.call(1)).body).toEqual({ exchangeAmount: '15' });
  });
});

/**
 * Filled while FieldWithToasts renders, so that the test can show a message from outside the
 * component.
 */
let toast: ReturnType<typeof useToast>;
function FieldWithToasts() {
  toast = useToast();
  return <FormPriceInput checkInput={atMost500} onConfirm={() => {}} />;
}

test('a message leaves the keys in sight by which the amount is corrected', () => {
  render(<FieldWithToasts />, { wrapper: Application });
  act(() => void toast.show('Above the limit'));
  // UNSAFE_getByType throws unless exactly one Modal is there, so the message must be in the same
  // window as the keypad yet outside the sheet's content that holds the keys.
  within(screen.UNSAFE_getByType(Modal)).getByText('Above the limit');
  const keypad = within(screen.UNSAFE_getByType(ActionsheetContent));
  expect(keypad.queryByText('Above the limit')).toBeNull();
});
