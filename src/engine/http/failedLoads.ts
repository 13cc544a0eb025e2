const failures = new WeakSet<object>();

/**
 * The failures that have left a page, or a part of it, without its data. Whatever stands in that place
 * tells the customer, so nothing else has to.
 */
export const failedLoads = {
  note: (failure: unknown) => void failures.add(Object(failure)),
  has: (failure: unknown) => failures.has(Object(failure)),
};
