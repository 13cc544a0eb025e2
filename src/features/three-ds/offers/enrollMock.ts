import { useSyncExternalStore } from 'react';
import { ENV } from '@/engine/environment/env';
import { createObservable } from '@/engine/utilities/createObservable';
import type { ThreeDSCallResult, ThreeDSFailure } from '../callResults';
import { MAX_ATTEMPTS, THREEDS_ENROLL_CODE } from '../codes';
import type { BiometricSignResult, OtpSendResult } from '../records';
import { MOCK_OTP_OK } from './mockBackEnd';

const ANSWER_DELAY_MS = 400;

/** Plays the server's side of an enrolment; the tools of the test builds switch it. */
const mock = createObservable({ isOn: false, hasNoCard: false });
let wrongCodes = 0;

export const getHomeEnrollMockOn = () => mock.get().isOn;
export const getHomeEnrollMockNoCard = () => mock.get().isOn && mock.get().hasNoCard;
export const getHomeEnrollMockKey = () => (mock.get().isOn ? 'on' : null);
export const subscribeHomeEnrollMock = mock.subscribe;

export function setHomeEnrollMockOn(isOn: boolean): void {
  if (ENV.appMode === 'prod' || mock.get().isOn === isOn) return;
  wrongCodes = 0;
  mock.set({ ...mock.get(), isOn });
}

export function setHomeEnrollMockNoCard(hasNoCard: boolean): void {
  if (ENV.appMode === 'prod' || mock.get().hasNoCard === hasNoCard) return;
  mock.set({ ...mock.get(), hasNoCard });
}

export function useHomeEnrollMockKey(): 'on' | null {
  return useSyncExternalStore(subscribeHomeEnrollMock, getHomeEnrollMockKey);
}

export async function mockSendEnrollOtp(): Promise<ThreeDSCallResult<OtpSendResult>> {
  await answerDelay();
  if (wrongCodes >= MAX_ATTEMPTS) return frozen();
  const otpRef = `mock-enroll-${Date.now()}`;
  return { ok: true, data: { otpRef, phoneMask: '+65 ****0000', cooldownSec: 60 } };
}

export async function mockEnroll(code: string): Promise<ThreeDSCallResult<BiometricSignResult>> {
  await answerDelay();
  if (wrongCodes >= MAX_ATTEMPTS) return frozen();
  if (code === MOCK_OTP_OK) {
    wrongCodes = 0;
    return { ok: true, data: { token: 'mock-enroll-token' } };
  }
  wrongCodes += 1;
  if (wrongCodes >= MAX_ATTEMPTS) return frozen();
  const remainingAttempts = MAX_ATTEMPTS - wrongCodes;
  return { ...refusedBy(THREEDS_ENROLL_CODE.OTP_INVALID), data: { remainingAttempts } };
}

const answerDelay = () => new Promise((resolve) => setTimeout(resolve, ANSWER_DELAY_MS));
const refusedBy = (code: number): ThreeDSFailure => ({ ok: false, kind: 'business', code });
const frozen = () => refusedBy(THREEDS_ENROLL_CODE.FROZEN);
