import { Directory, Paths } from 'expo-file-system';
import { Image } from 'expo-image';

/** Where the library that shows the images keeps what it has downloaded. */
const directory = new Directory(Paths.cache, 'image_manager_disk_cache');

/** The images from the network that the phone keeps. */
export const imageCache = {
  /** In bytes, of the files alone. */
  getSize: async (): Promise<number | undefined> => (directory.exists ? (directory.size ?? 0) : 0),

  /** Empties the memory too. */
  clear: async (): Promise<void> => {
    const areCleared = await Promise.all([Image.clearDiskCache(), Image.clearMemoryCache()]);
    if (areCleared.includes(false)) throw new Error('The images could not be cleared');
  },
};
