import { accountsOf, bookOnAccount } from './areas/account/records';
import { payMerchant } from './areas/cards/payments';
import { cardsOf } from './areas/cards/records';
import { addTransaction } from './areas/cards/transactions';
import { findBookErrors } from './books';
import { readSandboxSettings } from './settings';
import { World } from './world/World';

function openWorld() {
  const world = new World(readSandboxSettings(), () => {});
  const [grace] = world.customers;
  const [card] = grace ? cardsOf(grace) : [];
  if (!grace || !card) throw new Error('There is no demo customer with a card.');
  return { world, grace, card };
}

it('balances at the start, and after a payment that arrived', () => {
  const { world, grace, card } = openWorld();
  expect(findBookErrors(world)).toEqual([]);
  payMerchant(world, grace, card, { merchant: 'Kopi', amount: 4_30 });
  expect(findBookErrors(world)).toEqual([]);
});

it('misses a cent that a card has paid and nobody has got', () => {
  const { world, grace, card } = openWorld();
  addTransaction(world, grace, card, { merchant: 'Kopi', amount: 1 });
  expect(findBookErrors(world)).toEqual([
    'Since the start the customers have lost S$ 0.01, not S$ 0.00.',
  ]);
});

it('misses a movement that the list of the account shows the other way', () => {
  const { world, grace } = openWorld();
  bookOnAccount(world, grace, 'SGD', -5_00, { channel: '2' });
  const [error] = findBookErrors(world);
  expect(error).toBe("Grace Tan's account has S$ 5,315.75, not S$ 5,325.75.");
  expect(accountsOf(grace).SGD?.balance).toBe(5_315_75);
});
