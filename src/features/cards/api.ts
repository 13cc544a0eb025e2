import { answerOf, listOf, number, type Read, record, required, text } from '@/engine/http/readers';
import {
  type StatementPeriodRecord,
  statementPeriod,
  statementTransaction,
} from '@/engine/store/records/cardRecords';
import { sentCode } from '@/services/requests/otpExchange';
import { type CheckCredentials, readCredentials } from '@/services/requests/phoneCheck';
import type { Post } from '@/services/requests/post';

const CARD = '/velk-service-user/customer/card';

/** The newest first. */
export function fetchStatementPeriods(
  post: Post,
  customerCardInfoId: number,
): Promise<StatementPeriodRecord[]> {
  const path = `${CARD}/credit/bill/queryListBy24Period`;
  return post(path, { customerCardInfoId }).then(answerOf(listOf(statementPeriod)));
}

/** What the codes that protect a card's details are for. */
const TO_SEE_DETAILS = { verificationType: 'QUERY_CVV' } as const;

const detailsCode = record({ ...sentCode, sessionId: required(text) });

/** Sends a code to the customer's phone, without which no card's details are shown. */
export function sendDetailsCode(post: Post): Promise<Read<typeof detailsCode>> {
  const path = '/velk-service-user/customer/sms/sendOtp';
  return post(path, TO_SEE_DETAILS).then(answerOf(detailsCode));
}

/** Nothing when the server gave no proof, without which it shows nothing. */
export function verifyDetailsCode(
  post: Post,
  sessionId: string | undefined,
  otpCode: string,
): Promise<CheckCredentials | undefined> {
  const path = '/velk-service-user/customer/sms/verifyOtp';
  return post(path, { sessionId, otpCode, ...TO_SEE_DETAILS }).then(readCredentials);
}

const revealedCardInfo = record({
  /** The whole number. */
  cardNo: required(text),
  /** "MM/YY". */
  displayExpireDate: text,
  displayCvv: text,
});

export type RevealedCardInfo = Read<typeof revealedCardInfo>;

export function fetchCardDetails(
  post: Post,
  card: { cardNumber?: string; customerCardInfoId?: number },
  checkCredentials: CheckCredentials,
): Promise<RevealedCardInfo> {
  return post(`${CARD}/collect/viewCardInfoCvv2`, {
    ...card,
    ...TO_SEE_DETAILS,
    checkCredentials,
  }).then(answerOf(revealedCardInfo));
}

const transactionPage = record({
  data: required(listOf(statementTransaction)),
  pageInfo: required(record({ pages: number })),
  /** Its date is the day on which the running period began. */
  extraInfo: record({ statementDate: text }),
});

export type TransactionPage = Read<typeof transactionPage>;

/** Pages are numbered from 1. */
export type PageRequest = { pageNum: number; pageSize: number };

/** What a card's next statement will show. */
export function fetchUnbilledTransactions(
  post: Post,
  customerCardInfoId: number,
  page: PageRequest,
): Promise<TransactionPage> {
  const path = `${CARD}/credit/unbill/queryDetailListByPager`;
  return post(path, { customerCardInfoId, ...page }).then(answerOf(transactionPage));
}

export function fetchBilledTransactions(
  post: Post,
  { customerCreditCardBillInfoId }: StatementPeriodRecord,
  page: PageRequest,
): Promise<TransactionPage> {
  const path = `${CARD}/credit/bill/queryDetailListByPager`;
  return post(path, { customerCreditCardBillInfoId, ...page }).then(answerOf(transactionPage));
}
