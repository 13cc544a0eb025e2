import { payMerchant } from './areas/cards/payments';
import { cardsOf, usedOn } from './areas/cards/records';
import { dueOf, statementsOf } from './areas/cards/statements';
import { messagesOf } from './areas/messages/records';
import { findBookErrors } from './books';
import { letTimePass } from './letTimePass';
import { readSandboxSettings } from './settings';
import { World } from './world/World';

it('closes a statement with the cash rebate of its purchases', () => {
  const world = new World(readSandboxSettings(), () => {});
  const [grace] = world.customers;
  const card = grace && cardsOf(grace).find(({ id }) => id === 5005);
  if (!grace || !card) throw new Error('The demo customer has no such card.');
  card.rewards = 'CASHBACK';
  payMerchant(world, grace, card, { merchant: 'Kopi', amount: 60_50 });
  letTimePass(world, 31 * 24);

  expect(statementsOf(grace, card, world.now())).toMatchObject([{ opening: 0, closing: 59_89 }]);
  expect(dueOf(grace, card, world.now()).statement).toBe(59_89);
  expect(usedOn(grace, card)).toBe(59_89);
  expect(messagesOf(grace).map(({ text }) => text.en)).toContainEqual(
    expect.stringMatching(/^Please pay S\$ 59\.89 for your Velk Online Card ending in 3381 by /),
  );
  expect(findBookErrors(world)).toEqual([]);
});
