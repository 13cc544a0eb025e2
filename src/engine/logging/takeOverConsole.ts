import dayjs from 'dayjs';
import { withoutQuery } from '@/engine/utilities/withoutQuery';
import { appendLogLine } from './logFiles';
import { dedupKey, type LogLevel, redact, shapeLogArgs } from './redaction';

const REPEAT_WINDOW_MS = 10_000;
const MAX_REMEMBERED_KEYS = 200;
/** An address wherever it stands in a line, from behind its scheme to its end. */
const ADDRESSES = /:\/\/[^\s"'\\)]+/g;

/**
 * From here on what the application writes to the console goes, redacted, to the day's log file and
 * nowhere else. Plain, debug and trace output is dropped.
 */
export function takeOverConsole(): void {
  const platformError = console.error;
  const shouldPersist = createRepeatFilter();
  let isHandingOver = false;

  function persist(level: LogLevel, args: unknown[]): void {
    // A line that the writing of a line gives rise to would never end.
    if (isHandingOver) return;
    isHandingOver = true;
    try {
      appendLogLine(formatLine(level, args));
    } finally {
      isHandingOver = false;
    }
  }

  function writeAt(level: LogLevel) {
    return (...args: unknown[]): void => {
      try {
        const redacted = args.map((arg) => redact(arg));
        if (level === 'info' || shouldPersist(level, redacted[0])) persist(level, redacted);
      } catch (failure) {
        platformError('[logging] persist failed:', failure);
      }
    };
  }

  console.log = drop;
  console.debug = drop;
  console.trace = drop;
  console.info = writeAt('info');
  console.warn = writeAt('warn');
  console.error = writeAt('error');
}

function drop(): void {}

/** Says no to a warning or error that was written a moment ago. */
function createRepeatFilter() {
  const lastWritten = new Map<string, number>();

  return (level: LogLevel, first: unknown): boolean => {
    const key = dedupKey(level, first);
    const now = Date.now();
    const previous = lastWritten.get(key);
    if (previous !== undefined && now - previous < REPEAT_WINDOW_MS) return false;
    if (lastWritten.size > MAX_REMEMBERED_KEYS) lastWritten.clear();
    lastWritten.set(key, now);
    return true;
  };
}

/** Addresses lose their query: that of a sign-on, for one, opens the account to whoever reads it. */
function formatLine(level: LogLevel, args: unknown[]): string {
  const time = dayjs().format('YYYY-MM-DD HH:mm:ss.SSS');
  const [label, ...values] = shapeLogArgs(level, args);
  const line = [time, level.toUpperCase(), label, ...values.map(formatValue)].join(' | ');
  return line.replace(ADDRESSES, withoutQuery);
}

function formatValue(value: unknown): string {
  if (typeof value === 'string') return value;
  return JSON.stringify(value, bigintAsText) ?? `[${typeof value}]`;
}

function bigintAsText(_key: string, value: unknown): unknown {
  return typeof value === 'bigint' ? String(value) : value;
}
