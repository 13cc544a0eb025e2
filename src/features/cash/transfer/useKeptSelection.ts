import { useIsFocused } from '@react-navigation/native';
import { useEffectEvent, useLayoutEffect, useRef } from 'react';

/**
 * Keeps what is selected in the store for this screen. Another one above it may select something else;
 * once this one is back in front, so is its own selection, even if that was nothing.
 */
export function useKeptSelection<Selected>(
  selected: Selected,
  idOf: (selected: Selected) => unknown,
  select: (own: Selected) => void,
): void {
  const isFocused = useIsFocused();
  const own = useRef(selected);

  const comeToFront = useEffectEvent(() => {
    // The same one may be better known by now.
    if (idOf(selected) !== idOf(own.current)) select(own.current);
  });
  const goBehind = useEffectEvent(() => {
    own.current = selected;
  });
  // Before the screen is painted with what isn't its own.
  useLayoutEffect(() => {
    if (!isFocused) return;
    comeToFront();
    return () => goBehind();
  }, [isFocused]);
}
