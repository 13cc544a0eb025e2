/*
 * Moves the clock of a sandbox world by whole months and checks what a card's statements then ask
 * for. Each test starts from its own world with one purchase, lets time pass, and compares the
 * closing amounts, the sum due and the used limit, all in cents. The books are checked as well
 * wherever statements close.
 */
import { askForApproval, endOf } from './areas/approvals/records';
import { payMerchant } from './areas/cards/payments';
import { cardsOf, usedOn } from './areas/cards/records';
import { dueOf, statementsOf } from './areas/cards/statements';
import { transactionsOn } from './areas/cards/transactions';
import { instalmentProducts, planOf } from './areas/instalments/products';
import { instalmentsOf } from './areas/instalments/records';
import { messagesOf } from './areas/messages/records';
import { canBePaid, makePayNowCode } from './areas/paynow/records';
import { findBookErrors } from './books';
import { letTimePass } from './letTimePass';
import { readSandboxSettings } from './settings';
import { timeOf } from './world/dates';
import { World } from './world/World';

/**
 * The hours of 31 days, 744, so no calendar month is longer than one step.
 */
const MONTH = 31 * 24;

/** A card that was never used before. */
function buyOnce(amount: number) {
  const world = new World(readSandboxSettings(), () => {});
  const [grace] = world.customers;
  const card = grace && cardsOf(grace).find(({ id }) => id === 5005);
  if (!grace || !card) throw new Error('The demo customer has no such card.');
  // The kind of rewards decides what a statement credits, so it is set before the purchase and the
  // expected sums rest on it.
  card.rewards = 'CASHBACK';
  payMerchant(world, grace, card, { merchant: 'Kopi', amount });
  // A function, as the statements must be read anew after each step in time.
  const closings = () => statementsOf(grace, card, world.now()).map(({ closing }) => closing);
  return { world, grace, card, closings };
}

it('closes a statement with the cash rebate of its purchases', () => {
  const { world, grace, card, closings } = buyOnce(60_50);
  letTimePass(world, MONTH);
  // The purchase of 60.50 less a rebate of 0.61, which is 1% (0.605) rounded to a whole cent.
  expect(closings()).toEqual([59_89]);
  expect(dueOf(grace, card, world.now()).statement).toBe(59_89);
  expect(usedOn(grace, card)).toBe(59_89);
  expect(messagesOf(grace).map(({ text }) => text.en)).toContainEqual(
    expect.stringMatching(/^Please pay S\$ 59\.89 for your Velk Online Card ending in 3381 by /),
  );
  expect(findBookErrors(world)).toEqual([]);
});

it('asks for one instalment after the other, and for the fee once', () => {
  const { world, grace, card, closings } = buyOnce(100_00);
  const [product] = instalmentProducts;
  const [purchase] = transactionsOn(grace, card);
  if (!product || !purchase) throw new Error('There is nothing to pay in instalments.');
  // The purchase carries the id of the order that is added next; that id links the two.
  purchase.instalmentOrder = 'PT1';
  instalmentsOf(grace).orders.push({
    id: 'PT1',
    cardId: card.id,
    type: 'AR',
    amount: 100_00,
    plan: planOf(product, 100_00),
    appliedAt: timeOf(world.now()),
  });
  // Nothing is repaid, so the statements add up. The price is split into 33.34, 33.33 and 33.33,
  // and the first month alone has 1.50 on top: 34.84, 68.17, 101.50. The fourth month adds
  // nothing.
  for (const closing of [34_84, 68_17, 101_50, 101_50]) {
    letTimePass(world, MONTH);
    expect(closings()[0]).toBe(closing);
    // The whole price counts against the limit from the first month on, though only a part of it
    // was billed.
    expect(usedOn(grace, card)).toBe(101_50);
    expect(findBookErrors(world)).toEqual([]);
  }
});

it('gives later payments their usual time', () => {
  const { world, grace, card } = buyOnce(60_50);
  // The world's clock is moved first, so the payments below start a month later and must count
  // their time from there.
  letTimePass(world, MONTH);
  const purchase = { merchant: 'Kopi', country: 'SG', amount: 5_00, currency: 'SGD' } as const;
  const approval = askForApproval(world, grace, card, purchase);
  const code = makePayNowCode(world, {
    amount: 5_00,
    currency: 'SGD',
    receiver: grace.username,
    number: card.number,
    onPaid: () => {},
  });
  expect(endOf(approval, world.now())).toBeUndefined();
  expect(canBePaid(code, world.now())).toBe(true);
  // One hour outlasts both the approval and the code.
  letTimePass(world, 1);
  expect(endOf(approval, world.now())).toBe('TIMEOUT');
  expect(canBePaid(code, world.now())).toBe(false);
});
