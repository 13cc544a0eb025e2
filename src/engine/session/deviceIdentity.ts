import { appStore, persistor } from '@/engine/store/appStore';
import { deviceName, getAndroidId, getInstallationId, modelName } from '@/platform/deviceIdentity';
import { plainStore } from '@/platform/plainStore';

/** The device as every request names it to the server. */
export type DeviceInfo = {
  id: string;
  name: string | undefined;
  platform: 'android';
  model: string | undefined;
};

/** Which of the platform's two identifiers this installation goes by; chosen once, then kept. */
type Mechanism = 'fid' | 'ssaid';

const MECHANISM_KEY = 'velk.device.id.mechanism';
const RESTORE_TIMEOUT = 5000;

let resolvedId = '';
let pendingResolution: Promise<string> | undefined;

/**
 * Resolves the device id, once per process; all callers share the resolution. It never rejects:
 * a failure gives '' and the next call tries again.
 */
export function initDeviceId(): Promise<string> {
  pendingResolution ??= resolveDeviceId().then(
    (id) => {
      resolvedId = id;
      return id;
    },
    (failure) => {
      console.warn('[deviceId] init failed', failure);
      pendingResolution = undefined;
      return '';
    },
  );
  return pendingResolution;
}

/** The resolved device id, or '' before the first successful resolution. */
export function getDeviceIdSync(): string {
  return resolvedId;
}

export function getDeviceInfo(): DeviceInfo {
  return {
    id: resolvedId || appStore.getState().global.installationId,
    name: deviceName ?? undefined,
    platform: 'android',
    model: modelName ?? undefined,
  };
}

async function resolveDeviceId(): Promise<string> {
  let recorded: string | null;
  try {
    recorded = await plainStore.getItem(MECHANISM_KEY);
  } catch (failure) {
    console.warn('[deviceId] mechanism read failed, keep FID this session', failure);
    return keepInstallationId();
  }
  if (recorded === 'fid') return keepInstallationId();
  if (recorded === 'ssaid') return keepAndroidId();
  return chooseMechanism();
}

/** An id made now would name another phone, so none is made for an installation that has one. */
async function keepInstallationId(): Promise<string> {
  return (await readKnownId()) || getInstallationId();
}

async function keepAndroidId(): Promise<string> {
  const androidId = await getAndroidId();
  if (androidId) return androidId;
  console.warn('[deviceId] ssaid unavailable, fall back to FID this session');
  return keepInstallationId();
}

/**
 * An installation that the server already knows keeps its id, whichever release gave it; every other
 * one adopts the Android id, which outlives a reinstallation.
 */
async function chooseMechanism(): Promise<string> {
  const knownId = await readKnownId();
  const androidId = await getAndroidId();
  if (knownId && knownId !== androidId) {
    await recordMechanism('fid');
    return knownId;
  }
  if (!androidId) {
    console.warn('[deviceId] ssaid unavailable at adoption, keep FID');
    return getInstallationId();
  }
  await recordMechanism('ssaid');
  return androidId;
}

async function recordMechanism(mechanism: Mechanism): Promise<void> {
  try {
    await plainStore.setItem(MECHANISM_KEY, mechanism);
  } catch (failure) {
    console.warn('[deviceId] mechanism write failed, will retry next launch', failure);
  }
}

/** The id that the last run went by, from the saved state; '' on a first start. */
async function readKnownId(): Promise<string> {
  if (!(await isStoreRestored())) throw new Error('The saved state is not back');
  return appStore.getState().global.installationId;
}

/** Waits for the saved state; false when it isn't back in time. */
function isStoreRestored(): Promise<boolean> {
  if (persistor.getState().bootstrapped) return Promise.resolve(true);
  return new Promise((resolve) => {
    const settle = (restored: boolean) => {
      clearTimeout(timeout);
      stopWatching();
      resolve(restored);
    };
    const timeout = setTimeout(() => settle(false), RESTORE_TIMEOUT);
    const stopWatching = persistor.subscribe(() => {
      if (persistor.getState().bootstrapped) settle(true);
    });
  });
}
