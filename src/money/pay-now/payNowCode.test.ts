/*
 * Checks how long a code is shown and the exact moment at which it ends.
 */
import { isPayNowQrExpired, resolvePayNowQrTtlMs } from './payNowCode';

const at = (time: string) => `2026-12-30 ${time}`;

// Twenty seconds less the margin of ten would leave 10,000, so the floor of 30,000 holds. Without
// a usable difference, five minutes are assumed: 300,000 - 10,000 = 290,000.
it.each([
  ['five minutes', at('10:00:00'), at('10:05:00'), 290_000],
  ['an hour', at('10:00:00'), at('11:00:00'), 3_590_000],
  ['too short to be of use', at('10:00:00'), at('10:00:20'), 30_000],
  ['over before it began', at('10:05:00'), at('10:00:00'), 290_000],
  ['without a beginning', undefined, at('10:05:00'), 290_000],
  ['not to be read', 'soon', at('10:05:00'), 290_000],
])(
  'shows a code for a little less than it is valid: %s',
  (_case, qrRequestTime, qrExpireTime, ttl) => {
    expect(resolvePayNowQrTtlMs({ qrRequestTime, qrExpireTime })).toBe(ttl);
  },
);

it('ends a code when its time is up, not after', () => {
  jest.spyOn(Date, 'now').mockReturnValue(31_000);
  expect([isPayNowQrExpired(1_000, 30_000), isPayNowQrExpired(1_001, 30_000)]).toEqual([
    true,
    false,
  ]);
});
