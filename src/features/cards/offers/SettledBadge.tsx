/*
 * Draws a small bordered label whose wording comes from the caller; `settled` changes just the
 * colours of text and border.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors } from '@/design/colors';
import { radius } from '@/design/spacing';
import { Text } from '@/kit';

type SettledBadgeProps = { settled: boolean; label: string; style?: StyleProp<ViewStyle> };

/** Tells whether an instalment is paid. */
export function SettledBadge({ settled, label, style }: SettledBadgeProps) {
  // Later styles win: the settled border colour replaces the one in `badge`, and the caller's
  // `style` can override both. A false `settled` adds nothing.
  return (
    <View style={[styles.badge, settled && styles.settled, style]}>
      <Text variant="caption-sm-400" color={settled ? 'text-disabled' : 'text-link'}>
        {label}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderWidth: 1,
    borderColor: colors.borderDivider.primary,
    borderRadius: radius.xxxxs,
  },
  settled: { borderColor: colors.borderDivider.strong },
});
