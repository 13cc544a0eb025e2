import { isCancel } from 'axios';

/**
 * Tells how a load ended that may be started again while it runs. The client cancels a repeated
 * request at once; that is no end as long as the other one is on its way.
 */
export function createLoadFollower(onEnd: (hasFailed: boolean) => void) {
  let running = 0;

  return async (load: Promise<unknown>): Promise<void> => {
    running += 1;
    const outcome = await load.then(
      () => 'done' as const,
      (failure) => (isCancel(failure) ? ('cancelled' as const) : ('failed' as const)),
    );
    running -= 1;
    if (outcome === 'cancelled' && running > 0) return;
    onEnd(outcome === 'failed');
  };
}
