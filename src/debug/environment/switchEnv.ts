import { ENV } from '@/engine/environment/env';
import { EXTERNAL_URLS } from '@/engine/environment/externalUrls';
import { velkHttpClient } from '@/engine/http/velkHttpClient';
import { notifyEnvChanged } from './environmentKey';

/** The test servers that are known by name. */
export const DEBUG_ENV_URLS = EXTERNAL_URLS.debugEnvBaseUrls;

export type EnvPreset = keyof typeof DEBUG_ENV_URLS;

const isPreset = (name: string): name is EnvPreset => Object.hasOwn(DEBUG_ENV_URLS, name);

/**
 * The next request goes to this server. Those under way end at theirs, and what it still answers
 * reaches the caller as it came.
 */
export function connectTo(baseUrl: string, appMode = ENV.appMode): void {
  ENV.baseUrl = baseUrl;
  ENV.appMode = appMode;
  velkHttpClient.defaults.baseURL = baseUrl;
  notifyEnvChanged();
}

/** Leaves everything as it is when no preset has this name. */
export function switchEnv(preset: string): void {
  if (isPreset(preset)) connectTo(DEBUG_ENV_URLS[preset], preset);
}

export function isPresetActive(preset: EnvPreset): boolean {
  return ENV.baseUrl === DEBUG_ENV_URLS[preset];
}

/** Also true for the build's own server, unless that is a preset. */
export function isCustomActive(): boolean {
  return !isPresetActive('uat') && !isPresetActive('sit');
}
