import { answerOf, record, required, text } from '@/engine/http/readers';
import { createTurns } from '@/services/requests/createTurns';
import { type OtpSession, sentCode } from '@/services/requests/otpExchange';
import type { PayPwdCipher } from '@/services/requests/payPassword';
import {
  type CheckCredentials,
  checkPhoneCode,
  type PhoneValues,
} from '@/services/requests/phoneCheck';
import type { Post } from '@/services/requests/post';

const sentLoginCode = record({
  ...sentCode,
  areaCode: required(text),
  phoneNumber: required(text),
  sessionId: required(text),
});

export type LoginCodeSession = OtpSession & PhoneValues & { sessionId: string };

/** Sends the code that comes before a change of the login password. */
export async function sendLoginPasswordCode(post: Post): Promise<LoginCodeSession> {
  const path = '/velk-service-auth/password/verificationCode/phone/loggedInStatus';
  const session = await post(path, { verifyType: 'CHANGE_PASSWORD' }).then(answerOf(sentLoginCode));
  return { ...session, phoneCode: session.areaCode, phoneNum: session.phoneNumber };
}

export function checkLoginPasswordCode(
  post: Post,
  { areaCode, phoneNumber, sessionId }: LoginCodeSession,
  registerCode: string,
) {
  const path = '/velk-service-auth/password/verificationCode/phone/check';
  const check = { areaCode, phoneNumber, registerCode, sessionId };
  return checkPhoneCode(post, path, check);
}

type LoginPasswordChange = {
  oldPassword: string;
  newPassword: string;
  checkCredentials: CheckCredentials;
};

export function updateLoginPassword(post: Post, change: LoginPasswordChange) {
  return post('/velk-service-auth/password/update', change);
}

/** What the customer knows of the identity document on file. */
export type IdentityProof = { idType: 'I' | 'P'; idNumber: string; birthDate: string };

export function checkIdentity(post: Post, proof: IdentityProof) {
  return post('/velk-service-transaction/publics/certificate/check', proof);
}

const ALL_BIOMETRICS = { authType: 'ALL' };

const biometricPay = record({ token: text });

/** Nobody waits for one on its page. */
const switchOffs = createTurns();

/**
 * Proves the password and gives the token that pays in place of it. A switch-off that is still on its
 * way comes first, or it would end the new token.
 */
export async function signBiometricPay(post: Post, cipher: PayPwdCipher) {
  await switchOffs.end();
  const path = '/velk-service-transaction/biology/noPassword/pay';
  return post(path, { ...ALL_BIOMETRICS, ...cipher }).then(answerOf(biometricPay));
}

/** Never rejects: the request tells of a failure. */
export function endBiometricPay(post: Post): Promise<unknown> {
  const path = '/velk-service-transaction/biology/noPassword/unPay';
  return switchOffs.take(() => post(path, ALL_BIOMETRICS)).catch(() => {});
}

const PAY_PASSWORD = '/velk-service-transaction/setting/pay/password';

export function provePayPassword(post: Post, cipher: PayPwdCipher) {
  return post(`${PAY_PASSWORD}/check`, cipher);
}

const sentPayCode = record({ ...sentCode, mobileNo: text, areaCode: text });

export async function sendPayPasswordCode(
  post: Post,
  otpTag: 'PASSWORD' | 'CERTIFICATE',
): Promise<OtpSession> {
  const path = '/velk-service-transaction/publics/send/otp';
  const sent = await post(path, { otpTag }).then(answerOf(sentPayCode));
  return { ...sent, phoneNum: sent.mobileNo, phoneCode: sent.areaCode };
}

/** The code of a text message, with the letters that stood before it. */
export type TypedCode = { otp: string; otpPrefix?: string };

export function setPayPassword(post: Post, cipher: PayPwdCipher, code: TypedCode) {
  return post(PAY_PASSWORD, { ...cipher, ...code, token: '' });
}

/** What allows a new payment password. */
export type PayPasswordWarrant =
  | { updateType: 'PASSWORD'; current: PayPwdCipher }
  | ({ updateType: 'CERTIFICATE' } & TypedCode & IdentityProof)
  | { updateType: 'BIOLOGY'; token: string };

export function changePayPassword(post: Post, next: PayPwdCipher, warrant: PayPasswordWarrant) {
  return post(`${PAY_PASSWORD}/update`, {
    ...warrantFields(warrant),
    newPayPasswordV2: next.payPasswordV2,
    newKeyId: next.keyId,
  });
}

function warrantFields(warrant: PayPasswordWarrant): object {
  switch (warrant.updateType) {
    case 'PASSWORD': {
      const { updateType, current } = warrant;
      return { updateType, oldPayPasswordV2: current.payPasswordV2, oldKeyId: current.keyId };
    }
    case 'CERTIFICATE':
      return { ...warrant, token: '' };
    case 'BIOLOGY':
      return { ...warrant, oldPayPasswordV2: '', oldKeyId: '' };
  }
}
