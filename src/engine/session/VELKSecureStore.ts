import { plainStore } from '@/platform/plainStore';
import { secureStore } from '@/platform/secureStore';

/** The longest text that the secure store takes. */
const SECURE_VALUE_LENGTH = 2000;

/**
 * Small persistent texts, each in exactly one place: the secure store, or the plain store when the
 * text is too long or the phone has no secure store. Await a write before the next one to its key.
 */
export const VELKSecureStore = {
  async getItem(key: string): Promise<string | null> {
    const secured = (await hasSecureStore()) ? await readSecured(key) : null;
    return secured || plainStore.getItem(key);
  },

  async setItem(key: string, value: string): Promise<void> {
    await VELKSecureStore.deleteItem(key);
    const fits = value.length <= SECURE_VALUE_LENGTH;
    const store = fits && (await hasSecureStore()) ? secureStore : plainStore;
    await store.setItem(key, value);
  },

  async deleteItem(key: string): Promise<void> {
    await Promise.all([
      deleteSecured(key).catch((failure) => warnNotDeleted('secure', key, failure)),
      plainStore.removeItem(key).catch((failure) => warnNotDeleted('plain', key, failure)),
    ]);
  },
};

/** These texts are asked for or written anew, so one that can't be read counts as none. */
async function readSecured(key: string): Promise<string | null> {
  try {
    return await secureStore.getItem(key);
  } catch (failure) {
    console.warn(`[storage] ${key} not read from the secure store`, failure);
    return null;
  }
}

async function deleteSecured(key: string): Promise<void> {
  if (await hasSecureStore()) await secureStore.deleteItem(key);
}

/** A store that can be asked counts as there, whatever it answers. */
function hasSecureStore(): Promise<boolean> {
  return secureStore.isAvailable().then(
    () => true,
    () => false,
  );
}

function warnNotDeleted(store: 'secure' | 'plain', key: string, failure: unknown): void {
  console.warn(`[storage] ${key} not deleted from the ${store} store`, failure);
}
