import { navigationRef } from './navigationRef';

/** The name of the open screen; empty before navigation is ready. */
export function getCurrentScreen(): string {
  try {
    return (navigationRef.isReady() && navigationRef.getCurrentRoute()?.name) || '';
  } catch {
    return '';
  }
}
