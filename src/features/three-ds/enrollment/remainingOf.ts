import type { ThreeDSCallResult } from '../callResults';
import { membersOf } from '../records';

/** The attempts that are left after a wrong code, where the server tells. */
export function remainingOf(answer: ThreeDSCallResult): number | undefined {
  const remaining = answer.ok ? undefined : membersOf(answer.data).remainingAttempts;
  return typeof remaining === 'number' && Number.isFinite(remaining) ? remaining : undefined;
}
