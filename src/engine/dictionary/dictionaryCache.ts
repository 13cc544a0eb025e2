import { plainStore } from '@/platform/plainStore';
import type { DictionaryData } from './dictionaryEntries';
import { isValidDict } from './dictionaryShape';

type CachedDictionary = {
  etag: string;
  data: DictionaryData;
};

const RECORD_KEY = 'dict:zelvor_case_approve';

/** Left behind by earlier versions of the application. */
const LEGACY_KEYS = ['ETag_zelvor_case_approve.json', 'Data_zelvor_case_approve.json'];

/** The last good dictionary file, kept on the device with its entity tag. */
export const dictCache = {
  /** Null also for a record that can't be used. */
  async read(): Promise<CachedDictionary | null> {
    try {
      const { etag, data } = JSON.parse((await plainStore.getItem(RECORD_KEY)) ?? '{}');
      return etag && isValidDict(data) ? { etag, data } : null;
    } catch {
      return null;
    }
  },

  write(etag: string, data: DictionaryData): Promise<void> {
    return plainStore.setItem(RECORD_KEY, JSON.stringify({ etag, data }));
  },

  async purgeLegacy(): Promise<void> {
    await removeAll(LEGACY_KEYS).catch(() => undefined);
  },

  clear(): Promise<void> {
    return removeAll([RECORD_KEY, ...LEGACY_KEYS]);
  },
};

async function removeAll(keys: string[]): Promise<void> {
  await Promise.all(keys.map((key) => plainStore.removeItem(key)));
}
