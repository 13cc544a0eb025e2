import Decimal from 'decimal.js';
import { answerOf, number, type Read, record, required, text } from '@/engine/http/readers';
import { amount, inCents, inMajorUnits } from '@/engine/http/wireAmounts';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import type { ServerAmount } from '@/engine/store/records/currency';
import type { GatewayFee } from '@/engine/store/slices/repaymentSlice';
import type { Post } from '@/services/requests/post';
import { currencyOf } from './repaymentRules';

const gatewayFee = record({ fee: required(number), feeMinium: required(number) });

/** The fee of the card gateway, in percent. */
export async function fetchGatewayFee(post: Post): Promise<GatewayFee> {
  const { fee, feeMinium } = await post('/velk-service-user/fomoPay/fee').then(
    answerOf(gatewayFee),
  );
  return { fee: new Decimal(fee).times(100).toNumber(), feeMinium };
}

export const REPAYMENT_STATE = { done: 2, failed: 3 } as const;

const accountRepayment = record({
  processingState: number,
  txnRefId: text,
  repaymentDisplayCardNo: text,
  createTime: text,
});

export type AccountRepayment = Read<typeof accountRepayment>;

/** Moves an amount in major units from the account to the card. */
export function repayFromAccount(post: Post, card: CreditCardRecord, repaymentAmount: number) {
  return post('/velk-virtual-account/v3/virtualAccount/manualRepayment', {
    repaymentCardNo: card.cardNo,
    repaymentDisplayCardNo: card.dispalyCardNo2,
    repaymentAmount: inCents(repaymentAmount),
    stmtDueDate: card.paymentDueDate,
    stmtMinAmtDue: card.totalDueAmount,
    repaymentCardInfoId: card.customerCardInfoId,
    outStandingAmt: card.outStandingAmt,
    currency: currencyOf(card),
  }).then(answerOf(accountRepayment));
}

const CONVERSIONS = {
  fomopay: '/velk-service-user/fomoPay/convertCurrency',
  triplea: '/velk-virtual-account/triplea/order/convertCurrency',
} as const;

export type Gateway = keyof typeof CONVERSIONS;

const conversion = record({ exchangeAmount: required(amount) });

/** What a gateway takes in US dollars for an amount in Singapore dollars. */
export async function convertToUsd(post: Post, gateway: Gateway, sum: ServerAmount) {
  const question = { exchangeAmount: inMajorUnits(sum) };
  const { exchangeAmount } = await post(CONVERSIONS[gateway], question).then(answerOf(conversion));
  return exchangeAmount;
}

const hostedPage = record({ hostedUrl: required(text) });

/** Gives the address of the page on which the order is paid with tokens. */
export async function submitTripleAOrder(post: Post, orderNo: string): Promise<string> {
  const path = '/velk-virtual-account/triplea/order/submit';
  const { hostedUrl } = await post(path, { orderNo }).then(answerOf(hostedPage));
  return hostedUrl;
}

const tripleAOrder = record({
  repaymentAmount: amount,
  currencyCode: text,
  orderNo: text,
  repaymentDisplayCardNo: text,
  createTime: text,
});

export function fetchTripleAOrder(post: Post, orderNo: string) {
  const path = '/velk-virtual-account/triplea/order/details';
  return post(path, { orderNo }, { params: { orderNo } }).then(answerOf(tripleAOrder));
}
