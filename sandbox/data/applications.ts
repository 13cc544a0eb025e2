import { daysFrom } from './dates';

/** 3 waits for a further identity check; the others are as the application words them. */
export type ApplicationState = 0 | 1 | 2 | 3 | 4 | 5 | 6;

export type CardApplication = {
  number: string;
  cards: string[];
  state: ApplicationState;
  createdAt: string;
  /** The checks asked for: 1 passport and face, 2 the passport's ID page. */
  supplements: { type: 1 | 2; caseNumber: string }[];
};

export function createApplications(today: Date): CardApplication[] {
  return [
    {
      number: 'A2026120077',
      cards: ['Kestra Card', 'Velk Travel Card'],
      state: 3,
      createdAt: `${daysFrom(today, -1)} 16:20:05`,
      supplements: [{ type: 1, caseNumber: 'ID-40021' }],
    },
    {
      number: 'A2026120031',
      cards: ['Pirel Card'],
      state: 1,
      createdAt: `${daysFrom(today, -1)} 10:02:44`,
      supplements: [],
    },
    {
      number: 'A2025060012',
      cards: ['Solvane Card'],
      state: 2,
      createdAt: `${daysFrom(today, -320)} 11:45:00`,
      supplements: [],
    },
  ];
}
