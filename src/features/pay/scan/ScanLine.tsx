/*
 * Moves a translucent band of light down the frame in an endless loop, driven by a shared value so
 * that the sweep needs no new render.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { LinearGradient } from '@/kit';

const HEIGHT = 256;
const SWEEP_MS = 2000;

/** The light that sweeps down the scanner's frame again and again. */
export function ScanLine({ frameHeight }: { frameHeight: number }) {
  const offset = useSharedValue(-HEIGHT);
  // At the end the band's upper half is still inside the frame: with a height of 300 it travels
  // from -256 to 172.
  const end = frameHeight - HEIGHT / 2;

  useEffect(() => {
    // Every round starts from the value set here, so a new frame height first puts the band back
    // above the top.
    offset.set(-HEIGHT);
    offset.set(withRepeat(withTiming(end, { duration: SWEEP_MS, easing: Easing.linear }), -1));
  }, [offset, end]);
  const position = useAnimatedStyle(() => ({ transform: [{ translateY: offset.get() }] }));

  return (
    <Animated.View style={[styles.line, position]}>
      <LinearGradient
        colors={['rgba(64,132,255,0)', 'rgba(64,132,255,0.55)']}
        style={StyleSheet.absoluteFill}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  line: { position: 'absolute', top: 0, left: 0, right: 0, height: HEIGHT, pointerEvents: 'none' },
});
