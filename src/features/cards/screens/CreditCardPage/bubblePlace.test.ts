/*
 * Checks the arithmetic of the bubble without drawing anything: first the percentage, then the
 * side of the bar, then the exact offsets.
 */
import { percentOf, placeBubble } from './bubblePlace';

// 999 of 1000 is 99.9 and gets cut to 99, so a limit that was touched doesn't read as full.
test.each([
  [250, 1000, 25],
  [999, 1000, 99],
  [1200, 1000, 100],
  [-5, 1000, 0],
  [50, 0, 0],
])('%d of %d is %d%%', (value, max, percent) => {
  expect(percentOf(value, max)).toBe(percent);
});

// The bar is 300 wide. Below it the limit begins at 300 less its width, with 4 to spare.
test.each([
  ['free on both sides', 40, 80, 80, { isAbove: false, needsRoom: false }],
  ['over the limit alone', 74, 80, 100, { isAbove: true, needsRoom: false }],
  ['free on both sides near the end', 75, 20, 100, { isAbove: true, needsRoom: false }],
  ['over the amount alone', 80, 0, 250, { isAbove: false, needsRoom: false }],
  ['over both', 50, 160, 150, { isAbove: true, needsRoom: true }],
])('a bubble %s', (_, percent, limitWidth, amountWidth, place) => {
  // For 74 percent: the bar ends at 222 and the bubble spans 198 to 246. That is past 300 - 80 - 4
  // = 216, so it goes above, where the amount ends at 104 with its distance.
  expect(placeBubble({ percent, barWidth: 300, limitWidth, amountWidth })).toMatchObject(place);
});

// At 100 percent the left edge stops at 300 - 48 = 252, and the tip would be at 300 - 252 - 4 = 44
// but is held at 29.
test.each([
  [0, 0, 11],
  [50, 126, 20],
  [100, 252, 29],
])('at %d%% the bubble stands at %d and its tip at %d', (percent, left, tipLeft) => {
  const place = placeBubble({ percent, barWidth: 300, limitWidth: 0, amountWidth: 0 });
  expect(place).toMatchObject({ left, tipLeft });
});
