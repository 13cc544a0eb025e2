import { useEffect } from 'react';
import {
  Easing,
  type EasingFunction,
  type SharedValue,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';

type Glide = {
  /** Where the value is when the component mounts. */
  from: number;
  duration: number;
  easing?: EasingFunction;
};

const easeInOut = Easing.inOut(Easing.quad);

/** An animated value that moves to each new target from wherever it is. */
export function useGlide(
  target: number,
  { from, duration, easing = easeInOut }: Glide,
): SharedValue<number> {
  const value = useSharedValue(from);

  useEffect(() => {
    value.set(withTiming(target, { duration, easing }));
  }, [value, target, duration, easing]);

  return value;
}
