import { Refusal } from '../../wire/answerCodes';
import { timeOf } from '../../world/dates';
import type { SignedInCall } from '../Area';
import { type Card, cardsOf, findCardByReference } from '../cards/records';
import { type CardTransaction, sumOf } from '../cards/transactions';
import { billLines, findSingleLine } from './eligible';
import { type InstalmentProduct, instalmentProducts, planOf } from './products';
import { type InstalmentOrder, instalmentsOf } from './records';

/** What somebody asks to split: the purchases of a statement, or a single one. */
export type InstalmentRequest = {
  type: InstalmentOrder['type'];
  card: Card;
  lines: CardTransaction[];
};

export const accountOf = (card: Card) => `A${card.id}`;

/** The last statement of the account that the request names, for the amount that it names. */
export function readBillRequest(call: SignedInCall): InstalmentRequest {
  const { customer, fields, now } = call;
  const account = fields.text('accountManagementId');
  const card = cardsOf(customer).find((own) => accountOf(own) === account) ?? refuseOutdated();
  return confirmed({ type: 'AS', card, lines: billLines(customer, card, now) }, call);
}

/** The purchase that the request names. */
export function readSingleRequest(call: SignedInCall): InstalmentRequest {
  const { customer, fields, now } = call;
  const card = findCardByReference(customer, fields.text('cardNumber'));
  if (fields.text('accountManagementId') !== accountOf(card)) refuseOutdated();
  const line = findSingleLine(customer, card, fields.number('originTransactionId'), now);
  return confirmed({ type: 'AR', card, lines: [line] }, call);
}

/** Nothing is split but what the customer has seen, to the cent. */
function confirmed(request: InstalmentRequest, { fields }: SignedInCall): InstalmentRequest {
  const currency = fields.optionalText('installCcy') ?? fields.text('billingCurrencyCode');
  const isSeen = fields.cents('installAmount') === sumOf(request.lines);
  return isSeen && currency === request.card.currency ? request : refuseOutdated();
}

export function readProduct({ fields }: SignedInCall): InstalmentProduct {
  const code = fields.text('productCode');
  return instalmentProducts.find((product) => product.code === code) ?? refuseOutdated();
}

/** Takes the lines out of the statement that they stand in, or would have come to stand in. */
export function placeOrder(request: InstalmentRequest, call: SignedInCall) {
  const { world, customer, fields, now } = call;
  const product = readProduct(call);
  if (fields.number('term') !== product.term) refuseOutdated();
  const instalments = instalmentsOf(customer);
  world.codes.check(instalments.codeSession ?? '', fields.text('opt'));

  const { type, card, lines } = request;
  const order: InstalmentOrder = {
    id: `PT${26_001_000 + instalments.orders.length}`,
    cardId: card.id,
    type,
    amount: sumOf(lines),
    plan: planOf(product, sumOf(lines)),
    appliedAt: timeOf(now),
  };
  for (const line of lines) line.instalmentOrder = order.id;
  instalments.orders.unshift(order);
  return order;
}

export function refuseOutdated(): never {
  throw new Refusal(10040070, {
    en: 'The instalment offer has changed. Please try again.',
    zh: '分期方案已变更，请重试。',
  });
}
