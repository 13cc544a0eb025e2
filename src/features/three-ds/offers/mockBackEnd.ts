import type { ThreeDSApi } from '../callResults';

export type {
  Confirmation,
  PendingQuery,
  ThreeDSApi,
  ThreeDSCallResult,
  ThreeDSFailure,
} from '../callResults';
export {
  MAX_ATTEMPTS,
  THREEDS_CODE,
  THREEDS_ENROLL_CODE,
  THREEDS_VERIFY_CODE,
} from '../codes';
export type { PendingPage } from '../records';

/** Scenarios that play a device without a credential. */
export const SCENARIOS_WITHOUT_CREDENTIAL: readonly string[] = ['pendingNoBio', 'multiPending'];

/** Stands for the token of a credential wherever a mock plays the device. */
export const MOCK_BIOMETRIC_TOKEN = 'ncfo-2sx-kvcwv';

/**
 * A back end inside the application that plays scenarios of online approval. The tools of the test
 * builds bring it; without them nothing is ever armed.
 */
export type ThreeDSMockBackEnd = {
  /** The key of the armed scenario; null when calls go to the server. */
  getThreeDSMock(): string | null;
  /** The scenario works with the real prompt and the real credential. */
  isMockRealBio(): boolean;
  /** The scenario plays a device that holds a credential. */
  mockHasFingerprint(): boolean;
  mockThreeDSApi: ThreeDSApi;
  /** Arms the scenario that a push names, for ids of the mock alone. */
  armThreeDSMockFromPush(challengeId: string, scenario: string | undefined): void;
  noteMockPushedId(challengeId: string): void;
};

let backEnd: ThreeDSMockBackEnd | undefined;

export function setThreeDSMockBackEnd(present: ThreeDSMockBackEnd | undefined): void {
  backEnd = present;
}

export const getThreeDSMock = () => backEnd?.getThreeDSMock() ?? null;
export const isMockRealBio = () => backEnd?.isMockRealBio() ?? false;
export const mockHasFingerprint = () => backEnd?.mockHasFingerprint() ?? false;

/** The mock's calls while a scenario is armed. */
export const getMockThreeDSApi = () => (getThreeDSMock() ? backEnd?.mockThreeDSApi : undefined);

export function noteMockPush(challengeId: string, scenario: string | undefined): void {
  backEnd?.armThreeDSMockFromPush(challengeId, scenario);
  backEnd?.noteMockPushedId(challengeId);
}
