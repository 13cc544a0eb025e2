/*
 * Makes the calls for online approval and for binding a card, and turns whatever happens into a
 * ThreeDSCallResult instead of throwing. A request goes out through call or ask, resultOf catches
 * a rejection, readEnvelope sorts the server's code, and read applies a reader from the records to
 * successful data. Some calls then check for the one value they are made for, and turn a success
 * without it into a refusal. Calls about challenges pass through a facade that picks the mock or
 * the real back end each time.
 */
import { pastDuplicates } from '@/engine/http/pastDuplicates';
import { LOGOUT_CODES } from '@/engine/http/responseStep';
import { velkHttpClient } from '@/engine/http/velkHttpClient';
import { mayStillCome } from '@/services/requests/errorPolicy';
import type {
  Confirmation,
  PendingQuery,
  ThreeDSApi,
  ThreeDSCallResult,
  ThreeDSFailure,
} from './callResults';
import { THREEDS_CODE } from './codes';
import { getMockThreeDSApi } from './offers/mockBackEnd';
import {
  type AddCardOtpResult,
  type BiometricSignResult,
  membersOf,
  type OtpSendResult,
  toAddCardOtpResult,
  toBiometricSignResult,
  toBiometricToken,
  toChallengeDetail,
  toOtpSendResult,
  toPendingPage,
} from './records';

export const THREEDS_PATH = {
  detail: '/velk-transaction/transaction/3ds/challenge/detail',
  confirm: '/velk-transaction/transaction/3ds/challenge/confirm',
  list: '/velk-transaction/transaction/3ds/challenge/list',
  otpSend: '/velk-transaction/transaction/3ds/challenge/otp/send',
  biometricSign: '/velk-transaction/transaction/3ds/challenge/biometric/sign',
  biometricUnsign: '/velk-transaction/transaction/3ds/challenge/biometric/unsign',
  guideDecision: '/velk-transaction/transaction/3ds/biometric/guide/decision',
  guideExposure: '/velk-transaction/transaction/3ds/biometric/guide/exposure',
  enrollOtpSend: '/velk-transaction/transaction/3ds/biometric/enroll/otp/send',
  enroll: '/velk-transaction/transaction/3ds/biometric/enroll',
} as const;

export const ADD_CARD_PATH = {
  sendCode: '/velk-service-user/customer/card/binding/sendCode',
  verifyCode: '/velk-service-user/customer/card/binding/verifyCode',
} as const;

/** Asks for this device's credential along with a card's binding. */
export const ADD_CARD_THREEDS_PARAM = { needBiometricToken: true } as const;

/**
 * The real back end. Reads go through ask, which may share a request; whatever changes something
 * or sends a code goes through call, so each use makes a request of its own.
 */
export const threeDSApi: ThreeDSApi = {
  async fetchChallengeDetail(challengeId) {
    const answer = await ask(THREEDS_PATH.detail, { challengeId });
    if (!answer.ok) return answer;
    // Success with no challengeId in the data means there is no such challenge, so it becomes a
    // refusal with NOT_FOUND. Callers then handle it like the server's own code.
    return membersOf(answer.data).challengeId
      ? { ok: true, data: toChallengeDetail(answer.data, challengeId) }
      : refusal('empty detail', THREEDS_CODE.NOT_FOUND);
  },

  submitChallenge: (confirmation) => call(THREEDS_PATH.confirm, toConfirmBody(confirmation)),

  async fetchPendingList(query: PendingQuery = {}) {
    return read(await ask(THREEDS_PATH.list, query), toPendingPage);
  },

  sendOtp: (challengeId) => sendCode(THREEDS_PATH.otpSend, { challengeId }),

  signBiometric: (challenge) => fetchToken(THREEDS_PATH.biometricSign, challenge),

  unsignBiometric: () => unsignBiometric(),
};

/**
 * Holds no back end itself: each member asks presentApi anew. Code that keeps this object
 * therefore follows a scenario that is armed or ended later.
 */
const facade: ThreeDSApi = {
  fetchChallengeDetail: (challengeId) => presentApi().fetchChallengeDetail(challengeId),
  submitChallenge: (confirmation) => presentApi().submitChallenge(confirmation),
  fetchPendingList: (query) => presentApi().fetchPendingList(query),
  sendOtp: (challengeId) => presentApi().sendOtp(challengeId),
  signBiometric: (challenge) => presentApi().signBiometric(challenge),
  unsignBiometric: () => presentApi().unsignBiometric(),
};

/** The calls about challenges. Each goes to the mock back end while a scenario is armed there. */
export const getThreeDSApi = (): ThreeDSApi => facade;

const presentApi = (): ThreeDSApi => getMockThreeDSApi() ?? threeDSApi;

export function unsignBiometric(): Promise<ThreeDSCallResult> {
  return call(THREEDS_PATH.biometricUnsign, {});
}

/** Whether the home page invites the customer to approve by biometrics. */
export async function fetchGuideDecision(
  localBiometricEnrolled: boolean,
): Promise<ThreeDSCallResult<boolean>> {
  const answer = await call(THREEDS_PATH.guideDecision, { localBiometricEnrolled });
  // Anything but a literal true, such as 'true', 1 or a missing member, counts as no invitation.
  return read(answer, (data) => membersOf(data).shouldDisplay === true);
}

export function reportGuideExposure(requestId: string): Promise<ThreeDSCallResult> {
  return call(THREEDS_PATH.guideExposure, { requestId });
}

export function sendEnrollOtp(): Promise<ThreeDSCallResult<OtpSendResult>> {
  return sendCode(THREEDS_PATH.enrollOtpSend, {});
}

