/** Tells whether a load is under way that may be started again while it runs. */
export function createLoadFollower() {
  let running = 0;

  return {
    isRunning: () => running > 0,
    follow: (load: Promise<unknown>): Promise<unknown> => {
      running += 1;
      return load.finally(() => {
        running -= 1;
      });
    },
  };
}
