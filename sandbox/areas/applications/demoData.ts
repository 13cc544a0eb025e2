import { daysFrom } from '../../world/dates';
import type { CardApplication } from './records';

export function graceApplications(today: Date): CardApplication[] {
  return [
    {
      number: 'A2026120077',
      cards: [{ productCode: 'KES001' }, { productCode: 'MST001' }],
      state: 3,
      createdAt: `${daysFrom(today, -1)} 16:20:05`,
      supplements: [{ type: 1, caseNumber: 'ID-40021' }],
    },
    {
      number: 'A2026120031',
      cards: [{ productCode: 'PIR001' }],
      state: 1,
      createdAt: `${daysFrom(today, -1)} 10:02:44`,
      supplements: [],
    },
    {
      number: 'A2024110012',
      cards: [{ productCode: 'SOL001' }],
      state: 2,
      createdAt: `${daysFrom(today, -812)} 11:45:00`,
      supplements: [],
    },
  ];
}
