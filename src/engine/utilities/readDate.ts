import dayjs, { type Dayjs } from 'dayjs';

/** A date as the server or the application holds it. */
export type DateValue = string | number | Date | Dayjs | null | undefined;

const DAY = /^(\d{4})-(\d{1,2})-(\d{1,2})$/;
const COMPACT_DAY = /^(\d{4})(\d{2})(\d{2})$/;
const TIME = /^(\d{4})-(\d{1,2})-(\d{1,2})[T ](\d{1,2}):(\d{2})(?::(\d{2})(?:[.,](\d+))?)?$/;
const EPOCH_MILLISECONDS = /^\d{12,13}$/;
const ZONE = / ?(?:Z|([+-])(\d{2}):?(\d{2}))$/;

/**
 * The one reader of the server's dates. The phone's engine and a browser's read different texts, and
 * some of the same ones as different days, so no text is left to them. It reads
 *
 * - a day: "2026-12-30", "20261230"
 * - a day and a time: "2026-12-30 09:57", "2026-12-30 09:57:00", with "T" and fractions of a second too
 * - the same with a zone: "2026-12-30T09:57:00.000Z", "2026-12-30 09:57:00 +08:00"
 * - epoch milliseconds, as a number or as text
 *
 * Without a zone it is the phone's time. Nothing comes back for any other text and for a day or time
 * that doesn't exist; `writeDate` shows such a text as it came.
 */
export function readDate(value: DateValue): Dayjs | undefined {
  if (value === null || value === undefined || value === '') return undefined;
  const date = typeof value === 'string' ? readText(value.trim()) : dayjs(value);
  return date?.isValid() ? date : undefined;
}

function readText(text: string): Dayjs | undefined {
  if (EPOCH_MILLISECONDS.test(text)) return dayjs(Number(text));
  const day = text.match(DAY) ?? text.match(COMPACT_DAY);
  if (day) return makeDate(day.slice(1));

  const zone = text.match(ZONE);
  const time = text.slice(0, zone?.index).match(TIME);
  if (!time) return undefined;
  if (!zone) return makeDate(time.slice(1));
  const [, sign, hours, minutes] = zone;
  const offset = (Number(hours ?? 0) * 60 + Number(minutes ?? 0)) * (sign === '-' ? -1 : 1);
  return makeDate(time.slice(1), offset);
}

/** The offset is that of the zone in minutes; the phone's own zone without one. */
function makeDate(parts: (string | undefined)[], offset?: number): Dayjs | undefined {
  const [year = 0, month = 0, day = 0, hour = 0, minute = 0, second = 0] = parts
    .slice(0, 6)
    .map((part) => Number(part ?? 0));
  const milliseconds = Math.floor(Number(`0.${parts[6] ?? 0}`) * 1000);
  const exists =
    year >= 1000 &&
    month >= 1 &&
    month <= 12 &&
    day >= 1 &&
    day <= new Date(Date.UTC(year, month, 0)).getUTCDate() &&
    hour < 24 &&
    minute < 60 &&
    second < 60;
  if (!exists) return undefined;
  const fields = [year, month - 1, day, hour, minute, second, milliseconds] as const;
  return dayjs(
    offset === undefined ? new Date(...fields) : new Date(Date.UTC(...fields) - offset * 60_000),
  );
}
