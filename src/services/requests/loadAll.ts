/**
 * Waits for all calls that a load is made of, also after one has failed: by the time that the customer
 * is told, none is left that could tell them again. Fails like the last one that did.
 */
export async function loadAll(calls: readonly Promise<unknown>[]): Promise<void> {
  const failures: unknown[] = [];
  await Promise.all(calls.map((call) => call.catch((failure) => failures.push(failure))));
  if (failures.length > 0) throw failures.at(-1);
}
