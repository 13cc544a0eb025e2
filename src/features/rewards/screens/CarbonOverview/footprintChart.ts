import type { MonthlyFootprint } from '../../api';

export const chart = {
  months: 6,
  height: 180,
  barWidth: 13,
  barGap: 2,
  inset: 8,
  labelWidth: 42,
  margin: 12,
} as const;

const GROUP_WIDTH = 2 * chart.barWidth + chart.barGap;
const LEAST_AXIS = 20;
const AXIS_STEP = 40;
const TOOLTIP_DISTANCE = 5;
const TRIANGLE_WIDTH = 6;

export type MonthBars = {
  /** 1 to 12; nothing when the server didn't tell. */
  month: number | undefined;
  footprint: number;
  offset: number;
  /** Its place on the axis, from 0. */
  slot: number;
};

/** The latest month always takes the last place. */
export function monthBars(list: readonly MonthlyFootprint[] = []): MonthBars[] {
  const months = list.slice(-chart.months);
  return months.map(({ month, footPrintAmount, offsetAmount }, index) => ({
    month,
    footprint: atLeastNothing(footPrintAmount),
    offset: atLeastNothing(offsetAmount),
    slot: chart.months - months.length + index,
  }));
}

function atLeastNothing(amount: number | undefined): number {
  return Math.max(Number(amount) || 0, 0);
}

/** The months of all places, those before the first one included. Without any there is none to name. */
export function getMonthsArray(bars: readonly MonthBars[]): (number | undefined)[] {
  const first = bars[0];
  return Array.from({ length: chart.months }, (_, slot) => {
    const known = bars.find((bar) => bar.slot === slot);
    if (known || !first?.month) return known?.month;
    const monthsBefore = first.slot - slot;
    return ((first.month - 1 - monthsBefore + 12) % 12) + 1;
  });
}

/** What the top of the chart stands for. */
export function axisMaximum(bars: readonly MonthBars[]): number {
  const most = Math.max(0, ...bars.flatMap(({ footprint, offset }) => [footprint, offset]));
  return most < LEAST_AXIS ? LEAST_AXIS : Math.ceil(most / AXIS_STEP) * AXIS_STEP;
}

/** The values at the lines of the grid, from the top down. */
export function getYTicks(maximum: number): number[] {
  return [3, 2, 1, 0].map((quarters) => (maximum * quarters) / 4);
}

export function barHeight(value: number, maximum: number): number {
  return (value / maximum) * chart.height;
}

/** From the left end of one month's bars to that of the next. */
export function slotStep(plotWidth: number): number {
  const gaps = plotWidth - 2 * chart.inset - chart.months * GROUP_WIDTH;
  return GROUP_WIDTH + gaps / (chart.months - 1);
}

export function groupStart(slot: number, plotWidth: number): number {
  return slot * slotStep(plotWidth) + chart.inset;
}

export function groupCentre(slot: number, plotWidth: number): number {
  return groupStart(slot, plotWidth) + GROUP_WIDTH / 2;
}

type Size = { width: number; height: number };

/** Above the taller bar of a month and within the plot, with its triangle at the middle of the bars. */
export function tooltipPlace(bar: MonthBars, maximum: number, plotWidth: number, tooltip: Size) {
  const centre = groupCentre(bar.slot, plotWidth);
  const tallest = barHeight(Math.max(bar.footprint, bar.offset), maximum);
  const left = Math.max(Math.min(centre - tooltip.width / 2, plotWidth - tooltip.width), 0);
  return {
    left,
    top: Math.max(chart.height - tallest - tooltip.height - TOOLTIP_DISTANCE, 0),
    triangle: centre - left - TRIANGLE_WIDTH / 2,
  };
}
