import { ENV } from '@/engine/environment/env';
import { setEncipherOverrideMem } from '@/engine/inspector/encipherOverride';
import { setGrayEnvMem } from '@/engine/inspector/grayEnv';
import { loadNetPrefs, type NetPrefs } from './netPrefs';
import { connectTo, switchEnv } from './switchEnv';

/**
 * Puts back what a developer chose before the last start. Requests sent until then go to the build's
 * own server. Production leaves at once, without as much as loading what the rest needs.
 */
export async function applyPersistedNetPrefs(): Promise<void> {
  if (ENV.appMode === 'prod') return;
  try {
    const prefs = await loadNetPrefs();
    if (prefs) apply(prefs);
  } catch (failure) {
    console.warn('[DebugCenter] load netPrefs failed', failure);
  }
}

function apply({ grayEnv, encipherMode, customBaseUrl, env }: NetPrefs): void {
  if (grayEnv) setGrayEnvMem(grayEnv);
  if (encipherMode === '21' || encipherMode === '-1') setEncipherOverrideMem(encipherMode);
  if (customBaseUrl) connectTo(customBaseUrl);
  else if (env) switchEnv(env);
}
