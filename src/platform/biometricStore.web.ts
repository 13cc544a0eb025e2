import { showBiometricPrompt } from './biometricStandIn';
import {
  type BiometricPromptTexts,
  type BiometricStore,
  BiometricStoreError,
} from './biometricStoreTypes';
import { isSandboxBuild } from './sandboxBuild';
import { secureStore } from './secureStore.web';

const itemKey = (alias: string) => `biometric.${alias}`;

async function prompt(texts: BiometricPromptTexts): Promise<void> {
  if (!(await showBiometricPrompt(texts))) {
    throw new BiometricStoreError('USER_CANCELED', 'The prompt was dismissed');
  }
}

/**
 * A browser has no biometrics that a page could bind a value to. The sandbox build asks with a dialog
 * instead; in every other build the store says that it can't be used.
 */
export const biometricStore: BiometricStore = {
  isAvailable: async () => isSandboxBuild,

  encrypt: async (alias, value, texts) => {
    if (!isSandboxBuild) {
      throw new BiometricStoreError('GENERATE_KEY_FAILED', 'A browser has no biometrics');
    }
    await prompt(texts);
    await secureStore.setItem(itemKey(alias), value);
  },

  decrypt: async (alias, texts) => {
    const value = await secureStore.getItem(itemKey(alias));
    if (value === null) throw new BiometricStoreError('DATA_NOT_FOUND', 'Nothing is stored');
    await prompt(texts);
    return value;
  },

  clear: async (alias) => {
    const value = await secureStore.getItem(itemKey(alias));
    if (value === null) throw new BiometricStoreError('DATA_NOT_FOUND', 'Nothing is stored');
    await secureStore.deleteItem(itemKey(alias));
  },

  probe: async (alias) =>
    (await secureStore.getItem(itemKey(alias))) === null ? 'broken' : 'intact',
};
