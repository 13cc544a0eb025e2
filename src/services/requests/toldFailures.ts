import { failedLoads } from '@/engine/http/failedLoads';
import { isTimeout } from './errorPolicy';

const told = new WeakSet<object>();

/** The customer reads of this failure. */
export function noteTold(failure: unknown): void {
  told.add(Object(failure));
}

/**
 * Tells whether nobody has told the customer of a failure: requests are silent about many. A screen
 * that goes on after it, or gives up what was entered, then says that it failed.
 */
export const isUntold = (failure: unknown): boolean => !told.has(Object(failure));

/** Requests say nothing of most time-outs: pages tell of their loads, and whoever has tapped something waits. */
export const isSilentTimeout = (failure: unknown): boolean =>
  isTimeout(Object(failure).message) && isUntold(failure) && !failedLoads.has(failure);
