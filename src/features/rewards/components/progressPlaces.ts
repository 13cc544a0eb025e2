export const POINTER_WIDTH = 20;

type Progress = {
  containerWidth: number;
  tooltipWidth: number;
  value: number;
  totalValue: number;
};

/**
 * Where the parts of a category's bar stand, from its left end. More than the whole is drawn as the
 * whole. The tooltip is held at both ends.
 */
export function progressPlaces({ containerWidth, tooltipWidth, value, totalValue }: Progress) {
  const ratio = Math.min(Math.max(value, 0) / totalValue, 1);
  const pointer = (containerWidth - POINTER_WIDTH) * ratio;
  const fill = pointer + POINTER_WIDTH / 2;
  return { pointer, fill, tooltip: tooltipPlace(containerWidth, tooltipWidth, fill) };
}

function tooltipPlace(containerWidth: number, tooltipWidth: number, fill: number): number {
  const half = tooltipWidth / 2;
  if (containerWidth - fill < half) return containerWidth - tooltipWidth;
  return fill < half ? 0 : fill - half;
}
