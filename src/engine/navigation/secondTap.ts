import { useLayoutEffect } from 'react';
import type { Touch } from '@/platform/touchFilter';
import { navigationRef } from './navigationRef';

/** Nobody has read what came up after so short a time. */
const WITHIN_MS = 400;
/** As far as an unsteady finger strays. */
const WITHIN_PX = 24;

let changes = 0;
/** Of the last touch that was let through: its end, once it has come, and the scene in which it began. */
let last: (Touch & { scene: string }) | undefined;

/**
 * Whether a touch only repeats the last one, and would hit what that one has brought to its place.
 * Whoever taps twice, by habit or with an unsteady hand, means it once. Where no window, page or layer
 * has come or gone since, every touch is meant: the same key again as much as the next one.
 */
export function isSecondTap(touch: Touch): boolean {
  const scene = `${navigationRef.current?.getCurrentRoute()?.key} ${changes}`;
  const isRepeated =
    last !== undefined &&
    last.scene !== scene &&
    touch.at - last.at < WITHIN_MS &&
    Math.hypot(touch.x - last.x, touch.y - last.y) <= WITHIN_PX;
  // One that went to nobody holds back no other: a finger that goes on is heard soon.
  if (!isRepeated) last = { ...touch, scene };
  return isRepeated;
}

/** Has the rule count from the end of a touch: a slow finger stays long on what it taps. */
export function noteTouchEnd(touch: Touch): void {
  if (last) last = { ...last, ...touch };
}

/**
 * Has the rule know of a window, a layer, or a page within a screen, for as long as its caller shows it.
 * Where several take turns at one place, each is told by a value of its own. Routes are known without.
 */
export function useScene(shown: unknown): void {
  useLayoutEffect(() => {
    if (!shown) return;
    changeScene();
    return changeScene;
  }, [shown]);
}

/** For what isn't shown for a while, but done at once: a page that jumps to another place. */
export function changeScene(): void {
  changes += 1;
}
