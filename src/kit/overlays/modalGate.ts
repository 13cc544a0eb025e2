import { useSyncExternalStore } from 'react';
import { createListeners } from '@/engine/inspector/listeners';

const listeners = createListeners();
let isBlocked = false;

/**
 * While the gate is raised, no sheet, dialog or modal shows: a payment approval has the screen to
 * itself. They close without telling their callers and come back when it falls.
 */
export function setModalGateBlocked(blocked: boolean): void {
  if (blocked === isBlocked) return;
  isBlocked = blocked;
  listeners.notify();
}

export function isModalGateBlocked(): boolean {
  return isBlocked;
}

export const subscribeModalGate = listeners.subscribe;

export function useModalGateBlocked(): boolean {
  return useSyncExternalStore(subscribeModalGate, isModalGateBlocked);
}
