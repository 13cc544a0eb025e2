/*
 * Checks the overlay's geometry as plain numbers, without rendering: widths, the side it comes to
 * rest at and the limits of its height.
 */
import { firstPlace, panelWidth, placeDropped, placeReshaped } from './hudPlace';

const window = { width: 400, height: 800, topInset: 30, bottomInset: 20 };

it('knows its widths', () => {
  const widths = (['default', 'twoThirds', 'full'] as const).map((mode) => panelWidth(mode, 400));
  expect(widths).toEqual([292, 268, 376]);
});

// A ball of 46 at 176 has its middle at 199, left of 200; at 177 it is exactly 200, which counts
// as right: 400 - 46 - 12 = 342. The height stays between 30 + 12 = 42 and 800 - 20 - 80 = 700.
it.each([
  ['left of the middle', { x: 176, y: 300 }, { x: 12, y: 300 }],
  ['exactly in the middle', { x: 177, y: 300 }, { x: 342, y: 300 }],
  ['above the window', { x: 0, y: -5 }, { x: 12, y: 42 }],
  ['below the window', { x: 0, y: 790 }, { x: 12, y: 700 }],
])('a ball dropped %s', (_, dropped, place) => {
  expect(placeDropped(dropped, 46, window)).toEqual(place);
});

it('changes its shape at the side where it was', () => {
  const narrow = { ...window, width: 393 };
  const first = firstPlace(narrow);
  expect(first).toEqual({ x: 89, y: 144 });
  expect(placeReshaped(first, false, 292, narrow)).toEqual({ x: 12, y: 144 });
  // As a panel its middle is 89 + 146 = 235, right of 196.5, so the ball goes to 393 - 46 - 12 =
  // 335.
  expect(placeReshaped({ x: 89, y: 144 }, true, 292, narrow)).toEqual({ x: 335, y: 144 });
  expect(placeReshaped({ x: 335, y: 144 }, false, 292, narrow)).toEqual({ x: 89, y: 144 });
});
