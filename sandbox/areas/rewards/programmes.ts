import type { Text } from '../../wire/Language';
import { toMajor } from '../../wire/money';
import type { Customer } from '../../world/Customer';
import { daysFrom } from '../../world/dates';
import { closingDay } from '../cards/cycle';
import type { Card, RewardProgramme } from '../cards/records';
import { statementsOf, unbilledTransactions } from '../cards/statements';
import { type Earnings, earningsOf } from './earnings';
import type { Membership } from './records';

/** What customers read of a programme's postings. */
export const rewardNames: Record<RewardProgramme, Text> = {
  CASHBACK: { en: 'Cash Rebate', zh: '现金返现' },
  MILES: { en: 'Miles', zh: '里程' },
  INVESTMENT: { en: 'Investment Credits', zh: '投资积分' },
  CARBON: { en: 'Carbon Credits', zh: '碳积分' },
  MORVEX_CASHBACK: { en: 'Cashback', zh: '返现' },
};

/** Miles are counted, everything else is money. */
export function writeReward(programme: RewardProgramme, amount: number): number {
  return programme === 'MILES' ? amount : toMajor(amount);
}

export function programmeOn({ choices }: Membership, day: string): RewardProgramme {
  const chosen = choices.filter(({ from }) => from <= day).at(-1) ?? choices[0];
  if (!chosen) throw new Error('A membership has a programme');
  return chosen.programme;
}

/** The choice that is still to come into effect. */
export function pendingChoice({ choices }: Membership, now: Date) {
  return choices.find(({ from }) => from > daysFrom(now, 0));
}

/** The first day of the next billing period. */
export function nextPeriodStart({ cycleDay }: Card, now: Date): string {
  return daysFrom(closingDay(cycleDay, now, -1), 1);
}

/** What the running period has earned so far. */
export function presentEarnings(
  customer: Customer,
  card: Card,
  membership: Membership,
  now: Date,
): Earnings {
  const programme = programmeOn(membership, daysFrom(now, 0));
  return earningsOf(programme, unbilledTransactions(customer, card, now));
}

export type PeriodReward = { programme: RewardProgramme; earned: number; closedOn: string };

/** From this much cashback on, in cents, a co-brand card's period brings fuel vouchers as well. */
const VOUCHERS_FROM = 20_00;
const VOUCHERS = 10_00;

export function vouchersIn({ programme, earned }: Omit<PeriodReward, 'closedOn'>): number {
  return programme === 'MORVEX_CASHBACK' && earned >= VOUCHERS_FROM ? VOUCHERS : 0;
}

/** What of a reward comes back to the card itself. */
export function cashIn(reward: PeriodReward): number {
  const isCash = reward.programme === 'CASHBACK' || reward.programme === 'MORVEX_CASHBACK';
  return isCash ? reward.earned - vouchersIn(reward) : 0;
}

/** What each closed period has earned, the newest first. */
export function periodRewards(
  customer: Customer,
  card: Card,
  membership: Membership,
  now: Date,
): PeriodReward[] {
  return statementsOf(customer, card, now)
    .map(({ closedOn, transactions }) => {
      const programme = programmeOn(membership, closedOn);
      return { programme, earned: earningsOf(programme, transactions).earned, closedOn };
    })
    .filter(({ earned }) => earned > 0);
}

/** What is left to use: miles and carbon credits. Other rewards are paid out as they are earned. */
export function balanceOf(
  programme: RewardProgramme,
  customer: Customer,
  card: Card,
  membership: Membership,
  now: Date,
): number {
  if (programme !== 'MILES' && programme !== 'CARBON') return 0;
  const earned = periodRewards(customer, card, membership, now).map((reward) => ({
    programme: reward.programme,
    amount: reward.earned,
  }));
  return [...earned, ...membership.bookings]
    .filter((posting) => posting.programme === programme)
    .reduce((total, { amount }) => total + amount, 0);
}
