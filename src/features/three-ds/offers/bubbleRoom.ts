import { useSyncExternalStore } from 'react';
import { createObservable } from '@/engine/utilities/createObservable';

/** Between the bubble and what begins below it. */
const GAP = 8;

/** How high the bubble is that hangs over the pages; 0 while there is none. */
export const bubbleHeight = createObservable(0);

/** Where the header of the page in front ends; 0 where it has none. */
export const headerEnd = createObservable(0);

/**
 * How much lower a page begins while a payment waits for approval: no place of the bubble is free on
 * all of them.
 */
export function useBubbleRoom(): number {
  const height = useSyncExternalStore(bubbleHeight.subscribe, bubbleHeight.get);
  return height && height + GAP;
}
