/*
 * Checks that the replacement for a missing requestIdleCallback runs its callback and reports time
 * left.
 */
import { provideIdleCallbacks } from './idleTime.web';

test('a browser that never says when it is idle runs what waits for it all the same', async () => {
  // If it existed, provideIdleCallbacks would return without installing anything.
  Reflect.deleteProperty(globalThis, 'requestIdleCallback');
  provideIdleCallbacks();
  const deadline = await new Promise<IdleDeadline>((run) => requestIdleCallback(run));
  expect(deadline.timeRemaining()).toBeGreaterThan(0);
});
