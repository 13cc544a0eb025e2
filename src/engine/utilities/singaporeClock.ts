import dayjs, { type Dayjs } from 'dayjs';
import utc from 'dayjs/plugin/utc';
import { serverNow } from '@/engine/http/serverClock';
import { readDate } from './readDate';

dayjs.extend(utc);

/**
 * The server's days and times are Singapore's, wherever the phone is. Moments are epoch
 * milliseconds; only what is written or chosen has Singapore's days and hours.
 */
const OFFSET_MS = 8 * 3_600_000;

const HOUR_MS = 3_600_000;

/** The face of a clock in Singapore, to write and to take apart. Its own moment means nothing. */
export function singaporeClock(moment: number): Dayjs {
  return dayjs.utc(moment + OFFSET_MS);
}

/** The day that it is for the server. Like every day that `readDate` gives, it is the phone's own. */
export const today = (): Dayjs => dayjs(singaporeClock(serverNow()).format('YYYY-MM-DD'));

/** Reads a day and a time of Singapore that the server wrote. */
export function readSingaporeTime(text: string | undefined): number | undefined {
  return text ? readDate(`${text} +08:00`)?.valueOf() : undefined;
}

/** The moment at which an hour begins in Singapore. Months are counted from 0. */
export function singaporeHour(year: number, month: number, day: number, hour: number): number {
  return Date.UTC(year, month, day, hour) - OFFSET_MS;
}

export const startOfHour = (moment: number): number => moment - (moment % HOUR_MS);
