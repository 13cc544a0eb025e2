import { startOfHour } from '@/engine/utilities/singaporeClock';
import type { MessageKey } from '@/i18n/locales';

/** How long the stripe works once it is switched on: 24 hours. */
export const USUAL_WINDOW_MS = 86_400_000;

/** How far ahead a window may begin or end: 1100 days. */
const FARTHEST_MS = 95_040_000_000;

/** Moments in epoch milliseconds. */
export type TimeWindow = { start: number; end: number };

export type WindowField = keyof TimeWindow;

export type WindowFault = { field: WindowField; message: MessageKey };

/** What is wrong with a window, the first thing to mend first. */
export function checkTime({ start, end }: TimeWindow, now: number): WindowFault[] {
  const earliest = startOfHour(now);
  const latest = now + FARTHEST_MS;
  const rules: [isBroken: boolean, WindowField, MessageKey][] = [
    [start > end, 'end', 'time_limit'],
    [start > latest, 'start', 'time_tip_max1100'],
    [end > latest, 'end', 'time_tip_max1100'],
    [start < earliest, 'start', 'time_tip_min'],
    [end < earliest, 'end', 'time_tip_min'],
  ];
  return rules.filter(([isBroken]) => isBroken).map(([, field, message]) => ({ field, message }));
}
