import { failedLoads } from '@/engine/http/failedLoads';
import { isTimeout } from './errorPolicy';
import { PAY_PWD_ERR_KEY_INVALID } from './payPassword';

const told = new WeakSet<object>();

/** The customer reads of this failure. */
export function noteTold(failure: unknown): void {
  told.add(Object(failure));
}

/**
 * Tells whether nobody has told the customer of a failure: requests are silent about many. A screen
 * that goes on after it, or gives up what was entered, then says that it failed. An outdated key is no
 * business of the customer's: the next attempt gets another.
 */
export function isUntold(failure: unknown): boolean {
  return !told.has(Object(failure)) && Object(failure).code !== PAY_PWD_ERR_KEY_INVALID;
}

/** Requests say nothing of most time-outs: pages tell of their loads, and whoever has tapped something waits. */
export const isSilentTimeout = (failure: unknown): boolean =>
  isTimeout(Object(failure).message) && isUntold(failure) && !failedLoads.has(failure);
