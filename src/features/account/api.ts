import { answerOf, listAnswerOf, listOf, record } from '@/engine/http/readers';
import { tradeChannel } from '@/engine/store/records/accountRecords';
import type { Currency } from '@/engine/store/records/currency';
import { queryFomoPayOrder } from '@/money/gatewayCalls';
import type { Post } from '@/services/requests/post';
import { vaTransaction } from './history/transactions';

const VIRTUAL_ACCOUNT = '/velk-virtual-account';

/** The transaction that an order of the card gateway has become. */
export function fetchGatewayOrder(post: Post, orderNo: string) {
  return queryFomoPayOrder(post, orderNo).then(answerOf(vaTransaction));
}

export type TransactionQuery = {
  currency: Currency;
  /** From 1. */
  pageNum: number;
  pageSize: number;
  /** Days as "YYYY-MM-DD", both empty for any time. */
  startTime?: string;
  endTime?: string;
  queries?: readonly TransactionFilter[];
};

export type TransactionFilter = 'PENDING' | 'LOMARY' | 'ORMINT';

const transactionPage = record({ data: listOf(vaTransaction) });

/** A page of the movements on the account of a currency, the newest first. */
export async function fetchTransactions(post: Post, query: TransactionQuery) {
  const path = `${VIRTUAL_ACCOUNT}/v3/virtualAccount/transactions`;
  const params = { pageNum: query.pageNum };
  return (await post(path, query, { params }).then(answerOf(transactionPage))).data;
}

/** The card then spends the account's balance on top of its own limit. */
export function linkCreditCard(post: Post, cardNumber: string, currency: Currency) {
  const path = `${VIRTUAL_ACCOUNT}/v3/virtualAccount/bindCreditCard`;
  return post(path, { cardNumber, currency });
}

/** How PayNow stands now, for top-ups; nothing when it isn't offered. */
export async function fetchPayNowChannel(post: Post) {
  const path = `${VIRTUAL_ACCOUNT}/tradeChannel/queryTradeChannel`;
  const [channel] = await post(path, { channelType: 2, channelNo: 2 }).then(
    listAnswerOf(tradeChannel),
  );
  return channel;
}
