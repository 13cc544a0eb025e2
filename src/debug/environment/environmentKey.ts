import { useSyncExternalStore } from 'react';
import { ENV } from '@/engine/environment/env';
import { EXTERNAL_URLS } from '@/engine/environment/externalUrls';
import { createObservable } from '@/engine/utilities/createObservable';
import { buildSettings } from '@/platform/buildSettings';

/** Counts the changes of `ENV`, which itself tells nobody of them. */
const changeCount = createObservable(0);

function keyOf(baseUrl: string, appMode: string): string {
  const { uat, sit } = EXTERNAL_URLS.debugEnvBaseUrls;
  if (baseUrl === uat) return 'uat';
  if (baseUrl === sit) return 'sit';
  if (baseUrl === buildSettings.baseUrl) return appMode;
  const [host] = baseUrl.replace(/^https?:\/\//, '').split(/[/?#]/);
  return host || 'custom';
}

/** A short name of the server environment in force, under which test builds keep their data apart. */
export function getEnvKey(): string {
  return keyOf(ENV.baseUrl, ENV.appMode);
}

export function getBuiltinEnvKey(): string {
  return keyOf(buildSettings.baseUrl, buildSettings.appMode);
}

export const subscribeEnvKey = changeCount.subscribe;

/** To be called after every change of the server or the mode. */
export function notifyEnvChanged(): void {
  changeCount.set(changeCount.get() + 1);
}

export function useEnvKey(): string {
  return useSyncExternalStore(subscribeEnvKey, getEnvKey);
}
