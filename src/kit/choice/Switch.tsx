/*
 * Draws an on/off switch that keeps no checked state of its own. A press hands the opposite of
 * isChecked to onToggle, and nothing moves until the caller passes the new isChecked back. That
 * prop becomes a target of 0 or 1, and the one position gliding towards it drives both the track's
 * colour and the thumb's place, so the two stay in step.
 */
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Animated, { interpolateColor, useAnimatedStyle } from 'react-native-reanimated';
import { semanticColors, withAlpha } from '@/design/colors';
import { radius } from '@/design/spacing';
import { useGlide } from '../useGlide';

export type SwitchProps = {
  isChecked?: boolean;
  /** Called with the state asked for; the caller keeps it. */
  onToggle?: (isChecked: boolean) => void;
  isDisabled?: boolean;
  accessibilityLabel?: string;
  style?: StyleProp<ViewStyle>;
};

/**
 * The track's 50 less its padding of 1 on both sides and the thumb's 22 leaves 26. Change it
 * together with the styles below, or the thumb stops short or overshoots.
 */
const THUMB_TRAVEL = 26;

const enabledColors = {
  off: semanticColors['background-switch-off'],
  on: semanticColors['brand-blue'],
  thumb: semanticColors['icon-on-primary'],
};

const disabledColors = {
  off: semanticColors['background-switch-off-disabled'],
  on: semanticColors['brand-blue-disabled'],
  thumb: withAlpha(semanticColors['icon-on-primary'], 0.6),
};

export function Switch({
  isChecked = false,
  onToggle,
  isDisabled = false,
  accessibilityLabel,
  style,
}: SwitchProps) {
  const colors = isDisabled ? disabledColors : enabledColors;
  const target = isChecked ? 1 : 0;
  const position = useGlide(target, { from: target, duration: 150 });

  const trackStyle = useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(position.get(), [0, 1], [colors.off, colors.on]),
  }));
  // Halfway, at 0.5, the thumb has moved 13.
  const thumbStyle = useAnimatedStyle(() => ({
    transform: [{ translateX: position.get() * THUMB_TRAVEL }],
  }));

  return (
    <Pressable
      accessibilityRole="switch"
      accessibilityLabel={accessibilityLabel}
      aria-checked={isChecked}
      disabled={isDisabled}
      hitSlop={{ top: 10, bottom: 10, left: 8, right: 8 }}
      onPress={() => onToggle?.(!isChecked)}
      style={style}
    >
      <Animated.View style={[styles.track, trackStyle]}>
        <Animated.View style={[styles.thumb, { backgroundColor: colors.thumb }, thumbStyle]} />
      </Animated.View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  track: { width: 50, height: 24, padding: 1, borderRadius: radius.full },
  thumb: { width: 22, height: 22, borderRadius: radius.full },
});
