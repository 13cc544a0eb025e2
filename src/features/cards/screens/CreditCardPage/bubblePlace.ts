/** Pieces of the bubble that tells the percentage. */
export const BUBBLE = { width: 48, height: 22 } as const;
export const TIP = { width: 8, height: 5 } as const;

/** What stands beside the bubble keeps so far away. */
const DISTANCE = 4;
/** The tip stays clear of the bubble's round ends. */
const TIP_RANGE = { from: 11, to: 29 } as const;
/** From here on the bubble belongs above the bar: below, the limit stands at the right. */
const UPPER_FROM_PERCENT = 75;

export type BubblePlace = {
  isAbove: boolean;
  left: number;
  tipLeft: number;
  /** The amount above would be covered: the bar has to stand lower. */
  needsRoom: boolean;
};

type Surroundings = {
  percent: number;
  barWidth: number;
  /** Of the limit, which stands below the bar at its right end. */
  limitWidth: number;
  /** Of the amount, which stands above the bar at its left end. */
  amountWidth: number;
};

/** The side of the bar on which the bubble is free; above it, with more room, when neither is. */
export function placeBubble(surroundings: Surroundings): BubblePlace {
  const { percent, barWidth, limitWidth, amountWidth } = surroundings;
  const end = (percent / 100) * barWidth;
  const left = Math.min(Math.max(end - BUBBLE.width / 2, 0), Math.max(barWidth - BUBBLE.width, 0));
  const tipLeft = Math.min(Math.max(end - left - TIP.width / 2, TIP_RANGE.from), TIP_RANGE.to);

  const coversLimit = left + BUBBLE.width > barWidth - limitWidth - DISTANCE;
  const coversAmount = left < amountWidth + DISTANCE;
  const isAbove = coversLimit || (percent >= UPPER_FROM_PERCENT && !coversAmount);
  return { isAbove, left, tipLeft, needsRoom: isAbove && coversAmount };
}

/** How much of `max` the value is, in whole percent. */
export function percentOf(value: number, max: number): number {
  if (max <= 0) return 0;
  return Math.min(Math.max(Math.floor((value / max) * 100), 0), 100);
}
