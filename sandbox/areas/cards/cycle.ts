import { daysFrom } from '../../world/dates';

/** The day on which a period closed, counted back from the last one that is over. */
export function closingDay(cycleDay: number, now: Date, periodsBack: number): Date {
  const monthsBack = periodsBack + (now.getDate() > cycleDay ? 0 : 1);
  return new Date(now.getFullYear(), now.getMonth() - monthsBack, cycleDay);
}

/** Every month has it. The last statement of the demo cards is about two weeks old. */
export function demoCycleDay(today: Date): number {
  return Math.min(28, Number(daysFrom(today, -13).slice(-2)));
}
