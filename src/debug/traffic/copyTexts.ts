import { bodyText } from '@/engine/inspector/bodyText';
import type { InspectorRecord } from '@/engine/inspector/inspectorStore';
import { isRecord } from '@/engine/utilities/isRecord';
import { recordTitle, stringifyData, timeStr } from './recordTexts';

/** How a record is looked at: with what is sensitive or without, in clear or as it travelled. */
export type RecordView = { isRaw: boolean; isWire: boolean };

export type RecordSection = { label: string; text: string };

export function hasWireData({ wireRequestData, wireResponseData }: InspectorRecord): boolean {
  return wireRequestData != null || wireResponseData != null;
}

/** The answer as the view shows it. */
export function responseText(record: InspectorRecord, { isRaw, isWire }: RecordView): string {
  return stringifyData(isWire ? record.wireResponseData : record.responseData, isRaw);
}

/** What was sent and received, part by part. */
export function recordSections(record: InspectorRecord, view: RecordView): RecordSection[] {
  const { isRaw, isWire } = view;
  if (record.kind === 'track') {
    return [{ label: 'PARAMS', text: stringifyData(record.eventParams, isRaw) }];
  }
  const cipher = isWire ? '（密文）' : '';
  const headers = (label: string, map: unknown) =>
    map != null ? [{ label, text: stringifyData(map, isRaw) }] : [];
  const request = isWire ? record.wireRequestData : record.requestData;
  return [
    ...headers('REQUEST HEADER', record.requestHeaders),
    { label: `REQUEST${cipher}`, text: stringifyData(request, isRaw) },
    ...headers('RESPONSE HEADER', record.responseHeaders),
    { label: `RESPONSE${cipher}`, text: responseText(record, view) },
  ];
}

/** The whole record, for a report or a colleague. */
export function buildText(record: InspectorRecord, view: RecordView): string {
  const { durationMs, screen, startTime } = record;
  return [
    recordTitle(record),
    `时间: ${timeStr(startTime)}`,
    ...(durationMs === undefined ? [] : [`耗时: ${durationMs}ms`]),
    ...(screen === '' ? [] : [`页面: ${screen}`]),
    ...recordSections(record, view).flatMap(({ label, text }) => ['', label, text]),
  ].join('\n');
}

/** The request as a command for the shell, with everything sensitive that it was sent with. */
export function buildCurl({ method, url, requestHeaders, requestData }: InspectorRecord): string {
  const headers = Object.entries(isRecord(requestHeaders) ? requestHeaders : {});
  const body = bodyText(requestData);
  return [
    `curl -X ${method || 'GET'} ${quoteForShell(url ?? '')}`,
    ...headers
      .filter(([, value]) => value != null && typeof value !== 'object')
      .map(([name, value]) => `  -H ${quoteForShell(`${name}: ${value}`)}`),
    ...(body === '' || body === '{}' ? [] : [`  -d ${quoteForShell(body)}`]),
  ].join(' \\\n');
}

/** Between single quotes the shell takes everything as it is, but for such a quote itself. */
function quoteForShell(text: string): string {
  return `'${text.replaceAll("'", "'\\''")}'`;
}
