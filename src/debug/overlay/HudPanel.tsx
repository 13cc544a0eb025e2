/*
 * Draws the expanded overlay: a header with the tabs, a bar while the current tab is paused, the
 * list of records and a footer with the settings. What is shown comes from the live records or
 * from the copy that `tabs` keeps of a paused tab, while settings are changed through the store.
 * Header and footer are the parts by which the panel can be dragged, so their buttons pass each
 * press through `place`. Opening a record is left to the owner through `onOpen`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { radius } from '@/design/spacing';
import { DimmingPressable } from '@/kit/layout/DimmingPressable';
import { ScrollView } from '@/kit/layout/ScrollView';
import { Text } from '@/kit/text/Text';
import { useInspectorRecordsByKind, useMutedPaths } from '../traffic';
import { countNewSince, type FrozenTab, hudRows } from './frozenTab';
import { HudRow } from './HudRow';
import {
  ALPHA_STEPS,
  type CaptureKind,
  requestOpenCapture,
  setTrackHudAlphaIdx,
  setTrackHudCollapsed,
  setTrackHudVisible,
  type TrackHudSettings,
} from './trackHudStore';
import type { HudPlace } from './useHudPlace';
import { type HudTabs, TAB_LABELS } from './useHudTabs';

/**
 * Has a label for each mode in `WIDTH_MODES`; a new mode needs one here too, or the footer's
 * lookup fails to compile.
 */
const WIDTH_LABELS = { default: '默认', twoThirds: '2/3', full: '满屏' } as const;

/** The tabs from left to right. */
const TABS = ['http', 'track'] as const;

type HudPanelProps = {
  ground: string;
  settings: TrackHudSettings;
  place: HudPlace;
  tabs: HudTabs;
  onOpen: (id: string) => void;
};

export function HudPanel({ ground, settings, place, tabs, onOpen }: HudPanelProps) {
  const { tab, frozen, resume } = tabs;
  // Undefined while the tab runs. The same value decides whether the bar appears and which records
  // the list takes.
  const paused = frozen[tab];
  return (
    <View style={[styles.panel, { width: place.width, backgroundColor: ground }]}>
      <Header place={place} tabs={tabs} />
      {paused && <PausedBar tab={tab} paused={paused} onPress={() => resume(tab)} />}
      <Rows tab={tab} paused={paused} onOpen={onOpen} />
      <Footer settings={settings} place={place} tabs={tabs} />
    </View>
  );
}

type BarProps = { place: HudPlace; tabs: HudTabs };

function Header({ place, tabs: { tab, showTab, frozen } }: BarProps) {
  // Both hooks run on every render, whichever tab is shown, so their order never changes. The
  // numbers are live: a tab paused at one record reads ⏸2 once another has come in.
  const counts = {
    http: useInspectorRecordsByKind('http').length,
    track: useInspectorRecordsByKind('track').length,
  };
  // The shape is stored first and the place follows in the same press. `relayout` is told the new
  // shape outright, since `place` still belongs to the render before the change.
  const collapse = () => {
    setTrackHudCollapsed(true);
    place.relayout(true);
  };
  return (
    <DraggableBar place={place}>
      {TABS.map((kind) => (
        <HudButton
          key={kind}
          label={`${TAB_LABELS[kind]} ${frozen[kind] ? '⏸' : ''}${counts[kind]}`}
          place={place}
          isActive={kind === tab}
          onPress={() => showTab(kind)}
        />
      ))}
      <View style={styles.space} />
      <HudButton label="面板" place={place} onPress={() => requestOpenCapture(tab)} />
      <HudButton label="收起" place={place} onPress={collapse} />
      <HudButton label="关闭" place={place} onPress={() => setTrackHudVisible(false)} />
    </DraggableBar>
  );
}

type FooterProps = BarProps & { settings: TrackHudSettings };

/**
 * Offers pause and resume for both tabs at once, so a tab can be paused without being shown. The
 * opacity button passes on the index plus one and leaves the wrap to the store: after step 3 comes
 * 4, which becomes 0, or 35%. The percentage is rounded because 0.55 * 100 is not exactly 55 in
 * floating point.
 */
