/*
 * Draws a small tag with a label and, when it may be removed, a close button that calls back. The
 * chip removes nothing itself: it stays until its parent leaves it out of the next render.
 */
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors } from '@/design/colors';
import { CloseLineIcon } from '@/design/icons/genericIcons';
import { radius } from '@/design/spacing';
import { useLocalization } from '@/i18n/useLocalization';
import { Text } from '../text/Text';

export type DropdownChipProps = {
  label: string;
  disabled?: boolean;
  onRemove?: () => void;
  style?: StyleProp<ViewStyle>;
};

/** One of several choices that a dropdown shows. */
export function DropdownChip({ label, disabled = false, onRemove, style }: DropdownChipProps) {
  const { t } = useLocalization();
  return (
    <View style={[styles.chip, style]}>
      <Text
        variant="body-sm"
        color={disabled ? 'text-sec' : 'text-default'}
        numberOfLines={1}
        style={styles.label}
      >
        {label}
      </Text>
      {onRemove && !disabled ? (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={t('common_remove_item', { name: label })}
          hitSlop={8}
          onPress={onRemove}
        >
          <CloseLineIcon width={12} color="icon-secondary" />
        </Pressable>
      ) : null}
    </View>
  );
}

/**
 * `maxWidth` and the shrinking label cut a long text short inside the chip, so the close button
 * keeps its place. The icon's 12 and a `hitSlop` of 8 on both sides give a press width of 28.
 */
const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 4,
    height: 28,
    maxWidth: '100%',
    paddingLeft: 8,
    paddingRight: 6,
    borderRadius: radius.xxxs,
    backgroundColor: colors.background.white,
  },
  label: { flexShrink: 1 },
});
