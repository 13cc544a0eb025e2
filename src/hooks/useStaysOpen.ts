import { useEffect, useRef } from 'react';

/** Tells whether the screen is still there: one that was left opens nothing any more. */
export function useStaysOpen(): () => boolean {
  const isOpen = useRef(true);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);
  return () => isOpen.current;
}
