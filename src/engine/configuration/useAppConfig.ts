import { useSyncExternalStore } from 'react';
import type { AppConfig } from './appConfig';
import { appConfigCache } from './appConfigCache';

/**
 * Reads the current configuration and draws again when what `selector` gives is another value, so
 * it must give something that the record holds and not build a new object.
 */
export function useAppConfig<Selected>(selector: (config: AppConfig) => Selected): Selected {
  return useSyncExternalStore(appConfigCache.subscribe, () => selector(appConfigCache.get()));
}
