import { ENV } from '@/engine/environment/env';
import { getCurrentScreen } from '@/engine/navigation/getCurrentScreen';
import { createObservable } from '@/engine/utilities/createObservable';
import { bodyText } from './bodyText';

export type InspectorKind = 'http' | 'webview' | 'track';

/** The application's own traffic, or that of a web page in it. */
export type InspectorSource = 'RN' | 'H5';

/** One exchange with the outside world. Records are never changed in place, only replaced. */
export type InspectorRecord = Readonly<{
  id: string;
  kind: InspectorKind;
  source: InspectorSource;
  /** The screen that was open when the record was added; empty before navigation is ready. */
  screen: string;
  startTime: number;
  method?: string;
  url?: string;
  status?: number;
  requestHeaders?: unknown;
  requestData?: unknown;
  /** The body as it was sent, when it was encrypted. */
  wireRequestData?: unknown;
  responseHeaders?: unknown;
  responseData?: unknown;
  /** The answer as it was received, when it was encrypted. */
  wireResponseData?: unknown;
  sizeBytes?: number;
  durationMs?: number;
  failed?: boolean;
  pending?: boolean;
  eventName?: string;
  eventParams?: unknown;
  trackResult?: 'sending' | 'success' | 'failed';
}>;

export type NewInspectorRecord = Omit<InspectorRecord, 'id' | 'screen' | 'startTime'> &
  Partial<Pick<InspectorRecord, 'screen' | 'startTime'>>;
export type InspectorPatch = Partial<Omit<InspectorRecord, 'id'>>;

/** Stands for an answer that is too long to be kept whole. */
export type TruncatedBody = { __inspectorTruncated: true; size: number; preview: string };

/** Decided once: a test build that is switched to another server keeps its inspector. */
export const INSPECTOR_ENABLED = ENV.appMode !== 'prod';
export const MAX_RECORDS = 150;
export const MAX_BODY_SIZE = 102400;

type KindList = { source: readonly InspectorRecord[]; records: readonly InspectorRecord[] };

const store = createObservable<readonly InspectorRecord[]>([]);
let lastId = 0;
let httpTotal = 0;
const kindLists = new Map<InspectorKind, KindList>();

/** Keeps a record and returns its id; in production nothing is kept. */
export function addRecord(record: NewInspectorRecord): string | undefined {
  if (!INSPECTOR_ENABLED) return undefined;
  if (record.kind === 'http') httpTotal += 1;
  lastId += 1;
  const id = String(lastId);
  const added = {
    screen: getCurrentScreen(),
    ...copyBodies(record),
    id,
    startTime: record.startTime ?? Date.now(),
  };
  store.set([...store.get().slice(1 - MAX_RECORDS), added]);
  return id;
}

/** Merges a patch into a record. One that has rolled out of the list meanwhile is left alone. */
export function updateRecord(id: string, patch: InspectorPatch): void {
  const records = store.get();
  const updated = records.find((record) => record.id === id);
  if (!updated) return;
  const merged = { ...updated, ...copyBodies(patch) };
  store.set(records.map((record) => (record === updated ? merged : record)));
}

export function clearRecords(): void {
  httpTotal = 0;
  store.set([]);
}

/** All records, oldest first: the same array until the next change. */
export const getRecords = store.get;

/** The records of one kind, oldest first: the same array until a record of that kind changes. */
export function getRecordsByKind(kind: InspectorKind): readonly InspectorRecord[] {
  const records = store.get();
  const cached = kindLists.get(kind);
  if (cached?.source === records) return cached.records;
  const current = records.filter((record) => record.kind === kind);
  const kept = cached && isSameList(cached.records, current) ? cached.records : current;
  kindLists.set(kind, { source: records, records: kept });
  return kept;
}

/** How many requests were recorded since the start or the last clear, dropped ones included. */
export function getTotalCount(): number {
  return httpTotal;
}

/** Calls the listener after every change; the returned function ends that. */
export const subscribe = store.subscribe;

function isSameList(one: readonly InspectorRecord[], other: readonly InspectorRecord[]): boolean {
  return one.length === other.length && one.every((record, index) => record === other[index]);
}

function copyBodies<Fields extends InspectorPatch>(fields: Fields): Fields {
  return {
    ...fields,
    ...('responseData' in fields && { responseData: copyBody(fields.responseData) }),
    ...('wireResponseData' in fields && { wireResponseData: copyBody(fields.wireResponseData) }),
  };
}

/** The application works on with its answers and changes them: records keep them as they came. */
function copyBody(body: unknown): unknown {
  const text = bodyText(body);
  if (text.length <= MAX_BODY_SIZE) {
    return typeof body === 'object' && text !== '' ? JSON.parse(text) : body;
  }
  const truncated: TruncatedBody = {
    __inspectorTruncated: true,
    size: text.length,
    preview: text.slice(0, MAX_BODY_SIZE),
  };
  return truncated;
}
