import { answerOf, record, required, text } from '@/engine/http/readers';
import { givenUserInfo, UserInfoService } from '@/engine/user/UserInfoService';
import { forSameCustomer } from '@/services/requests/forSameCustomer';
import { type OtpSession, sentCode } from '@/services/requests/otpExchange';
import type { Post } from '@/services/requests/post';

const CARD = '/velk-service-user/customer/card';

const bindingCode = record({
  ...sentCode,
  sessionId: required(text),
  mobileNo: text,
  phoneCode: text,
});

/** `cardNo` is the whole number, as it stands on the card. */
export type BindingSession = OtpSession & { sessionId: string; cardNo: string };

/** Sends a code to the phone that the card is registered with. */
export async function sendBindingCode(post: Post, cardNo: string): Promise<BindingSession> {
  const sent = await post(`${CARD}/binding/sendCode`, { cardNo }).then(answerOf(bindingCode));
  return { ...sent, phoneNum: sent.mobileNo, cardNo };
}

/** Links the card to the customer. */
export function bindCard(post: Post, { sessionId, cardNo }: BindingSession, otp: string) {
  return post(`${CARD}/binding/verifyCode`, { otp, sessionId, cardNo });
}

/** Loads the customer's record, in which a first card makes them a cardholder. */
export async function renewUserInfo(post: Post): Promise<void> {
  const request = post('/velk-service-auth/userInfo/update').then(answerOf(givenUserInfo));
  UserInfoService.getInstance().saveUserInfo(await forSameCustomer(request));
}

const activationStatus = record({ activationCode: text, cardStatus: text });
const CARD_WITHOUT_ACTIVATION = '8';

export async function needsActivation(post: Post, cardNo: string): Promise<boolean> {
  const { activationCode, cardStatus } = await post(`${CARD}/active/activationStatus`, {
    cardNo,
  }).then(answerOf(activationStatus));
  return activationCode === 'INACTIVE' && cardStatus !== CARD_WITHOUT_ACTIVATION;
}
