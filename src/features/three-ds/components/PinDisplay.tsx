/*
 * Draws the cells of a code through the shared `PinInput` and hands it a caret that blinks by an
 * endless opacity animation. It handles no key itself: `value` and `error` come from the caller.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { PinInput } from '@/kit';
import { pinCaretStyle } from '@/kit/inputs/PinInput';

type PinDisplayProps = {
  value: string;
  error: boolean;
  /** The number of cells. */
  max?: number;
};

/** Digits that are typed on the application's own keypad, over the whole width. */
export function PinDisplay({ value, error, max = 6 }: PinDisplayProps) {
  return (
    <PinInput
      value={value}
      length={max}
      error={error}
      caret={<BlinkingCaret />}
      style={styles.wide}
    />
  );
}

const BLINK_MS = 500;

function BlinkingCaret() {
  const opacity = useSharedValue(1);
  useEffect(() => {
    // With -1 the fade repeats without end, and `true` plays each second run backwards: the
    // opacity goes from 1 to 0 in 500 ms and back to 1 in the next 500.
    opacity.set(withRepeat(withTiming(0, { duration: BLINK_MS }), -1, true));
  }, [opacity]);
  const blink = useAnimatedStyle(() => ({ opacity: opacity.get() }));

  return <Animated.View style={[pinCaretStyle, blink]} />;
}

const styles = StyleSheet.create({ wide: { width: '100%' } });
