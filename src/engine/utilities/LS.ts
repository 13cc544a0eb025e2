import { plainStore } from '@/platform/plainStore';

/** Values in the plain store: texts as they are, all else as JSON. */
export const LS = {
  /** Starts the write and doesn't tell how it ends. */
  set(key: string, value: unknown): void {
    const text = typeof value === 'string' ? value : (JSON.stringify(value) ?? '');
    plainStore.setItem(key, text).catch(() => {});
  },

  /** A text that happens to be JSON comes back as what it says: "123" as the number. */
  async get(key: string): Promise<unknown> {
    const text = await plainStore.getItem(key);
    if (!text) return undefined;
    try {
      return JSON.parse(text);
    } catch {
      return text;
    }
  },
};
