import { useSyncExternalStore } from 'react';
import { ENV } from '@/engine/environment/env';
import { createObservable } from '@/engine/utilities/createObservable';

const copyAllowed = createObservable(false);

/**
 * Lets testers copy from and paste into password fields until the application ends. A production
 * build never does.
 */
export function setPasswordCopyAllowed(allowed: boolean) {
  if (ENV.appMode !== 'prod') copyAllowed.set(allowed);
}

export function usePasswordCopyAllowed(): boolean {
  return useSyncExternalStore(copyAllowed.subscribe, copyAllowed.get);
}
