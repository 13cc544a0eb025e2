/*
 * Draws one record of the list as a pressable row, in one of two layouts chosen by the record's
 * kind. Both begin with a line of badges that ends in the time, followed by smaller lines of
 * details. The texts are shortened and redacted by the helpers in `hudTexts`, and a detail line
 * without text is left out so that it takes no height.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Pressable } from '@/kit/layout/Pressable';
import { Text } from '@/kit/text/Text';
import {
  Badge,
  type InspectorRecord,
  recordColor,
  recordTag,
  SourceBadge,
  timeStr,
} from '../traffic';
import { fmtParams, requestFacts, shortAddress, trackKind } from './hudTexts';

/** Light enough for the dark ground. */
const PALETTE = { ok: '#7ee2a0', failed: '#ff8f8f', pending: '#c9cdd4' };
/**
 * The last two digits are the alpha: hexadecimal 40 is 64 of 255, about a quarter.
 */
const FAINT = '#FFFFFF40';

/**
 * Keyed by what `trackKind` returns. Each entry is spread into `Badge`, so its fields must keep
 * the names of that component's props.
 */
const TRACK_KINDS = {
  click: { label: '点击', ground: '#e2603f' },
  view: { label: '展示', ground: '#3f7fe2' },
  event: { label: '事件', ground: '#7f6ae2' },
  sys: { label: '系统', ground: FAINT },
} as const;

type HudRowProps = { record: InspectorRecord; onPress: () => void };

export function HudRow({ record, onPress }: HudRowProps) {
  return (
    <Pressable onPress={onPress} style={styles.row}>
      {record.kind === 'track' ? <TrackRow record={record} /> : <RequestRow record={record} />}
    </Pressable>
  );
}

function TrackRow({ record }: { record: InspectorRecord }) {
  const { source, screen, eventName, eventParams, startTime } = record;
  // Undefined for a missing or blank name, and then the row has no kind badge.
  const kind = trackKind(eventName);
  // Holds at most five parameters and the number of the others, such as "+2" for seven. It is
  // empty for anything but an object with entries.
  const params = fmtParams(eventParams);
  return (
    <>
      <View style={styles.line}>
        <SourceBadge source={source} />
        {kind && <Badge {...TRACK_KINDS[kind]} />}
        <ScreenBadge screen={screen} />
        <Text
          variant="caption-md-500"
          color="text-on-primary"
          numberOfLines={1}
          style={styles.name}
        >
          {eventName || '(unnamed)'}
        </Text>
        <Time>{startTime}</Time>
      </View>
      {params !== '' && <Details lines={2}>{params}</Details>}
    </>
  );
}

function RequestRow({ record }: { record: InspectorRecord }) {
  const { method, screen, startTime, url } = record;
  // Duration, size and the H5 source, as far as they are there. The empty view with the `name`
  // style above takes the free width and so pushes the time to the right edge.
  const facts = requestFacts(record);
  return (
    <>
      <View style={styles.line}>
        <Badge label={method || '?'} ground={FAINT} />
        <Badge label={recordTag(record)} ground={recordColor(record, PALETTE)} color="#1A1D29" />
        <ScreenBadge screen={screen} />
        <View style={styles.name} />
        <Time>{startTime}</Time>
      </View>
      <Details lines={2}>{shortAddress(url)}</Details>
      {facts !== '' && <Details lines={1}>{facts}</Details>}
    </>
  );
}

/**
 * An empty name gives false, which React renders as nothing. The width limit keeps a long name
 * from crowding out the rest of the line.
 */
function ScreenBadge({ screen }: { screen: string }) {
  return screen !== '' && <Badge label={screen} ground={FAINT} maxWidth={92} />;
}

function Time({ children }: { children: number }) {
  return (
    <Text variant="caption-sm-400" color="text-on-primary-subdued">
      {timeStr(children)}
    </Text>
  );
}

function Details({ lines, children }: { lines: number; children: ReactNode }) {
  return (
    <Text variant="caption-sm-400" color="text-on-primary" numberOfLines={lines}>
      {children}
    </Text>
  );
}

const styles = StyleSheet.create({
  row: {
    gap: 2,
    paddingVertical: 6,
    paddingHorizontal: 8,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: FAINT,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  name: { flex: 1 },
});
