import { arc, type PieArcDatum, pie } from 'd3-shape';

const LEAST_SHARE = 0.02;
const LEAST_SLICE = 2;
const PAD_ANGLE = 0.04;
const FULL_TURN = 2 * Math.PI;
/** In the convention of the drawing: clockwise from twelve o'clock. */
const THREE_O_CLOCK = Math.PI / 2;

export const ring = { size: 150, outerRadius: 74, innerRadius: 63, cornerRadius: 5.5 };

/** How much of the period's cap has been earned. Something always shows, and more than all may come. */
export function earnedShare(earned: number, cap: unknown): number {
  const most = Number.parseFloat(String(cap));
  if (!(most > 0)) return LEAST_SHARE;
  return Math.max((earned || 0) / most, LEAST_SHARE);
}

/** The size of a category's slice, from its part of the whole reward. */
export function sliceValue(part: number | undefined): number {
  if (!part || part <= 0) return 0;
  return Math.max(part * 100, LEAST_SLICE);
}

type Slice = { index: number; path: string };

const outline = arc<PieArcDatum<number>>()
  .innerRadius(ring.innerRadius)
  .outerRadius(ring.outerRadius)
  .cornerRadius(ring.cornerRadius);

/**
 * Lays the slices along an arc that begins at three o'clock and grows clockwise to its share of the
 * ring, at most all of it. A slice of nothing is left out; the others keep their index.
 */
export function ringSlices(values: readonly number[], share: number): Slice[] {
  const drawn = values.map((value, index) => ({ value, index })).filter(({ value }) => value > 0);
  const angle = FULL_TURN * Math.min(Math.max(share, 0), 1);
  if (drawn.length === 0 || angle === 0) return [];
  const layOut = pie<number>()
    .sort(null)
    .startAngle(THREE_O_CLOCK)
    .endAngle(THREE_O_CLOCK + angle)
    // The gaps of a short arc would leave nothing of its slices.
    .padAngle(Math.min(PAD_ANGLE, angle / (4 * drawn.length)));
  return layOut(drawn.map(({ value }) => value)).map((datum, place) => ({
    index: drawn[place]?.index ?? place,
    path: outline(datum) ?? '',
  }));
}
