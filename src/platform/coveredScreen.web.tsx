import { useIsFocused } from '@react-navigation/native';
import { useLayoutEffect, useRef } from 'react';
import { setReachable } from './focus.web';

/** Here the navigator hides what is covered from readers alone; a transparent screen shows it too. */
export function CoveredScreen() {
  const mark = useRef<HTMLSpanElement>(null);
  const isInFront = useIsFocused();

  useLayoutEffect(() => {
    if (isInFront) return;
    // As the navigator marks it, with the header.
    const screen = mark.current?.closest<HTMLElement>('[aria-hidden=true]');
    if (!screen) return;
    setReachable(screen, false);
    return () => setReachable(screen, true);
  }, [isInFront]);

  return <span ref={mark} hidden />;
}
