const stopgaps = new WeakSet<object>();

/** What callers get for an answer without data: as empty as one which says that there is nothing. */
export function withoutData(): object {
  const stopgap = {};
  stopgaps.add(stopgap);
  return stopgap;
}

/** Nothing was said, not even that there is nothing. */
export const isWithoutData = (answer: unknown) => stopgaps.has(Object(answer));
