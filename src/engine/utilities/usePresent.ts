import { useLayoutEffect, useRef } from 'react';

/**
 * Gives a value as it is by now: on a slow phone a button may be tapped before the last change is drawn.
 * Whoever makes a change notes it.
 */
export function usePresent<Value>(drawn: Value) {
  const present = useRef(drawn);
  useLayoutEffect(() => {
    present.current = drawn;
  }, [drawn]);
  const note = (next: Value) => {
    present.current = next;
  };
  return [() => present.current, note] as const;
}
