export type Point = { x: number; y: number };

type BubbleWindow = {
  width: number;
  height: number;
  insets: { top: number; bottom: number };
};

const MARGIN = 16;
const FIRST_SIZE = 36;
/** Leaves the tab bar and what stands above it alone. */
const FIRST_DISTANCE = 140;

export function firstPlace({ height, insets }: BubbleWindow): Point {
  return { x: MARGIN, y: height - insets.bottom - FIRST_SIZE - FIRST_DISTANCE };
}

/** At the side where the finger left the bubble, as high as it was left. */
export function dockedPlace(finger: Point, size: number, window: BubbleWindow): Point {
  return {
    x: finger.x < window.width / 2 ? MARGIN : window.width - size - MARGIN,
    y: withinHeight(finger.y - size / 2, size, window),
  };
}

/** Where it is, unless a grown bubble or a window that was turned leaves it outside. */
export function visiblePlace({ x, y }: Point, size: number, window: BubbleWindow): Point {
  return {
    x: Math.min(x, window.width - size - MARGIN),
    y: withinHeight(y, size, window),
  };
}

function withinHeight(y: number, size: number, { height, insets }: BubbleWindow): number {
  return Math.min(Math.max(y, insets.top + MARGIN), height - insets.bottom - size - MARGIN);
}