function Footer({ settings, place, tabs: { frozen, togglePause, clear } }: FooterProps) {
  const { alphaIdx, widthMode } = settings;
  return (
    <DraggableBar place={place}>
      <HudButton label="清空" place={place} onPress={clear} />
      {TABS.map((kind) => (
        <HudButton
          key={kind}
          label={`${frozen[kind] ? '▶' : '⏸'} ${TAB_LABELS[kind]}`}
          place={place}
          onPress={() => togglePause(kind)}
        />
      ))}
      <HudButton
        label={`宽度 ${WIDTH_LABELS[widthMode]}`}
        place={place}
        onPress={place.cycleWidth}
      />
      <HudButton
        label={`不透明 ${Math.round((ALPHA_STEPS[alphaIdx] ?? 1) * 100)}%`}
        place={place}
        onPress={() => setTrackHudAlphaIdx(alphaIdx + 1)}
      />
    </DraggableBar>
  );
}

/**
 * Asks for a new gesture on each render, which also gives the handlers the current width and
 * window. Header and footer each get their own, as one gesture cannot be shared between detectors.
 */
function DraggableBar({ place, children }: { place: HudPlace; children: ReactNode }) {
  return (
    <GestureDetector gesture={place.createDrag()}>
      <View style={styles.bar}>{children}</View>
    </GestureDetector>
  );
}

type HudButtonProps = {
  label: string;
  place: HudPlace;
  isActive?: boolean;
  onPress: () => void;
};

/**
 * Sits inside a draggable bar, so `onPress` is held back for a moment after a drag has ended.
 * Buttons placed here should not bypass `unlessDragged`.
 */
function HudButton({ label, place, isActive = false, onPress }: HudButtonProps) {
  return (
    <DimmingPressable
      onPress={place.unlessDragged(onPress)}
      style={[styles.button, isActive && styles.active]}
    >
      <Text variant="caption-md-400" color="text-on-primary" numberOfLines={1}>
        {label}
      </Text>
    </DimmingPressable>
  );
}

type PausedBarProps = { tab: CaptureKind; paused: FrozenTab; onPress: () => void };

/**
 * Lies outside the draggable bars and therefore takes `onPress` as it is.
 */
function PausedBar({ tab, paused, onPress }: PausedBarProps) {
  // Compares the live list with the highest id at the time of the pause. Paused at id 7, the
  // records 8 and 9 count as 2, while a change to record 7 counts as nothing. At 0 the middle part
  // of the text is left out.
  const count = countNewSince(paused, useInspectorRecordsByKind(tab));
  return (
    <DimmingPressable onPress={onPress} style={styles.paused}>
      <Text variant="caption-md-400" color="text-on-primary">
        {`已暂停${TAB_LABELS[tab]}${count > 0 ? ` · 期间新增 ${count} 条` : ''} · 点此继续`}
      </Text>
    </DimmingPressable>
  );
}

type RowsProps = { tab: CaptureKind; paused?: FrozenTab; onOpen: (id: string) => void };

function Rows({ tab, paused, onOpen }: RowsProps) {
  const live = useInspectorRecordsByKind(tab);
  // `??` and not `||` makes no difference to an empty copy, which stays empty instead of giving
  // way to the live list. Muting applies to a paused tab as well. The list ends at 50 rows, so it
  // can be shorter than the number in the header, and the empty text also appears when all
  // requests are muted.
  const rows = hudRows(paused?.records ?? live, useMutedPaths());
  return (
    <ScrollView style={styles.rows}>
      {rows.map((record) => (
        <HudRow key={record.id} record={record} onPress={() => onOpen(record.id)} />
      ))}
      {rows.length === 0 && (
        <Text
          variant="body-sm"
          color="text-on-primary-subdued"
          textAlign="center"
          style={styles.empty}
        >
          {tab === 'track' ? '暂无埋点' : '暂无请求'}
        </Text>
      )}
    </ScrollView>
  );
}

/**
 * Up to a height of 340 the panel grows with its rows. Beyond that `rows` shrinks and scrolls, so
 * that the bars keep their height. The bars wrap when their buttons do not fit the chosen width.
 */
const styles = StyleSheet.create({
  panel: { maxHeight: 340, borderRadius: radius.s, overflow: 'hidden' },
  bar: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', paddingHorizontal: 4 },
  space: { flex: 1 },
  button: {
    justifyContent: 'center',
    minHeight: 36,
    paddingHorizontal: 4,
    borderRadius: radius.xxxs,
  },
  active: { backgroundColor: '#FFFFFF33' },
  paused: {
    justifyContent: 'center',
    minHeight: 32,
    paddingHorizontal: 8,
    backgroundColor: '#E2603F99',
  },
  rows: {
    flexShrink: 1,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: '#FFFFFF40',
  },
  empty: { paddingVertical: 24 },
});
