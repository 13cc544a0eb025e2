/*
 * Checks at which angles the three segments of the ring end for given amounts, and the path text
 * of a single slice. Angles run from -100 to 100 degrees, and past 100 when the parts come to more
 * than the total.
 */
import { describeDonutSliceWorklet, segmentEnds } from './ringGeometry';

const none = { creditLimit: 0, currencyBalanceView: 0, vaBalance: 0, vaAvailableBalance: 0 };

// Second row: the total is 1000 + 500 = 1500, so 300 takes 40 of the 200 degrees and 600 takes 80,
// which ends them at -60 and 20.
it.each([
  ['credit alone', { creditLimit: 1000, currencyBalanceView: 250 }, [-100, -50, 100]],
  [
    'credit and account',
    { creditLimit: 1000, currencyBalanceView: 600, vaBalance: 500, vaAvailableBalance: 300 },
    [-60, 20, 100],
  ],
  ['nothing', {}, [-100, -100, 100]],
  ['more credit than the limit', { creditLimit: 100, currencyBalanceView: 150 }, [-100, 100, 100]],
  [
    'more than all of it',
    { creditLimit: 100, currencyBalanceView: 150, vaAvailableBalance: 10 },
    [-80, 120, 120],
  ],
  ['no numbers', { creditLimit: 100, vaAvailableBalance: Number.NaN }, [-100, -100, -100]],
])('divides the ring by %s', (_, figures, [va, credit, rest]) => {
  const ends = segmentEnds({ ...none, ...figures });
  expect(ends.va).toBeCloseTo(va ?? 0);
  expect(ends.credit).toBeCloseTo(credit ?? 0);
  expect(ends.rest).toBeCloseTo(rest ?? 0);
});

it('draws a slice between two circles, the long way round when it is the longer one', () => {
  const [x, y] = describeDonutSliceWorklet(0, 90).slice(2).split(' ').map(Number);
  // Angle 0 is the top of the outer circle, so y is 100 - 90 = 10.
  expect([x, y]).toEqual([expect.closeTo(142.5), expect.closeTo(10)]);
  expect(describeDonutSliceWorklet(0, 90)).toMatch(
    /A 90 90 0 0 1 \S+ \S+ L .* A 80 80 0 0 0 .* Z$/,
  );
  // A sweep of 200 degrees is over 180, which sets the large-arc flag.
  expect(describeDonutSliceWorklet(-100, 100)).toContain('A 90 90 0 1 1');
  expect(describeDonutSliceWorklet(5, 5)).toBe('M 0 0');
});
