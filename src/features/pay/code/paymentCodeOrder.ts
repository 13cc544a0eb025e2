import { answerOf, flag, type Read, record, required, text } from '@/engine/http/readers';
import { amount } from '@/engine/http/wireAmounts';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { BIOLOGY_ID } from '@/services/requests/payPassword';
import type { Post } from '@/services/requests/post';
import type { PaymentProof } from '../verification/paymentProof';

const trimmedText = (value: unknown) => text(value)?.trim();

/** What is told of an order that was asked about needn't name it again. */
const paymentCodeOrder = (askedAbout?: string) =>
  record({
    txnId: required((value) => text(value) ?? askedAbout),
    /** What terminals outside Mainland China scan. */
    emvCpqrcPayload: text,
    /** What those in Mainland China scan. */
    barcodeCpqrcPayload: text,
    processState: text,
    merchantName: trimmedText,
    trxAmt: amount,
    trxCurrency: text,
    paymentTime: text,
  });

/** A code that merchants scan, and the order that comes to stand behind it. */
export type PaymentCodeOrder = Read<ReturnType<typeof paymentCodeOrder>>;

/** Where an order stands. All states that aren't named here, and none, mean that it is pending. */
export const PROCESS_STATE = {
  paid: 'S',
  /** The network wants to know that it is the cardholder who pays. */
  toVerify: 'CD',
} as const;

export const isPaid = ({ processState }: PaymentCodeOrder) => processState === PROCESS_STATE.paid;

export const hasFailed = ({ processState = '' }: PaymentCodeOrder) =>
  ['C', 'F'].includes(processState);

/** Whether the code can't be paid with any more, and wasn't. */
export const hasEnded = (order: PaymentCodeOrder) =>
  hasFailed(order) || ['QF', 'T'].includes(order.processState ?? '');

/** The card that pays. */
export type PayingCard = Pick<CreditCardRecord, 'cardNo' | 'customerCardInfoId'>;

const payerOf = ({ cardNo, customerCardInfoId }: PayingCard) => ({
  payerAccountNo: cardNo,
  customerCardInfoId,
});

/** Makes a new code or, with an order's number, tells how that order stands. */
export function fetchPaymentCode(post: Post, card: PayingCard, txnId?: string) {
  const path = '/velk-service-transaction/unionpay/create/qrcode';
  return post(path, { ...payerOf(card), txnId }).then(answerOf(paymentCodeOrder(txnId)));
}

/** Tells the network that the cardholder pays, or that they have called the payment off. */
export function confirmOrder(
  post: Post,
  txnId: string,
  card: PayingCard,
  { cipher, token }: PaymentProof,
  cvmResult: 'P' | 'F',
) {
  return post('/velk-service-transaction/unionpay/password/confirm', {
    cvmResult,
    txnId,
    ...cipher,
    token,
    authType: cipher.payPasswordV2 ? 'PASSWORD' : BIOLOGY_ID,
    ...payerOf(card),
  }).then(answerOf(record({ transactionFlag: flag })));
}
