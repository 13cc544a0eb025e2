import dayjs from 'dayjs';
import { isRecord } from '@/engine/utilities/isRecord';

/**
 * A request body as the server expects it: texts trimmed, amounts in cents, dates as local text,
 * members without a value left out. Lists stay untouched, with all that is in them.
 */
export function formattingRequestParams(value: unknown): unknown {
  if (!isRecord(value)) return value;
  const members = Object.entries(value)
    .filter(([, member]) => member !== undefined && typeof member !== 'function')
    .map(([name, member]) => [name, normaliseMember(name, member)]);
  return Object.fromEntries(members);
}

function normaliseMember(name: string, value: unknown): unknown {
  if (typeof value === 'string') return value.trim();
  if (typeof value === 'number') return name.endsWith('Amount') ? toMinorUnits(value) : value;
  if (value instanceof Date || dayjs.isDayjs(value)) {
    return dayjs(value).format('YYYY-MM-DD HH:mm:ss');
  }
  return formattingRequestParams(value);
}

/** Halves are rounded away from zero, also those of negative amounts. */
function toMinorUnits(amount: number): string {
  return (Math.sign(amount) * Math.round(Math.abs(amount * 100))).toFixed(0);
}
