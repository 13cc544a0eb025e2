import {
  answerOf,
  flag,
  listOf,
  number,
  type Read,
  record,
  required,
  text,
} from '@/engine/http/readers';
import { asNumber, inCents, inMajorUnits, amount as readAmount } from '@/engine/http/wireAmounts';
import { appStore } from '@/engine/store/appStore';
import { type CreditCardRecord, statementTransaction } from '@/engine/store/records/cardRecords';
import { creditCardSlice } from '@/engine/store/slices/creditCardSlice';
import { forSameCustomer } from '@/services/requests/forSameCustomer';
import { sentCode } from '@/services/requests/otpExchange';
import type { Post } from '@/services/requests/post';
import type { PayMethod } from './payment/payMethods';
import type { UnionPayPayload } from './payment/unionPayPayload';
import { PAY_TYPE, type QRData } from './qrData';

const payableCards = record({
  cardList: listOf(record({ customerCardInfoId: required(number) })),
});

/** Gives the ids of the cards that the payee takes. */
export async function checkPayableCards(
  post: Post,
  { currency, merchantNo, installmentPeriod, payType }: QRData,
  cards: readonly CreditCardRecord[],
): Promise<number[]> {
  const path = '/velk-service-user/remitto/transaction/qrc/card/check';
  const cardList = cards.map((card) => ({
    customerCardInfoId: card.customerCardInfoId,
    currency: card.currency,
    cardProductNo: card.cardProductNo,
    cardScheme: card.cardScheme,
  }));
  const body = { currency, merchantNo, installmentPeriod, payType, cardList };
  const answer = await post(path, body).then(answerOf(payableCards));
  return answer.cardList.map(({ customerCardInfoId }) => customerCardInfoId);
}

const transferFee = record({ feeAmount: number, totalAmount: readAmount });

/** What isn't there isn't known, and by no means free. */
export type TransferFee = Read<typeof transferFee>;

/** What a transfer to another cardholder costs with a card; undefined when it costs nothing. */
export async function fetchTransferFee(
  post: Post,
  { accountNo, customerCardInfoId }: PayMethod,
  amount: number,
): Promise<TransferFee | undefined> {
  const fee = await post('/velk-service-user/customer/remitto/payment/caculateFee', {
    accountAuthFlag: 2,
    amount: asNumber(inMajorUnits(amount)),
    payerAccountNo: accountNo,
    customerCardInfoId,
  }).then(answerOf(transferFee));
  return fee.feeAmount === 0 ? undefined : fee;
}

/** A payment by one of the issuer's own codes. */
export type ReceiptPayment = { qrcodeCode: string; amount: number; method: PayMethod };

const receiptBody = ({ qrcodeCode, amount, method }: ReceiptPayment) => ({
  qrcodeCode,
  amount: asNumber(inCents(amount)),
  cardNoEncrypt: method.accountNo,
  customerCardInfoId: method.customerCardInfoId,
});

const paymentCodeSent = record({ ...sentCode, mobile: text });

export async function sendPaymentOtp(post: Post, payment: ReceiptPayment) {
  const path = '/velk-service-user/receipt/qrcode/send/otp';
  const { mobile, ...sent } = await post(path, receiptBody(payment)).then(
    answerOf(paymentCodeSent),
  );
  return { ...sent, phoneNum: mobile };
}

const payResult = record({
  transactionFlag: flag,
  /** Why nothing was paid. */
  transactionMsg: text,
  transactionTime: text,
});

export type PayResult = Read<typeof payResult>;

/**
 * Nobody gets to see the payment of a customer who was signed in before. An answer that tells neither
 * whether anything was paid nor why not is as good as none.
 */
async function readPayResult(request: Promise<unknown>): Promise<PayResult> {
  const result = answerOf(payResult)(await forSameCustomer(request));
  if (result.transactionFlag === undefined && !result.transactionMsg) {
    throw new Error('The answer does not tell how the payment ended');
  }
  return result;
}

export function payReceipt(post: Post, payment: ReceiptPayment, otp?: string): Promise<PayResult> {
  const path = '/velk-service-user/receipt/qrcode/pay';
  return readPayResult(post(path, { ...receiptBody(payment), postscript: '', otp }));
}

export function payUnionPay(
  post: Post,
  payType: number,
  { amount, ...payload }: UnionPayPayload,
): Promise<PayResult> {
  const path =
    payType === PAY_TYPE.cardOrder
      ? '/velk-service-user/remitto/transaction/qrc/order/payment'
      : '/velk-service-transaction/unionpay/pay';
  const body = { amount: asNumber(inMajorUnits(amount)), ...payload };
  return readPayResult(post(path, body));
}

const unbilledLines = record({ data: listOf(statementTransaction) });

/** Selects the newest line of a card that isn't billed yet: the one that was just paid. */
export async function selectLatestLine(post: Post, customerCardInfoId: number): Promise<void> {
  const path = '/velk-service-user/customer/card/credit/unbill/queryDetailListByPager';
  const request = post(path, { customerCardInfoId }).then(answerOf(unbilledLines));
  const [line] = (await forSameCustomer(request)).data;
  if (line) appStore.dispatch(creditCardSlice.actions.setBillDetail(line));
}
