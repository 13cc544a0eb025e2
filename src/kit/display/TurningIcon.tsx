import { useEffect } from 'react';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import type { ColorText } from '@/design/colors';
import { LoadingIcon } from '@/design/icons/genericIcons';

type TurningIconProps = { size: number; color: ColorText };

/** Tells that something is under way; where animations are switched off, it stands still. */
export function TurningIcon({ size, color }: TurningIconProps) {
  const turn = useSharedValue(0);
  useEffect(() => {
    turn.set(withRepeat(withTiming(1, { duration: 1000, easing: Easing.linear }), -1));
  }, [turn]);
  const style = useAnimatedStyle(() => ({ transform: [{ rotate: `${turn.get() * 360}deg` }] }));

  return (
    <Animated.View style={style}>
      <LoadingIcon width={size} color={color} />
    </Animated.View>
  );
}
