import { updateClockOffset } from '@/engine/http/serverClock';

const TWO_DAYS_MS = 2 * 86_400_000;

/** The phone's clock is two days ahead, so what the server is told can't go by it unnoticed. */
export function setServerTime(time: string): void {
  const moment = Date.parse(time);
  jest.setSystemTime(moment + TWO_DAYS_MS);
  updateClockOffset(new Date(moment).toUTCString());
}
