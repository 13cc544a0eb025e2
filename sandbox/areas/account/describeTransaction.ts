/*
 * Turns a stored movement into the answer's form, with the amount in major units and the state as
 * text.
 */
import { toMajor } from '../../wire/money';
import type { Transaction } from './records';

/** As the bill of an account's movement travels. */
export function describeTransaction(transaction: Transaction) {
  // The details are spread last, so one named like a member above would replace it.
  const { orderNumber, channel, state, amount, madeAt, postedAt, details } = transaction;
  return {
    orderNumber,
    transactionChannel: channel,
    orderState: String(state),
    amount: toMajor(amount),
    transactionDate: madeAt,
    postingTime: postedAt,
    ...details,
  };
}
