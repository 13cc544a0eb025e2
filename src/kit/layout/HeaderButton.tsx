/*
 * Renders a press target for either end of a header, with an icon, a label or both. `usePressed`
 * tracks the finger for the fading, while `disabled` and `loading` each stop presses.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { type ColorText, resolveColor } from '@/design/colors';
import { Text } from '../text/Text';
import { Spinner } from './Spinner';
import { usePressed } from './usePressed';

export type HeaderButtonProps = {
  side: 'left' | 'right';
  onPress?: () => void;
  label?: string;
  color?: ColorText;
  icon?: ReactNode;
  disabled?: boolean;
  /** Shows a spinner in place of the icon and takes no presses. */
  loading?: boolean;
  testID?: string;
  accessibilityLabel?: string;
};

export function HeaderButton({
  side,
  onPress,
  label,
  color,
  icon,
  disabled = false,
  loading = false,
  testID,
  accessibilityLabel,
}: HeaderButtonProps) {
  const { isPressed, pressHandlers } = usePressed();

  // The visible label doubles as the spoken name unless another is given. Loading blocks presses
  // as `disabled` does, but doesn't fade the button, and the label stays beside the spinner.
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel ?? label}
      aria-busy={loading}
      disabled={disabled || loading}
      hitSlop={8}
      {...pressHandlers}
      onPress={onPress}
      testID={testID}
      style={[
        styles.target,
        styles[side],
        disabled && styles.disabled,
        isPressed && styles.pressed,
      ]}
    >
      {loading ? <Spinner size="small" color={resolveColor(color ?? 'icon-brand')} /> : icon}
      {label ? (
        <Text variant="subtitle-sm" color={color}>
          {label}
        </Text>
      ) : null}
    </Pressable>
  );
}

/**
 * At least 44 pixels each way, which the `hitSlop` of 8 on every side extends to 60 for touches.
 * `pressed` is applied last, so its opacity wins over that of `disabled`.
 */
const styles = StyleSheet.create({
  target: { minWidth: 44, minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 4 },
  left: { justifyContent: 'flex-start', paddingLeft: 4 },
  right: { justifyContent: 'flex-end' },
  disabled: { opacity: 0.4 },
  pressed: { opacity: 0.2 },
});
