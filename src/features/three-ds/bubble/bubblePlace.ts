import type { HomeBellAnchor } from '../offers/homeBellAnchor';

/** Between the window's edge and the bubble. */
export const MARGIN = 16;
export const ARROW_HEIGHT = 6;

const ARROW_WIDTH = 18;
/** Half of the arrow's foot. */
const ARROW_FOOT = (ARROW_WIDTH / 2) * 0.6;
/** The arrow keeps clear of the round corners. */
const ARROW_FROM_EDGE = 12;
const CORNER = 12;
const BELOW_BELL = 2;
const BELOW_STATUS_BAR = 8;
/** Where the bell hangs as long as it hasn't told. */
const BELOW_USUAL_BELL = 38;

type Surroundings = {
  windowWidth: number;
  /** The height of the status bar. */
  topInset: number;
  isHome: boolean;
  /** Where the header of the page ends; 0 without one. */
  headerEnd: number;
  /** Where the home's bell is, if it has told. */
  bell: HomeBellAnchor | null;
};

export type BubblePlace = {
  top: number;
  width: number;
  /** The tip of the arrow, from the bubble's left edge; null without an arrow. */
  arrowX: number | null;
};

/**
 * Hangs the bubble under the home's bell, or under the status bar with the bell scrolled away. On other
 * pages it leaves the header free: what follows there makes room for it.
 */
export function placeBubble(surroundings: Surroundings): BubblePlace {
  const { windowWidth, topInset, isHome, headerEnd, bell } = surroundings;
  const width = windowWidth - 2 * MARGIN;
  const highest = topInset + BELOW_STATUS_BAR;
  if (!isHome) return { top: headerEnd || highest, width, arrowX: null };
  if (bell === null) {
    return { top: topInset + BELOW_USUAL_BELL, width, arrowX: arrowTip(width, ARROW_FROM_EDGE) };
  }
  if (bell.bottom + BELOW_BELL >= highest) {
    const fromRight = width + MARGIN - bell.centerX - ARROW_WIDTH / 2;
    return { top: bell.bottom + BELOW_BELL, width, arrowX: arrowTip(width, fromRight) };
  }
  return { top: highest, width, arrowX: null };
}

function arrowTip(width: number, fromRight: number): number {
  const widest = width - ARROW_WIDTH - ARROW_FROM_EDGE;
  const offset = Math.min(widest, Math.max(ARROW_FROM_EDGE, fromRight));
  return width - offset - ARROW_WIDTH / 2;
}

/** The outline of the bubble, with its arrow at the top if it has one. */
export function bubblePath(width: number, height: number, arrowX: number | null): string {
  const top = arrowX === null ? 0 : ARROW_HEIGHT;
  const arrow =
    arrowX === null
      ? []
      : [`H${arrowX - ARROW_FOOT}`, `L${arrowX} 0`, `L${arrowX + ARROW_FOOT} ${top}`];
  const cornerTo = (x: number, y: number) => `A${CORNER} ${CORNER} 0 0 1 ${x} ${y}`;

  return [
    `M${CORNER} ${top}`,
    ...arrow,
    `H${width - CORNER}`,
    cornerTo(width, top + CORNER),
    `V${height - CORNER}`,
    cornerTo(width - CORNER, height),
    `H${CORNER}`,
    cornerTo(0, height - CORNER),
    `V${top + CORNER}`,
    cornerTo(CORNER, top),
    'Z',
  ].join('');
}
