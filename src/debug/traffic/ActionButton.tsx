/*
 * Draws a bordered, pressable label on a single line; a text that doesn't fit is cut, and what a
 * press does is left to the caller.
 */
import { StyleSheet } from 'react-native';
import { colors } from '@/design/colors';
import { radius } from '@/design/spacing';
import { Pressable } from '@/kit/layout/Pressable';
import { Text } from '@/kit/text/Text';

type ActionButtonProps = { label: string; onPress: () => void };

/** Small, since a record has many of them. */
export function ActionButton({ label, onPress }: ActionButtonProps) {
  // hitSlop adds 4 on each side, so a button 36 high answers to touches over 44.
  return (
    <Pressable onPress={onPress} hitSlop={4} style={styles.button}>
      <Text variant="body-sm" numberOfLines={1}>
        {label}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    justifyContent: 'center',
    minHeight: 36,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: colors.borderDivider.strong,
    borderRadius: radius.xs,
    backgroundColor: colors.surface.default,
  },
});
