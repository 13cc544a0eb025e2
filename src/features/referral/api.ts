import { answerOf, record, required, text } from '@/engine/http/readers';
import type { Post } from '@/services/requests/post';

/** The code can be paid with, so it needs an amount. */
const QR_AMOUNT = '203';

const generatedQr = record({ imageUrl: required(text) });

/** The address of a picture of the code that pays into this account. */
export async function fetchReferralQr(
  post: Post,
  repaymentCardNo: string | undefined,
): Promise<string> {
  const path = '/velk-service-user/customer/paynowVaOrder/generateVaQR';
  const order = { repaymentCardNo, repaymentAmount: QR_AMOUNT };
  const { imageUrl } = await post(path, order).then(answerOf(generatedQr));
  return imageUrl;
}
