import { number, text } from '@/engine/http/readers';
import { isRecord } from '@/engine/utilities/isRecord';
import type { AppConfig } from './appConfig';
import { initialAppConfig } from './initialAppConfig';

/** Their readers tell the number from its text. */
const KEPT_AS_SENT: readonly string[] = [
  'areaCodeDisplayMode',
  'enforceWebviewEntry',
  'enforceWebviewOriginWhitelist',
  'feeWaiverConfig',
  'openKestraCard',
] satisfies (keyof AppConfig)[];

/**
 * What of a copy, sent or stored, the application can go by: values of the same kind as the built-in
 * ones, numbers and their texts put right. Keys that have no built-in value pass as they are.
 */
export function fittingValues(copy: Record<string, unknown>): Partial<AppConfig> {
  const fitting: Record<string, unknown> = {};
  for (const [key, value] of Object.entries(copy)) {
    if (!Object.hasOwn(initialAppConfig, key)) {
      fitting[key] = value;
      continue;
    }
    const builtIn: unknown = Reflect.get(initialAppConfig, key);
    const fit = fitTo(builtIn, value);
    const isWithdrawn = builtIn === undefined;
    if (fit !== undefined || isWithdrawn) {
      fitting[key] = KEPT_AS_SENT.includes(key) ? value : fit;
    } else {
      console.warn('[config] kept the known value of a key that came as another kind', { key });
    }
  }
  return fitting;
}

/** The value as the built-in one's kind, or nothing. A quota that isn't built in is a number. */
function fitTo(builtIn: unknown, value: unknown): unknown {
  if (Array.isArray(builtIn))
    return Array.isArray(value) ? fitEntries(builtIn[0], value) : undefined;
  if (isRecord(builtIn)) return isRecord(value) ? fitMembers(builtIn, value) : undefined;
  return typeof builtIn === 'string' ? text(value) : number(value);
}

function fitEntries(example: unknown, entries: unknown[]): unknown[] {
  const isPlain = typeof example === 'string' || typeof example === 'number';
  const fit = isPlain ? entries.map((entry) => fitTo(example, entry)) : entries;
  return fit.filter((entry) => entry !== undefined && entry !== null);
}

/** A member of another kind gives way to the built-in one; what isn't there stays away. */
function fitMembers(builtIn: Record<string, unknown>, sent: Record<string, unknown>): unknown {
  const members = Object.entries(sent).map(([name, value]) => {
    if (!Object.hasOwn(builtIn, name)) return [name, value ?? undefined];
    return [name, fitTo(builtIn[name], value) ?? builtIn[name]];
  });
  return Object.fromEntries(members.filter(([, value]) => value !== undefined));
}
