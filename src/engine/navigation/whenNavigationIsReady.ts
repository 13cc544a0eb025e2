import { navigationRef } from './navigationRef';

const POLL_MS = 200;

/** For what may come before the first screen is there. Returns the function that ends the waiting. */
export function whenNavigationIsReady(action: () => void): () => void {
  if (navigationRef.isReady()) {
    action();
    return () => {};
  }
  const timer = setInterval(() => {
    if (!navigationRef.isReady()) return;
    clearInterval(timer);
    action();
  }, POLL_MS);
  return () => clearInterval(timer);
}
