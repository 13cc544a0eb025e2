/*
 * Tests that the book check stays silent while every movement has its other side, and speaks up
 * when one is missing. Each test opens its own world, changes it through the same functions as the
 * calls or by editing a record, and reads the errors. Amounts are in cents, so 4_30 is S$ 4.30.
 */
import { accountsOf, bookOnAccount } from './areas/account/records';
import { payMerchant } from './areas/cards/payments';
import { availableCredit, type Card, cardsOf, postedOn } from './areas/cards/records';
import { addTransaction } from './areas/cards/transactions';
import { type Loan, loansOf } from './areas/loans/records';
import { findBookErrors } from './books';
import { readSandboxSettings } from './settings';
import { payOutside } from './world/outside';
import { World } from './world/World';

/**
 * Throwing here narrows the types for the tests, and tells missing demo data from a failed
 * expectation.
 */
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

// addTransaction books the debt alone. The customer is worth one cent less, while the payments to
// outsiders still sum to zero.
it('misses a cent that a card has paid and nobody has got', () => {
  const { world, grace, card } = openWorld();
  addTransaction(world, grace, card, { merchant: 'Kopi', amount: 1 });
  expect(findBookErrors(world)).toEqual([
    'Since the start the customers have lost S$ 0.01, not S$ 0.00.',
  ]);
});

// The balance falls from 5,320.75 to 5,315.75, but channel 2 counts as money coming in, so the
// list adds up to 5,325.75. Only the first error is looked at, as account errors come before those
// of the whole.
it('misses a movement that the list of the account shows the other way', () => {
  const { world, grace } = openWorld();
  bookOnAccount(world, grace, 'SGD', -5_00, { channel: '2' });
  const [error] = findBookErrors(world);
  expect(error).toBe("Grace Tan's account has S$ 5,315.75, not S$ 5,325.75.");
  expect(accountsOf(grace).SGD?.balance).toBe(5_315_75);
});

it('withholds what a card needs once the balance has it, and lets the card alone use it', () => {
  const { world, grace } = openWorld();
  const card = cardsOf(grace).find(
    ({ productType, currency }) => productType === 4 && currency === 'USD',
  );
  const held = () => [accountsOf(grace).USD?.balance, accountsOf(grace).USD?.withheld];
  // Books both sides of a transfer: what the account gains, the other bank loses. Without the
  // second line the whole would no longer add up.
  const move = (cents: number) => {
    bookOnAccount(world, grace, 'USD', cents, { channel: cents > 0 ? '2' : '3' });
    payOutside(world, 'Another bank', -cents, 'USD');
  };
  expect(held()).toEqual([75_20, 0]);
  // 75.20 and 124.80 make 200.00, enough for the full reserve of 100.00 to be withheld.
  move(124_80);
  expect(held()).toEqual([200_00, 100_00]);
  // 160.00 is more than the 100.00 left free, so the card reaches into the withheld part. Of the
  // remaining 40.00 all is withheld, until the next deposit restores the full 100.00.
  payMerchant(world, grace, card as Card, { merchant: 'Kopi', amount: 160_00 });
  expect(held()).toEqual([40_00, 40_00]);
  move(80_00);
  expect(held()).toEqual([120_00, 100_00]);
  expect(findBookErrors(world)).toEqual([]);
});

it('lends from the credit line, and owes for what merchants have handed in', () => {
  const { world, grace, card } = openWorld();
  const [loan] = loansOf(grace);
  const before = availableCredit(grace, 'SGD');
  // A copy of an existing loan with no term settled, so its whole 600.00 counts against the credit
  // line.
  loansOf(grace).unshift({ ...(loan as Loan), terms: 6, settledTerms: 0, amount: 600_00 });
  expect(availableCredit(grace, 'SGD')).toBe(before - 600_00);

  const posted = postedOn(grace, card);
  payMerchant(world, grace, card, { merchant: 'Kopi', amount: 4_30 });
  // A fresh payment lowers the available credit at once, by 4.30 on top of the 600.00, but isn't
  // posted yet.
  expect([postedOn(grace, card), availableCredit(grace, 'SGD')]).toEqual([posted, before - 604_30]);
  // Spending the original credit once more leaves 604.30 below zero. The loan terms of 532.47 are
  // allowed on top, which leaves 71.83.
  payMerchant(world, grace, card, { merchant: 'Kopi', amount: before });
  // The three terms of a loan, S$ 532.47, may stand above the limit.
  expect(findBookErrors(world)).toEqual(['Grace Tan owes S$ 71.83 more than their limit.']);
});
