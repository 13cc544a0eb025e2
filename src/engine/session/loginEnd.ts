/**
 * Where the caches that belong to a login register to be emptied when the server ends it. The
 * response step announces the end without knowing who listens.
 */
type LoginEndCallback = () => void;

const callbacks = new Set<LoginEndCallback>();

/** Registers a callback for the end of a login; the returned function removes it. */
export function onLoginEnded(callback: LoginEndCallback): () => void {
  callbacks.add(callback);
  return () => {
    callbacks.delete(callback);
  };
}

/** Runs every registered callback, also when one fails; the first failure is thrown afterwards. */
export function announceLoginEnded(): void {
  const failures: unknown[] = [];
  for (const callback of callbacks) {
    try {
      callback();
    } catch (failure) {
      failures.push(failure);
    }
  }
  if (failures.length > 0) throw failures[0];
}
