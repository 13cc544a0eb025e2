import { useSyncExternalStore } from 'react';
import { createObservable } from '@/engine/utilities/createObservable';

const isVisible = createObservable(true);

/** Whether the sign-in offers the accounts that are kept. */
export function useDebugInfoVisible(): boolean {
  return useSyncExternalStore(isVisible.subscribe, isVisible.get);
}

export const setDebugInfoVisible = isVisible.set;
