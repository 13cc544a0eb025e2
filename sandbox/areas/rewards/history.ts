/*
 * Merges what closed periods earned and what was booked against it into one list of postings for
 * the customer to read. Earnings are worked out afresh from the statements, while bookings are
 * read from the membership. Both are brought to the same basic shape, and conditional spreads add
 * the fields that only some programmes or kinds have.
 */
import type { Language } from '../../wire/Language';
import { toMajor } from '../../wire/money';
import type { SignedInCall } from '../Area';
import type { Card } from '../cards/records';
import {
  cashIn,
  type PeriodReward,
  periodRewards,
  rewardNames,
  vouchersIn,
  writeReward,
} from './programmes';
import type { Membership, RewardBooking } from './records';

/** An offset is bought at the partner's within so many days. */
const DAYS_TO_CONVERT = 3;
/**
 * In milliseconds, the unit of Date.parse and getTime.
 */
const DAY = 86_400_000;

const bookingTitles = {
  redemption: { en: 'Miles Redeemed', zh: '里程兑换' },
  offset: { en: 'Carbon Offset', zh: '碳抵消' },
  expiry: { en: 'Miles Expired', zh: '里程过期' },
};

type Viewing = Pick<SignedInCall, 'customer' | 'language' | 'now'>;

/** Every posting of a card's rewards, the newest first. */
export function describeHistory(card: Card, membership: Membership, viewing: Viewing) {
  const { customer, language, now } = viewing;
  // The dates share one format with fixed widths, so comparing them as text orders them by time.
  // An earned reward is dated 23:59:59 and therefore comes above a booking made earlier that day.
  return [
    ...periodRewards(customer, card, membership, now).map((reward) =>
      describeReward(reward, card, membership, language),
    ),
    ...membership.bookings.map((booking) => describeBooking(booking, card, membership, viewing)),
  ].sort((one, other) => other.postDate.localeCompare(one.postDate));
}

function describeReward(
  reward: PeriodReward,
  card: Card,
  { accounts }: Membership,
  language: Language,
) {
  // The amount shown is the whole reward, and for MORVEX_CASHBACK it is also split: 20_00 earned
  // is 10_00 in cash and 10_00 in vouchers, while 19_99 is all cash.
  const { programme, earned, closedOn } = reward;
  const name = rewardNames[programme][language];
  return {
    loyaltyProjectId: programme,
    loyaltyAmnt: writeReward(programme, earned),
    title: language === 'zh' ? `获得${name}` : `${name} Earned`,
    popUpTitle: name,
    postDate: `${closedOn} 23:59:59`,
    postType: 0,
    cardNumber: maskCard(card),
    ...(programme === 'INVESTMENT' && { accountNumber: accounts.INVESTMENT?.accountNumber }),
    ...(programme === 'MORVEX_CASHBACK' && {
      cashRebateAmount: toMajor(cashIn(reward)),
      quibVoucherAmount: toMajor(vouchersIn(reward)),
      quibVoucherChannel: language === 'zh' ? 'Petrane App' : 'Petrane app',
    }),
  };
}

function describeBooking(
  booking: RewardBooking,
  card: Card,
  { accounts }: Membership,
  { language, now }: Viewing,
) {
  const { programme, kind, amount, bookedAt, fee, expiredOn, offset } = booking;
  // With the "T" and no zone, the time is parsed as local time, like the clock time it was written
  // from.
  const convertedAt = Date.parse(bookedAt.replace(' ', 'T')) + DAYS_TO_CONVERT * DAY;
  // An offset booked on the 1st at 18:31 is awaited until the 4th at 18:31, and counts as
  // converted from that very moment.
  const isAwaited = kind === 'offset' && convertedAt > now.getTime();
  // While an offset is awaited, its kilograms and conversion date are left out. Once converted,
  // conversionDate is a number of milliseconds, unlike postDate, which is text.
  return {
    loyaltyProjectId: programme,
    loyaltyAmnt: writeReward(programme, amount),
    title: bookingTitles[kind][language],
    postDate: bookedAt,
    postType: { redemption: 0, offset: 1, expiry: 2 }[kind],
    cardNumber: maskCard(card),
    ...(kind === 'redemption' && {
      accountNumber: accounts[programme]?.accountNumber,
      redeemFee: toMajor(fee ?? 0),
    }),
    ...(expiredOn && { expireDate: expiredOn }),
    ...(kind === 'offset' && {
      isAwait: isAwaited ? '1' : '0',
      ...(!isAwaited && { kgCo2e: offset, conversionDate: convertedAt }),
    }),
  };
}

/**
 * Shows the first and last four digits. The eight X's are fixed, so they match the hidden digits
 * only for a number of sixteen.
 */
function maskCard({ number }: Card): string {
  return `${number.slice(0, 4)}XXXXXXXX${number.slice(-4)}`;
}
