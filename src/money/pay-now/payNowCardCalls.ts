/*
 * Has PayNow codes for card repayments made and asks how their payment stands. The `paynowQrId` in
 * the first call's answer is what the second one takes, and both answers go through the readers of
 * `payNowCode`.
 */
import { answerOf } from '@/engine/http/readers';
import { inCents } from '@/engine/http/wireAmounts';
import { type CreditCardRecord, issuedNumberOf } from '@/engine/store/records/cardRecords';
import type { Post } from '@/services/requests/post';
import { payNowPayment, payNowQrOrder } from './payNowCode';

/** Has a code made that repays a card. `amount` is in major units of the card's currency. */
export async function requestCardCode(post: Post, card: CreditCardRecord, amount: number) {
  return post('/velk-service-user/customer/paynowOrder/generateQR', {
    cardProductName: card.cardProductName,
    repaymentCardNo: issuedNumberOf(card),
    repaymentDisplayCardNo: card.dispalyCardNo2,
    loyaltyNo: card.loyalNo,
    repaymentAmount: inCents(amount),
    stmtDueDate: card.paymentDueDate,
    stmtMinAmtDue: card.totalDueAmount,
  }).then(answerOf(payNowQrOrder));
}

/**
 * Only '0' and '2' count as an end; the `paymentStatus` is undefined while the payment is open.
 */
export function fetchCodePayment(post: Post, paynowQrId: string) {
  return post('/velk-service-user/customer/paynowOrder/queryPayNowOrder', { paynowQrId }).then(
    answerOf(payNowPayment),
  );
}
