import { useSyncExternalStore } from 'react';
import { createObservable } from '@/engine/utilities/createObservable';

/**
 * While the gate is raised, no sheet, dialog or modal shows: a payment approval has the screen to
 * itself. They close without telling their callers and come back when it falls.
 */
const isBlocked = createObservable(false);

export const setModalGateBlocked = isBlocked.set;
export const isModalGateBlocked = isBlocked.get;
export const subscribeModalGate = isBlocked.subscribe;

export function useModalGateBlocked(): boolean {
  return useSyncExternalStore(subscribeModalGate, isModalGateBlocked);
}
