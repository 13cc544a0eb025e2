/*
 * Plays the server for online approval, answering from the armed scenario and from what the
 * current run remembers. Asking for a challenge, or listing it, starts its clock; confirming it
 * may record an outcome, which later details and the list then follow. No state is kept here: it
 * lives in the run, so a reset makes the mock forget every start, outcome, wrong code and hand-off
 * at once.
 */
import type { ReasonCode } from '@/engine/store/reasonCodes';
import type { ChallengeDetail, ChallengeStatus } from '@/engine/store/records/challengeRecords';
import {
  type Confirmation,
  MAX_ATTEMPTS,
  type PendingPage,
  type PendingQuery,
  THREEDS_CODE,
  THREEDS_VERIFY_CODE,
  type ThreeDSApi,
  type ThreeDSCallResult,
  type ThreeDSFailure,
} from '@/features/three-ds/offers/mockBackEnd';
import { MOCK_OTP_OK } from './mockOtp';
import { baseDetail, historySamples, LIFETIME_MS, MOCK_PHONE } from './mockRecords';
import { getMockRun, getWaitingIds, isMockChallengeId, type MockOutcome } from './mockRun';
import type { ThreeDSMockScenario } from './scenarios';
import { getThreeDSMock, MOCK_BIOMETRIC_TOKEN } from './threeDSMock';

const ANSWER_DELAY_MS = 400;
const SHORT_LIFETIME_MS = 5000;
/**
 * In seconds, unlike the two above, because it goes out as cooldownSec.
 */
const RESEND_SECONDS = 15;

/** These have challenges that wait in the list. */
const LISTING_SCENARIOS: readonly (ThreeDSMockScenario | null)[] = [
  'pending',
  'pendingNoBio',
  'multiPending',
  'alreadyHandled',
  'realBio',
];

/**
 * Answers the calls about challenges as the armed scenario has it. What an answer says is settled when
 * the call is made, and it arrives a moment later.
 */
export const mockThreeDSApi: ThreeDSApi = {
  fetchChallengeDetail: (challengeId) => deliver(detailOf(challengeId)),
  submitChallenge: (confirmation) => deliver(confirmChallenge(confirmation)),
  fetchPendingList: (query) => deliver(success(pageOf(query))),
  sendOtp: (challengeId) => deliver(sendCode(challengeId)),
  signBiometric: () => deliver(signCredential()),
  unsignBiometric: () => deliver(success(undefined)),
};

/**
 * The answer is an argument, so it has been worked out, and its changes of state made, before the
 * wait begins. Failures are resolved as values too and don't reject the promise.
 */
function deliver<Answer>(answer: Answer): Promise<Answer> {
  return new Promise((resolve) => setTimeout(() => resolve(answer), ANSWER_DELAY_MS));
}

const success = <Data>(data: Data) => ({ ok: true, data }) as const;
/**
 * The data key is added only when there is data, so a plain refusal doesn't carry an undefined
 * one.
 */
const refusal = (code: number, msg: string, data?: object): ThreeDSFailure => ({
  ok: false,
  kind: 'business',
  code,
  msg,
  ...(data && { data }),
});
const networkFailure = (msg?: string): ThreeDSFailure => ({ ok: false, kind: 'network', msg });
const authFailure = (msg?: string): ThreeDSFailure => ({ ok: false, kind: 'auth', code: 401, msg });
const mockOff = () => refusal(-1, 'mock off');

type DetailAnswer = ThreeDSCallResult<ChallengeDetail>;

/** An answer that was given holds, whatever is armed since. */
function detailOf(challengeId: string): DetailAnswer {
  const scenario = getThreeDSMock();
  if (!scenario) return mockOff();
  if (!isMockChallengeId(challengeId)) {
    return refusal(THREEDS_CODE.NOT_FOUND, 'mock: unknown challenge');
  }
  // Fetched at each call, because a reset replaces the whole run and a kept reference would go on
  // using the old one.
  const { outcomes, firstSeen } = getMockRun();
  const outcome = outcomes.get(challengeId);
  // Under expired, for example, a challenge reads EXPIRED until an approval comes in and APPROVED
  // from then on. An outcome comes before networkErr and auth401 as well.
  if (!outcome) return detailFor[scenario](challengeId);
  // Missing when the challenge was answered before anyone asked for it; the default of baseDetail
  // then stands.
  const createTime = firstSeen.get(challengeId);
  return success(baseDetail({ challengeId, ...(createTime && { createTime }), ...outcome }));
}

type Play = (challengeId: string) => DetailAnswer;

const playTicking: Play = (challengeId) => success(tickingRecord(challengeId));
/**
 * Makes a play that ends any challenge in the same way. It doesn't touch firstSeen, so no clock
 * starts.
 */
const playEnded =
  (status: ChallengeStatus, reasonCode: ReasonCode): Play =>
  (challengeId) =>
    success(baseDetail({ challengeId, status, reasonCode }));
const playHandledElsewhere = playEnded('APPROVED', 'OTHER_DEVICE_HANDLED');

const detailFor: Record<ThreeDSMockScenario, Play> = {
  pending: playTicking,
  pendingNoBio: playTicking,
  multiPending: playTicking,
  otpOnly: playTicking,
  // Only the start is remembered, and the lifetime is that of the scenario armed now. A challenge
  // first seen under pending ten seconds ago is thus expired as soon as this one is armed.
  shortExpire: (challengeId) => success(tickingRecord(challengeId, SHORT_LIFETIME_MS)),
  // The device itself knows whether it holds a credential.
  realBio: (challengeId) => success({ ...tickingRecord(challengeId), biometricEnrolled: null }),
  // Waits like any other until a confirmation has marked the id, and then reads as approved on
  // another device.
  alreadyHandled: (challengeId) => {
    const isHandedOff = getMockRun().handedOffIds.has(challengeId);
    return isHandedOff ? playHandledElsewhere(challengeId) : playTicking(challengeId);
  },
  expired: playEnded('EXPIRED', 'TIMEOUT'),
  smsSwitched: playEnded('EXPIRED', 'SWITCHED_TO_SMS'),
  otherDevice: playHandledElsewhere,
  processing: playEnded('PROCESSING', 'OTHER_DEVICE_HANDLED'),
  networkErr: () => networkFailure('mock: network error'),
  auth401: () => authFailure('mock: session expired'),
};

