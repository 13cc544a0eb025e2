/*
 * Gives a page what it needs to measure and empty two caches, one for images and one for H5 pages.
 * A failed read is logged and becomes undefined, while a failed clear rejects, so the page itself
 * has to report it.
 */
import { imageCache } from '@/platform/imageCache';
import { WebViewCache } from '@/platform/webViewCache';

/** A cache that the page measures and empties. */
export type ClearableCache = {
  sizeLabel: string;
  clearLabel: string;
  /** In bytes; nothing where that can't be told. */
  readSize: () => Promise<number | undefined>;
  /** Resolves with what there is to say. */
  clear: () => Promise<string>;
};

export const caches: readonly ClearableCache[] = [
  {
    sizeLabel: 'image cache size',
    clearLabel: 'Clear image cache',
    readSize: readImageCacheSize,
    clear: clearImageCache,
  },
  {
    sizeLabel: 'H5 cache size',
    clearLabel: 'Clear H5 cache',
    readSize: readH5CacheSize,
    clear: clearH5Cache,
  },
];

async function readImageCacheSize(): Promise<number | undefined> {
  try {
    // The await keeps a rejection inside the try; returned without it, the promise would carry the
    // failure past the catch.
    return await imageCache.getSize();
  } catch (failure) {
    console.warn('[DebugCenter] read cache size failed', failure);
    return undefined;
  }
}

async function clearImageCache(): Promise<string> {
  await imageCache.clear();
  return 'Image cache cleared';
}

async function readH5CacheSize(): Promise<number | undefined> {
  try {
    return await WebViewCache?.getCacheSize();
  } catch (failure) {
    console.warn('[DebugCenter] read H5 cache size failed', failure);
    return undefined;
  }
}

async function clearH5Cache(): Promise<string> {
  // Reading tolerates a missing module and gives undefined, but clearing throws, so that nobody is
  // told of a cleared cache.
  if (!WebViewCache) throw new Error('WebViewCache native module missing, rebuild the app');
  await WebViewCache.clearCache();
  return 'H5 cache cleared, reopen the H5 page to reload';
}
