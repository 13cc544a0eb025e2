import { useSyncExternalStore } from 'react';
import {
  getRecords,
  getRecordsByKind,
  getTotalCount,
  type InspectorKind,
  type InspectorRecord,
  subscribe,
} from '@/engine/inspector/inspectorStore';
import { getMutedPathsSnapshot, subscribeMutedUrls } from './mutedPaths';

export function useInspectorRecords(): readonly InspectorRecord[] {
  return useSyncExternalStore(subscribe, getRecords);
}

/** Its caller is drawn again only when a record of that kind changes. */
export function useInspectorRecordsByKind(kind: InspectorKind): readonly InspectorRecord[] {
  return useSyncExternalStore(subscribe, () => getRecordsByKind(kind));
}

export function useInspectorTotal(): number {
  return useSyncExternalStore(subscribe, getTotalCount);
}

export function useMutedPaths(): readonly string[] {
  return useSyncExternalStore(subscribeMutedUrls, getMutedPathsSnapshot);
}
