import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useGlide } from '../useGlide';

type SlideLayerProps = {
  isShown: boolean;
  enterMs: number;
  exitMs: number;
  children: ReactNode;
};

/** Fills its area and comes up from below when it mounts, and goes back when it is no longer shown. */
export function SlideLayer({ isShown, enterMs, exitMs, children }: SlideLayerProps) {
  const { height } = useWindowDimensions();
  const top = useGlide(isShown ? 0 : height, {
    from: height,
    duration: isShown ? enterMs : exitMs,
  });
  const slide = useAnimatedStyle(() => ({ transform: [{ translateY: top.get() }] }));

  return (
    <Animated.View pointerEvents="box-none" style={[StyleSheet.absoluteFill, slide]}>
      {children}
    </Animated.View>
  );
}
