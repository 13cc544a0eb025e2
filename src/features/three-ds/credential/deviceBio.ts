import { useSyncExternalStore } from 'react';
import { appStore } from '@/engine/store/appStore';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { createObservable } from '@/engine/utilities/createObservable';
import { biometricProbe } from '@/platform/biometricProbe';
import { biometricStore } from '@/platform/biometricStore';

/**
 * 'none': there is a sensor, and nothing that it could use now: nothing enrolled, or it is busy for a
 * moment. 'locked': too many attempts have failed.
 */
export type DeviceBioState = 'enrolled' | 'none' | 'unavailable' | 'locked' | 'unknown';

const PROBE_FAILURES: Readonly<Record<string, DeviceBioState>> = {
  not_enrolled: 'none',
  not_available: 'unavailable',
  lockout: 'locked',
};

/** Never fails. */
export async function probeDeviceBio(): Promise<DeviceBioState> {
  try {
    if (!(await biometricProbe.hasHardware())) return 'unavailable';
    return (await biometricProbe.isEnrolled()) ? 'enrolled' : 'none';
  } catch (failure) {
    return PROBE_FAILURES[String(Object(failure).code)] ?? 'unknown';
  }
}

/** Probes the device, and has everybody know what was found. */
export async function updateDeviceBio(): Promise<DeviceBioState> {
  const state = await probeDeviceBio();
  if (state !== 'unknown') setDeviceBioLocked(state === 'locked');
  if (state !== 'unknown' && state !== 'locked') {
    appStore.dispatch(globalSlice.actions.setIsBiometricAvailable(state === 'enrolled'));
  }
  return state;
}

/** Whether the value under the alias can still be read; never fails. */
export async function probeLocalCredential(
  alias: string,
): Promise<'intact' | 'broken' | 'unknown'> {
  return biometricStore.probe(alias).catch(() => 'unknown');
}

/** The device's biometrics are there, but locked after failed attempts. */
const isLocked = createObservable(false);

export const getDeviceBioLocked = isLocked.get;
export const setDeviceBioLocked = isLocked.set;
export const subscribeDeviceBioLock = isLocked.subscribe;

export function useDeviceBioLocked(): boolean {
  return useSyncExternalStore(subscribeDeviceBioLock, getDeviceBioLocked);
}
