/*
 * Adds up the demo customer's movements in each currency and expects the balance that her account
 * record states, so a change to either needs the other.
 */
import { createDemoCustomers } from '../../world/demoCustomers';
import { accountsOf, type Transaction, transactionsOf } from './records';

const REPAYMENTS = ['1', '3'];

/** In cents. */
function gainOf({ state, channel, amount, details }: Transaction): number {
  if (state !== 2) return 0;
  const hasLeft = REPAYMENTS.includes(channel) || details?.transactionCode === 'VAM01';
  const { creditedAmount } = details ?? {};
  // The credited amount is text in major units and replaces the amount sent: "248.75" counts as
  // 24875 cents, not 25000. Rounding removes what floating point leaves over.
  const booked = creditedAmount ? Math.round(Number(creditedAmount) * 100) : amount;
  return hasLeft ? -booked : booked;
}

it.each(['SGD', 'USD'] as const)('the balance in %s follows from the history', (currency) => {
  const [grace] = createDemoCustomers();
  if (!grace) throw new Error('There are no demo customers.');
  const gains = transactionsOf(grace)
    .filter((transaction) => transaction.currency === currency)
    .map(gainOf);
  expect(gains.reduce((sum, gain) => sum + gain, 0)).toBe(accountsOf(grace)[currency]?.balance);
});
