import {
  deleteItemAsync,
  getItem,
  getItemAsync,
  type SecureStoreOptions,
  setItemAsync,
} from 'expo-secure-store';

/**
 * Texts that are encrypted under keys of the phone. After some updates of their system, phones refuse for
 * good every key made before. The package replaces those alone that the system calls invalidated, so what
 * a refused key no longer takes goes under a spare one. Each text lies under one of the two.
 */
export const encryptedItems = {
  read: async (name: string, options: SecureStoreOptions = {}): Promise<string | null> => {
    const readSpare = () => readUnder(name, spareOf(options));
    try {
      const text = await readUnder(name, options);
      if (text !== null) return text;
    } catch (failure) {
      return orFail(await readSpare(), failure);
    }
    return readSpare();
  },

  readSync: (name: string): string | null => {
    const readSpare = () => getItem(name, spareOf({}));
    try {
      return getItem(name) ?? readSpare();
    } catch (failure) {
      return orFail(readSpare(), failure);
    }
  },

  write: async (name: string, text: string, options: SecureStoreOptions = {}): Promise<void> => {
    const spare = spareOf(options);
    const isTaken = await setItemAsync(name, text, options).then(
      () => true,
      (failure) => {
        if (!isKeyRefused(failure)) throw failure;
        return false;
      },
    );
    if (!isTaken) await setItemAsync(name, text, spare);
    await deleteItemAsync(name, isTaken ? spare : options);
  },

  remove: async (name: string, options: SecureStoreOptions = {}): Promise<void> => {
    await Promise.all([deleteItemAsync(name, options), deleteItemAsync(name, spareOf(options))]);
  },
};

const REFUSALS: readonly unknown[] = ['ERR_ENCRYPT', 'ERR_DECRYPT', 'ERR_WRITE'];

/** A prompt that was dismissed, or can't be shown, fails otherwise. */
export const isKeyRefused = (failure: unknown): boolean => REFUSALS.includes(Object(failure).code);

/**
 * A key that isn't refused may fail, too: the phone drops its work while a prompt stays open for long. The
 * second attempt asks anew then, while a refused key fails again at once.
 */
const readUnder = (name: string, options: SecureStoreOptions): Promise<string | null> =>
  getItemAsync(name, options).catch((failure) => {
    if (!isKeyRefused(failure)) throw failure;
    return getItemAsync(name, options);
  });

const spareOf = (options: SecureStoreOptions): SecureStoreOptions => ({
  ...options,
  keychainService: `${options.keychainService ?? 'plain'}.spare`,
});

function orFail(text: string | null, failure: unknown): string {
  if (text === null) throw failure;
  return text;
}
