export type RejectionTracking = {
  /** A promise was rejected and nobody handles it. */
  onUnhandled: (id: number, reason: unknown) => void;
  /** Somebody handles it after all. */
  onHandled: (id: number) => void;
};

type TrackerOptions = RejectionTracking & { allRejections: boolean };

type ScriptEngine = {
  hasPromise?: () => boolean;
  enablePromiseRejectionTracker?: (options: TrackerOptions) => void;
};

/** Starts to report rejected promises that nobody handles; throws where nothing can tell. */
export function trackRejections(tracking: RejectionTracking): void {
  const options = { ...tracking, allRejections: true };
  const engine = (globalThis as { HermesInternal?: ScriptEngine }).HermesInternal;
  if (engine?.hasPromise?.() && engine.enablePromiseRejectionTracker) {
    engine.enablePromiseRejectionTracker(options);
    return;
  }
  // Without promises of its own, the engine runs those that React Native brings.
  require('promise/setimmediate/rejection-tracking').enable(options);
}
