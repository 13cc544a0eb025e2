import { answerOf } from '@/engine/http/readers';
import { inCents } from '@/engine/http/wireAmounts';
import type { Post } from '@/services/requests/post';
import { payNowPayment, payNowQrOrder } from './payNowCode';

const ORDER = '/velk-service-user/customer/paynowVaOrder';

/** Has a code made that tops up the account with this number. `amount` is in major units. */
export function requestAccountCode(post: Post, accountNumber: string | undefined, amount: number) {
  return post(`${ORDER}/generateVaQR`, {
    repaymentCardNo: accountNumber,
    repaymentAmount: inCents(amount),
  }).then(answerOf(payNowQrOrder));
}

/** For the top-up page; the Receive tab asks about all its codes where cards do. */
export function fetchTopUpPayment(post: Post, paynowQrId: string) {
  return post(`${ORDER}/queryPayNowVaOrder`, { paynowQrId }).then(answerOf(payNowPayment));
}
