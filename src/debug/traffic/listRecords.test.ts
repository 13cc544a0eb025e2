import type { InspectorRecord } from '@/engine/inspector/inspectorStore';
import { filterRecords, requestStatistics, searchRecords, splitMuted } from './listRecords';

const given = { source: 'RN', screen: '', startTime: 0 } as const;
const records: InspectorRecord[] = [
  { ...given, id: '1', kind: 'http', method: 'POST', url: 'https://a.example/pay?token=Abc' },
  { ...given, id: '2', kind: 'http', method: 'GET', url: '/poll?x=1', failed: true },
  { ...given, id: '3', kind: 'webview', method: 'GET', url: 'https://b.example/poll#top' },
  { ...given, id: '4', kind: 'track', eventName: 'tap', eventParams: { page: 'Postbox' } },
];
const idsOf = (found: readonly InspectorRecord[]) => found.map(({ id }) => id).join('');

it('keeps muted records apart and events always', () => {
  const split = splitMuted(records, ['/poll']);
  const filters = ['all', 'http', 'webview', 'track', 'muted'] as const;
  expect(filters.map((filter) => idsOf(filterRecords(split, filter)))).toEqual([
    '14',
    '1',
    '',
    '4',
    '23',
  ]);
});

it.each([
  [' POST ', '14'],
  ['token=abc', '1'],
  ['"page":"postbox"', '4'],
  ['  ', '1234'],
  ['nothing', ''],
])('finds for "%s" the records %s', (search, found) => {
  expect(idsOf(searchRecords(records, search))).toBe(found);
});

it('counts the answered requests alone', () => {
  const request = { ...given, id: '1', kind: 'http' } as const;
  const pending = { ...request, pending: true };
  expect(requestStatistics([pending])).toEqual({
    total: 0,
    successPercent: 100,
    averageMs: 0,
    totalMs: 0,
  });
  const answered = [
    { ...request, durationMs: 120 },
    { ...request, durationMs: 80, failed: true },
    { ...request, kind: 'track' as const },
    pending,
  ];
  expect(requestStatistics(answered)).toEqual({
    total: 2,
    successPercent: 50,
    averageMs: 100,
    totalMs: 200,
  });
});
