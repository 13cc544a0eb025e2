import { type InspectorRecord, isMuted } from '../traffic';

type Records = readonly InspectorRecord[];

/** A tab as it was when it was paused. */
export type FrozenTab = { records: Records; lastId: number };

const MAX_ROWS = 50;

export function freeze(records: Records): FrozenTab {
  return { records, lastId: Math.max(0, ...records.map(({ id }) => Number(id))) };
}

export function countNewSince({ lastId }: FrozenTab, records: Records): number {
  return records.filter(({ id }) => Number(id) > lastId).length;
}

/** The newest of a tab, the latest first. Events have no address that could be muted. */
export function hudRows(records: Records, mutedPaths: readonly string[]): InspectorRecord[] {
  return records
    .filter(({ url }) => !isMuted(url, mutedPaths))
    .slice(-MAX_ROWS)
    .reverse();
}
