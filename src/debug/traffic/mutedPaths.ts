import { createObservable } from '@/engine/utilities/createObservable';

/** Paths that the inspector's lists leave out, in the order of their muting. Requests go on. */
const mutedPaths = createObservable<readonly string[]>([]);

/** The path of an address, without host, query and fragment. */
export function extractPath(address: string | undefined): string {
  const [beforeQuery = ''] = (address ?? '').split(/[?#]/);
  const absolute = /^https?:\/\/[^/]+(\/.*)?$/i.exec(beforeQuery);
  return absolute ? (absolute[1] ?? '') : beforeQuery;
}

export function muteUrl(address: string): void {
  const path = extractPath(address);
  const muted = mutedPaths.get();
  if (path !== '' && !muted.includes(path)) mutedPaths.set([...muted, path]);
}

export function unmuteUrl(address: string): void {
  const path = extractPath(address);
  const muted = mutedPaths.get();
  if (muted.includes(path)) mutedPaths.set(muted.filter((other) => other !== path));
}

export function clearMutedUrls(): void {
  if (mutedPaths.get().length > 0) mutedPaths.set([]);
}

export function isMuted(address: string | undefined, muted = mutedPaths.get()): boolean {
  return muted.length > 0 && muted.includes(extractPath(address));
}

/** The same array until the next change. */
export const getMutedPathsSnapshot = mutedPaths.get;

export const subscribeMutedUrls = mutedPaths.subscribe;
