/*
 * Shows a countdown bubble for a waiting challenge and opens that challenge when it is tapped. The
 * outer component gathers login, route, sheet, keypad and challenge state into a single id to
 * show, or null. The inner one measures itself, draws its outline to that size and publishes its
 * height, by which pages can make room. Both the report of a view and the drawing hang on that one
 * id.
 */
import { useEffect, useEffectEvent, useState, useSyncExternalStore } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import Svg, { Path } from 'react-native-svg';
import { colors, OPAQUE_SCRIM, withAlpha } from '@/design/colors';
import { radius } from '@/design/spacing';
import { navigationRef } from '@/engine/navigation/navigationRef';
import { useIsLoggedIn } from '@/engine/user/useIsLoggedIn';
import { shownKeypads } from '@/forms/form/shownKeypads';
import { useLocalization } from '@/hooks';
import { Button, Text } from '@/kit';
import { DimmingPressable } from '@/kit/layout/DimmingPressable';
import { trackThreeDSOob } from '@/tracking/trackThreeDSOob';
import {
  ARROW_HEIGHT,
  type BubblePlace,
  bubblePath,
  MARGIN,
  placeBubble,
} from '../bubble/bubblePlace';
import { useFirstTimeHint, useWaitingChallenge } from '../bubble/useWaitingChallenge';
import { bubbleHeight, headerEnd } from './bubbleRoom';
import { getThreeDSController } from './getThreeDSController';
import { useHomeBellAnchor } from './homeBellAnchor';
import { getThreeDSActive, subscribeThreeDSActive } from './sheetState';

/** Sets it off from dark pages. */
const EDGE = withAlpha(colors.background.white, 0.2);

/** Routes that tell of the payment themselves. */
const ROUTES_WITHOUT = ['ThreeDSResult', 'Notification'];

/** Floats over every screen while a payment that the customer has put off can still be approved. */
export function ThreeDSPendingBubble() {
  const isLoggedIn = useIsLoggedIn();
  const isSheetOpen = useSyncExternalStore(subscribeThreeDSActive, getThreeDSActive);
  const routeName = useSyncExternalStore(subscribeRoutes, presentRouteName);
  // The seconds change as the countdown runs, so this component renders again with them. Effects
  // below must not depend on them.
  const { challengeId, seconds } = useWaitingChallenge();
  const { isFirstTime, endHint } = useFirstTimeHint(challengeId);
  const place = placeBubble({
    windowWidth: useWindowDimensions().width,
    topInset: useSafeAreaInsets().top,
    isHome: routeName === 'Home',
    headerEnd: useSyncExternalStore(headerEnd.subscribe, headerEnd.get),
    bell: useHomeBellAnchor(),
  });

  // Its window lies over the bubble, and a low phone needs the room to show what is typed.
  const isKeypadShown = useSyncExternalStore(shownKeypads.subscribe, shownKeypads.get) > 0;
  const isCovered = isSheetOpen || isKeypadShown;
  // While the navigation has no route yet the name is empty, which matches no excluded route, so
  // that alone doesn't hold the bubble back.
  const hasRoom = isLoggedIn && !isCovered && !ROUTES_WITHOUT.includes(routeName);
  // A null isFirstTime means that it isn't known yet whether the hint is due. Waiting for it keeps
  // the bubble from appearing without the hint and then growing.
  const shownId = hasRoom && isFirstTime !== null && seconds > 0 ? challengeId : null;
  // Reads the seconds of the latest render without making them a dependency, or every tick would
  // report another view.
  const reportView = useEffectEvent((challenge_id: string) => {
    trackThreeDSOob('verificationBubbleBubbleView', { challenge_id, remaining_seconds: seconds });
  });
  // Covering the bubble turns the id to null, so its return counts as a new view of the same
  // challenge.
  useEffect(() => {
    if (shownId) reportView(shownId);
  }, [shownId]);

  // Stays below the hooks, which have to run in the same order in every render.
  if (!shownId) return null;

  // Uses the id that was on show at this render, and ends the hint before the challenge opens.
  const review = () => {
    trackThreeDSOob('verificationBubbleClickBubble', { challenge_id: shownId });
    endHint();
    void getThreeDSController().openChallenge(shownId, 'banner');
  };
  return (
    <Bubble place={place} seconds={seconds} hasHint={isFirstTime === true} onReview={review} />
  );
}

