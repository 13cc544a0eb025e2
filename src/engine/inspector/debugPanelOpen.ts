import { createObservable } from '@/engine/utilities/createObservable';

const isOpen = createObservable(false);
let waiting: (() => unknown)[] = [];

/** Whether the developers' panel covers the application; production builds never open it. */
export const getDebugPanelOpen = isOpen.get;
export const setDebugPanelOpen = isOpen.set;
export const subscribeDebugPanel = isOpen.subscribe;

/** For what would be hidden by the panel: runs at once when it is closed, else once it has gone. */
export function runAfterDebugPanelClosed<Result>(action: () => Result): Result | undefined {
  if (!isOpen.get()) return action();
  waiting.push(action);
  return undefined;
}

/** Runs what waits, in the order of its coming. An action that fails doesn't keep the others back. */
export function flushAfterDebugPanelClosed(): void {
  const actions = waiting;
  waiting = [];
  for (const action of actions) {
    try {
      action();
    } catch (failure) {
      console.warn('[DebugCenter] an action after the panel failed', failure);
    }
  }
}
