import { createListeners } from './listeners';

/** Paths that the inspector's lists leave out, in the order of their muting. Requests go on. */
let mutedPaths: readonly string[] = [];
const listeners = createListeners();

/** The path of an address, without host, query and fragment. */
export function extractPath(address: string | undefined): string {
  const [beforeQuery = ''] = (address ?? '').split(/[?#]/);
  const absolute = /^https?:\/\/[^/]+(\/.*)?$/i.exec(beforeQuery);
  return absolute ? (absolute[1] ?? '') : beforeQuery;
}

export function muteUrl(address: string): void {
  const path = extractPath(address);
  if (path !== '' && !mutedPaths.includes(path)) install([...mutedPaths, path]);
}

export function unmuteUrl(address: string): void {
  const path = extractPath(address);
  if (mutedPaths.includes(path)) install(mutedPaths.filter((muted) => muted !== path));
}

export function clearMutedUrls(): void {
  if (mutedPaths.length > 0) install([]);
}

export function isMuted(address: string | undefined): boolean {
  return mutedPaths.length > 0 && mutedPaths.includes(extractPath(address));
}

/** The same array until the next change. */
export function getMutedPathsSnapshot(): readonly string[] {
  return mutedPaths;
}

export const subscribeMutedUrls = listeners.subscribe;

function install(paths: readonly string[]): void {
  mutedPaths = paths;
  listeners.notify();
}
