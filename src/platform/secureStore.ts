import {
  deleteItemAsync,
  getItem,
  getItemAsync,
  isAvailableAsync,
  setItemAsync,
} from 'expo-secure-store';

/** Texts encrypted under a key that never leaves the phone's key store. */
export const secureStore = {
  isAvailable: (): Promise<boolean> => isAvailableAsync(),
  getItem: (key: string): Promise<string | null> => getItemAsync(key),
  /** For the few values that the first frame depends on; it blocks the screen while it reads. */
  getItemSync: (key: string): string | null => getItem(key),
  setItem: (key: string, text: string): Promise<void> => setItemAsync(key, text),
  deleteItem: (key: string): Promise<void> => deleteItemAsync(key),
};
