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

/** Takes the place of this device's biometrics and of the credential behind them. */
export type MockDevice = {
  /** It holds a credential. */
  hasFingerprint: boolean;
  /** Plays the prompt, and gives the credential's token. */
  readToken: () => Promise<string>;
};

/**
 * A back end inside the application that plays scenarios of online approval. The tools of the test
 * builds bring it; without them nothing is ever armed.
 */
export type ThreeDSMockBackEnd = {
  /** The key of the armed scenario; null when calls go to the server. */
  getThreeDSMock(): string | null;
  /** Null also under a scenario that works with the real prompt and the real credential. */
  getMockDevice(): MockDevice | null;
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
export const getMockDevice = () => backEnd?.getMockDevice() ?? null;

/** The mock's calls while a scenario is armed. */
export const getMockThreeDSApi = () => (getThreeDSMock() ? backEnd?.mockThreeDSApi : undefined);

export function noteMockPush(challengeId: string, scenario: string | undefined): void {
  backEnd?.armThreeDSMockFromPush(challengeId, scenario);
  backEnd?.noteMockPushedId(challengeId);
}
