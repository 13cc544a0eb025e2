/*
 * Sends raw touches to the keypad's finger area and reads what was typed from one string.
 * `beforeEach` gives the pad a fixed place on the page, and `down` and `up` turn a key into the
 * page coordinates of its centre.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { FingerArea } from '@/platform/fingerArea';
import { Application } from '@/testing/Application';
import { KeyboardMainNumber } from './KeyboardMainNumber';

const PAD = { left: 10, top: 500, width: 300, height: 200 };
/**
 * '1' at (60, 525) lies 50 of 300 across and 25 of 200 down: column 0, row 0. '.' and '<' stand
 * for `dot` and `delete`.
 */
const places = ['123', '456', '789', '.0<'].flatMap((row, y) =>
  [...row].map((key, x) => [key, { pageX: 60 + 100 * x, pageY: 525 + 50 * y }] as const),
);

let typed = '';

beforeEach(() => {
  typed = '';
  const { left, top, width, height } = PAD;
  jest
    .spyOn(View.prototype, 'measure')
    .mockImplementation((tell) => tell(0, 0, width, height, left, top));
  const type = (key: string) => {
    typed += key;
  };
  render(<KeyboardMainNumber setValue={type} deleteValue={() => type('<')} hideHot />, {
    wrapper: Application,
  });
});

function touch(event: 'responderStart' | 'touchEnd' | 'touchCancel', id = 0, key = '') {
  const place = new Map(places).get(key) ?? { pageX: 60, pageY: 100 };
  const pad = screen.UNSAFE_getByType(FingerArea).findByType(View);
  fireEvent(pad, event, { nativeEvent: { identifier: id, ...place } });
}
const down = (id: number, key: string) => touch('responderStart', id, key);
const up = (id: number, key: string) => touch('touchEnd', id, key);

it('types with several fingers, each key when its finger leaves or the next one comes', () => {
  down(0, '1');
  expect(typed).toBe('');
  down(1, '2');
  down(2, '3');
  expect(typed).toBe('12');
  up(0, '1');
  // Neither lift counts: the pad holds the third finger alone by now.
  up(1, '2');
  expect(typed).toBe('12');
  up(2, '3');
  down(0, '<');
  up(0, '<');
  expect(typed).toBe('123<');
});

it.each([
  ['a touch that the phone takes for a gesture', () => touch('touchCancel')],
  ['a finger that slides to another key', () => up(0, '7')],
  ['a finger that slides off the keys', () => up(0, '')],
])('types nothing by %s', (_, end) => {
  down(0, '1');
  end();
  // The key was already dropped, so a late lift on it finds nothing held.
  up(0, '1');
  expect(typed).toBe('');
});

it('has nothing in the place of a point that is not wanted', () => {
  down(0, '.');
  up(0, '.');
  expect(typed).toBe('');
});