/** A challenge whose time runs from the moment at which it was first asked for. */
function tickingRecord(challengeId: string, lifetime = LIFETIME_MS): ChallengeDetail {
  const { firstSeen } = getMockRun();
  const serverTime = Date.now();
  // The first request fixes the start; later ones find it and write the same value back.
  const createTime = firstSeen.get(challengeId) ?? serverTime;
  firstSeen.set(challengeId, createTime);
  const expiryTime = createTime + lifetime;
  const times = { createTime, expiryTime, serverTime };
  // The end is exclusive: with a start of 1000 and a lifetime of 5000, a request at 5999 finds the
  // challenge waiting and one at 6000 finds it expired.
  return serverTime < expiryTime
    ? baseDetail({ challengeId, ...times })
    : baseDetail({ challengeId, ...times, status: 'EXPIRED', reasonCode: 'TIMEOUT' });
}

/** The scenario has its say first: only where it lets the answer pass does that settle the challenge. */
function confirmChallenge({ challengeId, method, otpCode }: Confirmation): ThreeDSCallResult {
  const { outcomes, handedOffIds, wrongCodes } = getMockRun();
  // These cases return before anything is settled, so the challenge stays unanswered. The other
  // scenarios match no case and go on below.
  switch (getThreeDSMock()) {
    case 'auth401':
      return authFailure();
    case 'networkErr':
      return networkFailure();
    case 'alreadyHandled':
      // The detail under this scenario looks for this mark; without it the challenge would go on
      // waiting after the refusal.
      handedOffIds.add(challengeId);
      return refusal(THREEDS_CODE.ALREADY_HANDLED, 'mock: already handled');
  }

  // An entry takes the challenge off the waiting list and decides what its detail says from then
  // on.
  const settle = (outcome: MockOutcome) => outcomes.set(challengeId, outcome);
  if (method === 'REJECT') {
    settle({ status: 'REJECTED', decision: 'REJECT', reasonCode: 'USER_DENIED' });
    return success(undefined);
  }
  // A fingerprint approves outright; an entered code has to equal the mock one.
  if (method === 'FINGERPRINT' || otpCode === MOCK_OTP_OK) {
    const reasonCode = method === 'FINGERPRINT' ? 'APPROVED_FINGERPRINT' : 'APPROVED_OTP';
    settle({ status: 'APPROVED', decision: 'APPROVE', reasonCode });
    return success(undefined);
  }

  // With a limit of three, the first wrong code leaves two attempts and the second leaves one. The
  // third reaches the limit and settles the challenge instead of giving a count.
  const attempts = (wrongCodes.get(challengeId) ?? 0) + 1;
  wrongCodes.set(challengeId, attempts);
  if (attempts >= MAX_ATTEMPTS) {
    settle({ status: 'REJECTED', decision: null, reasonCode: 'VERIFY_FAILED_LIMIT' });
    return refusal(THREEDS_VERIFY_CODE.OTP_LIMIT_EXCEEDED, 'mock: otp limit');
  }
  const msg = `mock: wrong otp (${attempts}/${MAX_ATTEMPTS})`;
  const remainingAttempts = MAX_ATTEMPTS - attempts;
  return refusal(THREEDS_VERIFY_CODE.OTP_INVALID, msg, { remainingAttempts });
}

/**
 * Pages count from 1, so size 10 and page 2 start at index 10. A page past the end is empty, while
 * total still counts all the records found.
 */
function pageOf({ status, size = 10, current = 1 }: PendingQuery = {}): PendingPage {
  // The filter is needed because a challenge in the waiting list may have run out of time, and its
  // record then says EXPIRED.
  const records = status === 'PENDING' ? waitingRecords().filter(isPending) : everyRecord();
  const start = (current - 1) * size;
  return { items: records.slice(start, start + size), total: records.length };
}

const isPending = ({ status }: ChallengeDetail) => status === 'PENDING';
const everyRecord = () => (getThreeDSMock() ? [...waitingRecords(), ...historySamples()] : []);

function waitingRecords(): ChallengeDetail[] {
  const scenario = getThreeDSMock();
  // With nothing armed the scenario is null, which isn't in the list either, so nothing waits.
  if (!LISTING_SCENARIOS.includes(scenario)) return [];
  const ids = getWaitingIds({ withSiblings: scenario === 'multiPending' });
  // Listing starts the clock of a challenge that nobody has asked for yet, and its detail then
  // counts from the same start.
  return ids.map((id) => tickingRecord(id));
}

function sendCode(challengeId: string) {
  const scenario = getThreeDSMock();
  if (!scenario) return mockOff();
  if (scenario === 'networkErr') return networkFailure();
  // The time sets apart the references of codes sent for one challenge at different moments.
  const otpRef = `mock-otp-${challengeId}-${Date.now()}`;
  return success({ otpRef, phoneMask: MOCK_PHONE, cooldownSec: RESEND_SECONDS });
}

function signCredential() {
  if (getThreeDSMock() === 'networkErr') return networkFailure();
  return success({ token: `${MOCK_BIOMETRIC_TOKEN}-${Date.now()}` });
}
