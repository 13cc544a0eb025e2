import type { WidthMode } from './trackHudStore';

/** Where the overlay lies: it always comes to rest at one side of the window. */

export type Place = { x: number; y: number };

export type HudWindow = {
  width: number;
  height: number;
  /** What the system's bars take of the height. */
  topInset: number;
  bottomInset: number;
};

export const BALL_SIZE = 46;

const DEFAULT_WIDTH = 292;
const MARGIN = 12;
/** Keeps enough of the overlay in sight to take hold of it. */
const BOTTOM_ROOM = 80;

export function panelWidth(mode: WidthMode, windowWidth: number): number {
  if (mode === 'twoThirds') return Math.round(windowWidth * 0.67);
  return mode === 'full' ? windowWidth - 2 * MARGIN : DEFAULT_WIDTH;
}

export function firstPlace({ width, height }: HudWindow): Place {
  return { x: width - DEFAULT_WIDTH - MARGIN, y: height * 0.18 };
}

/** Of what is `size` wide, at the side on which `middle` lies. */
export function sideX(middle: number, size: number, windowWidth: number): number {
  return middle < windowWidth / 2 ? MARGIN : Math.max(MARGIN, windowWidth - size - MARGIN);
}

/** Where the overlay comes to rest when it is let go. */
export function placeDropped({ x, y }: Place, size: number, window: HudWindow): Place {
  return { x: sideX(x + size / 2, size, window.width), y: insideY(y, window) };
}

/** Where it goes when it takes another shape. Its side is judged by the shape that it had. */
export function placeReshaped(
  { x, y }: Place,
  isCollapsed: boolean,
  width: number,
  window: HudWindow,
): Place {
  const [size, lastSize] = isCollapsed ? [BALL_SIZE, width] : [width, BALL_SIZE];
  return { x: sideX(x + lastSize / 2, size, window.width), y: insideY(y, window) };
}

function insideY(y: number, { height, topInset, bottomInset }: HudWindow): number {
  return Math.max(topInset + MARGIN, Math.min(y, height - bottomInset - BOTTOM_ROOM));
}
