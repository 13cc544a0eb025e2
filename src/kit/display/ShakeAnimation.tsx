import { type ReactNode, type Ref, useImperativeHandle } from 'react';
import Animated, {
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';

export type ShakeHandle = {
  shake: () => void;
};

type ShakeAnimationProps = {
  ref?: Ref<ShakeHandle>;
  children?: ReactNode;
};

const move = { duration: 50 };

/**
 * Shakes what it holds when asked to, to point at what the user has passed over. It says so, and is no
 * ornament: it moves also where the phone's animations are removed.
 */
export function ShakeAnimation({ ref, children }: ShakeAnimationProps) {
  const offset = useSharedValue(0);
  const position = useAnimatedStyle(() => ({ transform: [{ translateX: offset.get() }] }));

  useImperativeHandle(ref, () => ({
    shake: () => {
      const swing = withSequence(withTiming(-2, move), withTiming(2, move), withTiming(0, move));
      offset.set(withRepeat(swing, 2, false, undefined, ReduceMotion.Never));
    },
  }));

  return <Animated.View style={position}>{children}</Animated.View>;
}
