import type { Dayjs } from 'dayjs';
import { today } from '@/engine/utilities/singaporeClock';

/** The choices of the period field, with the months that they go back. */
export const PERIODS = { all: '1', month: '2', quarter: '3', halfYear: '4' } as const;

const monthsBack: Readonly<Record<string, number>> = {
  [PERIODS.month]: 1,
  [PERIODS.quarter]: 3,
  [PERIODS.halfYear]: 6,
};

/** The first and the last day of a period, both empty for any time. */
export function periodDays(period: string | undefined) {
  const months = monthsBack[period ?? ''];
  if (!months) return { startTime: '', endTime: '' };
  const write = (day: Dayjs) => day.format('YYYY-MM-DD');
  return { startTime: write(today().subtract(months, 'month')), endTime: write(today()) };
}
