import type { InspectorRecord } from '@/engine/inspector/inspectorStore';
import {
  formatSize,
  recordColor,
  recordTag,
  recordTitle,
  redactUrl,
  stringifyData,
  timeStr,
} from './recordTexts';

const http: InspectorRecord = { id: '1', kind: 'http', source: 'RN', screen: '', startTime: 0 };
const track: InspectorRecord = { ...http, kind: 'track' };
const palette = { ok: 'green', failed: 'red', pending: 'grey' };

it.each([
  [{ ...http, status: 500, failed: true }, '500', 'red'],
  [{ ...http, failed: true }, 'ERR', 'red'],
  [{ ...http, pending: true }, '…', 'grey'],
  // Cancelled as a duplicate.
  [{ ...http, pending: false, failed: false }, '', 'green'],
  [{ ...track, trackResult: 'sending' as const }, 'sending', 'green'],
  [{ ...track, trackResult: 'failed' as const }, 'failed', 'red'],
])('%j ended with "%s" in %s', (record, tag, color) => {
  expect([recordTag(record), recordColor(record, palette)]).toEqual([tag, color]);
});

it('titles a record without what is sensitive', () => {
  const titles = [{ ...http, method: 'GET', url: '/a?userId=7' }, http, track].map(recordTitle);
  expect(titles).toEqual(['[GET] /a?userId=[REDACTED]', '[?] ', '⚡ (event)']);
});

it.each([
  ['/a?orderNo=77&x=1', '/a?orderNo=[REDACTED]&x=1'],
  ['/a?myTOKEN=a=b&token&y=?', '/a?myTOKEN=[REDACTED]&token&y=?'],
  ['/token/a', '/token/a'],
  ['/a#access_token=b&x=1', '/a#access_token=[REDACTED]&x=1'],
  ['/a?x=1#token=b', '/a?x=1#token=[REDACTED]'],
  ['/a?next=/b?pin=1', '/a?next=/b?pin=[REDACTED]'],
  ['/#/address?x=1', '/#/address?x=1'],
  [undefined, ''],
])('redacts %s', (address, redacted) => {
  expect(redactUrl(address)).toBe(redacted);
});

const circular: { self?: unknown } = {};
circular.self = circular;
const truncated = { __inspectorTruncated: true, size: 102401, preview: '{"token"' };

it.each([
  [undefined, '-', '-'],
  ['plain', 'plain', 'plain'],
  ['{ "pin": "1", "a": 2 }', '{"pin":"[REDACTED]","a":2}', '{ "pin": "1", "a": 2 }'],
  [{ pin: '1' }, '{\n  "pin": "[REDACTED]"\n}', '{\n  "pin": "1"\n}'],
  [
    truncated,
    '【大响应已截断，共 102401 字符，点"显示原始"查看】',
    '【大响应已截断，共 102401 字符】\n{"token"',
  ],
])('shows %j redacted and raw', (data, redacted, raw) => {
  expect([stringifyData(data, false), stringifyData(data, true)]).toEqual([redacted, raw]);
});

it('shows a body that JSON has no text for', () => {
  expect(stringifyData(circular, true)).toBe('[object Object]');
});

it('writes sizes and times', () => {
  expect([undefined, 0, 1023, 1536].map(formatSize)).toEqual(['', '0 B', '1023 B', '1.5 KB']);
  expect(timeStr(new Date(2024, 0, 1, 9, 5, 3, 7).getTime())).toBe('09:05:03.007');
});
