import { answerOf, record, required, text } from '@/engine/http/readers';
import { type OtpSession, sentCode } from '@/services/requests/otpExchange';
import type { Post } from '@/services/requests/post';

const sentCardCode = record({
  ...sentCode,
  /** The letters before the code. */
  otp: text,
  mobileNo: text,
  extendMap: required(record({ SESSION_ID: required(text) })),
});

export type CardCodeSession = OtpSession & { sessionId: string };

/** Sends a code to the phone that the card is registered with. */
export async function sendCardCode(post: Post, cardNo: string): Promise<CardCodeSession> {
  const path = '/velk-service-user/customer/sms/managerRovuvOtp';
  const sent = await post(path, { cardNo1: cardNo, decryptFlag: true }).then(
    answerOf(sentCardCode),
  );
  const { otp = '', mobileNo = '', resendIntervalSeconds, extendMap } = sent;
  return {
    otpPrefix: otp,
    phoneNum: mobileNo,
    resendIntervalSeconds,
    sessionId: extendMap.SESSION_ID,
  };
}

/** Rejects with the server's refusal. */
export function verifyCardCode(post: Post, otp: string, otpSessionId: string) {
  return post('/velk-service-user/customer/sms/managerRovuvVerfiyOtp', { otp, otpSessionId });
}
