/*
 * Wraps the platform's `Pressable` so that its content drops to 60 % opacity while it is held,
 * though only if a press or long press has a handler.
 */
import type { Ref } from 'react';
import {
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  type View,
  type ViewStyle,
} from 'react-native';
import { usePressed } from './usePressed';

export interface DimmingPressableProps extends Omit<PressableProps, 'style' | 'onPressOut'> {
  ref?: Ref<View>;
  style?: StyleProp<ViewStyle>;
}

/** A press target without a shape of its own: what it shows fades under the finger. */
export function DimmingPressable({ style, onPressIn, ...props }: DimmingPressableProps) {
  const { isPressed, pressHandlers } = usePressed();
  const reacts = Boolean(props.onPress || props.onLongPress);
  return (
    <Pressable
      accessibilityRole="button"
      {...props}
      {...pressHandlers}
      onPressIn={(event) => {
        // This handler replaces the one that was just spread, so it has to record the press itself
        // before it tells the caller.
        pressHandlers.onPressIn();
        onPressIn?.(event);
      }}
      style={[style, isPressed && reacts && styles.pressed]}
    />
  );
}

const styles = StyleSheet.create({ pressed: { opacity: 0.6 } });
