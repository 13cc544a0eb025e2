/** The inspector of a build's traffic, as the other developers' tools use it: its store and its views. */
export { captureWebViewNavigation } from '@/engine/inspector/captureWebViewNavigation';
export {
  addRecord,
  clearRecords,
  getRecords,
  getTotalCount,
  INSPECTOR_ENABLED,
  type InspectorRecord,
  MAX_BODY_SIZE,
  MAX_RECORDS,
  subscribe,
  updateRecord,
} from '@/engine/inspector/inspectorStore';
export { getCurrentScreen } from '@/engine/navigation/getCurrentScreen';
export { Badge, SourceBadge } from './Badge';
export type { ListFilter } from './listRecords';
export {
  clearMutedUrls,
  extractPath,
  getMutedPathsSnapshot,
  isMuted,
  muteUrl,
  subscribeMutedUrls,
  unmuteUrl,
} from './mutedPaths';
export { NetworkInspectorDetailView } from './NetworkInspectorDetailView';
export { NetworkInspectorList } from './NetworkInspectorList';
export { NetworkInspectorPerfView } from './NetworkInspectorPerfView';
export { formatSize, recordColor, recordTag, redactUrl, timeStr } from './recordTexts';
export {
  useInspectorRecords,
  useInspectorRecordsByKind,
  useInspectorTotal,
  useMutedPaths,
} from './useInspectorRecords';
