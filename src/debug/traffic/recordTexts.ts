import dayjs from 'dayjs';
import type { InspectorRecord, TruncatedBody } from '@/engine/inspector/inspectorStore';
import { REDACTED, redact, SENSITIVE_KEYS } from '@/engine/logging/redaction';

/** What the views say of a record, and how they write what it holds. */

export type StatusPalette = { ok: string; failed: string; pending: string };

const STATUS_PALETTE: StatusPalette = { ok: '#2E9E5B', failed: '#D64545', pending: '#9CA3AF' };

export function isTruncated(body: unknown): body is TruncatedBody {
  return (
    typeof body === 'object' &&
    body !== null &&
    '__inspectorTruncated' in body &&
    body.__inspectorTruncated === true
  );
}

/** A sensitive parameter, its value apart: sign-on pages hand theirs over behind a "#" as well. */
const SENSITIVE_PARAMETER = new RegExp(
  `([?#&][^?#&=]*(?:${SENSITIVE_KEYS.source})[^?#&=]*=)[^&]*`,
  'gi',
);

/** The address without the values of its sensitive parameters. */
export function redactUrl(address = ''): string {
  return address.replace(SENSITIVE_PARAMETER, `$1${REDACTED}`);
}

/** A body, header map or set of parameters for reading; only the raw view shows what is sensitive. */
export function stringifyData(data: unknown, isRaw: boolean): string {
  if (data == null) return '-';
  if (isTruncated(data)) {
    const note = `大响应已截断，共 ${data.size} 字符`;
    return isRaw ? `【${note}】\n${data.preview}` : `【${note}，点"显示原始"查看】`;
  }
  try {
    const shown = isRaw ? data : redact(data);
    return typeof shown === 'string' ? shown : (JSON.stringify(shown, null, 2) ?? String(shown));
  } catch {
    return String(data);
  }
}

export function formatSize(bytes: number | undefined): string {
  if (bytes === undefined) return '';
  return bytes < 1024 ? `${bytes} B` : `${(bytes / 1024).toFixed(1)} KB`;
}

export function isJsonBody({ responseData }: InspectorRecord): boolean {
  return typeof responseData === 'object' && responseData !== null && !isTruncated(responseData);
}

/** The time of day, to the millisecond. */
export function timeStr(time: number): string {
  return dayjs(time).format('HH:mm:ss.SSS');
}

export function isOk({ kind, trackResult, failed }: InspectorRecord): boolean {
  return kind === 'track' ? trackResult !== 'failed' : failed !== true;
}

export function recordColor(record: InspectorRecord, palette = STATUS_PALETTE): string {
  if (record.pending) return palette.pending;
  return isOk(record) ? palette.ok : palette.failed;
}

export function recordTitle({ kind, eventName, method, url }: InspectorRecord): string {
  return kind === 'track' ? `⚡ ${eventName || '(event)'}` : `[${method || '?'}] ${redactUrl(url)}`;
}

/** How the exchange ended, in a word. */
export function recordTag(record: InspectorRecord): string {
  if (record.kind === 'track') return record.trackResult ?? '';
  if (record.pending) return '…';
  return record.status === undefined ? (record.failed ? 'ERR' : '') : String(record.status);
}
