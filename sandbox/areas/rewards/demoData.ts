/*
 * Builds the starting memberships of two cards, keyed by card id. Most dates are counted back from
 * the given day, so the entries keep their distance from the present whenever the data is built. A
 * card without an entry here gets its membership from membershipOf on first use.
 */
import { daysFrom } from '../../world/dates';
import type { Membership } from './records';

/** By card. The other cards have had the programme that they were issued with, and nothing else. */
export function graceMemberships(today: Date): Record<number, Membership | undefined> {
  // Negative numbers lie in the past. Card 5001 changes programme at day(-400), so a period closed
  // on day(-401) still earns CASHBACK and one closed on day(-400) earns MILES.
  const day = (days: number) => daysFrom(today, days);
  return {
    5001: {
      choices: [
        { programme: 'CASHBACK', from: '2000-01-01' },
        { programme: 'MILES', from: day(-400) },
      ],
      accounts: { MILES: { family: 'Tan', given: 'Grace', accountNumber: '8812045639' } },
      bookings: [
        {
          programme: 'MILES',
          kind: 'redemption',
          amount: -15_000,
          bookedAt: `${day(-95)} 20:14:00`,
          fee: 25_00,
        },
        {
          programme: 'MILES',
          kind: 'expiry',
          amount: -240,
          bookedAt: `${day(-40)} 00:05:00`,
          expiredOn: day(-41),
        },
      ],
    },
    5003: {
      choices: [{ programme: 'CARBON', from: '2000-01-01' }],
      accounts: {},
      bookings: [
        {
          programme: 'CARBON',
          kind: 'offset',
          amount: -4_00,
          bookedAt: `${day(-50)} 18:31:00`,
          offset: 160,
        },
      ],
    },
  };
}
