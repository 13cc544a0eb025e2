import { useSyncExternalStore } from 'react';
import { ENV } from '@/engine/environment/env';

const listeners = new Set<() => void>();
let isAllowed = false;

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

/**
 * Lets testers copy from and paste into password fields until the application ends. A production
 * build never does.
 */
export function setPasswordCopyAllowed(allowed: boolean) {
  if (ENV.appMode === 'prod' || allowed === isAllowed) return;

  isAllowed = allowed;
  for (const listener of listeners) listener();
}

export function usePasswordCopyAllowed(): boolean {
  return useSyncExternalStore(subscribe, () => isAllowed);
}
