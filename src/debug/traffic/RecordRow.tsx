/*
 * Draws one captured record as a pressable row: a coloured strip, a title with a tag, the address
 * or event name, and a line of small facts. It is all derived from the record on each render, with
 * one colour for strip and tag. The address is redacted here whatever the detail view shows.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { radius } from '@/design/spacing';
import type { InspectorRecord } from '@/engine/inspector/inspectorStore';
import { Pressable } from '@/kit/layout/Pressable';
import { Text } from '@/kit/text/Text';
import { Badge, SourceBadge } from './Badge';
import { formatSize, isJsonBody, recordColor, recordTag, redactUrl, timeStr } from './recordTexts';

type RecordRowProps = { record: InspectorRecord; onPress: () => void };

export function RecordRow({ record, onPress }: RecordRowProps) {
  const { kind, method, eventName, url, startTime, source, sizeBytes, durationMs, screen } = record;
  const color = recordColor(record);
  // A track event is titled by its kind and shows its name, where the others show method and
  // address. A missing or empty method reads [?], a missing event name (event).
  const isTrack = kind === 'track';
  // What the record lacks becomes an empty string and is filtered out, so it leaves no gap in the
  // line. Only an undefined duration counts as lacking: 0 still shows as 0ms.
  const facts = [
    formatSize(sizeBytes),
    durationMs === undefined ? '' : `${durationMs}ms`,
    screen && `@${screen}`,
  ].filter((fact) => fact !== '');

  return (
    <Pressable onPress={onPress} style={styles.row}>
      <View style={[styles.strip, { backgroundColor: color }]} />
      <View style={styles.content}>
        <View style={styles.line}>
          <Text variant="heading-xxxs" style={styles.title}>
            {isTrack ? '⚡ 埋点' : `[${method || '?'}]`}
          </Text>
          <Text variant="heading-xxxs" color={color}>
            {recordTag(record)}
          </Text>
        </View>
        <Text variant="body-sm" numberOfLines={2}>
          {isTrack ? eventName || '(event)' : redactUrl(url)}
        </Text>
        <View style={[styles.line, styles.facts]}>
          <Text variant="caption-sm-400" color="text-ter">
            {timeStr(startTime)}
          </Text>
          <SourceBadge source={source} />
          {isJsonBody(record) && <Badge label="JSON" ground={colors.text.sec} />}
          {facts.map((fact) => (
            <Text key={fact} variant="caption-sm-400" color="text-ter">
              {fact}
            </Text>
          ))}
        </View>
      </View>
    </Pressable>
  );
}

/**
 * overflow is hidden so that the strip at the edge follows the row's rounded corners.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    borderRadius: radius.xs,
    overflow: 'hidden',
    backgroundColor: colors.surface.default,
  },
  strip: { width: 4 },
  content: { flex: 1, gap: 4, padding: 8 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  facts: { flexWrap: 'wrap' },
  title: { flex: 1 },
});
