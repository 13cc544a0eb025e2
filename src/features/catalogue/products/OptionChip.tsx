/*
 * A pill-shaped option that presents itself to screen readers as a radio button. It keeps no
 * state: the parent says whether it is selected and acts on the press.
 */
import { Pressable, StyleSheet } from 'react-native';
import { colors } from '@/design/colors';
import { radius } from '@/design/spacing';
import { Text } from '@/kit';

type OptionChipProps = { label: string; isSelected: boolean; onPress: () => void };

export function OptionChip({ label, isSelected, onPress }: OptionChipProps) {
  return (
    <Pressable
      accessibilityRole="radio"
      aria-checked={isSelected}
      hitSlop={4}
      onPress={onPress}
      style={[styles.chip, isSelected && styles.selected]}
    >
      <Text variant="body-md" color={isSelected ? 'text-link' : 'text-default'}>
        {label}
      </Text>
    </Pressable>
  );
}

/**
 * The border is there from the start, only transparent, so selecting a chip changes colours but
 * not its size, and its neighbours don't shift.
 */
const styles = StyleSheet.create({
  chip: {
    height: 36,
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderWidth: 1,
    borderColor: 'transparent',
    borderRadius: radius.full,
    backgroundColor: colors.background.form,
  },
  selected: {
    borderColor: colors.borderDivider.primary,
    backgroundColor: colors.background.highlight,
  },
});
