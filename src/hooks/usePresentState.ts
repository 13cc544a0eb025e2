import { useState } from 'react';
import { usePresent } from '@/engine/utilities/usePresent';

/** State, and a function that gives it as it is by now, drawn or not. */
export function usePresentState<Value>(first: Value) {
  const [drawn, draw] = useState(first);
  const [read, note] = usePresent(drawn);
  const change = (next: Value) => {
    note(next);
    draw(() => next);
  };
  return [drawn, change, read] as const;
}
