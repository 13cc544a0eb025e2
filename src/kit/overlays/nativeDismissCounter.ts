import { createObservable } from '@/engine/utilities/createObservable';

const LONGEST_DISMISSAL_MS = 1000;

const dismissals = createObservable(0);

export const subscribeNativeModalGate = dismissals.subscribe;

export function isNativeModalDismissing(): boolean {
  return dismissals.get() > 0;
}

/**
 * Holds new windows back while a native one is on its way out. The returned function ends this; a
 * dismissal that nobody ends is over after a second. Only the native modules of a deployment open such
 * windows.
 */
export function beginNativeModalDismiss(): () => void {
  let isOver = false;
  dismissals.set(dismissals.get() + 1);

  function end() {
    if (isOver) return;
    isOver = true;
    clearTimeout(timer);
    dismissals.set(dismissals.get() - 1);
  }
  const timer = setTimeout(end, LONGEST_DISMISSAL_MS);
  return end;
}
