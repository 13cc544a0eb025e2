import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { radius } from '@/design/spacing';
import { Text } from '@/kit/text/Text';

type PanelGroupProps = {
  title?: string;
  /** Titles stand in capitals, but for those that name something as it is written. */
  preserveCase?: boolean;
  children: ReactNode;
};

/** A white block of rows. */
export function PanelGroup({ title, preserveCase = false, children }: PanelGroupProps) {
  return (
    <View style={styles.group}>
      {title !== undefined && (
        <Text variant="caption-md-500" color="text-ter">
          {preserveCase ? title : title.toUpperCase()}
        </Text>
      )}
      <View style={styles.block}>
        <View style={styles.rows}>{children}</View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  group: { gap: 8, paddingTop: 16 },
  block: {
    paddingHorizontal: 12,
    borderRadius: radius.xs,
    overflow: 'hidden',
    backgroundColor: colors.surface.default,
  },
  // The line below the last row has nothing to part: it falls outside the block.
  rows: { marginBottom: -StyleSheet.hairlineWidth },
});
