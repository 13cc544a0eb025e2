import type { RemainingAnchor } from '@/engine/store/records/challengeRecords';

const CHECK_INTERVAL_MS = 3000;
const MAX_CHECKS = 5;

export type Deadline = {
  isOver: boolean;
  /** When the server is to be asked what became of the payment; null: not any more. */
  checkInMs: number | null;
  /** How often it has been asked in a row after the time was up. */
  checks: number;
};

/** What follows from the time that the server has told. Without any, nothing can be answered. */
export function readDeadline(
  anchor: RemainingAnchor | null,
  now: number,
  checks: number,
): Deadline {
  if (!anchor) return { isOver: true, checkInMs: null, checks };

  const left = anchor.seconds * 1000 - (now - anchor.anchorAt);
  if (left > 0) return { isOver: false, checkInMs: left, checks: 0 };
  return checks < MAX_CHECKS
    ? { isOver: true, checkInMs: CHECK_INTERVAL_MS, checks: checks + 1 }
    : { isOver: true, checkInMs: null, checks };
}
