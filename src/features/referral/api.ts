import type { Post } from '@/services/requests/post';

/** The code can be paid with, so it needs an amount. */
const QR_AMOUNT = '203';

/** The address of a picture of the code that pays into this account. */
export async function fetchReferralQr(
  post: Post,
  repaymentCardNo: string | undefined,
): Promise<string | undefined> {
  const path = '/velk-service-user/customer/paynowVaOrder/generateVaQR';
  const { imageUrl } = await post<{ imageUrl?: string }>(path, {
    repaymentCardNo,
    repaymentAmount: QR_AMOUNT,
  });
  return imageUrl;
}
