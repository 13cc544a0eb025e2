import { useSyncExternalStore } from 'react';
import { createObservable } from '@/engine/utilities/createObservable';

/** The middle of the home tab's bell and its lower edge, in window coordinates. */
export type HomeBellAnchor = Readonly<{ centerX: number; bottom: number }>;

const published = createObservable<HomeBellAnchor | null>(null);

/** As if the page were not scrolled. */
let restingAnchor: HomeBellAnchor | null = null;
let scrollOffset = 0;

export const getHomeBellAnchor = published.get;
export const subscribeHomeBellAnchor = published.subscribe;

/** The bell tells where it hangs; null forgets it. */
export function setHomeBellAnchor(anchor: HomeBellAnchor | null): void {
  restingAnchor = anchor && { ...anchor, bottom: anchor.bottom + scrollOffset };
  publish();
}

export function setHomeScrollY(offset: number): void {
  scrollOffset = offset;
  publish();
}

/** Where the bell is now, for what hangs under it. */
export function useHomeBellAnchor(): HomeBellAnchor | null {
  return useSyncExternalStore(subscribeHomeBellAnchor, getHomeBellAnchor);
}

function publish(): void {
  const next = restingAnchor && {
    centerX: restingAnchor.centerX,
    bottom: restingAnchor.bottom - scrollOffset,
  };
  const last = published.get();
  const isSame = next?.centerX === last?.centerX && next?.bottom === last?.bottom;
  if (!isSame) published.set(next);
}
