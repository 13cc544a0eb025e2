/*
 * Turns the cash earned in one closed billing period into a rebate line on the card, and passes
 * the same negative amount to payOutside for the issuer. The period is found by its closing day
 * among those that periodRewards works out.
 */
import type { Customer } from '../../world/Customer';
import { ISSUER, payOutside } from '../../world/outside';
import type { World } from '../../world/World';
import type { Card } from '../cards/records';
import { addTransaction } from '../cards/transactions';
import { cashIn, periodRewards } from './programmes';
import { membershipOf } from './records';

/** Brings the cash that a period has earned back to the card, on the statement that closes it. */
export function creditRebate(world: World, customer: Customer, card: Card, closedOn: string): void {
  const membership = membershipOf(customer, card);
  const rewards = membership ? periodRewards(customer, card, membership, world.now()) : [];
  // The statement must already count as closed at world.now(); otherwise no reward matches and
  // nothing is posted.
  const reward = rewards.find((each) => each.closedOn === closedOn);
  const amount = reward ? cashIn(reward) : 0;
  // Covers cards without rewards, periods without earnings, and programmes that pay no cash, such
  // as MILES.
  if (amount === 0) return;
  // The kind 'rebate' is not spending to isSpending, so the rebate earns no reward itself.
  addTransaction(world, customer, card, {
    kind: 'rebate',
    merchant: 'Cash Rebate',
    amount: -amount,
    madeAt: `${closedOn} 23:59:00`,
    postedOn: closedOn,
  });
  payOutside(world, ISSUER, -amount, card.currency);
}
