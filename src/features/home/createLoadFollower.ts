import { isCancel } from 'axios';

type LoadEnd = 'done' | 'failed' | 'cancelled';

/**
 * Tells how a load ended that may be started again while it runs. The client cancels a repeated
 * request at once; that is no end as long as the other one is on its way.
 */
export function createLoadFollower(onEnd: (end: LoadEnd) => void = () => {}) {
  let running = 0;

  return {
    isRunning: () => running > 0,
    follow: async (load: Promise<unknown>): Promise<void> => {
      running += 1;
      const end = await load.then(
        (): LoadEnd => 'done',
        (failure): LoadEnd => (isCancel(failure) ? 'cancelled' : 'failed'),
      );
      running -= 1;
      if (end !== 'cancelled' || running === 0) onEnd(end);
    },
  };
}
