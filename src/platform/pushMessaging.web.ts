import { getInstallationId } from './installationId';
import { plainStore } from './plainStore';
import type { PushData, PushPermission } from './pushMessaging';
import { isSandboxBuild } from './sandboxBuild';

const permissionKey = 'platform.pushPermission';

/** No push service reaches a page; the page around the sandbox build plays its part. */
export const isPhysicalDevice = isSandboxBuild;

export const hasRuntimePushPermission = true;

export async function getPushPermission(): Promise<PushPermission> {
  const granted = isSandboxBuild && (await plainStore.getItem(permissionKey)) === 'granted';
  return { granted, status: granted ? 'granted' : 'undetermined', canAskAgain: isSandboxBuild };
}

export async function requestPushPermission(): Promise<PushPermission> {
  if (isSandboxBuild) await plainStore.setItem(permissionKey, 'granted');
  return getPushPermission();
}

export async function getDeviceToken(): Promise<string> {
  if (!isSandboxBuild) throw new Error('No push service reaches a browser');
  return `browser-${await getInstallationId()}`;
}

/**
 * The page around the application, or a test inside it, delivers a push with
 * `postMessage({ push: 'received' | 'opened', data: { … } })`.
 */
function onSandboxPush(
  kind: 'received' | 'opened',
  listener: (data: PushData) => void,
): () => void {
  if (!isSandboxBuild) return () => {};
  const receive = ({ data, source }: MessageEvent) => {
    if (source !== window.parent && source !== window) return;
    if (data?.push === kind) listener(data.data);
  };
  window.addEventListener('message', receive);
  return () => window.removeEventListener('message', receive);
}

/** Every push of the sandbox has a title and a text to show. */
export const onForegroundMessage = (listener: (data: PushData, hasNotification: true) => void) =>
  onSandboxPush('received', (data) => listener(data, true));

export const onOpenedMessage = (listener: (data: PushData) => void) =>
  onSandboxPush('opened', listener);

export function takeLaunchMessage(): PushData | null {
  return null;
}

/** The page around the application keeps what it shows. */
export async function dismissMessages(): Promise<void> {}
