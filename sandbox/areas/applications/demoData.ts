/*
 * Builds the applications that the demo customer grace starts with, in the states 3, 1 and 2. They
 * are dated back from the given day, so their age stays the same whenever the sandbox runs.
 */
import { daysFrom } from '../../world/dates';
import type { CardApplication } from './records';

export function graceApplications(today: Date): CardApplication[] {
  const made = (number: string, daysAgo: number, time: string) => {
    // If this gives 2027-03-14, number 0077 becomes A202703140077.
    const day = daysFrom(today, -daysAgo);
    return { number: `A${day.replaceAll('-', '')}${number}`, createdAt: `${day} ${time}` };
  };
  return [
    {
      ...made('0077', 1, '16:20:05'),
      cards: [
        { productCode: 'COR001', face: 'DUSK' },
        { productCode: 'COR002', face: 'NIGHT' },
      ],
      state: 3,
      supplements: [{ type: 1, caseNumber: 'ID-40021' }],
    },
    {
      ...made('0031', 1, '10:02:44'),
      cards: [{ productCode: 'PIR005' }],
      state: 1,
      supplements: [],
    },
    {
      ...made('0012', 2412, '11:45:08'),
      cards: [{ productCode: 'SOL001' }],
      state: 2,
      supplements: [],
    },
  ];
}
