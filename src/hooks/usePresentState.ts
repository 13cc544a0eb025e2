import { useRef, useState } from 'react';

/**
 * State, and a function that gives it as it is by now: on a slow phone a button may be tapped before
 * the last change is drawn.
 */
export function usePresentState<Value>(first: Value) {
  const [drawn, draw] = useState(first);
  const present = useRef(first);
  const change = (next: Value) => {
    present.current = next;
    draw(() => next);
  };
  return [drawn, change, () => present.current] as const;
}
