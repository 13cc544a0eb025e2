/*
 * Plays the server's part in enrolling from the home page. The setters place a mock in the
 * application's store or take it out, and its two calls share one count of wrong codes, which
 * decides when both answer that enrolment is frozen.
 */
import { ENV } from '@/engine/environment/env';
import {
  type EnrollMock,
  getHomeEnrollMockOn,
  setEnrollMock,
} from '@/features/three-ds/offers/enrollMock';
import {
  MAX_ATTEMPTS,
  THREEDS_ENROLL_CODE,
  type ThreeDSFailure,
} from '@/features/three-ds/offers/mockBackEnd';
import { MOCK_OTP_OK } from './mockOtp';

const ANSWER_DELAY_MS = 400;

/** Kept while the mock is off, too. */
let hasNoCard = false;
let wrongCodes = 0;

export function setHomeEnrollMockOn(isOn: boolean): void {
  // Switching to the state it already has changes nothing, so the count restarts only on a real
  // change.
  if (ENV.appMode === 'prod' || getHomeEnrollMockOn() === isOn) return;
  wrongCodes = 0;
  setEnrollMock(isOn ? createMock() : null);
}

export function setHomeEnrollMockNoCard(value: boolean): void {
  hasNoCard = value;
  // The mock carries hasNoCard as a plain value, so a new one must be placed for the change to be
  // seen. The wrong codes stay counted.
  if (getHomeEnrollMockOn()) setEnrollMock(createMock());
}

const createMock = (): EnrollMock => ({ hasNoCard, mockSendEnrollOtp, mockEnroll });

const mockSendEnrollOtp: EnrollMock['mockSendEnrollOtp'] = async () => {
  await answerDelay();
  if (wrongCodes >= MAX_ATTEMPTS) return frozen();
  const otpRef = `mock-enroll-${Date.now()}`;
  return { ok: true, data: { otpRef, phoneMask: '+65 ****0000', cooldownSec: 60 } };
};

const mockEnroll: EnrollMock['mockEnroll'] = async (code) => {
  await answerDelay();
  // Checked before the code is, so a right one can't end the freeze.
  if (wrongCodes >= MAX_ATTEMPTS) return frozen();
  if (code === MOCK_OTP_OK) {
    wrongCodes = 0;
    return { ok: true, data: { token: 'mock-enroll-token' } };
  }
  wrongCodes += 1;
  if (wrongCodes >= MAX_ATTEMPTS) return frozen();
  // With a limit of 3, the first wrong code leaves 2 and the second 1; the third has already
  // returned as frozen.
  const remainingAttempts = MAX_ATTEMPTS - wrongCodes;
  return { ...refusedBy(THREEDS_ENROLL_CODE.OTP_INVALID), data: { remainingAttempts } };
};

const answerDelay = () => new Promise((resolve) => setTimeout(resolve, ANSWER_DELAY_MS));
const refusedBy = (code: number): ThreeDSFailure => ({ ok: false, kind: 'business', code });
const frozen = () => refusedBy(THREEDS_ENROLL_CODE.FROZEN);
