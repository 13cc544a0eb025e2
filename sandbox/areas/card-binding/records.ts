import { customerRecords } from '../../world/records';
import type { Card } from '../cards/records';
import { arunUnlinkedCards, graceUnlinkedCards } from './demoData';

/** Cards that customers hold, but haven't linked to their accounts. */
export const unlinkedCardsOf = customerRecords((): Card[] => [], {
  grace: graceUnlinkedCards,
  arun: arunUnlinkedCards,
});
