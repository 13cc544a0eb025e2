import { answerOf, required, text } from '@/engine/http/readers';
import type { Post } from '@/services/requests/post';

/** Submits an order whose page has taken the card's details; gives the address of the next page. */
export function submitFomoPayOrder(
  post: Post,
  orderNo: string,
  transactionOptions: unknown = {},
): Promise<string> {
  // It comes out of the address of a page, which may have written anything there.
  const path = `/velk-service-user/fomoPay/order/submit/v2?orderNo=${encodeURIComponent(orderNo)}`;
  return post(path, { transactionOptions }).then(answerOf(required(text)));
}
