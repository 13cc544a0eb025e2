/*
 * Shows one of two translated labels in a bordered badge, with the colours of text and border
 * switched together by `settled`.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { radius } from '@/design/spacing';
import { useLocalization } from '@/hooks';
import { Text } from '@/kit';

export function SettledBadge({ settled }: { settled: boolean }) {
  const { t } = useLocalization();
  // Later styles win, so the settled border colour replaces the basic one; a `false` entry is
  // ignored by React Native.
  return (
    <View style={[styles.badge, settled && styles.settled]}>
      <Text variant="caption-sm-400" color={settled ? 'text-disabled' : 'text-link'}>
        {t(settled ? 'Partivo_status_title1' : 'Partivo_status_title0')}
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
