import type { ChallengeDetail, RemainingAnchor } from '@/engine/store/records/challengeRecords';

/**
 * The time that a challenge has left: the server's expiry less the server's own time, running on the
 * local clock from the moment at which the answer arrived. A phone whose clock is wrong counts right.
 */
export function remainingFromDetail(
  { expiryTime, serverTime }: Pick<ChallengeDetail, 'expiryTime' | 'serverTime'>,
  anchorAt: number,
): RemainingAnchor | null {
  if (expiryTime === null) return null;
  return { seconds: Math.max(0, (expiryTime - (serverTime ?? anchorAt)) / 1000), anchorAt };
}

export function secondsLeft(anchor: RemainingAnchor | null, at: number): number {
  if (!anchor) return 0;
  return Math.max(0, Math.ceil(anchor.seconds - (at - anchor.anchorAt) / 1000));
}

/** The ids of the challenges that still can be answered, the most urgent first. */
export function pendingOrder(
  items: readonly ChallengeDetail[],
  now: number,
  excludeId?: string,
): string[] {
  return items
    .filter(({ status, challengeId }) => status === 'PENDING' && challengeId)
    .filter(({ challengeId }) => challengeId !== excludeId)
    .filter((item) => timeLeft(item, now) > 0)
    .sort(byTimeLeft(now))
    .map(({ challengeId }) => challengeId);
}

/** Sorts the most urgent challenge before the others. */
export function byTimeLeft(now: number) {
  return (one: ChallengeDetail, other: ChallengeDetail): number => {
    const [left, otherLeft] = [timeLeft(one, now), timeLeft(other, now)];
    return left === otherLeft ? 0 : left - otherLeft;
  };
}

/** Without an expiry there is no hurry. */
function timeLeft(item: ChallengeDetail, now: number): number {
  const anchor = remainingFromDetail(item, now);
  return anchor ? secondsLeft(anchor, now) : Number.POSITIVE_INFINITY;
}
