/*
 * Plays a merchant's till: it lists the payment codes still waiting, and charges or cancels the
 * order behind one. Each request gathers the orders of all customers anew and pairs each with its
 * customer, since cards are looked up per customer. Changes are made on the order itself, and the
 * answer then tells its `end`, or null while it is open.
 */
import { findCardById, nameWithHolder } from '../areas/cards/records';
import {
  type CodeOrder,
  codeOrdersOf,
  endOrder,
  isWaiting,
  settleOrder,
} from '../areas/payment-codes/records';
import type { Customer } from '../world/Customer';
import type { World } from '../world/World';
import { type Exchange, readJson, sendJson, sendStatus } from './respond';

type Shown = { customer: Customer; order: CodeOrder };

/** The till of a merchant, whose scanner sees every payment code that a demo customer shows. */
export async function answerCashier(exchange: Exchange, world: World): Promise<void> {
  const { request, url } = exchange;
  const [, , subject, txnId, step] = url.pathname.split('/');
  const orders = world.customers.flatMap((customer) =>
    codeOrdersOf(customer).map((order): Shown => ({ customer, order })),
  );
  if (subject === 'codes') {
    const waiting = orders.filter(({ order }) => isWaiting(order, world.now()));
    return sendJson(exchange, waiting.map(describeCode));
  }
  const shown = orders.find(({ order }) => order.txnId === txnId);
  if (!shown) return sendStatus(exchange, 404);
  if (request.method === 'POST') {
    const content = await readJson(request);
    if (step === 'cancel') cancel(shown, world.now());
    else if (!charge(world, shown, content)) return sendStatus(exchange, 400);
  }
  sendJson(exchange, { txnId, end: shown.order.end ?? null });
}

function describeCode({ customer, order }: Shown) {
  const card = findCardById(customer, order.cardId);
  return { txnId: order.txnId, name: nameWithHolder(customer, card), currency: card.currency };
}

function charge(
  world: World,
  { customer, order }: Shown,
  { amount, asksForProof }: Record<string, unknown>,
): boolean {
  // The till sends major units: 12.5 becomes 1250 cents. Rounding removes the float error of the
  // product. Text that is no number gives NaN, which the negated comparison below refuses along
  // with zero and negative amounts.
  const cents = Math.round(Number(amount) * 100);
  if (!(cents > 0) || !isWaiting(order, world.now())) return false;
  const { currency } = findCardById(customer, order.cardId);
  order.charge = { merchant: 'Harbour Kopi', amount: cents, currency };
  order.needsProof = asksForProof === true;
  // With proof asked for, the order keeps its charge but stays unsettled here; otherwise it is
  // settled at once.
  if (!order.needsProof) settleOrder(world, customer, order);
  return true;
}

function cancel({ order }: Shown, now: Date): void {
  // An order that has ended keeps its end, so cancelling late or twice changes nothing.
  if (!order.end) endOrder(order, 'cancelled', now);
}
