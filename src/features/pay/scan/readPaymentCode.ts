import {
  answerOf,
  number,
  openRecord,
  type Read,
  record,
  required,
  text,
} from '@/engine/http/readers';
import { amount, amountInCents } from '@/engine/http/wireAmounts';
import { decodeText } from '@/engine/utilities/decodeText';
import type { Post } from '@/services/requests/post';
import { PAY_TYPE, type QRData } from '../qrData';

/** Pages of the card network get all of it, also what isn't named here. */
const paymentCode = openRecord({
  payType: required(number),
  personalPayType: number,
  accountName: text,
  amount: amountInCents,
  amountYuan: amount,
  currency: text,
  fixedAmountFlag: number,
  txnId: text,
  payOrderInfo: text,
  merchantNo: text,
  orderNo: text,
  installmentPeriod: number,
  installmentDetail: record({ 1: number, 2: number }),
  frontendUrl: text,
  headerEx: text,
  userAuthCode: text,
});

type PaymentCode = Read<typeof paymentCode>;

/** Has the server read a scanned text. Its refusals are the caller's to show. */
export function readPaymentCode(post: Post, qrcodeCode: string): Promise<PaymentCode> {
  const path = '/velk-service-user/receipt/qrcode/message/get';
  return post(path, { qrcodeCode }).then(answerOf(paymentCode));
}

/** The code as everything that follows reads it: with its amount in major units, whatever its kind. */
export function toQRData(code: PaymentCode): QRData {
  const { payType, amountYuan } = code;
  const isNetworkCode = payType === PAY_TYPE.unionPay || payType === PAY_TYPE.unionPayPage;
  return { ...code, amount: (isNetworkCode ? number(amountYuan) : code.amount) ?? 0 };
}

/**
 * What the scanner opens for a code whose payment starts on the card network's own page: that page,
 * which hands the payment back; undefined for all others.
 */
export function frontPageOf({ qrcodeCode, ...code }: PaymentCode & { qrcodeCode: string }) {
  const { payType, frontendUrl } = code;
  if (payType !== PAY_TYPE.unionPayPage || !frontendUrl) return undefined;
  return {
    provider: 'unionpay',
    url: frontendUrl,
    extraObj: {
      ...code,
      txnAmt: readFrontPageValue(frontendUrl, 'txnAmt'),
      accountName: readFrontPageValue(frontendUrl, 'name'),
      qrcodeCode,
    },
  } as const;
}

/** Only what lies between the first "?" and the next counts as the page's query. '' when absent. */
function readFrontPageValue(url: string, key: string): string {
  const [, query = ''] = url.split('?');
  const pairs = query.split('&').map((pair) => pair.split('='));
  const [, value = ''] = pairs.find(([name]) => name === key) ?? [];
  return decodeText(value);
}
