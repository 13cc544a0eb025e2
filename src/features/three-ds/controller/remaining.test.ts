/*
 * Checks the countdown arithmetic and the order of waiting challenges with fixed clock values, so
 * that no real time passes.
 */
import { toChallengeDetail } from '../records';
import { pendingOrder, remainingFromDetail, secondsLeft } from './remaining';

it("counts from the server's clock down on the local one", () => {
  const detail = { expiryTime: 9_300_000, serverTime: 9_000_000 };
  expect(secondsLeft(remainingFromDetail(detail, 5), 5)).toBe(300);
  const anchor = { seconds: 90.4, anchorAt: 1000 };
  // Part seconds round up: 89.5 seconds after the anchor 0.9 is left and counts as 1, and after 94
  // seconds the result stops at 0.
  expect([1000, 90_500, 95_000].map((at) => secondsLeft(anchor, at))).toEqual([91, 1, 0]);
  expect(remainingFromDetail({ expiryTime: null, serverTime: 1 }, 5)).toBeNull();
  expect(secondsLeft(null, 5)).toBe(0);
});

it('puts the most urgent first and those without an end last', () => {
  const item = (challengeId: string, expiryTime: number, status = 'PENDING') =>
    toChallengeDetail({ challengeId, status, expiryTime, serverTime: 1000 });
  // 'over' expires exactly at the server's time, so it has 0 seconds left and drops out.
  const items = [
    item('endless', 0),
    item('late', 91_000),
    item('first', 31_000),
    item('equal', 31_000),
    item('over', 1000),
    item('decided', 91_000, 'APPROVED'),
    item('', 91_000),
  ];
  expect(pendingOrder(items, 7)).toEqual(['first', 'equal', 'late', 'endless']);
  expect(pendingOrder(items, 7, 'first')).toEqual(['equal', 'late', 'endless']);
});
