/*
 * Checks the sign and the choice between the two amounts, one case per rule.
 */
import { bookedAmount } from './TransactionRow';

// The two token cases differ in creditedAmount: 99.5 is taken as it is, while 0 counts as not
// given and yields the amount of 100. For channel '2' the credited 99 is ignored.
it.each([
  ['a repayment takes money away', { transactionChannel: '1', amount: 100 }, -100],
  [
    'so does a transfer to another account',
    { transactionChannel: '6', transactionCode: 'VAM01', amount: 42 },
    -42,
  ],
  [
    'and what left by a channel that this version doesn’t know',
    { transactionChannel: '11', transactionCode: 'VAM01', amount: 75 },
    -75,
  ],
  [
    'but not one that came in',
    { transactionChannel: '6', transactionCode: 'VAM02', amount: 42 },
    42,
  ],
  [
    'tokens count for what was posted',
    { transactionChannel: '5', amount: 100, creditedAmount: 99.5 },
    99.5,
  ],
  ['or for their amount', { transactionChannel: '9', amount: 100, creditedAmount: 0 }, 100],
  [
    'other top-ups bring what was sent',
    { transactionChannel: '2', amount: 100, creditedAmount: 99 },
    100,
  ],
])('%s', (_case, transaction, amount) => {
  expect(bookedAmount(transaction)).toBe(amount);
});
