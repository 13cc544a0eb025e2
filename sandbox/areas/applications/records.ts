import { customerRecords } from '../../world/records';
import { graceApplications } from './demoData';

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

export const applicationsOf = customerRecords((): CardApplication[] => [], {
  grace: graceApplications,
});
