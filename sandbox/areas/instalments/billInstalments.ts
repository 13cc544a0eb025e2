/*
 * Runs for one card when its statement closes and goes through all the customer's instalment
 * orders. An order takes part if a line on this card carries its id and one of its instalments is
 * posted on the closing day.
 */
import type { Customer } from '../../world/Customer';
import type { World } from '../../world/World';
import { chargeFee } from '../cards/payments';
import type { Card } from '../cards/records';
import { addTransaction, transactionsOn } from '../cards/transactions';
import { datesOf, momentOf } from './describeOrders';
import { instalmentsOf } from './records';

/** Puts the instalments that are due next on the statement that closes. They were owed already. */
export function billInstalments(
  world: World,
  customer: Customer,
  card: Card,
  closedOn: string,
): void {
  for (const order of instalmentsOf(customer).orders) {
    const isOpen = transactionsOn(customer, card).some((line) => line.instalmentOrder === order.id);
    const instalment = order.plan.find(
      (each) => datesOf(card, momentOf(order), each).postedOn === closedOn,
    );
    if (!isOpen || !instalment) continue;
    const { principal, fee } = instalment;
    const dates = { madeAt: `${closedOn} 23:58:00`, postedOn: closedOn };
    // The two lines cancel out: an instalment of 100_00 books 100_00 and -100_00, so the debt
    // stays the same. Only the negative one carries the order's id.
    const line = { ...dates, kind: 'instalment', merchant: 'Partivo' } as const;
    addTransaction(world, customer, card, { ...line, amount: principal });
    addTransaction(world, customer, card, {
      ...line,
      amount: -principal,
      instalmentOrder: order.id,
    });
    // Unlike the principal, the fee is a new charge with nothing against it. An instalment without
    // a fee gets no line.
    if (fee > 0)
      chargeFee(world, customer, card, { ...dates, merchant: 'Partivo Fee', amount: fee });
  }
}
