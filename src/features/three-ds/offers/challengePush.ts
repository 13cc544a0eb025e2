import { navigationRef } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import { getApplicationState, onApplicationState } from '@/platform/applicationState';
import type { PushData } from '@/platform/pushMessaging';
import { getThreeDSController } from './getThreeDSController';
import { noteMockPush } from './mockBackEnd';
import { type ChallengeEntry, setPending3ds } from './parkedChallenge';

export const THREEDS_PUSH_TYPE = '3ds';

const LONGEST_WAIT_MS = 5000;

/** The challenge that a push message announces; null for every other message. */
export function parseThreeDSPush(data: PushData | undefined): { challengeId: string } | null {
  const challengeId = data?.challengeId?.trim();
  return data?.type === THREEDS_PUSH_TYPE && challengeId ? { challengeId } : null;
}

/** Resolves as soon as the application is in front, and after a while in any case. */
export function whenAppActive(): Promise<void> {
  if (getApplicationState() === 'active') return Promise.resolve();
  return new Promise((resolve) => {
    const proceed = () => {
      stopListening();
      clearTimeout(timer);
      resolve();
    };
    const stopListening = onApplicationState((state) => state === 'active' && proceed());
    const timer = setTimeout(proceed, LONGEST_WAIT_MS);
  });
}

/**
 * Takes a message that announces a challenge; false for every other one. The challenge opens as soon
 * as the application is in front, or is parked until somebody has signed in.
 */
export function handleThreeDSPush(
  data: PushData,
  { entry, isTapped = true }: { entry: ChallengeEntry; isTapped?: boolean },
): boolean {
  const challenge = parseThreeDSPush(data);
  if (!challenge) return false;
  const { challengeId } = challenge;
  noteMockPush(challengeId, data.mockScenario);

  const { isLogin } = appStore.getState().user;
  if (isLogin && navigationRef.isReady()) {
    void openWhenActive(challengeId, entry, isTapped);
    return true;
  }
  console.info('[3ds] push parked until login / nav ready', { challengeId, isLoggedIn: isLogin });
  setPending3ds(challengeId, entry);
  return true;
}

async function openWhenActive(
  challengeId: string,
  entry: ChallengeEntry,
  isTapped: boolean,
): Promise<void> {
  const controller = getThreeDSController();
  controller.notePushOpen();
  await whenAppActive();
  if ((await controller.openChallenge(challengeId, entry, { isTapped })) !== 'busy') return;
  console.info('[3ds] push arrived while busy, picked up by result page', { challengeId });
}
