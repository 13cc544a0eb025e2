import type { Loan } from './records';

const DAY = 86_400_000;

/** One that is being paid back, and enough old ones for more than one page. */
export function graceLoans(today: Date): Loan[] {
  const loan = (number: number, daysAgo: number, changes: Partial<Loan> = {}): Loan => ({
    id: `FD26000000${String(number).padStart(2, '0')}`,
    cardId: 5001,
    amount: 1_200_00,
    terms: 6,
    settledTerms: 6,
    fee: 30_00,
    termInterest: 4_68,
    appliedAt: new Date(today.getTime() - daysAgo * DAY),
    account: { holder: 'Grace Tan', bank: 'Merlin Bank', number: '0045671182' },
    ...changes,
  });
  return [
    // The card's transactions have a line of its present term.
    loan(31, 95, { amount: 1_920_00, terms: 12, settledTerms: 3, termInterest: 2_50 }),
    ...Array.from({ length: 11 }, (_, index) =>
      loan(30 - index, 300 + index * 200, { amount: 900_00 + index * 60_00 }),
    ),
  ];
}
