import { secureStore } from '@/platform/secureStore';

const ITEM = 'updateTime';

/** When the update was made that this phone took last; null before the first. */
export function readUpdateTime(): Promise<string | null> {
  return secureStore.getItem(ITEM);
}

export async function noteUpdateTime(createdAt: string): Promise<void> {
  await secureStore.setItem(ITEM, new Date(createdAt).toUTCString());
}
