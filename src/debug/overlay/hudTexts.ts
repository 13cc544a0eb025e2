import { redact } from '@/engine/logging/redaction';
import { formatSize, type InspectorRecord, redactUrl } from '../traffic';

/** The overlay's short forms of what a record holds. */

export type TrackKind = 'click' | 'view' | 'event' | 'sys';

const MAX_PARAMS = 5;

/** What an event tells of, as far as its name gives it away. */
export function trackKind(eventName = ''): TrackKind | undefined {
  const name = eventName.trim();
  if (name === '') return undefined;
  if (/click|tap|press/i.test(name)) return 'click';
  if (/view|expose|show|impression/i.test(name)) return 'view';
  return /^(log|set)[A-Z]/.test(name) ? 'sys' : 'event';
}

/** An event's first parameters, without what is sensitive: the overlay lies open above every screen. */
export function fmtParams(params: unknown): string {
  const redacted = redact(params);
  if (typeof redacted !== 'object' || redacted === null) return '';
  const entries = Object.entries(redacted);
  const shown = entries
    .slice(0, MAX_PARAMS)
    .map(([key, value]) => `${key}=${typeof value === 'object' ? '{…}' : value}`);
  const hidden = entries.length - shown.length;
  return [...shown, ...(hidden > 0 ? [`+${hidden}`] : [])].join(' ');
}

/** The address without its host, which is nearly always the same. */
export function shortAddress(url: string | undefined): string {
  const address = redactUrl(url);
  return address.replace(/^https?:\/\/[^/?#]*/, '') || address;
}

export function requestFacts({ durationMs, sizeBytes, source }: InspectorRecord): string {
  return [
    durationMs === undefined ? '' : `${durationMs}ms`,
    formatSize(sizeBytes),
    source === 'H5' ? source : '',
  ]
    .filter((fact) => fact !== '')
    .join('  ');
}
