import { ENV } from '@/engine/environment/env';
import { restoreChoices } from './networkChoices';

/** Production keeps its server, and is built without what could choose another. */
export async function applyPersistedNetPrefs(): Promise<void> {
  if (ENV.appMode !== 'prod') await restoreChoices();
}
