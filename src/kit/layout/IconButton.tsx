/*
 * Renders a centred press target around an icon and optional content, faded while held or switched
 * off.
 */
import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { usePressed } from './usePressed';

export type IconButtonProps = {
  icon?: ReactNode;
  /** Shown after the icon. */
  children?: ReactNode;
  onPress?: () => void;
  isDisabled?: boolean;
  disabled?: boolean;
  size?: keyof typeof paddings;
  style?: StyleProp<ViewStyle>;
  /** What a screen reader calls the button; an icon has no words of its own. */
  accessibilityLabel?: string;
};

/**
 * Pixels on every side: `md` makes the button 20 wider and higher than its content. Without a
 * `size` no padding is added.
 */
const paddings = { xs: 6, sm: 8, md: 10, lg: 12 } as const;

export function IconButton({
  icon,
  children,
  onPress,
  isDisabled,
  disabled,
  size,
  style,
  accessibilityLabel,
}: IconButtonProps) {
  const { isPressed, pressHandlers } = usePressed();
  // Either name switches the button off; a `false` in one doesn't undo a `true` in the other.
  const isOff = Boolean(disabled || isDisabled);

  // The order of styles matters: the caller's `style` can replace the padding, but the pressed
  // opacity comes after it and so still shows.
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      disabled={isOff}
      hitSlop={10}
      {...pressHandlers}
      onPress={onPress}
      style={[
        styles.centred,
        isOff && styles.disabled,
        size && { padding: paddings[size] },
        style,
        isPressed && styles.pressed,
      ]}
    >
      {icon}
      {children}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  centred: { alignItems: 'center', justifyContent: 'center' },
  disabled: { opacity: 0.4 },
  pressed: { opacity: 0.7 },
});
