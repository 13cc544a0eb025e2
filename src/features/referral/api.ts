import { appStore } from '@/engine/store/appStore';
import type { Post } from '@/services/requests/post';

/** The code can be paid with, so it needs an amount. */
const QR_AMOUNT = '203';

/** The address of a picture of the code. */
export async function fetchReferralQr(post: Post): Promise<string | undefined> {
  const { user, global } = appStore.getState();
  const path = '/velk-service-user/customer/paynowVaOrder/generateVaQR';
  const { imageUrl } = await post<{ imageUrl?: string }>(path, {
    repaymentCardNo: user.VACardInfo[global.defaultCurrency]?.cardNumber,
    repaymentAmount: QR_AMOUNT,
  });
  return imageUrl;
}
