import { daysFrom, someTime } from '../../world/dates';
import { interestOf } from './loanOffer';
import type { Loan } from './records';

/** One that is being paid back, and enough old ones for more than one page. */
export function graceLoans(today: Date): Loan[] {
  const loan = (
    number: number,
    daysAgo: number,
    amount: number,
    terms = { terms: 6, settledTerms: 6 },
  ): Loan => ({
    id: `FD26000000${String(number).padStart(2, '0')}`,
    cardId: 5001,
    amount,
    ...terms,
    fee: 30_00,
    termInterest: interestOf(amount),
    appliedAt: new Date(`${daysFrom(today, -daysAgo)}T${someTime(number)}`),
    account: { holder: 'Grace Tan', bank: 'Merlin Bank', number: '0045671182' },
  });
  return [
    // The card's transactions have a line of each term so far.
    loan(31, 95, 1_920_00, { terms: 12, settledTerms: 3 }),
    ...Array.from({ length: 11 }, (_, index) =>
      loan(30 - index, 300 + index * 200, 900_00 + index * 60_00),
    ),
  ];
}
