/*
 * Taps a field and the keypad that it opens, to check which quick taps are held back as repeats.
 * The tap helper plays the root's touch filter and presses the target only if the filter lets the
 * touch through. Its clock runs on from test to test, as does the remembered last touch.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text, View } from 'react-native';
import { KeyboardMainNumber } from '@/kit/inputs/KeyboardMainNumber';
import { Actionsheet } from '@/kit/overlays/Actionsheet';
import { useToast } from '@/kit/overlays/useToast';
import { filterTouches } from '@/platform/touchFilter';
import { Application } from '@/testing/Application';
import { isSecondTap, noteTouchEnd } from './secondTap';

/** A field whose keypad comes up in a window of its own, above a button. */
function AmountField() {
  const toast = useToast();
  const [isOpen, setOpen] = useState(false);
  const [typed, setTyped] = useState('');
  const type = (key: string) => {
    setTyped((text) => text + key);
    // Were the toast counted as a change of scene, the next quick tap on the same key would be
    // held back.
    toast.show({ title: 'Heard' });
  };
  return (
    <View testID="root" {...filterTouches(isSecondTap, noteTouchEnd)}>
      <Text onPress={() => setOpen(true)}>Amount</Text>
      <Text>{`typed: ${typed}`}</Text>
      <Actionsheet isOpen={isOpen}>
        <KeyboardMainNumber setValue={type} deleteValue={() => setOpen(false)} />
      </Actionsheet>
    </View>
  );
}

type Place = { x: number; y: number };

const FIELD: Place = { x: 180, y: 500 };
let now = 0;

/**
 * A finger comes down so many milliseconds after the last one has left, at the place of what bears the
 * name, and stays there for a while.
 */
function tap(name: string, { x, y }: Place, after: number, held = 0): void {
  const touch = () => ({ nativeEvent: { pageX: x, pageY: y, timestamp: now } });
  const { onStartShouldSetResponderCapture, onTouchEnd } = screen.getByTestId('root').props;
  now += after;
  const isTaken = onStartShouldSetResponderCapture(touch());
  now += held;
  onTouchEnd(touch());
  if (!isTaken) fireEvent.press(screen.queryByText(name) ?? screen.getByLabelText(name));
}

const seeTyped = (digits: string) => screen.getByText(`typed: ${digits}`);

beforeEach(() => {
  jest.useFakeTimers();
  render(<AmountField />, { wrapper: Application });
  // The 1000 ms part this tap from the last touch of the test before. The finger stays for 260 ms,
  // and what follows is timed from its end.
  tap('Amount', FIELD, 1000, 260);
});

// The key below the field is 25 px away, just past the 24 that still count as the same place.
test.each([
  ['the same key', '111111', { x: 60, y: 600 }, { x: 60, y: 600 }],
  ['two keys, tapped where they meet', '121212', { x: 118, y: 600 }, { x: 122, y: 600 }],
  ['a key right below the field', '222222', { x: 180, y: 525 }, { x: 180, y: 525 }],
])('a keypad that has just come up hears every tap on %s', (_, digits, odd, even) => {
  for (const [index, digit] of [...digits].entries()) tap(digit, index % 2 ? even : odd, 40);
  seeTyped(digits);
});

test.each([
  [60, ''],
  [399, ''],
  [400, '5'],
])('a key that came up under the finger hears no tap of habit: %d ms, "%s"', (after, heard) => {
  tap('5', { x: 186, y: 510 }, after);
  seeTyped(heard);
});

test('a tap that went to nobody holds back none that follows', () => {
  // The taps begin 100, 250, 400 and 550 ms after the field's tap ended. The first two are held
  // back, and since they don't restart the count, the third is heard.
  for (const digit of '5555') tap(digit, FIELD, 100, 50);
  seeTyped('55');
});

test('what lay beneath a window hears no tap that closed it', () => {
  tap('Delete', FIELD, 1000);
  tap('Amount', FIELD, 100);
  expect(screen.queryByText('5')).toBeNull();
  // 100 and 300 ms make 400 since the tap on Delete, so this one opens the keypad again.
  tap('Amount', FIELD, 300);
  screen.getByText('5');
});
