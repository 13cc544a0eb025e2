import { isAvailableAsync } from 'expo-secure-store';
import { encryptedItems } from './encryptedItems';

/**
 * Texts encrypted under a key that never leaves the phone's key store. One that can't be read isn't taken
 * for none: reading it fails.
 */
export const secureStore = {
  isAvailable: (): Promise<boolean> => isAvailableAsync(),
  getItem: (key: string): Promise<string | null> => encryptedItems.read(key),
  /** For the few values that the first frame depends on; it blocks the screen while it reads. */
  getItemSync: (key: string): string | null => encryptedItems.readSync(key),
  setItem: (key: string, text: string): Promise<void> => encryptedItems.write(key, text),
  deleteItem: (key: string): Promise<void> => encryptedItems.remove(key),
};
