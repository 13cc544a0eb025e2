import { isRecord } from '@/engine/utilities/isRecord';
import type { AnalyticsParams } from '@/platform/analytics';

const NAME = /^[A-Za-z][A-Za-z0-9_]{0,39}$/;
const MAX_TEXT_LENGTH = 100;

export type SanitizedEvent = {
  /** Empty when the whole event is refused. */
  name: string;
  params: AnalyticsParams;
  droppedKeys: string[];
  illegalReason?: string;
};

/**
 * Lets through what every analytics service takes: short names of letters, digits and "_", and plain
 * values. Long texts are cut; an absent value counts as no parameter at all.
 */
export function sanitizeEvent(name: unknown, params: unknown): SanitizedEvent {
  if (typeof name !== 'string' || name === '') return refuse('missing_name');
  if (!NAME.test(name)) return refuse('invalid_name');

  const given = Object.entries(isRecord(params) ? params : {}).filter(
    ([, value]) => value !== undefined,
  );
  const isAccepted = ([key, value]: [string, unknown]) => NAME.test(key) && isPlain(value);
  return {
    name,
    params: Object.fromEntries(
      given.filter(isAccepted).map(([key, value]) => [key, shorten(value)]),
    ),
    droppedKeys: given.filter((entry) => !isAccepted(entry)).map(([key]) => key),
  };
}

function refuse(illegalReason: string): SanitizedEvent {
  return { name: '', params: {}, droppedKeys: [], illegalReason };
}

function isPlain(value: unknown): boolean {
  return (
    value === null ||
    typeof value === 'string' ||
    typeof value === 'boolean' ||
    Number.isFinite(value)
  );
}

function shorten(value: unknown): unknown {
  return typeof value === 'string' ? value.slice(0, MAX_TEXT_LENGTH) : value;
}
