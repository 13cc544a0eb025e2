/*
 * Creates the orders of the two gateways. Both requests take the same receiver and turn an amount
 * in major units into cents; the card goes before the account when both are given. The answers
 * must hold an order number, which the next step towards the payment page needs.
 */
import { answerOf, record, required, text } from '@/engine/http/readers';
import { amountInCents, inCents } from '@/engine/http/wireAmounts';
import { type CreditCardRecord, issuedNumberOf } from '@/engine/store/records/cardRecords';
import type { Currency } from '@/engine/store/records/currency';
import type { Post } from '@/services/requests/post';

/** What a gateway's order pays into: the account with this number, or the card. */
export type GatewayReceiver = {
  currency: Currency;
  accountNumber: string | undefined;
  card: Pick<CreditCardRecord, 'cardNo' | 'cardProductName'> | undefined;
};

/**
 * The given name stands in only where there is no card, or a card without a product name.
 */
const receiverFields = ({ currency, accountNumber, card }: GatewayReceiver, name: string) => ({
  repaymentCardNo: card ? issuedNumberOf(card) : accountNumber,
  cardProductName: card?.cardProductName ?? name,
  currencyCode: currency,
});

/**
 * Only the number is required. Amounts arrive in cents and are read into major units, so 6142
 * becomes 61.42.
 */
const fomoPayOrder = record({
  orderNo: required(text),
  transactionTime: text,
  repaymentDisplayCardNo: text,
  totalAmountExchange: amountInCents,
  repaymentAmount: amountInCents,
  repaymentFee: amountInCents,
  feeAmount: amountInCents,
});

/**
 * The body is built before post is called, so a card that has no issued number yet makes the
 * promise reject with nothing sent.
 */
export async function createFomoPayOrder(post: Post, receiver: GatewayReceiver, amount: number) {
  return post('/velk-service-user/fomoPay/order/create/v2', {
    ...receiverFields(receiver, 'Fomopay VA'),
    subject: 'Brevan Fomo Pay Repayment',
    orderCategory: receiver.card ? undefined : 'VA_RECHARGE',
    repaymentAmount: inCents(amount),
  }).then(answerOf(fomoPayOrder));
}

const tripleAOrder = record({ orderNo: required(text) });

/** Gives the order's number. */
export async function createTripleAOrder(post: Post, receiver: GatewayReceiver, amount: number) {
  // Unlike the other gateway's order, this one names a category for cards too.
  const { orderNo } = await post('/velk-virtual-account/triplea/order/create', {
    ...receiverFields(receiver, 'Triple-A VA'),
    subject: 'Triple-A to velk cards app',
    orderCategory: receiver.card ? 'CREDIT_REPAYMENT' : 'VA_RECHARGE',
    repaymentAmount: inCents(amount),
  }).then(answerOf(tripleAOrder));
  return orderNo;
}
