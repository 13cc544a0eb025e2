import { answerOf } from '@/engine/http/readers';
import type { Post } from '@/services/requests/post';
import { vaTransaction } from './offers/transactions';

/** The transaction that an order of the card gateway has become. */
export function fetchGatewayOrder(post: Post, orderNo: string) {
  const path = '/velk-virtual-account/virtualAccount/fomoPay/query';
  return post(path, { orderNo }, { params: { orderNo } }).then(answerOf(vaTransaction));
}
