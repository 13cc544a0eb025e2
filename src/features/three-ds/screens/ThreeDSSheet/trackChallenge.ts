/*
 * Fills in the id of the payment that the store holds at the moment of the call.
 */
import { appStore } from '@/engine/store/appStore';
import type { TrackParams } from '@/tracking/defineTracker';
import { trackThreeDSOob } from '@/tracking/trackThreeDSOob';

/** Reports what happens to the payment in hand. */
export function trackChallenge(
  key: Parameters<typeof trackThreeDSOob>[0],
  params?: TrackParams,
): void {
  const challengeId = appStore.getState().threeDS.challengeId ?? undefined;
  // Spread last, so that a caller's own `challenge_id` wins over it.
  trackThreeDSOob(key, { challenge_id: challengeId, ...params });
}
