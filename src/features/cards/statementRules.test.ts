/*
 * Checks how statement lines are grouped by day, and two rules of a period: its first day and its
 * charges.
 */
import { writeDate } from '@/i18n/writeDate';
import { formatData } from './offers/formatData';
import { currentCharges, firstDayOf } from './statementRules';

it('joins a day wherever its lines stand', () => {
  const line = (transactionDate: string) => ({ transactionDate });
  // The first and third lines share a day although another stands between them and only one has a
  // time.
  const first = line('2026-05-03 10:00:00');
  const second = line('2026-05-02 09:00:00');
  const third = line('2026-05-03');
  expect(formatData([first, second, third])).toEqual([
    { transactionDate: '2026-05-03', data: [first, third] },
    { transactionDate: '2026-05-02', data: [second] },
  ]);
});

// Without a last closing date, 2024-03-31 less a month is clamped to 2024-02-29, and a day more
// gives 2024-03-01.
it.each([
  [{ lastStatementDate: '2024-03-15', statementDate: '2024-04-15' }, '2024-03-16'],
  [{ statementDate: '2024-03-31' }, '2024-03-01'],
])('a period of %j begins on %s', (period, day) => {
  expect(writeDate(firstDayOf(period), 'YYYY-MM-DD', 'en')).toBe(day);
});

it.each([
  [{ closeBalance: 80, beginBalance: 120 }, 80],
  [{ closeBalance: 0, beginBalance: 120 }, 120],
  [{ closeBalance: '0.00', beginBalance: 120 }, 120],
  [{ beginBalance: 120 }, 120],
])('of %j, %s was charged', (period, charges) => {
  expect(currentCharges(period)).toBe(charges);
});
