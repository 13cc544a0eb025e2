/*
 * Fetches the details of one UnionPay transaction and translates its response code into a text and
 * colour for the customer. The record describes the answer's fields and also yields their type, so
 * the two can't drift apart.
 */
import type { ColorToken } from '@/design/colors';
import { dataOf, listOf, type Read, record, text, textOrNumber } from '@/engine/http/readers';
import { amount } from '@/engine/http/wireAmounts';
import type { MessageKey } from '@/i18n/locales';
import type { Post } from '@/services/requests/post';

const unionPayTransDetails = record({
  txnId: text,
  merchantName: text,
  amount,
  /** Of all amounts but the one that the card is charged with. */
  currency: text,
  originalAmount: amount,
  qrcVoucherNo: text,
  discountTotalAmt: amount,
  discountDetails: listOf(record({ discountNote: text })),
  cdhldrBillAmt: amount,
  cdhldrBillCurrency: text,
  cdhldrBillConvRate: textOrNumber,
  responseCode: text,
  transactionChannel: text,
  transactionType: text,
  transactionTime: text,
});

export type UnionPayTransDetails = Read<typeof unionPayTransDetails>;

/**
 * The answer's data goes through the record above, so callers get the typed fields and not the raw
 * response.
 */
export function fetchTransactionDetails(post: Post, txnId: string) {
  const path = '/velk-service-transaction/unionpay/trans/details';
  return post(path, { txnId }).then(dataOf(unionPayTransDetails));
}

type Status = { text: MessageKey; color: ColorToken };

const pending: Status = { text: 'remitto_detail_payment_I', color: 'text-warning' };
const failed: Status = { text: 'remitto_detail_payment_F', color: 'text-error' };

/**
 * Several codes share one status: INIT, CDCVMING and CDCVMPASS all read as pending. A transaction
 * without a code counts as INIT and is pending too, whereas an unlisted code finds nothing and
 * callers must handle undefined.
 */
const statuses = new Map<string, Status>([
  ['INIT', pending],
  ['CDCVMING', pending],
  ['CDCVMPASS', pending],
  ['APPROVED', { text: 'remitto_detail_payment_S', color: 'text-success' }],
  ['CANCELLED', failed],
  ['REJECTED', failed],
  ['REFUNDED', { text: 'remitto_detail_refund_S', color: 'text-error' }],
]);

/** What a response code says to the customer; nothing for codes that the application doesn't know. */
export const statusOf = (responseCode = 'INIT') => statuses.get(responseCode);
