import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { radius } from '@/design/spacing';
import { ChevronRightIcon, Text } from '@/kit';
import { DimmingPressable } from '@/kit/layout/DimmingPressable';

type FeatureCellProps = {
  /** Without it the tile is a mere picture of itself. */
  onPress?: () => void;
  /** It can't be used, and says why when it is pressed. */
  muted?: boolean;
  /** In place of the title. */
  logo?: ReactNode;
  title?: string;
  subtitle: string;
  /** Stands behind the text, in the lower right corner. */
  illustration?: ReactNode;
  showArrow?: boolean;
};

/** One thing to do with the account. */
export function FeatureCell({
  onPress,
  muted = false,
  logo,
  title,
  subtitle,
  illustration,
  showArrow = true,
}: FeatureCellProps) {
  return (
    <DimmingPressable
      accessibilityRole={onPress ? 'button' : undefined}
      disabled={!onPress}
      onPress={onPress}
      style={styles.cell}
    >
      <View style={styles.illustration}>{illustration}</View>
      <View style={styles.texts}>
        {logo ?? (
          <Text variant="subtitle-sm" color={muted ? 'text-sec' : 'text-default'} numberOfLines={1}>
            {title}
          </Text>
        )}
        <Text variant="caption-md-400" color="text-sec" numberOfLines={1}>
          {subtitle}
        </Text>
      </View>
      {showArrow && (
        <ChevronRightIcon width={16} color={muted ? 'icon-secondary' : 'icon-default'} />
      )}
    </DimmingPressable>
  );
}

const styles = StyleSheet.create({
  cell: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    overflow: 'hidden',
    minHeight: 64,
    paddingVertical: 10,
    paddingLeft: 12,
    paddingRight: 6,
    borderRadius: radius.xs,
    backgroundColor: colors.background.default,
  },
  illustration: { position: 'absolute', right: 0, bottom: 0, width: 46, height: 40 },
  texts: { flex: 1, gap: 4 },
});
