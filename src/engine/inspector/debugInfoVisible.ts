import { useSyncExternalStore } from 'react';
import { createObservable } from '@/engine/utilities/createObservable';

const isVisible = createObservable(true);

/** Whether test builds show what they keep for developers. */
export function useDebugInfoVisible(): boolean {
  return useSyncExternalStore(isVisible.subscribe, isVisible.get);
}

export const setDebugInfoVisible = isVisible.set;
