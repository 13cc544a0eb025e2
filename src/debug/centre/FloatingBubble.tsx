/*
 * Draws a round button that can be dragged, and tells taps from drags by how far the finger went.
 * The pan gesture moves the bubble through shared values; at its end it either passes a tap to
 * useTaps or springs the bubble to the nearer side. One tap calls onPress once the wait for a
 * second is over, and two change the size. A new size, window or inset pulls the bubble back into
 * view.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors, withAlpha } from '@/design/colors';
import { radius } from '@/design/spacing';
import { Text } from '@/kit/text/Text';
import { dockedPlace, firstPlace, type Point, visiblePlace } from './bubblePlace';
import { useTaps } from './useTaps';

const EXPANDED_SIZE = 36;
const COLLAPSED_SIZE = 12;
/** What a finger may move in either direction and still tap. */
const TAP_SLOP = 5;

/** Leads to the tools from every screen. It can be dragged out of the way; two taps make it a dot. */
export function FloatingBubble({ onPress }: { onPress: () => void }) {
  const [isCollapsed, setCollapsed] = useState(false);
  const tap = useTaps({ onOne: onPress, onTwo: () => setCollapsed((was) => !was) });
  const size = isCollapsed ? COLLAPSED_SIZE : EXPANDED_SIZE;
  const { gesture, place } = useBubbleDrag(size, tap);

  return (
    <View style={styles.layer}>
      <GestureDetector gesture={gesture}>
        <Animated.View
          accessible
          accessibilityRole="button"
          accessibilityLabel="DEV"
          style={[
            styles.bubble,
            { width: size, height: size },
            isCollapsed && styles.collapsed,
            place,
          ]}
        >
          {!isCollapsed && <Text style={styles.label}>DEV</Text>}
        </Animated.View>
      </GestureDetector>
    </View>
  );
}

function useBubbleDrag(size: number, onTap: () => void) {
  const { width, height } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const window = { width, height, insets: { top, bottom } };
  // Worked out on the first render alone; the effect below handles later changes of the window.
  const [first] = useState(() => firstPlace(window));
  const x = useSharedValue(first.x);
  const y = useSharedValue(first.y);
  // Where finger and bubble stood when the touch began. If the finger goes from 30 to 80, a bubble
  // that began at 16 moves to 66, so it doesn't jump to the fingertip.
  const grip = useSharedValue({ finger: first, bubble: first });

  // biome-ignore lint/correctness/useExhaustiveDependencies: only these can leave it outside
  useEffect(() => {
    // In a window 400 wide, a dot docked at the right has x = 372; grown to 36 it would stick out,
    // so x becomes 348.
    const visible = visiblePlace({ x: x.get(), y: y.get() }, size, window);
    x.set(visible.x);
    y.set(visible.y);
  }, [size, width, height, top, bottom]);

  const movedBy = (finger: Point): Point => {
    const start = grip.get().finger;
    return { x: finger.x - start.x, y: finger.y - start.y };
  };
  // The callbacks run on the JS thread, because a tap ends in timers and React state. Positions
  // are absolute, as the bubble itself moves under the finger.
  const gesture = Gesture.Pan()
    .withTestId('debug-bubble')
    .runOnJS(true)
    .minDistance(0)
    .onBegin(({ absoluteX, absoluteY }) => {
      grip.set({ finger: { x: absoluteX, y: absoluteY }, bubble: { x: x.get(), y: y.get() } });
    })
    .onUpdate(({ absoluteX, absoluteY }) => {
      const moved = movedBy({ x: absoluteX, y: absoluteY });
      x.set(grip.get().bubble.x + moved.x);
      y.set(grip.get().bubble.y + moved.y);
    })
    .onFinalize(({ absoluteX, absoluteY }) => {
      const finger = { x: absoluteX, y: absoluteY };
      const moved = movedBy(finger);
      // Both directions must stay below the slop: 4 across and 4 down is a tap, 5 in either is a
      // drag. This also catches touches that never became an active pan, since onFinalize runs for
      // those too.
      if (Math.abs(moved.x) < TAP_SLOP && Math.abs(moved.y) < TAP_SLOP) {
        onTap();
        return;
      }
      // A finger let go at 250 in a window 400 wide is in the right half, so a bubble of 36 docks
      // at 348.
      const docked = dockedPlace(finger, size, window);
      x.set(withSpring(docked.x));
      y.set(withSpring(docked.y));
    });
  const place = useAnimatedStyle(() => ({
    transform: [{ translateX: x.get() }, { translateY: y.get() }],
  }));

  return { gesture, place };
}

/**
 * The layer lets touches beside the bubble through to the screen below. The bubble is pinned at
 * top and left 0, so the translation alone decides its place.
 */
const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: 60, elevation: 60, pointerEvents: 'box-none' },
  bubble: {
    position: 'absolute',
    top: 0,
    left: 0,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.full,
    backgroundColor: withAlpha(colors.text.default, 0.7),
    // Sets it off from dark pages.
    borderWidth: 1,
    borderColor: withAlpha(colors.background.white, 0.3),
  },
  collapsed: { backgroundColor: withAlpha(colors.text.default, 0.35) },
  label: { color: colors.text.onPrimary, fontSize: 11, lineHeight: 14, fontWeight: 'bold' },
});
