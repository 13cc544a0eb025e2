/*
 * Checks the arithmetic behind the rewards layouts without rendering anything. Rows, bars and
 * shares are tested with tables of plain numbers, the ring by reading the path strings it gives.
 * Many cases sit on a limit, such as an exact fit or an amount of nothing, because a changed
 * comparison would show there first.
 */
import { adaptiveMode } from './adaptiveMode';
import { progressPlaces } from './progressPlaces';
import { earnedShare, ringSlices, sliceValue } from './ringSlices';

const rules = { padding: 0, minRightTextWidth: 80, forceVerticalOnWrap: false };

// The order of the checks matters in the case of little room: 250 + 20 would fit in 300, yet 50
// beside the left part is under the 80 required. With a padding of 16, 268 remain inside, so 150 +
// 150 no longer fits.
it.each([
  ['nothing is measured', { outer: 0, left: 250, text: 200 }, {}, 'horizontal'],
  [
    'the text is still to be measured',
    { outer: 300, left: 250, text: undefined },
    {},
    'horizontal',
  ],
  ['little room is left', { outer: 300, left: 250, text: 20 }, {}, 'vertical'],
  ['the text is too long', { outer: 300, left: 150, text: 200 }, {}, 'horizontal-wrap'],
  [
    'it may not wrap',
    { outer: 300, left: 150, text: 200 },
    { forceVerticalOnWrap: true },
    'vertical',
  ],
  ['both fit exactly', { outer: 300, left: 150, text: 150 }, {}, 'horizontal'],
  [
    'the padding takes the room',
    { outer: 300, left: 150, text: 150 },
    { padding: 16 },
    'horizontal-wrap',
  ],
])('lays a row out when %s', (_, widths, change, mode) => {
  expect(adaptiveMode(widths, { ...rules, ...change })).toBe(mode);
});

// Half of 25 puts the pointer at (220 - 20) * 0.5 = 100, the fill at 110 and the tooltip at 110 -
// 20 = 90. At the right end the tooltip stops at 220 - 40 = 180.
it.each([
  ['nothing', 0, { pointer: 0, fill: 10, tooltip: 0 }],
  ['less than nothing', -5, { pointer: 0, fill: 10, tooltip: 0 }],
  ['a half', 12.5, { pointer: 100, fill: 110, tooltip: 90 }],
  ['all', 25, { pointer: 200, fill: 210, tooltip: 180 }],
  ['more than all', 80, { pointer: 200, fill: 210, tooltip: 180 }],
])('places the bar of %s', (_, value, places) => {
  const widths = { containerWidth: 220, tooltipWidth: 40 };
  expect(progressPlaces({ ...widths, value, totalValue: 25 })).toEqual(places);
});

// A cap may be text or a number. Shares above 1 are kept, as the chart tells from them that the
// cap is reached.
it.each([
  [10, '50', 0.2],
  [50, '50', 1],
  [75, 50, 1.5],
  [0, '50', 0.02],
  [Number.NaN, '50', 0.02],
  [10, undefined, 0.02],
  [10, '0', 0.02],
])('%d earned of %s is a share of %d', (earned, cap, share) => {
  expect(earnedShare(earned, cap)).toBe(share);
});

test('small parts get a slice that can be seen, and nothing gets none', () => {
  expect([0.6, 0.01, 0, undefined].map(sliceValue)).toEqual([60, 2, 0, 0]);
});

// startOf drops an exponent from x, so an x close to zero can't be relied on.
describe('the ring', () => {
  /** Where the outer edge of a slice begins, as the corner of its path. */
  const startOf = (path = '') =>
    path
      .match(/^M(-?[\d.]+)(?:e[\d-]+)?,(-?[\d.]+)/)
      ?.slice(1)
      .map(Number);

  it('begins at three o’clock and goes on clockwise', () => {
    // Half a ring in two equal slices: the second begins at six o'clock, where y is large because
    // it grows downwards.
    const [first, second] = ringSlices([50, 50], 0.5);
    const [x = 0, y = 0] = startOf(first?.path) ?? [];
    expect(x).toBeGreaterThan(60);
    expect(Math.abs(y)).toBeLessThan(10);
    const [, lowest = 0] = startOf(second?.path) ?? [];
    expect(lowest).toBeGreaterThan(60);
  });

  it('leaves out what is nothing and keeps the others in their places', () => {
    expect(ringSlices([60, 0, 2], 1).map(({ index }) => index)).toEqual([0, 2]);
    expect(ringSlices([], 1)).toEqual([]);
    expect(ringSlices([0], 0.02)).toEqual([]);
  });

  it('draws more than a full turn as a full one', () => {
    expect(ringSlices([60, 40], 1.5)).toEqual(ringSlices([60, 40], 1));
  });

  it('keeps the slices of the shortest arc wider than their gaps', () => {
    // The arc is about 0.126 radians long; five gaps of the usual 0.04 would use it up, so each
    // shrinks to about 0.006.
    const paths = ringSlices([20, 20, 20, 20, 20], 0.02).map(({ path }) => path);
    expect(new Set(paths).size).toBe(5);
    for (const path of paths) expect(path).toMatch(/A/);
  });
});