/** Gives the token of a new credential for this device. */
export function enrollBiometric(proof: {
  otpRef: string;
  otpCode: string;
}): Promise<ThreeDSCallResult<BiometricSignResult>> {
  return fetchToken(THREEDS_PATH.enroll, proof);
}

export async function sendAddCardOtp(cardNo: string): Promise<ThreeDSCallResult<AddCardOtpResult>> {
  const sent = read(await call(ADD_CARD_PATH.sendCode, { cardNo }), toAddCardOtpResult);
  // Without a sessionId the code can't be verified, as verifyAddCardAndEnroll has to send it back.
  // A failure passes through unchanged.
  return sent.ok && !sent.data.sessionId ? refusal('empty sessionId') : sent;
}

/** Binds the card. The token is null when the server gave no credential with it. */
export async function verifyAddCardAndEnroll(proof: {
  cardNo: string;
  sessionId: string;
  otp: string;
}): Promise<ThreeDSCallResult<{ token: string | null }>> {
  const body = { ...proof, ...ADD_CARD_THREEDS_PARAM };
  // Unlike enrollBiometric, a missing token is no refusal here: the card is bound all the same.
  return read(await call(ADD_CARD_PATH.verifyCode, body), toBiometricToken);
}

/**
 * Builds the body from the method alone, so leftover proof isn't sent along: a REJECT that still
 * holds a token and a code gives just challengeId and approved: false. A new ConfirmMethod needs a
 * case here, or the body would be undefined.
 */
export function toConfirmBody({ challengeId, method, token, otpCode, otpRef }: Confirmation) {
  switch (method) {
    case 'REJECT':
      return { challengeId, approved: false };
    case 'FINGERPRINT':
      return { challengeId, approved: true, verifyType: 'BIOMETRIC', token };
    case 'OTP':
      return { challengeId, approved: true, verifyType: 'OTP', otpCode, otpRef };
  }
}

/**
 * Shared by the codes for a challenge and for enrolment. An answer without otpRef counts as a
 * refusal, even though the server reported success.
 */
async function sendCode(path: string, body: object): Promise<ThreeDSCallResult<OtpSendResult>> {
  const sent = read(await call(path, body), toOtpSendResult);
  return sent.ok && !sent.data.otpRef ? refusal('empty otpRef') : sent;
}

/**
 * Shared by signing and enrolling, which are both pointless without a token, so a success that
 * lacks one becomes a refusal.
 */
async function fetchToken(
  path: string,
  body: object,
): Promise<ThreeDSCallResult<BiometricSignResult>> {
  const signed = read(await call(path, body), toBiometricSignResult);
  return signed.ok && !signed.data.token ? refusal('empty token') : signed;
}

const send = (path: string, body: object) => velkHttpClient.post<unknown>(path, body);

const call = (path: string, body: object) => resultOf(send(path, body));

/** For what changes nothing, and may be asked for in two places at once. */
const ask = (path: string, body: object) =>
  resultOf(
    pastDuplicates(
      () => send(path, body),
      () => true,
    ),
  );

/**
 * Every request of this module ends here, and its rejection becomes a result. A failure with a
 * numeric code is the server's judgement unless mayStillCome says the outcome is open; that one,
 * like a failure without such a code, becomes 'network'.
 */
async function resultOf(request: Promise<{ data: unknown }>): Promise<ThreeDSCallResult> {
  try {
    const { data: envelope } = await request;
    return readEnvelope(envelope);
  } catch (failure) {
    // Object() turns null or undefined into an empty object, so that taking members from it can't
    // throw inside the catch.
    const { code, message }: { code?: unknown; message?: unknown } = Object(failure);
    // The server may be at it still, or have done it when it was asked before.
    const isJudged = typeof code === 'number' && !mayStillCome(failure);
    // The failure carries code, msg and data itself, so it is read just like an envelope.
    if (isJudged) return readEnvelope(failure);
    return { ok: false, kind: 'network', msg: textOf(message) };
  }
}

function readEnvelope(envelope: unknown): ThreeDSCallResult {
  // An envelope that is null or no object at all yields undefined members, and ends as a
  // 'business' refusal without a code.
  const { code, msg, data }: { code?: unknown; msg?: unknown; data?: unknown } = Object(envelope);
  // Success is the number 0 alone; a '0' sent as text is taken for a refusal below.
  if (code === 0) return { ok: true, data };
  if (typeof code !== 'number') return { ok: false, kind: 'business', msg: textOf(msg), data };
  // NOT_LOGGED_IN is compared separately from the shared LOGOUT_CODES. So 16060620 gives 'auth',
  // while 16060610 gives 'business'.
  const endsLogin = LOGOUT_CODES.includes(code) || code === THREEDS_CODE.NOT_LOGGED_IN;
  return { ok: false, kind: endsLogin ? 'auth' : 'business', code, msg: textOf(msg), data };
}

/**
 * Runs the reader on successful data only; a failure keeps its kind, code and data.
 */
function read<Data>(
  answer: ThreeDSCallResult,
  reader: (data: unknown) => Data,
): ThreeDSCallResult<Data> {
  return answer.ok ? { ok: true, data: reader(answer.data) } : answer;
}

/** For an answer that lacks what the call is made for. */
const refusal = (msg: string, code?: number): ThreeDSFailure => ({
  ok: false,
  kind: 'business',
  code,
  msg,
});

/**
 * Keeps a msg of another type out of the result, where a text or undefined is promised.
 */
const textOf = (value: unknown) => (typeof value === 'string' ? value : undefined);
