/** Angles are degrees, clockwise from twelve o'clock; lengths are in the drawing's own units. */
const CENTER_X = 142.5;
const CENTER_Y = 100;
const OUTER_R = 90;
const INNER_R = 80;

/** The ring is open at the bottom. */
export const vaStart = -100;
export const TOTAL_VISIBLE_ANGLE = 200;

/** The amounts that the ring is drawn from, in dollars, not cents. One that isn't known yet is `NaN`. */
export type SpendingFigures = {
  /** What is left of the card's credit limit. */
  currencyBalanceView: number;
  /** What the card can spend from the linked account. */
  vaAvailableBalance: number;
  /** All that is in that account. */
  vaBalance: number;
  creditLimit: number;
};

export const totalOf = ({ creditLimit, vaBalance }: SpendingFigures) => creditLimit + vaBalance;

/** Where the segments of account, credit and the rest end. */
export type SegmentEnds = { va: number; credit: number; rest: number };

export function segmentEnds(figures: SpendingFigures): SegmentEnds {
  const sweeps = segmentSweeps(figures);
  const va = vaStart + sweeps.va;
  const credit = va + sweeps.credit;
  return { va, credit, rest: credit + sweeps.rest };
}

function segmentSweeps(figures: SpendingFigures): SegmentEnds {
  const { currencyBalanceView, vaAvailableBalance } = figures;
  const total = totalOf(figures);
  if (!(total > 0)) return { va: 0, credit: 0, rest: TOTAL_VISIBLE_ANGLE };

  const rest = total - Math.max(vaAvailableBalance, 0) - Math.max(currencyBalanceView, 0);
  const sweep = (share: number) => Math.max(share * TOTAL_VISIBLE_ANGLE, 0) || 0;
  return {
    va: sweep(vaAvailableBalance / total),
    credit: sweep(Math.min(currencyBalanceView / total, 1)),
    rest: sweep(rest / total),
  };
}

/** The path of one slice of the ring. Runs for every frame of its animation, where that is drawn. */
export function describeDonutSliceWorklet(startAngle: number, endAngle: number): string {
  'worklet';
  if (endAngle - startAngle <= 0.0001) return 'M 0 0';

  const pointAt = (angle: number, radius: number) => {
    const radians = ((angle - 90) * Math.PI) / 180;
    return `${CENTER_X + radius * Math.cos(radians)} ${CENTER_Y + radius * Math.sin(radians)}`;
  };
  const isLarge = endAngle - startAngle > 180 ? 1 : 0;
  return [
    `M ${pointAt(startAngle, OUTER_R)}`,
    `A ${OUTER_R} ${OUTER_R} 0 ${isLarge} 1 ${pointAt(endAngle, OUTER_R)}`,
    `L ${pointAt(endAngle, INNER_R)}`,
    `A ${INNER_R} ${INNER_R} 0 ${isLarge} 0 ${pointAt(startAngle, INNER_R)}`,
    'Z',
  ].join(' ');
}
