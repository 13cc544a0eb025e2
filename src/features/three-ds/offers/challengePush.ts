import type { PushData } from '@/platform/pushMessaging';
import { type ChallengeEntry, setPending3ds } from '../parkedChallenge';

const THREEDS_PUSH_TYPE = '3ds';

/** The challenge that a push message announces; null for every other message. */
export function parseThreeDSPush(data: PushData | undefined): { challengeId: string } | null {
  const challengeId = data?.challengeId?.trim();
  return data?.type === THREEDS_PUSH_TYPE && challengeId ? { challengeId } : null;
}

/**
 * Takes a message that announces a challenge; false for every other one. The challenge is parked, for
 * the approval sheet to take as soon as it can be shown.
 */
export function handleThreeDSPush(data: PushData, { entry }: { entry: ChallengeEntry }): boolean {
  const challenge = parseThreeDSPush(data);
  if (!challenge) return false;
  setPending3ds(challenge.challengeId, entry);
  return true;
}
