import { ENV } from '@/engine/environment/env';
import { createObservable } from '@/engine/utilities/createObservable';
import type { MockDevice } from '@/features/three-ds/offers/mockBackEnd';
import { getMockRun, isMockChallengeId } from './mockRun';
import { readScenario, type ThreeDSMockScenario } from './scenarios';

/** Stands for the token of a credential. */
export const MOCK_BIOMETRIC_TOKEN = 'ncfo-2sx-kvcwv';

const READING_MS = 1200;

/**
 * The scenario that answers in the server's place; without one every call goes to the server. Each
 * arming is a value of its own, so that whoever watches hears of one that repeats the last, too.
 */
const armed = createObservable<{ scenario: ThreeDSMockScenario | null }>({ scenario: null });

export const getThreeDSMock = () => armed.get().scenario;
export const subscribeThreeDSMock = armed.subscribe;

export function setThreeDSMock(scenario: ThreeDSMockScenario | null): void {
  console.info('[3ds] mock scenario', { scenario });
  armed.set({ scenario });
}

const isMockRealBio = () => getThreeDSMock() === 'realBio';

export function mockHasFingerprint(): boolean {
  const scenario = getThreeDSMock();
  return scenario !== 'pendingNoBio' && scenario !== 'multiPending';
}

export function getMockDevice(): MockDevice | null {
  if (getThreeDSMock() === null || isMockRealBio()) return null;
  return { hasFingerprint: mockHasFingerprint(), readToken: readMockToken };
}

async function readMockToken(): Promise<string> {
  await new Promise((resolve) => setTimeout(resolve, READING_MS));
  return MOCK_BIOMETRIC_TOKEN;
}

/** A push may name its scenario. One that doesn't leaves what is armed, or plays the plainest. */
export function armThreeDSMockFromPush(challengeId: string, named: string | undefined): void {
  if (ENV.appMode === 'prod' || !isMockChallengeId(challengeId)) return;
  const scenario = readScenario(named);
  if (scenario) setThreeDSMock(scenario);
  else if (getThreeDSMock() === null) setThreeDSMock('pendingNoBio');
}

/** What a push has announced waits in the list too. */
export function noteMockPushedId(challengeId: string): void {
  if (getThreeDSMock() && isMockChallengeId(challengeId)) getMockRun().pushedIds.add(challengeId);
}
