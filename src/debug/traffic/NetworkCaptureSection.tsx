/*
 * Shows one of three views of the captured traffic: the list, a single record or the frame rate.
 * Filter and search text are held here and not in the list, because the list unmounts while
 * another view is open. Views other than the list give the panel a handler that leads back to it.
 */
import { useState, useSyncExternalStore } from 'react';
import { INSPECTOR_ENABLED } from '@/engine/inspector/inspectorStore';
import type { DebugToolProps } from '../centre/DebugTool';
import { useStepBack } from '../centre/useStepBack';
import {
  getTrackHudVisible,
  setTrackHudVisible,
  subscribeTrackHud,
} from '../overlay/trackHudStore';
import { PanelGroup } from '../panel/PanelGroup';
import { PanelSwitchRow } from '../panel/PanelSwitchRow';
import type { ListFilter } from './listRecords';
import { NetworkInspectorDetailView } from './NetworkInspectorDetailView';
import { NetworkInspectorList } from './NetworkInspectorList';
import { NetworkInspectorPerfView } from './NetworkInspectorPerfView';

/**
 * A detail keeps the id alone, so the record itself is looked up in the store and stays current.
 */
type CaptureView = { kind: 'list' } | { kind: 'detail'; id: string } | { kind: 'perf' };

type NetworkCaptureSectionProps = Pick<DebugToolProps, 'initialFilter' | 'onBackHandlerChange'>;

/** The captured traffic in the developers' panel. The list is found again as it was left. */
export function NetworkCaptureSection({
  initialFilter,
  onBackHandlerChange,
}: NetworkCaptureSectionProps) {
  const [view, setView] = useState<CaptureView>({ kind: 'list' });
  const [filter, setFilter] = useState<ListFilter>(initialFilter ?? 'all');
  const [search, setSearch] = useState('');
  const [followedFilter, setFollowedFilter] = useState(initialFilter);
  // Setting state during render makes React start over before it draws the children, so the old
  // filter never flashes up. Only a changed prop counts: with 'http' passed in, a user's choice of
  // 'all' stays until the prop becomes, say, 'track'. A change to undefined is noted but leaves
  // the filter alone.
  if (initialFilter !== followedFilter) {
    setFollowedFilter(initialFilter);
    if (initialFilter) setFilter(initialFilter);
  }

  const showList = () => setView({ kind: 'list' });
  // The list passes null, since it has no step of its own to take back.
  useStepBack(onBackHandlerChange, view.kind === 'list' ? null : showList);

  if (view.kind === 'detail') {
    return <NetworkInspectorDetailView id={view.id} onBack={showList} />;
  }
  if (view.kind === 'perf') return <NetworkInspectorPerfView />;
  return (
    <>
      {INSPECTOR_ENABLED && <TrackHudSwitch />}
      <NetworkInspectorList
        onOpenDetail={(id) => setView({ kind: 'detail', id })}
        onOpenPerf={() => setView({ kind: 'perf' })}
        filter={filter}
        onFilterChange={setFilter}
        search={search}
        onSearchChange={setSearch}
      />
    </>
  );
}

function TrackHudSwitch() {
  // The value lives outside React; the subscription keeps the switch right when something else
  // changes it.
  const isVisible = useSyncExternalStore(subscribeTrackHud, getTrackHudVisible);
  return (
    <PanelGroup>
      <PanelSwitchRow
        label="抓包浮层 Inspector HUD"
        value={isVisible}
        onValueChange={setTrackHudVisible}
      />
    </PanelGroup>
  );
}
