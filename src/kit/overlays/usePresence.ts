import { useEffect, useState } from 'react';

/** Keeps an overlay mounted for `exitMs` after it is no longer shown, so that it can leave. */
export function usePresence(isShown: boolean, exitMs: number): boolean {
  const [isPresent, setPresent] = useState(isShown);
  if (isShown && !isPresent) setPresent(true);

  useEffect(() => {
    if (isShown || !isPresent) return;
    const timer = setTimeout(() => setPresent(false), exitMs);
    return () => clearTimeout(timer);
  }, [isShown, isPresent, exitMs]);

  return isShown || isPresent;
}
