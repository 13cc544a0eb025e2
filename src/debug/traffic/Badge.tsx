/*
 * Draws a short text on a coloured ground, and builds on that a badge for a record's source, with
 * one colour for H5 and another for the rest.
 */
import { StyleSheet, View } from 'react-native';
import { radius } from '@/design/spacing';
import type { InspectorSource } from '@/engine/inspector/inspectorStore';
import { Text } from '@/kit/text/Text';

type BadgeProps = {
  label: string;
  ground: string;
  color?: string;
  /** A longer label is cut. */
  maxWidth?: number;
};

export function Badge({ label, ground, color = '#FFFFFF', maxWidth }: BadgeProps) {
  // Without maxWidth the style entry is undefined and sets no limit, though flexShrink still lets
  // the badge give way in a row.
  return (
    <View style={[styles.badge, { backgroundColor: ground, maxWidth }]}>
      <Text variant="caption-sm-500" color={color} numberOfLines={1}>
        {label}
      </Text>
    </View>
  );
}

/** Whether the application itself was speaking or a web page in it. */
export function SourceBadge({ source }: { source: InspectorSource }) {
  return <Badge label={source} ground={source === 'H5' ? '#B45309' : '#2E7D4F'} />;
}

const styles = StyleSheet.create({
  badge: { flexShrink: 1, paddingHorizontal: 4, borderRadius: radius.xxxs },
});
