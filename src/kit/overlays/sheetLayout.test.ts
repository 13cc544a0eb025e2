/*
 * Pins the arithmetic of sheet sizes: a room 800 pixels high goes through the height parser, the
 * bounds of an ordinary sheet and those of one that makes room for the keyboard, with cases
 * overriding just the fields they are about.
 */
import { keyboardSheetBounds, resolveSheetHeight, sheetBounds } from './sheetLayout';

const room = { containerHeight: 800, screenHeight: 800, topInset: 30, bottomInset: 20 };

test.each([
  [300, 300],
  ['50%', 400],
  ['12.5%', 100],
  ['half%', undefined],
  ['50', undefined],
  [undefined, undefined],
])('a sheet height of %s in 800 pixels is %s', (given, height) => {
  expect(resolveSheetHeight(given, 800)).toBe(height);
});

test('a sheet keeps clear of the navigation area only where its window reaches under it', () => {
  // 750 is cut to 90% of 800, and the padding is 8 + 20. At a screen height of 819, the 19 pixels
  // below the window reach the threshold of 20 - 1, so only 8 remain.
  expect(sheetBounds(room, 750)).toEqual({ maxHeight: 720, paddingBottom: 28, height: 720 });
  // Without a height of its own, that of the sheet's style holds.
  expect(sheetBounds({ ...room, screenHeight: 819 }, undefined)).toStrictEqual({
    maxHeight: 720,
    paddingBottom: 8,
  });
});

describe('above the keyboard', () => {
  // Here the given 596 beats both 200 + 262 = 462 and 200 + 28 = 228; the cap is 800 - 30 - 24 =
  // 746.
  const measured = { keyboardHeight: 0, innerHeight: 200, firstInnerHeight: 200, height: 0 };
  test.each([
    ['keeps room from the start', {}, { height: 596, paddingBottom: 28 }],
    ['starts from its first content', { firstInnerHeight: 400 }, { height: 662 }],
    [
      'grows with content and keyboard',
      { innerHeight: 400, keyboardHeight: 300 },
      { height: 700, paddingBottom: 300 },
    ],
    ['never shrinks', { height: 700 }, { height: 700 }],
    ['leaves room above', { innerHeight: 900 }, { height: 746, maxHeight: 746 }],
  ])('%s', (_, state, bounds) => {
    expect(keyboardSheetBounds(room, 596, { ...measured, ...state })).toMatchObject(bounds);
  });

  test('counts only the part of the keyboard that covers the window', () => {
    // The window ends 40 pixels above the bottom of the screen, which leaves 300 - 40 = 260.
    const shortRoom = { ...room, containerHeight: 760 };
    const state = { ...measured, keyboardHeight: 300 };
    expect(keyboardSheetBounds(shortRoom, 596, state).paddingBottom).toBe(260);
  });
});
