import { randomInt } from 'node:crypto';
import type { Customer } from '../../world/Customer';
import { millisecondsAfter, timeOf } from '../../world/dates';
import { orderNumber } from '../../world/orderNumber';
import { customerRecords } from '../../world/records';
import type { World } from '../../world/World';
import { type Card, findCardById } from '../cards/records';
import { settle } from '../pay/settle';
import { gracePastOrder } from './demoData';

const LIFETIME_MS = 60_000;

/** How an order ends. Until then it waits for a merchant, or for the cardholder's proof. */
export type OrderEnd = 'paid' | 'failed' | 'cancelled' | 'replaced';

/** A code that a merchant can scan, and what they then charge. */
export type CodeOrder = {
  txnId: string;
  cardId: number;
  /** The digits of the bar code. */
  digits: string;
  expiresAt: Date;
  /** In cents. */
  charge?: { merchant: string; amount: number; currency: string };
  /** The network wants to know that it is the cardholder who pays. */
  needsProof?: boolean;
  /** The network takes a moment to deal with a proof. Until then it says what it said before. */
  dealtWithAt?: Date;
  end?: OrderEnd;
  /** "YYYY-MM-DD HH:mm:ss" */
  endedAt?: string;
  /** What only payments abroad have. */
  details?: Record<string, unknown>;
};

/** The newest first. */
export const codeOrdersOf = customerRecords((): CodeOrder[] => [], { grace: gracePastOrder });

/** Nobody can scan a code any more once the customer looks at another. */
export function makeCode(customer: Customer, card: Card, now: Date): CodeOrder {
  for (const order of codeOrdersOf(customer)) {
    if (!order.charge) order.end ??= 'replaced';
  }
  const order: CodeOrder = {
    txnId: orderNumber('UP', now),
    cardId: card.id,
    digits: `62${String(randomInt(10 ** 8)).padStart(8, '0')}${String(randomInt(10 ** 9)).padStart(9, '0')}`,
    expiresAt: millisecondsAfter(now, LIFETIME_MS),
  };
  codeOrdersOf(customer).unshift(order);
  return order;
}

export const isWaiting = ({ charge, end, expiresAt }: CodeOrder, now: Date) =>
  !charge && !end && now < expiresAt;

export function endOrder(order: CodeOrder, end: OrderEnd, now: Date): void {
  order.end = end;
  order.endedAt = timeOf(now);
}

/** Charges the card, if it can pay that much. */
export function settleOrder(world: World, customer: Customer, order: CodeOrder): void {
  const { txnId, charge, end } = order;
  if (!charge || end) return;
  const { merchant: payee, amount, currency } = charge;
  const card = findCardById(customer, order.cardId);
  const now = world.now();
  const { transactionFlag } = settle(
    { world, customer, language: 'en', now },
    { code: { text: txnId, payType: 3, payee, currency }, payer: { kind: 'card', card }, amount },
  );
  endOrder(order, transactionFlag && card.blockFlag === 1 ? 'paid' : 'failed', now);
}
