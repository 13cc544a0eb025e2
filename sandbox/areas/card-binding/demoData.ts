import { everydayCard } from '../cards/demoData';
import type { Card } from '../cards/records';

/** Held already, and in use. */
export const graceUnlinkedCards = (): Card[] => [
  { ...everydayCard, id: 5009, number: '6250940000007717' },
];

/** The first card of a customer, who has yet to activate it. */
export const arunUnlinkedCards = (): Card[] => [
  { ...everydayCard, id: 5201, number: '6250940000004094', virtualActivateFlag: 1 },
];
