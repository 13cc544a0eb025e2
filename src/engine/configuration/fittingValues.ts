import { bit, mark, number, text } from '@/engine/http/readers';
import { isRecord } from '@/engine/utilities/isRecord';
import type { AppConfig } from './appConfig';
import { initialAppConfig } from './initialAppConfig';

/** Their readers tell the number from its text, and from yes and no. */
const KEPT_AS_SENT: readonly string[] = [
  'areaCodeDisplayMode',
  'enforceWebviewEntry',
  'enforceWebviewOriginWhitelist',
  'feeWaiverConfig',
  'openKestraCard',
] satisfies (keyof AppConfig)[];

/** On or off: without a value they are off. */
const SWITCH_NAME = /^(open|show)/;

const isNothing = (value: unknown) => value === null || value === '';

/**
 * What of a copy, sent or stored, the application can go by: values of the same kind as the built-in
 * ones, numbers and their texts put right. In place of one that is withdrawn the built-in one holds
 * again; one of another kind changes nothing. Keys that have no built-in value pass as they are.
 */
export function fittingValues(copy: Record<string, unknown>): Partial<AppConfig> {
  const fitting: Record<string, unknown> = {};
  for (const [key, value] of Object.entries(copy)) {
    if (!Object.hasOwn(initialAppConfig, key)) {
      fitting[key] = value;
      continue;
    }
    const builtIn: unknown = Reflect.get(initialAppConfig, key);
    const fit = KEPT_AS_SENT.includes(key) ? mark(value) : fitTo(builtIn, value, key);
    if (fit !== undefined || isNothing(value)) {
      fitting[key] = fit ?? builtIn;
    } else {
      console.warn('[config] kept the known value of a key that came as another kind', { key });
    }
  }
  return fitting;
}

/** The value as the built-in one's kind, or nothing. A quota that isn't built in is a number. */
function fitTo(builtIn: unknown, value: unknown, name: string): unknown {
  if (SWITCH_NAME.test(name)) return isNothing(value) ? 0 : bit(value);
  if (Array.isArray(builtIn))
    return Array.isArray(value) ? fitEntries(builtIn[0], value) : undefined;
  if (isRecord(builtIn)) return isRecord(value) ? fitMembers(builtIn, value) : undefined;
  return typeof builtIn === 'string' ? text(value) : number(value);
}

/** Lists that are built in empty hold texts or, as those of banners do, records. */
function fitEntries(example: unknown, entries: unknown[]): unknown[] {
  const readPlain = typeof example === 'number' ? number : text;
  const holdsRecords = example === undefined || isRecord(example);
  return entries
    .map((entry) => (holdsRecords && isRecord(entry) ? entry : readPlain(entry)))
    .filter((entry) => entry !== undefined);
}

/** A member of another kind gives way to the built-in one; what isn't there stays away. */
function fitMembers(builtIn: Record<string, unknown>, sent: Record<string, unknown>): unknown {
  const members = Object.entries(sent).map(([name, value]) => {
    if (!Object.hasOwn(builtIn, name)) return [name, value ?? undefined];
    return [name, fitTo(builtIn[name], value, name) ?? builtIn[name]];
  });
  return Object.fromEntries(members.filter(([, value]) => value !== undefined));
}
