import { bodyText } from '@/engine/inspector/bodyText';
import type { InspectorRecord } from '@/engine/inspector/inspectorStore';
import { isMuted } from './mutedPaths';

type Records = readonly InspectorRecord[];

/** The choices above the list, in their order. */
export const LIST_FILTERS = [
  { key: 'all', label: '全部' },
  { key: 'http', label: 'HTTP' },
  { key: 'webview', label: 'H5' },
  { key: 'track', label: '埋点' },
  { key: 'muted', label: '已屏蔽' },
] as const;
export type ListFilter = (typeof LIST_FILTERS)[number]['key'];

export type SplitRecords = { shown: Records; muted: Records };

export function splitMuted(records: Records, mutedPaths: readonly string[]): SplitRecords {
  return {
    shown: records.filter(({ url }) => !isMuted(url, mutedPaths)),
    muted: records.filter(({ url }) => isMuted(url, mutedPaths)),
  };
}

/** The records that a filter lets through, oldest first. */
export function filterRecords({ shown, muted }: SplitRecords, filter: ListFilter): Records {
  if (filter === 'muted') return muted;
  return filter === 'all' ? shown : shown.filter(({ kind }) => kind === filter);
}

/** The search goes by the address as it is, with its sensitive parameters. */
export function searchRecords(records: Records, search: string): Records {
  const wanted = search.trim().toLowerCase();
  return wanted === '' ? records : records.filter((record) => searchText(record).includes(wanted));
}

function searchText({ kind, url, eventName, method, eventParams }: InspectorRecord): string {
  const params = kind === 'track' ? bodyText(eventParams) : '';
  return [url, eventName, method, params].filter(Boolean).join(' ').toLowerCase();
}

export type RequestStatistics = {
  total: number;
  successPercent: number;
  averageMs: number;
  totalMs: number;
};

/** How the app server did, as far as it has answered. */
export function requestStatistics(records: Records): RequestStatistics {
  const settled = records.filter(({ kind, pending }) => kind === 'http' && !pending);
  const succeeded = settled.filter(({ failed }) => !failed).length;
  const durations = settled.flatMap(({ durationMs }) => durationMs ?? []);
  const totalMs = durations.reduce((sum, duration) => sum + duration, 0);
  return {
    total: settled.length,
    successPercent: settled.length === 0 ? 100 : Math.round((succeeded * 100) / settled.length),
    averageMs: durations.length === 0 ? 0 : Math.round(totalMs / durations.length),
    totalMs,
  };
}
