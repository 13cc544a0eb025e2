import { appStore } from '@/engine/store/appStore';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { biometricStore } from '@/platform/biometricStore';
import { getThreeDSApi } from '../api';
import type { ThreeDSCallResult } from '../callResults';
import { getMockDevice } from '../offers/mockBackEnd';
import { probeLocalCredential, updateDeviceBio } from './deviceBio';
import { getCurrentUserId, isThreeDSBioOwner } from './enrollRules';

/** Where the device keeps the token that approves payments, behind its biometrics. */
export const THREEDS_TOKEN = 'THREEDS_TOKEN';

const { setHasOpenThreeDSBio } = globalSlice.actions;

/**
 * Who says that the credential is of no use any more: the credential itself, which can't be read; or the
 * server, which speaks for the signed-in customer alone. The device's biometrics don't: they may be busy
 * for a moment, and once they have changed, the credential can't be read.
 */
export type InvalidateReason = 'credential' | 'server';

/** Whose credential the device holds: nobody's, the signed-in customer's, or another's. */
export type CredentialOwner = 'none' | 'current' | 'other';

type Step = 'drop' | 'unsign';

const NO_STEPS: readonly Step[] = [];

/** What each reason leads to. Only the owner's own login can make the server forget a credential. */
const INVALIDATION: Record<InvalidateReason, Record<CredentialOwner, readonly Step[]>> = {
  credential: { none: NO_STEPS, other: ['drop'], current: ['drop', 'unsign'] },
  server: { none: NO_STEPS, other: NO_STEPS, current: ['drop'] },
};

type LocalCredentialHooks = {
  /** Takes away the mark that this device holds a credential. */
  setEnrolled: (enrolled: false) => void;
  clearLocal: () => Promise<void>;
};

type InvalidatorHooks = LocalCredentialHooks & {
  owner: () => CredentialOwner;
  unsign: () => Promise<ThreeDSCallResult>;
  /** A mock plays the device, so its own credential stays. */
  skip: () => boolean;
};

/** The invalidation never fails: the mark goes even when the key or the server can't be reached. */
export function createLocalBioInvalidator(hooks: InvalidatorHooks) {
  return (reason: InvalidateReason): void => {
    const owner = hooks.owner();
    const steps = INVALIDATION[reason][owner];
    if (hooks.skip() || !steps.includes('drop')) return;

    hooks.setEnrolled(false);
    clearQuietly(hooks, '[3ds] clear local THREEDS_TOKEN failed', { reason });
    if (steps.includes('unsign')) {
      void hooks.unsign().then((answer) => {
        if (answer.ok) return;
        const { kind, code } = answer;
        console.warn('[3ds] unsign after local bio invalid failed', { reason, kind, code });
      });
    }
    console.info('[3ds] local biometric credential invalidated', { reason, owner });
  };
}

/** Clears a credential from the time before owners were recorded; tells whether there was one. */
export function createOwnerlessCleanup(
  hooks: LocalCredentialHooks & { isOwnerless: () => boolean },
) {
  return (): boolean => {
    if (!hooks.isOwnerless()) return false;
    hooks.setEnrolled(false);
    clearQuietly(hooks, '[3ds] clear ownerless THREEDS_TOKEN failed');
    console.info('[3ds] ownerless local biometric credential cleared (pre-owner migration)');
    return true;
  };
}

function clearQuietly({ clearLocal }: LocalCredentialHooks, warning: string, about?: object): void {
  clearLocal().catch((failure: unknown) => {
    const { code }: { code?: unknown } = Object(failure);
    if (code !== 'DATA_NOT_FOUND') console.warn(warning, { ...about, code });
  });
}

const presentDevice: LocalCredentialHooks = {
  setEnrolled: (enrolled) => appStore.dispatch(setHasOpenThreeDSBio(enrolled)),
  clearLocal: () => biometricStore.clear(THREEDS_TOKEN),
};

function presentOwner(): CredentialOwner {
  const { hasOpenThreeDSBio: enrolled, threeDSBioUserId: userId } = appStore.getState().global;
  if (!enrolled) return 'none';
  return isThreeDSBioOwner({ enrolled, userId }, getCurrentUserId()) ? 'current' : 'other';
}

export const invalidateLocalBio = createLocalBioInvalidator({
  ...presentDevice,
  owner: presentOwner,
  unsign: () => getThreeDSApi().unsignBiometric(),
  skip: () => getMockDevice() !== null,
});

export const clearOwnerlessLocalBio = createOwnerlessCleanup({
  ...presentDevice,
  isOwnerless: () => {
    const { hasOpenThreeDSBio, threeDSBioUserId } = appStore.getState().global;
    return hasOpenThreeDSBio && threeDSBioUserId === null;
  },
});

/**
 * Brings what is known of the device's biometrics up to date, and drops a credential that can't work
 * any more; resolves with whether it did.
 */
export async function syncDeviceBio(): Promise<boolean> {
  const state = await updateDeviceBio();
  if (state !== 'enrolled' || !appStore.getState().global.hasOpenThreeDSBio) return false;
  if ((await probeLocalCredential(THREEDS_TOKEN)) !== 'broken') return false;
  invalidateLocalBio('credential');
  return true;
}
