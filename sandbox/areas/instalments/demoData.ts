/*
 * Builds a set of past instalment orders as sample data, with every date counted back from the day
 * passed in. The fixed rows and a generated run of twelve are each turned into a full order, whose
 * plan comes from planOf.
 */
import { daysFrom, someTime } from '../../world/dates';
import { type InstalmentProduct, instalmentProducts, planOf } from './products';
import type { InstalmentOrder } from './records';

/**
 * Taken by position, so reordering the product list changes the terms of these orders without a
 * type error.
 */
const [three, six, twelve] = instalmentProducts as [
  InstalmentProduct,
  InstalmentProduct,
  InstalmentProduct,
];

type PastOrder = Pick<InstalmentOrder, 'type' | 'amount' | 'isDeclined'> & {
  product: InstalmentProduct;
  daysAgo: number;
};

const pastOrders: PastOrder[] = [
  { type: 'AR', amount: 899_00, product: six, daysAgo: 75 },
  { type: 'AS', amount: 1_204_37, product: twelve, daysAgo: 130 },
  { type: 'AR', amount: 3_450_00, product: twelve, daysAgo: 150, isDeclined: true },
  // Enough of them for a second page.
  ...Array.from(
    { length: 12 },
    (_, index): PastOrder => ({
      type: index % 3 === 0 ? 'AS' : 'AR',
      amount: 320_00 + index * 41_35,
      product: index % 2 === 0 ? three : six,
      daysAgo: 290 + index * 45,
    }),
  ),
];

/** One order of every state but the first, which new ones are in. */
export function graceOrders(today: Date): InstalmentOrder[] {
  // Ids fall as the orders get older, from PT26000900 down, below the PT26001000 where placeOrder
  // starts.
  return pastOrders.map(({ product, daysAgo, ...order }, index) => ({
    ...order,
    id: `PT${26_000_900 - index}`,
    cardId: 5001,
    plan: planOf(product, order.amount),
    appliedAt: `${daysFrom(today, -daysAgo)} ${someTime(index)}`,
  }));
}
