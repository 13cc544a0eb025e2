/*
 * Shows a round button over the page that opens `HomeLinkWeChat` and can be dragged up and down.
 * `useVerticalDrag` keeps the position in shared values: the gesture writes the wanted top, a
 * derived value limits it to the visible area, and the animated style moves the bubble there. The
 * same hook notes when a drag ended, and the press handler asks for that before it opens the
 * dialog.
 */
import { useBottomTabBarHeight } from '@react-navigation/bottom-tabs';
import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  useAnimatedStyle,
  useDerivedValue,
  useSharedValue,
} from 'react-native-reanimated';
import { useSafeAreaFrame, useSafeAreaInsets } from 'react-native-safe-area-context';
import Svg, { Circle, Path } from 'react-native-svg';
import { colors } from '@/design/colors';
import { HomeLinkWeChat } from '@/features/customer-service/offers/HomeLinkWeChat';
import { useHelpDialog } from '@/features/customer-service/offers/useHelpDialog';
import { useLocalization } from '@/hooks';
import { Pressable } from '@/kit';

/** The picture, with the shadow around its disc. */
const PICTURE = 76;
const PICTURE_TOP = 630;
const DISC = 48;
/**
 * The picture overhangs the disc by 14 on each side, so the disc begins at 630 + (76 - 48) / 2 =
 * 644.
 */
const DISC_TOP = PICTURE_TOP + (PICTURE - DISC) / 2;
const DRAG_SLOP = 5;
const PRESS_AFTER_DRAG_MS = 100;

/** Customer service at hand: floats over the page, and can be pushed up and down out of the way. */
export function HelpBubble() {
  const navigation = useNavigation();
  const { t } = useLocalization();
  const { isOpen, open, close } = useHelpDialog();
  const { gesture, place, wasJustDragged } = useVerticalDrag();

  return (
    <>
      <GestureDetector gesture={gesture}>
        <Animated.View style={[styles.bubble, place]}>
          <Pressable
            accessibilityLabel={t('home_link_Livechat_open')}
            onPress={() => !wasJustDragged() && open()}
            style={styles.target}
          >
            <HelpPicture />
          </Pressable>
        </Animated.View>
      </GestureDetector>
      <HomeLinkWeChat isOpen={isOpen} navigation={navigation} onClose={close} />
    </>
  );
}

function useVerticalDrag() {
  const { top: highest } = useSafeAreaInsets();
  const { height } = useSafeAreaFrame();
  // The lowest top at which the whole disc stays above the tab bar: a frame of 800 with a tab bar
  // of 80 gives 800 - 80 - 48 = 672.
  const lowest = height - useBottomTabBarHeight() - DISC;
  /** Where the customer has pushed it. */
  const chosenTop = useSharedValue(DISC_TOP);
  // Holds the limited `top`, not `chosenTop`. After a push far beyond an edge, the next drag
  // therefore moves the bubble at once instead of first using up the excess.
  const topAtStart = useSharedValue(0);
  // Zero lies so far back that a press before the first drag counts.
  const draggedUntil = useSharedValue(0);
  // The limit is applied on reading and leaves `chosenTop` alone, so a bubble squeezed by a
  // smaller frame returns to its place when the frame grows again.
  const top = useDerivedValue(() => Math.max(highest, Math.min(chosenTop.get(), lowest)));

  // Movement to the right can start the pan too, but only the vertical part of it moves the
  // bubble.
  const gesture = Gesture.Pan()
    .activeOffsetX(DRAG_SLOP)
    .activeOffsetY([-DRAG_SLOP, DRAG_SLOP])
    .onStart(() => topAtStart.set(top.get()))
    .onUpdate(({ translationY }) => chosenTop.set(topAtStart.get() + translationY))
    .onFinalize((_, wasDragged) => {
      // `onFinalize` also runs for touches that never became a drag. Without this check a plain
      // tap would block its own press.
      if (wasDragged) draggedUntil.set(Date.now());
    });
  const place = useAnimatedStyle(() => ({ transform: [{ translateY: top.get() }] }));

  /** A browser takes the end of a drag for a press as well. */
  const wasJustDragged = () => Date.now() - draggedUntil.get() < PRESS_AFTER_DRAG_MS;

  return { gesture, place, wasJustDragged };
}

/** A headset on a white disc. */
function HelpPicture() {
  // One unit of the view box is one point. The two faint circles lie 2 and 1 below the disc's
  // centre and are slightly larger than it, which makes the shadow. The picture ignores touches,
  // so its overhang doesn't widen the target.
  return (
    <Svg
      width={PICTURE}
      height={PICTURE}
      viewBox="0 0 76 76"
      pointerEvents="none"
      style={styles.picture}
    >
      <Circle cx={38} cy={40} r={25} fill="#1F3FAA" fillOpacity={0.06} />
      <Circle cx={38} cy={39} r={24.5} fill="#1F3FAA" fillOpacity={0.08} />
      <Circle cx={38} cy={38} r={24} fill={colors.background.white} />
      <Path
        d="M27.5 39.5v-2a10.5 10.5 0 0 1 21 0v2M48.5 44v1.5a4 4 0 0 1-4 4h-4"
        fill="none"
        stroke={colors.brand.blue}
        strokeWidth={2.4}
        strokeLinecap="round"
      />
      <Path
        d="M27 38.5h2.5a1.5 1.5 0 0 1 1.5 1.5v4a1.5 1.5 0 0 1-1.5 1.5h-1a3 3 0 0 1-3-3v-2.5a1.5 1.5 0 0 1 1.5-1.5zM49 38.5h-2.5a1.5 1.5 0 0 0-1.5 1.5v4a1.5 1.5 0 0 0 1.5 1.5h1a3 3 0 0 0 3-3v-2.5a1.5 1.5 0 0 0-1.5-1.5z"
        fill={colors.brand.blue}
      />
      <Circle cx={39} cy={49.5} r={2.2} fill={colors.brand.accent} />
    </Svg>
  );
}

/**
 * The bubble is anchored at the top because the transform supplies its whole vertical position.
 * The picture is larger than its target, and must not shrink to fit into it.
 */
const styles = StyleSheet.create({
  // Only the disc takes touches.
  bubble: { position: 'absolute', top: 0, right: 19, width: DISC, height: DISC },
  target: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  picture: { flexShrink: 0 },
});
