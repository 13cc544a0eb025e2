/*
 * Drives the sheet's position and the fade from one shared offset, which runs from the window's
 * height (out of sight) to 0 (in place).
 */
import { useEffect, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useSlidingExit } from '@/hooks';
import { takeThreeDSSheetReopen } from '../../offers/sheetState';

const ENTER = { duration: 300, easing: Easing.out(Easing.cubic) };
const EXIT = { duration: 220, easing: Easing.in(Easing.cubic) };

/** The sheet moves by itself, in and out: it is gone only when it has slid down. */
export function useSheetSlide() {
  const { height } = useWindowDimensions();
  // Passed as an initializer, so later renders don't take the mark again.
  const [wasReopened] = useState(takeThreeDSSheetReopen);
  // A reopened sheet starts in place, and its entry has no way to go.
  const offset = useSharedValue(wasReopened ? 0 : height);
  const isLeaving = useSlidingExit(EXIT.duration, () => offset.set(withTiming(height, EXIT)));

  useEffect(() => {
    offset.set(withTiming(0, ENTER));
  }, [offset]);

  // At a height of 800, an offset of 200 gives an opacity of 0.75.
  return {
    slide: useAnimatedStyle(() => ({ transform: [{ translateY: offset.get() }] })),
    fade: useAnimatedStyle(() => ({ opacity: 1 - offset.get() / height })),
    isLeaving,
  };
}
