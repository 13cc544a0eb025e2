import type { Currency } from '@/engine/store/records/currency';
import type { UserInfo } from '@/engine/user/UserInfoService';
import { withPlusAreaCode } from '@/forms/form/withPlusAreaCode';
import type { OtpSession } from '@/services/requests/otpExchange';
import {
  type CheckCredentials,
  checkPhoneCode,
  type PhoneValues,
} from '@/services/requests/phoneCheck';
import type { Post } from '@/services/requests/post';

/** What the server tells about the customer who has just signed in. */
export type LoginAnswer = UserInfo & {
  token?: string | null;
  defaultCurrency?: Currency;
  multiCurrencyFlag?: number;
};

export type PasswordValues = PhoneValues & { password: string };

/** The sign-in that a code by text message was sent for, and the code once it was typed. */
export type CodeStep = { sessionId?: string; otpPrefix?: string; registerCode?: string };

export type PasswordLoginAnswer =
  | (LoginAnswer & { isNeedSMSOTP?: undefined })
  | { isNeedSMSOTP: 1; sessionId: string; otpPrefix: string };

export function loginByPassword(post: Post, values: PasswordValues & CodeStep) {
  return post<PasswordLoginAnswer>('/velk-service-auth/login/password', withPlus(values));
}

const BIOMETRIC = { authType: 'FACE_ID' };

export function loginBySecret(post: Post, secretToken: string) {
  return post<LoginAnswer>('/velk-service-auth/login/withoutSecret', { ...BIOMETRIC, secretToken });
}

export type BiometricSecretAnswer = LoginAnswer & { secretToken?: string | null };

/** Asks for a new secret that signs in, and for a login that knows of it. */
export function requestBiometricSecret(post: Post) {
  return post<BiometricSecretAnswer>('/velk-service-auth/no-password/sign', BIOMETRIC);
}

export type CaptchaValues = PhoneValues & { captcha: string };

export type CodeCheck = CaptchaValues & { sessionId?: string; registerCode: string };

type PhoneProof = {
  /** Resolves with the picture itself. */
  fetchCaptcha: (post: Post, phone: PhoneValues) => Promise<string>;
  sendCode: (post: Post, values: CaptchaValues) => Promise<OtpSession & { sessionId?: string }>;
  checkCode: (post: Post, values: CodeCheck) => Promise<CheckCredentials | undefined>;
};

/** The calls that prove a phone number, alike for a new customer and a forgotten password. */
function phoneProof(path: string, checkedFields: (values: CodeCheck) => PhoneValues): PhoneProof {
  return {
    fetchCaptcha: (post, phone) => post(`${path}/captcha/img`, withPlus(phone)),
    sendCode: (post, values) => post(`${path}/verificationCode/phone`, withPlus(values)),
    checkCode: (post, values) => checkPhoneCode(post, path, withPlus(checkedFields(values))),
  };
}

export const registrationProof = phoneProof(
  '/velk-service-auth/register',
  ({ captcha, ...values }) => values,
);
export const passwordResetProof = phoneProof('/velk-service-auth/password', (values) => values);

export type RegistrationParams = PhoneValues & { checkCredentials: CheckCredentials };

export function register(post: Post, values: RegistrationParams & { password: string }) {
  return post<LoginAnswer>('/velk-service-auth/register', values);
}

export type PasswordResetParams = RegistrationParams & { captcha: string };

export function resetPassword(post: Post, values: PasswordResetParams & { newPassword: string }) {
  return post('/velk-service-auth/password/reset', values);
}

function withPlus<Values extends PhoneValues>(values: Values): Values {
  return { ...values, areaCode: withPlusAreaCode(values.areaCode) };
}
