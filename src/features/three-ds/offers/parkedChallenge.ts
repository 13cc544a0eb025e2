import { createObservable } from '@/engine/utilities/createObservable';

/** How a challenge came to the user. */
export type ChallengeEntry = 'push' | 'coldstart' | 'foreground' | 'banner' | 'list';

export type PendingThreeDS = {
  challengeId: string;
  entry: ChallengeEntry;
};

/** The latest challenge that nobody could be shown yet. It survives a sign-out. */
const parked = createObservable<PendingThreeDS | null>(null);

export const subscribePending3ds = parked.subscribe;
export const peekPending3ds = parked.get;
export const takePending3ds = parked.take;

export function setPending3ds(challengeId: string, entry: ChallengeEntry): void {
  const current = parked.get();
  if (current?.challengeId === challengeId && current.entry === entry) return;
  parked.set({ challengeId, entry });
}
