/*
 * Draws one button of the filter bar, a pill with a label and an arrow. It has no state of its own
 * and follows two flags: either of them highlights it, isOpen alone turns the arrow, and isApplied
 * alone lets it shrink.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { ArrowDownIcon } from '@/design/icons/genericIcons';
import { radius } from '@/design/spacing';
import { Pressable, Text } from '@/kit';

type SelectionFilterBarButtonProps = {
  label: string;
  /** The label is the filter in force, and is cut where the bar is too narrow. */
  isApplied: boolean;
  isOpen: boolean;
  onPress: () => void;
};

export function SelectionFilterBarButton({
  label,
  isApplied,
  isOpen,
  onPress,
}: SelectionFilterBarButtonProps) {
  const isActive = isApplied || isOpen;
  const color = isActive ? 'text-link' : 'text-default';
  // The touch area is 8 + 32 + 8 = 48 high. The 4 at each side just fill the bar's gap of 8, so
  // neighbouring buttons don't overlap.
  return (
    <Pressable
      hitSlop={{ top: 8, bottom: 8, left: 4, right: 4 }}
      onPress={onPress}
      style={[styles.button, isActive && styles.active, isApplied && styles.shrinking]}
    >
      <Text variant="body-md" color={color} numberOfLines={1} style={styles.label}>
        {label}
      </Text>
      <View style={isOpen && styles.turned}>
        <ArrowDownIcon width={16} color={color} />
      </View>
    </Pressable>
  );
}

/**
 * Shrinking needs flexShrink on the button and on its label: the button gives way in the row, and
 * the label is cut while the arrow keeps its size.
 */
const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 2,
    flexShrink: 0,
    height: 32,
    paddingLeft: 10,
    paddingRight: 6,
    borderWidth: 1,
    borderColor: 'transparent',
    borderRadius: radius.full,
    backgroundColor: colors.background.form,
  },
  active: {
    borderColor: colors.borderDivider.primary,
    backgroundColor: colors.background.highlight,
  },
  shrinking: { flexShrink: 1 },
  label: { flexShrink: 1 },
  turned: { transform: [{ rotate: '180deg' }] },
});
