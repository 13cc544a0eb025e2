/*
 * Checks the arithmetic of the chart without drawing anything: the end of the axis, the places and
 * names of the months, and the position of groups and tooltip. Most cases sit on a boundary where
 * rounding or clamping sets in.
 */
import {
  axisMaximum,
  getMonthsArray,
  getYTicks,
  groupCentre,
  groupStart,
  monthBars,
  tooltipPlace,
} from './footprintChart';

/**
 * At this width the step between months is 28 + 90 / 5 = 46.
 */
const PLOT = 274;
const months = (...list: number[]) => list.map((month) => ({ month, footPrintAmount: 10 }));

// Below 20 the axis ends at 20. From 20 on it ends at the next multiple of 40, and 40 itself
// stays.
it.each([
  [[], 20],
  [[0, 0], 20],
  [[19.9], 20],
  [[20], 40],
  [[40], 40],
  [[40.1], 80],
  [[3, 100], 120],
])('the axis for %j ends at %d', (values, maximum) => {
  const bars = monthBars(values.map((offsetAmount) => ({ month: 1, offsetAmount })));
  expect(axisMaximum(bars)).toBe(maximum);
});

test('the lines stand at quarters of the axis', () => {
  expect(getYTicks(20)).toEqual([15, 10, 5, 0]);
  expect(getYTicks(120)).toEqual([90, 60, 30, 0]);
});

// Missing months are counted back from the first known one, across the turn of the year: before 1
// comes 12.
it.each([
  ['none', undefined, Array(6).fill(undefined), []],
  ['one month', months(1), [8, 9, 10, 11, 12, 1], [5]],
  ['three months', months(3, 4, 5), [12, 1, 2, 3, 4, 5], [3, 4, 5]],
  ['six months', months(8, 9, 10, 11, 12, 1), [8, 9, 10, 11, 12, 1], [0, 1, 2, 3, 4, 5]],
])('the latest month stands last: %s', (_, list, labels, slots) => {
  const bars = monthBars(list);
  expect(getMonthsArray(bars)).toEqual(labels);
  expect(bars.map(({ slot }) => slot)).toEqual(slots);
});

test('what is no amount, or less than nothing, is nothing', () => {
  const [bar] = monthBars([{ month: 2, footPrintAmount: -4, offsetAmount: undefined }]);
  expect(bar).toMatchObject({ footprint: 0, offset: 0 });
});

// 28 is the width of a group, two bars of 13 and a gap of 2.
test('the groups fill the plot from edge to edge', () => {
  expect(groupStart(0, PLOT)).toBe(8);
  expect(groupStart(5, PLOT) + 28).toBe(PLOT - 8);
});

// The centres are 22, 160 and 252 for places 0, 3 and 5. A tooltip 80 wide would start at -18 or
// 212 at the edges, so it is held at 0 and 194.
it.each([
  ['in the middle', 3, 10, { left: groupCentre(3, PLOT) - 40, top: 180 - 90 - 35 - 5 }],
  ['at the left edge', 0, 10, { left: 0, top: 50 }],
  ['at the right edge', 5, 10, { left: PLOT - 80, top: 50 }],
  ['above the tallest bar', 3, 20, { left: groupCentre(3, PLOT) - 40, top: 0 }],
])('the tooltip %s points at its month', (_, slot, footprint, place) => {
  const bar = { month: 1, slot, footprint, offset: 1 };
  const found = tooltipPlace(bar, 20, PLOT, { width: 80, height: 35 });
  expect(found).toMatchObject(place);
  // 3 is half the triangle's width, so its tip stays on the month even where the tooltip was
  // pushed aside.
  expect(found.left + found.triangle + 3).toBeCloseTo(groupCentre(slot, PLOT));
});
