/*
 * Sends the repayment requests through the post that the caller hands in and reads each answer
 * through a record of named fields, so that screens work with typed values instead of raw JSON.
 * One call pays from the account, one prices an amount in US dollars, and two look up an order
 * that already exists. Nothing is kept between calls; the order number links a lookup to its
 * order.
 */
import { answerOf, dataOf, number, type Read, record, required, text } from '@/engine/http/readers';
import { amount, inCents, inMajorUnits } from '@/engine/http/wireAmounts';
import {
  type CreditCardRecord,
  currencyOf,
  issuedNumberOf,
} from '@/engine/store/records/cardRecords';
import type { ServerAmount } from '@/engine/store/records/currency';
import { queryFomoPayOrder } from '@/money/gatewayCalls';
import type { Post } from '@/services/requests/post';

export const REPAYMENT_STATE = { done: 2, failed: 3 } as const;

const accountRepayment = record({
  processingState: number,
  txnRefId: text,
  repaymentDisplayCardNo: text,
  createTime: text,
});

export type AccountRepayment = Read<typeof accountRepayment>;

/** Moves an amount in major units from the account to the card. */
export async function repayFromAccount(
  post: Post,
  card: CreditCardRecord,
  repaymentAmount: number,
) {
  // Only the repayment is converted, so 12.50 goes out as 1250 cents; the due and outstanding
  // amounts go as the card record holds them.
  return post('/velk-virtual-account/v3/virtualAccount/manualRepayment', {
    repaymentCardNo: issuedNumberOf(card),
    repaymentDisplayCardNo: card.dispalyCardNo2,
    repaymentAmount: inCents(repaymentAmount),
    stmtDueDate: card.paymentDueDate,
    stmtMinAmtDue: card.totalDueAmount,
    repaymentCardInfoId: card.customerCardInfoId,
    outStandingAmt: card.outStandingAmt,
    currency: currencyOf(card),
  }).then(answerOf(accountRepayment));
}

/**
 * Gateway is derived from these keys, so a path added here also widens what convertToUsd accepts.
 */
const CONVERSIONS = {
  fomopay: '/velk-service-user/fomoPay/convertCurrency',
  triplea: '/velk-virtual-account/triplea/order/convertCurrency',
} as const;

export type Gateway = keyof typeof CONVERSIONS;

const conversion = record({ exchangeAmount: required(amount) });

/** What a gateway takes in US dollars for an amount in Singapore dollars. */
export async function convertToUsd(post: Post, gateway: Gateway, sum: ServerAmount) {
  // The same field name serves both ways: it carries Singapore dollars in the question and US
  // dollars in the answer.
  const question = { exchangeAmount: inMajorUnits(sum) };
  const { exchangeAmount } = await post(CONVERSIONS[gateway], question).then(answerOf(conversion));
  return exchangeAmount;
}

const fomoPayOrder = record({
  orderNumber: text,
  /** What the card is credited, in its currency. */
  amount: number,
  feeAmount: number,
  cardNumber: text,
  transactionDate: text,
});

export type FomoPayOrder = Awaited<ReturnType<typeof fetchFomoPayOrder>>;

export async function fetchFomoPayOrder(post: Post, orderNo: string) {
  const order = await queryFomoPayOrder(post, orderNo).then(answerOf(fomoPayOrder));
  // OfGatewayOrder reads orderNo and repaymentDisplayCardNo to decide whether the order opens, so
  // the server's names are mapped to those.
  return {
    orderNo: order.orderNumber,
    repaymentAmount: order.amount,
    feeAmount: order.feeAmount,
    repaymentDisplayCardNo: order.cardNumber,
    transactionTime: order.transactionDate,
  };
}

const tripleAOrder = record({
  repaymentAmount: amount,
  currencyCode: text,
  orderNo: text,
  repaymentDisplayCardNo: text,
  createTime: text,
});

export type TripleAOrder = Read<typeof tripleAOrder>;

export function fetchTripleAOrder(post: Post, orderNo: string) {
  // The order number goes in the body and again in the request's params.
  const path = '/velk-virtual-account/triplea/order/details';
  return post(path, { orderNo }, { params: { orderNo } }).then(dataOf(tripleAOrder));
}
