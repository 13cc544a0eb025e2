const failures = new WeakSet<object>();

/**
 * The failures that have left a page, or a part of it, without its data, and others that a page tells
 * of in its own words. Whatever stands there tells the customer, so nothing else has to.
 */
export const failedLoads = {
  note: (failure: unknown) => void failures.add(Object(failure)),
  has: (failure: unknown) => failures.has(Object(failure)),
};
