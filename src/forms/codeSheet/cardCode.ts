import type { OtpSession } from '@/services/requests/otpExchange';
import type { Post } from '@/services/requests/post';

type SentCardCode = {
  otp?: string;
  mobileNo?: string;
  resendIntervalSeconds?: number;
  extendMap?: { SESSION_ID?: string };
};

export type CardCodeSession = OtpSession & { sessionId: string };

/** Sends a code to the phone that the card is registered with. */
export async function sendCardCode(post: Post, cardNo: string): Promise<CardCodeSession> {
  const path = '/velk-service-user/customer/sms/managerRovuvOtp';
  const sent = await post<SentCardCode>(path, { cardNo1: cardNo, decryptFlag: true });
  const { otp = '', mobileNo = '', resendIntervalSeconds, extendMap } = sent;
  if (!extendMap) throw new Error('The code was sent without a session');
  return {
    otpPrefix: otp,
    phoneNum: mobileNo,
    resendIntervalSeconds,
    sessionId: extendMap.SESSION_ID ?? '',
  };
}

/** Rejects with the server's refusal. */
export function verifyCardCode(post: Post, otp: string, otpSessionId: string) {
  return post('/velk-service-user/customer/sms/managerRovuvVerfiyOtp', { otp, otpSessionId });
}
