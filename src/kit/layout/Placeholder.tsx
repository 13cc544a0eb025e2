import { type StyleProp, View, type ViewStyle } from 'react-native';
import Animated, { cubicBezier } from 'react-native-reanimated';
import { createConfig } from '@/design/themeConfig';
import { mergeClasses } from '../mergeClasses';

export type PlaceholderLook = {
  /** A step of the theme's colour scales, such as "primary.100". */
  startColor?: `${string}.${number}`;
  speed?: 1 | 2 | 3 | 4;
};

const themeColors = createConfig('light');

function scaleColor(startColor: string | undefined) {
  const channels = startColor && themeColors[`--color-${startColor.replace('.', '-')}`];
  return channels ? `rgb(${channels.replaceAll(' ', ', ')})` : undefined;
}

/** Holds, fades a little and comes back, in three phases of equal length. */
const pulse = {
  from: { opacity: 1 },
  '33.333%': { opacity: 1 },
  '66.667%': { opacity: 0.75 },
  to: { opacity: 1 },
};

const ease = cubicBezier(0.4, 0, 0.6, 1);

/** The pulsing block that stands in for something still loading. */
export function Placeholder({
  startColor,
  speed = 2,
  className,
  style,
}: PlaceholderLook & { className?: string; style?: StyleProp<ViewStyle> }) {
  const backgroundColor = scaleColor(startColor);
  const phase = 6000 / speed / 2;
  const animation = {
    animationName: pulse,
    animationDuration: phase * 3,
    animationTimingFunction: ease,
    animationIterationCount: 'infinite' as const,
  };

  return (
    <Animated.View style={[style, animation]}>
      <View
        className={mergeClasses('w-full bg-background-200', className)}
        style={backgroundColor ? { backgroundColor } : undefined}
      />
    </Animated.View>
  );
}
