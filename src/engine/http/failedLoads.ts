import { createObservable } from '../utilities/createObservable';

const failures = new WeakSet<object>();
const lastFailure = createObservable<object | undefined>(undefined);

/**
 * The failures that have left a page, or a part of it, without its data, and others that a page tells
 * of in its own words. Whatever stands there tells the customer, so nothing else has to.
 */
export const failedLoads = {
  note: (failure: unknown) => {
    failures.add(Object(failure));
    lastFailure.set(Object(failure));
  },
  has: (failure: unknown) => failures.has(Object(failure)),
  /** Tells of each failure that is noted. */
  subscribe: lastFailure.subscribe,
};
