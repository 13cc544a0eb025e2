import type { StyleProp, ViewStyle } from 'react-native';
import Animated, {
  Extrapolation,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
} from 'react-native-reanimated';

type GlidingBarProps = {
  /** In tabs: 1.5 is halfway between the second and the third. */
  position: SharedValue<number>;
  /** Of the tabs along the strip; two of them at least. */
  centres: readonly number[];
  widths: readonly number[];
  style: StyleProp<ViewStyle>;
};

/** The one bar of a tab strip, on its way between the labels. */
export function GlidingBar({ position, centres, widths, style }: GlidingBarProps) {
  const indices = widths.map((_, index) => index);
  const leftEdges = widths.map((width, index) => (centres[index] ?? 0) - width / 2);

  const placed = useAnimatedStyle(() => ({
    width: interpolate(position.get(), indices, widths, Extrapolation.CLAMP),
    transform: [
      { translateX: interpolate(position.get(), indices, leftEdges, Extrapolation.CLAMP) },
    ],
  }));

  return <Animated.View style={[style, overRow, placed]} />;
}

const overRow = { position: 'absolute', left: 0, bottom: 0, pointerEvents: 'none' } as const;