type BubbleProps = {
  place: BubblePlace;
  seconds: number;
  hasHint: boolean;
  onReview: () => void;
};

function Bubble({ place: { top, width, arrowX }, seconds, hasHint, onReview }: BubbleProps) {
  const { t } = useLocalization();
  // Zero until the first layout. Rounding keeps fractions of a pixel from causing further renders
  // and height changes.
  const [height, setHeight] = useState(0);
  // The outline path needs a measured height. Until there is one, the content carries a plain
  // background of its own, so the text is never without a ground.
  const isDrawn = height > 0;
  useEffect(() => {
    bubbleHeight.set(height);
  }, [height]);
  // Kept apart from the effect above: a cleanup there would set 0 before each new height, and the
  // pages that make room would jump.
  useEffect(() => () => bubbleHeight.set(0), []);

  // The outer view lets touches beside its content through to the page. Both the content and the
  // button review, but the content is no accessibility element, so a screen reader meets the text
  // and the button one by one.
  return (
    <View
      pointerEvents="box-none"
      style={[styles.bubble, { top, width }]}
      onLayout={({ nativeEvent }) => setHeight(Math.round(nativeEvent.layout.height))}
    >
      {isDrawn && (
        <Svg width={width} height={height} pointerEvents="none" style={styles.outline}>
          <Path d={bubblePath(width, height, arrowX)} fill={OPAQUE_SCRIM} stroke={EDGE} />
        </Svg>
      )}
      <DimmingPressable
        accessible={false}
        accessibilityRole={undefined}
        onPress={onReview}
        style={[
          styles.content,
          !isDrawn && styles.undrawn,
          arrowX !== null && { marginTop: ARROW_HEIGHT },
        ]}
      >
        <View style={styles.texts}>
          <Text variant="body-md" color="text-on-primary" numberOfLines={2}>
            {t('threeds_bubble_pending', {
              time: (
                <Text variant="body-md" color="text-warning" style={styles.time}>
                  {minutesAndSeconds(seconds)}
                </Text>
              ),
            })}
          </Text>
          {hasHint && (
            <Text variant="caption-md-400" color="text-on-primary">
              {t('threeds_bubble_first_hint')}
            </Text>
          )}
        </View>
        <Button variant="primary" size="sm" onPress={onReview}>
          {t('threeds_btn_review')}
        </Button>
      </DimmingPressable>
    </View>
  );
}

/**
 * Minutes aren't split into hours: 3665 seconds give 61 and 5, so "61:05". Both parts are padded
 * to two digits, as in "00:09".
 */
function minutesAndSeconds(seconds: number): string {
  const parts = [Math.floor(seconds / 60), seconds % 60];
  return parts.map((part) => String(part).padStart(2, '0')).join(':');
}

/**
 * Hands back the function that removes the listener, as useSyncExternalStore expects. Being
 * defined outside the component it stays the same function, so a render doesn't subscribe anew.
 */
const subscribeRoutes = (listener: () => void) => navigationRef.addListener('state', listener);

/**
 * Falls back to an empty string, so that callers can compare the name without checking for a
 * missing route.
 */
const presentRouteName = (): string =>
  (navigationRef.isReady() && navigationRef.getCurrentRoute()?.name) || '';

const styles = StyleSheet.create({
  bubble: { position: 'absolute', left: MARGIN, zIndex: 50, elevation: 50 },
  outline: { position: 'absolute', top: 0, left: 0 },
  content: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 10,
    paddingLeft: 16,
    paddingRight: 12,
  },
  undrawn: { backgroundColor: OPAQUE_SCRIM, borderRadius: radius.s },
  texts: { flex: 1, gap: 2 },
  time: { fontVariant: ['tabular-nums'] },
});
