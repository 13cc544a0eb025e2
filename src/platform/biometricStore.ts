import { canUseBiometricAuthentication, type SecureStoreOptions } from 'expo-secure-store';
import { whenInFront } from './applicationState';
import {
  type BiometricPromptTexts,
  type BiometricStore,
  BiometricStoreError,
  type BiometricStoreErrorCode,
} from './biometricStoreTypes';
import { encryptedItems, isKeyRefused } from './encryptedItems';
import { plainStore } from './plainStore';

const itemKey = 'value';

/**
 * Each alias has a key of its own: when one is renewed after the enrolled biometrics changed, the
 * system drops every value under it.
 */
const optionsOf = (alias: string, prompt?: BiometricPromptTexts): SecureStoreOptions => ({
  keychainService: `biometric.${alias}`,
  requireAuthentication: true,
  authenticationPrompt: prompt?.title,
});

/**
 * The system answers alike for a value that was never stored and for one whose key became invalid.
 * This mark beside the value tells them apart.
 */
const markKey = (alias: string) => `biometricStore.${alias}`;
const isMarked = async (alias: string) => (await plainStore.getItem(markKey(alias))) !== null;

const knownFailures: ReadonlyArray<[RegExp, BiometricStoreErrorCode]> = [
  // The code stands for a prompt that closed because the user left the application.
  [/User canceled|\(code: 5\)/, 'USER_CANCELED'],
  [
    /No hardware|No biometrics|update is required|is unsupported|status is unknown/,
    'GENERATE_KEY_FAILED',
  ],
];

/** All that the prompt comes to share one code, so its cause is read from the message. */
function toStoreError(failure: unknown): BiometricStoreError {
  const message = failure instanceof Error ? failure.message : String(failure);
  if (isKeyRefused(failure)) return new BiometricStoreError('KEY_INVALID', message);
  const known = knownFailures.find(([pattern]) => pattern.test(message));
  return new BiometricStoreError(known?.[1] ?? 'FAILED', message);
}

/**
 * The prompt shows the title alone; its cancel button carries the system's own text. Asked for while the
 * application lies behind others, it would neither show nor answer, and every later one be refused.
 */
export const biometricStore: BiometricStore = {
  isAvailable: async () => canUseBiometricAuthentication(),

  encrypt: async (alias, value, prompt) => {
    await whenInFront();
    try {
      await encryptedItems.write(itemKey, value, optionsOf(alias, prompt));
      await plainStore.setItem(markKey(alias), 'stored');
    } catch (failure) {
      throw toStoreError(failure);
    }
  },

  decrypt: async (alias, prompt) => {
    await whenInFront();
    const value = await encryptedItems.read(itemKey, optionsOf(alias, prompt)).catch((failure) => {
      throw toStoreError(failure);
    });
    if (value !== null) return value;
    throw (await isMarked(alias))
      ? new BiometricStoreError('KEY_INVALID', 'The enrolled biometrics changed')
      : new BiometricStoreError('DATA_NOT_FOUND', 'Nothing is stored');
  },

  clear: async (alias) => {
    const wasStored = await isMarked(alias);
    try {
      await encryptedItems.remove(itemKey, optionsOf(alias));
      await plainStore.removeItem(markKey(alias));
    } catch (failure) {
      throw toStoreError(failure);
    }
    if (!wasStored) throw new BiometricStoreError('DATA_NOT_FOUND', 'Nothing is stored');
  },

  // Whether a stored value can still be read shows only behind the prompt.
  probe: async (alias) => ((await isMarked(alias)) ? 'unknown' : 'broken'),
};
