/**
 * The return to the merchant that comes by itself. It is counted down once: whatever the user turns
 * to meanwhile ends it for good, and they leave by the button.
 */
export type AutoReturn =
  | { name: 'waiting' }
  | { name: 'counting'; secondsLeft: number }
  | { name: 'due' }
  | { name: 'ended' };

/** 'ready': there is an address to return to. */
export type AutoReturnEvent = 'ready' | 'secondPassed' | 'interrupted';

const SECONDS = 3;

export const waitingReturn: AutoReturn = { name: 'waiting' };

export function nextReturn(state: AutoReturn, event: AutoReturnEvent): AutoReturn {
  if (event === 'interrupted') return state.name === 'due' ? state : { name: 'ended' };
  if (event === 'ready') {
    return state.name === 'waiting' ? { name: 'counting', secondsLeft: SECONDS } : state;
  }
  if (state.name !== 'counting') return state;
  return state.secondsLeft > 1
    ? { name: 'counting', secondsLeft: state.secondsLeft - 1 }
    : { name: 'due' };
}
