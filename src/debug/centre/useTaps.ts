import { useEffect, useRef } from 'react';

/** Within this time a second tap belongs to the first. */
const SECOND_TAP_MS = 280;

/** Tells one tap from two. The returned function takes each tap; one is known once no other came. */
export function useTaps({ onOne, onTwo }: { onOne: () => void; onTwo: () => void }): () => void {
  const waiting = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(waiting.current), []);

  return () => {
    if (waiting.current !== undefined) {
      clearTimeout(waiting.current);
      waiting.current = undefined;
      onTwo();
      return;
    }
    waiting.current = setTimeout(() => {
      waiting.current = undefined;
      onOne();
    }, SECOND_TAP_MS);
  };
}
