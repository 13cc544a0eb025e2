/*
 * Checks that applications are grouped by local day, whatever way their times are written.
 */
import type { CardApplication } from './api';
import { groupByDay } from './applications';

const created = (channelApplyNo: string, createTime: string): CardApplication => ({
  channelApplyNo,
  createTime,
  channelApplyState: 0,
  cardNames: [],
});

it("groups by the phone's day, in the server's order", () => {
  // Month 4 is May, so this is local midnight of 2 May: a falls on that day, b on 1 May.
  const midnight = new Date(2026, 4, 2).getTime();
  const instant = (time: number) => new Date(time).toISOString();
  const days = groupByDay([
    created('a', instant(midnight + 1000)),
    created('b', instant(midnight - 1000)),
    created('c', '2026-05-02 23:59:59'),
  ]);
  const numbers = days.map(({ data }) => data.map(({ channelApplyNo }) => channelApplyNo));
  expect(numbers).toEqual([['a', 'c'], ['b']]);
});
