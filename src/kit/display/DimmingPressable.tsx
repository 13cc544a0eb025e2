import {
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native';
import { usePressed } from '../layout/usePressed';

export interface DimmingPressableProps extends Omit<PressableProps, 'style' | 'onPressOut'> {
  style?: StyleProp<ViewStyle>;
}

/** A press target without a shape of its own: what it shows fades under the finger. */
export function DimmingPressable({ style, onPressIn, ...props }: DimmingPressableProps) {
  const { isPressed, pressHandlers } = usePressed();
  return (
    <Pressable
      accessibilityRole="button"
      {...props}
      {...pressHandlers}
      onPressIn={(event) => {
        pressHandlers.onPressIn();
        onPressIn?.(event);
      }}
      style={[style, isPressed && styles.pressed]}
    />
  );
}

const styles = StyleSheet.create({ pressed: { opacity: 0.6 } });
