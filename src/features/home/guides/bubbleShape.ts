import { radius } from '@/design/spacing';

const CORNER = radius.xs;
const TAIL_HALF_BASE = 9.37;
const TAIL_DEPTH = 8.407;
const TAIL_OUTLINE_LENGTH = 25.993;

export const LINE_WIDTH = 1.5;

/** Half of the line lies outside the path that it follows. */
const INSET = LINE_WIDTH / 2;

/** What the tail adds to the height of a bubble. */
export const TAIL_HEIGHT = TAIL_DEPTH + INSET;

/** Each dash is about so long, and so are the gaps one and a half times over. */
const DASH = 4.262;
const TAIL_DASHES = 5;

type Bubble = {
  width: number;
  /** Without the tail, which hangs from the lower edge. */
  height: number;
  /** The middle of the tail; it keeps clear of the corners. */
  tailX: number;
};

/** The paths of a speech bubble with a dashed outline, whose tail is dashed on its own. */
export function bubbleShape({ width, height, tailX }: Bubble) {
  const right = width - INSET;
  const bottom = height - INSET;
  const margin = CORNER + TAIL_HALF_BASE + 2;
  const centre = Math.min(Math.max(tailX, margin), width - margin);
  const tailStart = centre - TAIL_HALF_BASE;
  const tailEnd = centre + TAIL_HALF_BASE;

  const corner = (x: number, y: number) => `A${CORNER} ${CORNER} 0 0 1 ${x} ${y}`;
  const aroundTheTop = [
    `H${INSET + CORNER}`,
    corner(INSET, bottom - CORNER),
    `V${INSET + CORNER}`,
    corner(INSET + CORNER, INSET),
    `H${right - CORNER}`,
    corner(right, INSET + CORNER),
    `V${bottom - CORNER}`,
    corner(right - CORNER, bottom),
    `H${tailEnd}`,
  ].join('');
  const outline = `M${tailStart} ${bottom}${aroundTheTop}`;

  const across = right - INSET - 2 * CORNER;
  const down = bottom - INSET - 2 * CORNER;
  const length = 2 * (across + down + Math.PI * CORNER) - 2 * TAIL_HALF_BASE;

  return {
    centre,
    fill: `${outline}${tailFrom(centre, bottom, -1)}Z`,
    outline,
    outlineDashes: dashesFor(length),
    tail: `M${tailStart} ${bottom}${tailFrom(centre, bottom, 1)}`,
    tailDash: TAIL_OUTLINE_LENGTH / TAIL_DASHES,
  };
}

/** From one end of its base to the other: rightwards for side 1, leftwards for -1. */
function tailFrom(centre: number, bottom: number, side: 1 | -1): string {
  const at = (x: number, y: number) => `${centre + side * x} ${bottom + y}`;
  return [
    `C${at(-8.185, 0)} ${at(-7.061, 0.526)} ${at(-6.302, 1.435)}`,
    `L${at(-0.767, 8.049)}`,
    `C${at(-0.368, 8.527)} ${at(0.368, 8.527)} ${at(0.767, 8.049)}`,
    `L${at(6.302, 1.435)}`,
    `C${at(7.061, 0.526)} ${at(8.185, 0)} ${at(TAIL_HALF_BASE, 0)}`,
  ].join('');
}

/** A whole number of them on the line, which begins and ends within a gap. Their round ends count in. */
function dashesFor(length: number) {
  const count = Math.max(0, Math.round((length / DASH - 3) / 2.5));
  const unit = length / (3 + 2.5 * count);
  return {
    dash: Math.max(0.01, unit - LINE_WIDTH),
    gap: 1.5 * unit + LINE_WIDTH,
    offset: 0.25 * unit,
  };
}
