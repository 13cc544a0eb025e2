import { percentOf, placeBubble } from './bubblePlace';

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
  ['beside both neighbours', 10, 80, 100, false],
  ['under the limit alone', 74, 80, 100, true],
  ['under both, more below', 74, 200, 210, true],
  ['under both, more above', 74, 80, 250, false],
  ['late, clear above', 75, 20, 100, true],
  ['late, covering the amount alone', 80, 0, 250, false],
  ['late, as much below as above', 80, 88, 256, true],
  ['late, more above', 80, 80, 270, false],
])('a bubble %s', (_, percent, limitWidth, amountWidth, isAbove) => {
  expect(placeBubble({ percent, barWidth: 300, limitWidth, amountWidth }).isAbove).toBe(isAbove);
});

test.each([
  [0, 0, 11],
  [50, 126, 20],
  [100, 252, 29],
])('at %d%% the bubble stands at %d and its tip at %d', (percent, left, tipLeft) => {
  const place = placeBubble({ percent, barWidth: 300, limitWidth: 0, amountWidth: 0 });
  expect(place).toMatchObject({ left, tipLeft });
});
