import type { NavigationAction } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { takeThreeDSSheetReopen } from '../../offers/sheetState';

const ENTER = { duration: 300, easing: Easing.out(Easing.cubic) };
const EXIT = { duration: 220, easing: Easing.in(Easing.cubic) };

/** A replaced sheet, or one in a stack that is set anew, goes without sliding. */
const SLIDING_ACTIONS = ['GO_BACK', 'POP', 'POP_TO_TOP'];

/** The sheet moves by itself, in and out: it is gone only when it has slid down. */
export function useSheetSlide(navigation: RouteScreenProps<'ThreeDSSheet'>['navigation']) {
  const { height } = useWindowDimensions();
  const [wasReopened] = useState(takeThreeDSSheetReopen);
  const offset = useSharedValue(wasReopened ? 0 : height);
  const phase = useRef<'idle' | 'animating' | 'done'>('idle');
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(() => {
    offset.set(withTiming(0, ENTER));
    return () => clearTimeout(timer.current);
  }, [offset]);

  const slideOut = useEffectEvent((action: NavigationAction) => {
    if (phase.current === 'animating') return;
    phase.current = 'animating';
    offset.set(withTiming(height, EXIT));
    timer.current = setTimeout(() => {
      phase.current = 'done';
      navigation.dispatch(action);
    }, EXIT.duration);
  });
  useEffect(
    () =>
      navigation.addListener('beforeRemove', (event) => {
        const { action } = event.data;
        if (phase.current === 'done' || !SLIDING_ACTIONS.includes(action.type)) return;
        event.preventDefault();
        slideOut(action);
      }),
    [navigation],
  );

  return {
    slide: useAnimatedStyle(() => ({ transform: [{ translateY: offset.get() }] })),
    fade: useAnimatedStyle(() => ({ opacity: 1 - offset.get() / height })),
    isLeaving: () => phase.current !== 'idle',
  };
}
