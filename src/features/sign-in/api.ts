/*
 * Posts the requests for signing in, registering and resetting a password, and passes most answers
 * through a reader that also gives them their type. A password sign-in may take two rounds: the
 * first answer can ask for a code, and its sessionId then goes back with the typed code.
 * Registration and reset share the calls of phoneProof, whose check yields the credentials that
 * the closing request carries.
 */
import {
  answerOf,
  bit,
  oneOf,
  type Read,
  type Reader,
  record,
  required,
  text,
} from '@/engine/http/readers';
import { currency } from '@/engine/store/records/currency';
import { userFields } from '@/engine/user/UserInfoService';
import { withPlusAreaCode } from '@/forms/form/withPlusAreaCode';
import { sentCode } from '@/services/requests/otpExchange';
import {
  type CheckCredentials,
  checkPhoneCode,
  type PhoneValues,
} from '@/services/requests/phoneCheck';
import type { Post } from '@/services/requests/post';

/** What the server tells about the customer who has just signed in. */
const loginFields = { ...userFields, defaultCurrency: currency, multiCurrencyFlag: bit };
/**
 * Here the token is marked as required, which it isn't in biometricSecret.
 */
const loginAnswer = record({ ...loginFields, token: required(text) });

export type LoginAnswer = Read<typeof loginAnswer>;

export type PasswordValues = PhoneValues & { password: string };

/** The sign-in that a code by text message was sent for, and the code once it was typed. */
export type CodeStep = { sessionId?: string; otpPrefix?: string; registerCode?: string };

const codeStep = record({
  isNeedSMSOTP: required(oneOf(1)),
  sessionId: required(text),
  otpPrefix: text,
});

/**
 * The flag tells the two apart: once isNeedSMSOTP is known to be 1, TypeScript offers sessionId,
 * and otherwise token.
 */
type PasswordLoginAnswer = (LoginAnswer & { isNeedSMSOTP?: undefined }) | Read<typeof codeStep>;

/**
 * Reads the value twice, first for the flag alone and then in full. A flag of 1 picks codeStep,
 * while an answer without it goes to loginAnswer, so neither shape is held to the other's required
 * fields.
 */
const passwordLogin: Reader<PasswordLoginAnswer | undefined> = (value) =>
  record({ isNeedSMSOTP: oneOf(1) })(value)?.isNeedSMSOTP ? codeStep(value) : loginAnswer(value);

/**
 * Serves both rounds, as the fields of CodeStep are optional: the first call leaves them out, the
 * second adds them.
 */
export function loginByPassword(post: Post, values: PasswordValues & CodeStep) {
  const path = '/velk-service-auth/login/password';
  return post(path, withPlus(values)).then(answerOf(passwordLogin));
}

/**
 * Shared, so that the secret is requested and used under the same authType.
 */
const BIOMETRIC = { authType: 'FACE_ID' };

export function loginBySecret(post: Post, secretToken: string) {
  const path = '/velk-service-auth/login/withoutSecret';
  return post(path, { ...BIOMETRIC, secretToken }).then(answerOf(loginAnswer));
}

/**
 * Neither token is marked as required, so callers have to handle a missing one.
 */
const biometricSecret = record({ ...loginFields, token: text, secretToken: text });

export type BiometricSecretAnswer = Read<typeof biometricSecret>;

/** Asks for a new secret that signs in, and for a login that knows of it. */
export function requestBiometricSecret(post: Post) {
  return post('/velk-service-auth/no-password/sign', BIOMETRIC).then(answerOf(biometricSecret));
}

export type CaptchaValues = PhoneValues & { captcha: string };

export type CodeCheck = CaptchaValues & { sessionId?: string; registerCode: string };

/**
 * The sessionId read here is what CodeCheck can hand back with the typed code.
 */
const sentPhoneCode = record({ ...sentCode, sessionId: text });

type PhoneProof = {
  /** Resolves with the picture itself. */
  fetchCaptcha: (post: Post, phone: PhoneValues) => Promise<string>;
  sendCode: (post: Post, values: CaptchaValues) => Promise<Read<typeof sentPhoneCode>>;
  checkCode: (post: Post, values: CodeCheck) => Promise<CheckCredentials | undefined>;
};

/** The calls that prove a phone number, alike for a new customer and a forgotten password. */
function phoneProof(path: string, checkedFields: (values: CodeCheck) => PhoneValues): PhoneProof {
  return {
    fetchCaptcha: (post, phone) =>
      post(`${path}/captcha/img`, withPlus(phone)).then(answerOf(text)),
    sendCode: (post, values) =>
      post(`${path}/verificationCode/phone`, withPlus(values)).then(answerOf(sentPhoneCode)),
    // Fields are picked before the area code is adapted, so checkedFields sees the values as the
    // caller gave them.
    checkCode: (post, values) =>
      checkPhoneCode(post, `${path}/verificationCode/phone/check`, withPlus(checkedFields(values))),
  };
}

/**
 * Leaves the captcha out of the code check, whereas the password reset sends it along.
 */
export const registrationProof = phoneProof(
  '/velk-service-auth/register',
  ({ captcha, ...values }) => values,
);
export const passwordResetProof = phoneProof('/velk-service-auth/password', (values) => values);

export type RegistrationParams = PhoneValues & { checkCredentials: CheckCredentials };

/**
 * The area code goes out as given, since withPlus isn't applied here.
 */
export function register(post: Post, values: RegistrationParams & { password: string }) {
  return post('/velk-service-auth/register', values).then(answerOf(loginAnswer));
}

export type PasswordResetParams = RegistrationParams & { captcha: string };

export function resetPassword(post: Post, values: PasswordResetParams & { newPassword: string }) {
  // No reader is applied, so callers get whatever post resolves with.
  return post('/velk-service-auth/password/reset', values);
}

/**
 * Returns a copy, so the caller's values keep their own area code. The new one stands after the
 * spread because the later key wins.
 */
function withPlus<Values extends PhoneValues>(values: Values): Values {
  return { ...values, areaCode: withPlusAreaCode(values.areaCode) };
}
