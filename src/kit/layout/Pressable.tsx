import type { ReactNode, Ref } from 'react';
import {
  Pressable as PlatformPressable,
  type PressableProps as PlatformPressableProps,
  type StyleProp,
  StyleSheet,
  type View,
  type ViewStyle,
} from 'react-native';
import { usePressed } from './usePressed';

export interface PressableProps
  extends Pick<
    PlatformPressableProps,
    | 'onPress'
    | 'onLongPress'
    | 'disabled'
    | 'hitSlop'
    | 'className'
    | 'onLayout'
    | 'accessibilityLabel'
  > {
  ref?: Ref<View>;
  isDisabled?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A press target for any content, which fades a little under the finger. */
export function Pressable({
  ref,
  onPress,
  onLongPress,
  disabled,
  isDisabled,
  hitSlop,
  style,
  className,
  onLayout,
  accessibilityLabel,
  children,
}: PressableProps) {
  const { isPressed, pressHandlers } = usePressed();
  const reacts = Boolean(onPress || onLongPress);

  return (
    <PlatformPressable
      ref={ref}
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      disabled={Boolean(disabled || isDisabled)}
      hitSlop={hitSlop}
      {...pressHandlers}
      onPress={onPress}
      onLongPress={onLongPress}
      onLayout={onLayout}
      className={className}
      style={[isPressed && reacts && styles.pressed, style]}
    >
      {children}
    </PlatformPressable>
  );
}

const styles = StyleSheet.create({ pressed: { opacity: 0.7 } });
