/*
 * Estimates the emissions behind a card's spending and sets them beside the offsets booked, month
 * by month. Posted purchases and refunds are weighted by the footprint of their merchant's
 * category, while offsets come from the membership's bookings. The result covers at most six
 * months, oldest first.
 */
import type { Customer } from '../../world/Customer';
import type { Card } from '../cards/records';
import { transactionsOn } from '../cards/transactions';
import { categoryOf } from './categories';
import { isSpending } from './earnings';
import type { Membership } from './records';

const MONTHS = 6;

/** Offset by a dollar of carbon credits, in kilograms of CO2 equivalent. */
const OFFSET_PER_DOLLAR = 40;

/**
 * For example, 250 cents are 2.5 dollars and offset 100 kilograms.
 */
export function offsetOf(cents: number): number {
  return (cents / 100) * OFFSET_PER_DOLLAR;
}

/** What a card's spending and its offsets come to, by calendar month up to this one. */
export function footprintsOf(customer: Customer, card: Card, membership: Membership, now: Date) {
  const lines = transactionsOn(customer, card).filter(isSpending);
  // The last line is taken for the earliest, which relies on transactionsOn giving the newest
  // first.
  const first = lines.at(-1)?.madeAt.slice(0, 7);
  if (!first) return [];
  const offsets = membership.bookings.filter(({ kind }) => kind === 'offset');
  // The offsets run from -5 to 0, ending with the current month. Months before the first spending
  // are dropped, and comparing them as strings works because year and month have fixed widths.
  // Refunds are expected to carry negative amounts, which lower the sum.
  return Array.from({ length: MONTHS }, (_, index) => monthOf(now, index - MONTHS + 1))
    .filter((month) => month >= first)
    .map((month) => ({
      month: Number(month.slice(5)),
      footPrintAmount: roundOff(
        lines
          .filter(({ madeAt }) => madeAt.startsWith(month))
          .reduce(
            (sum, line) => sum + (line.amount / 100) * categoryOf(line.merchant).footprint,
            0,
          ),
      ),
      offsetAmount: roundOff(
        offsets
          .filter(({ bookedAt }) => bookedAt.startsWith(month))
          .reduce((sum, { offset = 0 }) => sum + offset, 0),
      ),
    }));
}

/** "YYYY-MM" */
function monthOf(now: Date, monthsAhead: number): string {
  // Counting from day 1 avoids an overflow: one month back from 31 March would otherwise be 31
  // February, which rolls into March again. A negative month index reaches into the previous year.
  const month = new Date(now.getFullYear(), now.getMonth() + monthsAhead, 1);
  return `${month.getFullYear()}-${String(month.getMonth() + 1).padStart(2, '0')}`;
}

/**
 * Keeps one decimal: 12.34 becomes 12.3.
 */
function roundOff(kilograms: number): number {
  return Math.round(kilograms * 10) / 10;
}
