import type { ThreeDSCallResult } from './callResults';
import { MAX_ATTEMPTS } from './codes';
import { membersOf } from './records';

/** The attempts that are left after a wrong code, where the server tells. */
export function remainingOf(answer: ThreeDSCallResult): number | undefined {
  const remaining = answer.ok ? undefined : membersOf(answer.data).remainingAttempts;
  return typeof remaining === 'number' && Number.isFinite(remaining) ? remaining : undefined;
}

/** How often a wrong code was entered, where the server counts. */
export function countWrong(answer: ThreeDSCallResult): number | undefined {
  const remaining = remainingOf(answer);
  return remaining === undefined ? undefined : Math.max(0, MAX_ATTEMPTS - remaining);
}
