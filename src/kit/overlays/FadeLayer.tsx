import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useGlide } from '../useGlide';

type FadeLayerProps = {
  isShown?: boolean;
  enterMs: number;
  exitMs?: number;
  children: ReactNode;
};

/** Fills its area and fades in when it mounts, out when it is no longer shown. */
export function FadeLayer({ isShown = true, enterMs, exitMs = 0, children }: FadeLayerProps) {
  const opacity = useGlide(isShown ? 1 : 0, { from: 0, duration: isShown ? enterMs : exitMs });
  const fade = useAnimatedStyle(() => ({ opacity: opacity.get() }));

  return (
    <Animated.View pointerEvents="box-none" style={[StyleSheet.absoluteFill, fade]}>
      {children}
    </Animated.View>
  );
}
