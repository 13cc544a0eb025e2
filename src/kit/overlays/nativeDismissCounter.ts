import { createListeners } from '@/engine/inspector/listeners';

const LONGEST_DISMISSAL_MS = 1000;

const listeners = createListeners();
let dismissals = 0;

function count(change: 1 | -1) {
  dismissals += change;
  listeners.notify();
}

export const subscribeNativeModalGate = listeners.subscribe;

export function isNativeModalDismissing(): boolean {
  return dismissals > 0;
}

/**
 * Holds new windows back while a native one is on its way out. The returned function ends this; a
 * dismissal that nobody ends is over after a second.
 */
export function beginNativeModalDismiss(): () => void {
  let isOver = false;
  count(1);

  function end() {
    if (isOver) return;
    isOver = true;
    clearTimeout(timer);
    count(-1);
  }
  const timer = setTimeout(end, LONGEST_DISMISSAL_MS);
  return end;
}
