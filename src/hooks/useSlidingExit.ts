import { type NavigationAction, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';

/** A screen that is replaced, or whose stack is set anew, goes at once. */
const SLIDING_ACTIONS = ['GO_BACK', 'POP', 'POP_TO_TOP'];

/**
 * Holds the way back until what the screen shows has slid out: `slideOut` begins it. Gives whether
 * the screen is on its way.
 */
export function useSlidingExit(duration: number, slideOut: () => void): () => boolean {
  const navigation = useNavigation();
  const phase = useRef<'idle' | 'animating' | 'done'>('idle');
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const leave = useEffectEvent((action: NavigationAction) => {
    if (phase.current === 'animating') return;
    phase.current = 'animating';
    slideOut();
    timer.current = setTimeout(() => {
      phase.current = 'done';
      navigation.dispatch(action);
    }, duration);
  });
  useEffect(
    () =>
      navigation.addListener('beforeRemove', (event) => {
        const { action } = event.data;
        if (phase.current === 'done' || !SLIDING_ACTIONS.includes(action.type)) return;
        event.preventDefault();
        leave(action);
      }),
    [navigation],
  );

  return () => phase.current !== 'idle';
}
