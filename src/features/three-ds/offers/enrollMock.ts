import { useSyncExternalStore } from 'react';
import { createObservable } from '@/engine/utilities/createObservable';
import type { ThreeDSCallResult } from '../callResults';
import type { BiometricSignResult, OtpSendResult } from '../records';

/**
 * Plays the server's side of an enrolment. The tools of the test builds bring it; without them every
 * enrolment is a real one.
 */
export type EnrollMock = {
  /** It plays a customer without a card. */
  hasNoCard: boolean;
  mockSendEnrollOtp: () => Promise<ThreeDSCallResult<OtpSendResult>>;
  mockEnroll: (code: string) => Promise<ThreeDSCallResult<BiometricSignResult>>;
};

const mock = createObservable<EnrollMock | null>(null);

export const getEnrollMock = mock.get;
export const setEnrollMock = mock.set;
export const subscribeHomeEnrollMock = mock.subscribe;

export const getHomeEnrollMockOn = () => mock.get() !== null;
export const getHomeEnrollMockNoCard = () => mock.get()?.hasNoCard ?? false;
export const getHomeEnrollMockKey = () => (mock.get() ? 'on' : null);

export function useHomeEnrollMockKey(): 'on' | null {
  return useSyncExternalStore(subscribeHomeEnrollMock, getHomeEnrollMockKey);
}
