/*
 * Builds the past approvals of the demo customer grace from two sources: failures written out by
 * hand, and purchases drawn from her card transactions, so that both lists tell the same story.
 * They are merged, sorted and cut to fifteen before they are numbered, which makes approval-1 the
 * newest. Each has an end already, so none can be approved or time out.
 */
import { daysFrom } from '../../world/dates';
import { graceCardTransactions } from '../cards/demoTransactions';
import type { Approval } from './records';

const solvane = { cardId: 5001, cardLast4: '1848', currency: 'SGD' } as const;
const travel = { cardId: 5003, cardLast4: '4092', currency: 'USD' } as const;

type Outcome = Pick<
  Approval,
  'cardId' | 'cardLast4' | 'merchant' | 'country' | 'amount' | 'currency' | 'end' | 'createdAt'
>;

/** Payments that were not made. */
function failures(today: Date): Outcome[] {
  // The text names no time zone, so Date reads it as local time of the machine.
  const at = (days: number, time: string) =>
    new Date(`${daysFrom(today, -days)}T${time}`).getTime();
  // Amounts are in cents, set off by the last underscore: 1_899_00 is 1,899.00.
  return [
    {
      ...solvane,
      merchant: 'Unknown Gadget Outlet International Marketplace',
      country: 'HK',
      amount: 1_899_00,
      end: 'USER_DENIED',
      createdAt: at(3, '02:47:19'),
    },
    {
      ...solvane,
      merchant: 'Lantern Tea House',
      country: 'SG',
      amount: 23_50,
      end: 'TIMEOUT',
      createdAt: at(6, '15:21:54'),
    },
    {
      ...travel,
      merchant: 'City Hostel',
      country: 'JP',
      amount: 96_00,
      end: 'MERCHANT_CANCELLED',
      createdAt: at(9, '22:08:31'),
    },
    {
      ...solvane,
      merchant: 'Orchid Market',
      country: 'SG',
      amount: 118_20,
      end: 'VERIFY_FAILED_LIMIT',
      createdAt: at(12, '19:36:07'),
    },
  ];
}

/** What she bought from the one shop that sells to her online, as her cards tell of it. */
function purchases(today: Date): Outcome[] {
  return graceCardTransactions(today)
    .filter(({ merchant, original }) => merchant === 'Lighthouse Books' && !original)
    .flatMap(({ cardId, merchant, amount, madeAt }) => {
      // Transactions of any other card find nothing here, and the empty array below makes flatMap
      // drop them.
      const card = [solvane, travel].find((one) => one.cardId === cardId);
      // The travel card stands for approval by biometrics and the other for approval by code, so
      // the list shows both.
      const end = card === travel ? 'APPROVED_FINGERPRINT' : 'APPROVED_OTP';
      const createdAt = new Date(madeAt).getTime();
      return card ? [{ ...card, merchant, country: 'US', amount, end, createdAt }] : [];
    });
}

/** Every way in which an approval ends, and enough of them for more than one page. */
export function graceApprovals(today: Date): Approval[] {
  return [...failures(today), ...purchases(today)]
    .sort((one, other) => other.createdAt - one.createdAt)
    .slice(0, 15)
    .map((approval, index) => ({
      ...approval,
      id: `approval-${index + 1}`,
      expiresAt: approval.createdAt + 5 * 60_000,
      returnAddress: null,
      wrongCodes: 0,
    }));
}
