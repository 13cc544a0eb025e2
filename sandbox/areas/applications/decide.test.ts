/*
 * Checks decide from the outside: after each decision it looks at the application's state, the
 * cards that the customer holds and the messages received. A second decision follows at once,
 * which must change nothing.
 */
import { readSandboxSettings } from '../../settings';
import { World } from '../../world/World';
import { cardsOf } from '../cards/records';
import { messagesOf } from '../messages/records';
import { decide } from './decide';
import { applicationsOf, type ChosenCard } from './records';

const everyday: ChosenCard = { productCode: 'UNP001' };
const spare: ChosenCard = { productCode: 'PIR001', isSpare: true };

// The columns are the decision, the cards applied for, the state expected and the products issued.
// A rejection with a spare ends in 2 with PIR001 alone; without one it ends in 4.
it.each([
  ['approve', [everyday, spare], 2, ['UNP001']],
  ['reject', [everyday, spare], 2, ['PIR001']],
  ['reject', [everyday], 4, []],
  ['check', [everyday, spare], 3, []],
] as const)('"%s" on %j', (decision, cards, state, issued) => {
  const world = new World(readSandboxSettings(), () => {});
  const arun = world.customers.find(({ demo }) => demo === 'arun');
  if (!arun) throw new Error('There is no demo customer without cards.');
  const application = {
    number: 'A1',
    cards: [...cards],
    state: 1 as const,
    createdAt: '2027-01-01 10:00:00',
    supplements: [],
  };
  applicationsOf(arun).push(application);
  decide(world, arun, application, decision);
  // The second word doesn't count.
  decide(world, arun, application, 'approve');
  expect(application.state).toBe(state);
  expect(cardsOf(arun).map(({ productCode }) => productCode)).toEqual(issued);
  // Other outcomes leave the chosen cards on the application, though none is issued.
  if (state === 2) expect(application.cards.map((card) => card.productCode)).toEqual(issued);
  expect(messagesOf(arun)).toHaveLength(1);
});
