/** Long enough for a page to be drawn. */
const BREATHER_MS = 50;

/** Safari doesn't tell when it has nothing else to do, so there it is after a moment. */
export function provideIdleCallbacks(): void {
  if ('requestIdleCallback' in globalThis) return;
  const deadline = { didTimeout: false, timeRemaining: () => BREATHER_MS };
  Object.assign(globalThis, {
    requestIdleCallback: (run: IdleRequestCallback) => setTimeout(run, BREATHER_MS, deadline),
    cancelIdleCallback: (id: number) => clearTimeout(id),
  });
}
