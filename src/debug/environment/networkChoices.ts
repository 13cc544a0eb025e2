import { ENV } from '@/engine/environment/env';
import { type EncipherOverride, setEncipherOverrideMem } from '@/engine/http/encipherOverride';
import { setGrayEnvMem } from '@/engine/http/grayEnv';
import { buildSettings } from '@/platform/buildSettings';
import { keepNetPrefs, loadNetPrefs, type NetPrefs } from './netPrefs';
import { connectTo, type EnvPreset, switchEnv } from './switchEnv';

/** A choice holds from the next request on, and for the next start. Production refuses it. */
function choose(takeEffect: () => void, kept: NetPrefs): void {
  if (ENV.appMode === 'prod') return;
  takeEffect();
  void keepNetPrefs(kept);
}

export function setEnvPreset(preset: EnvPreset): void {
  choose(() => switchEnv(preset), { env: preset, customBaseUrl: undefined });
}

/** The mode stays what it is, also that of a preset chosen before. */
export function setCustomBaseUrl(address: string): void {
  const customBaseUrl = address.trim();
  if (customBaseUrl === '') return;
  choose(() => connectTo(customBaseUrl), { customBaseUrl, env: undefined });
}

/** Back to the server and the mode of the build, from a preset as well. */
export function clearCustomBaseUrl(): void {
  const { baseUrl, appMode } = buildSettings;
  choose(() => connectTo(baseUrl, appMode), { customBaseUrl: undefined, env: undefined });
}

/** An empty tag leads requests back to the ordinary release. */
export function setGrayEnv(tag: string): void {
  choose(() => setGrayEnvMem(tag), { grayEnv: tag });
}

export function setEncipherModeOverride(mode: EncipherOverride): void {
  choose(() => setEncipherOverrideMem(mode), { encipherMode: mode });
}

/**
 * Puts back what a developer chose before the last start. Requests sent until then go to the build's
 * own server.
 */
export async function restoreChoices(): Promise<void> {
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
