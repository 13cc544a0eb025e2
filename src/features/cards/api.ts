import { answerOf, listOf, number, type Read, record, required, text } from '@/engine/http/readers';
import {
  type StatementPeriodRecord,
  statementPeriod,
  statementTransaction,
} from '@/engine/store/records/cardRecords';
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
