import { useEffect, useState } from 'react';

/** As long as it takes to see that something else is there, and to hold back a finger on its way. */
const SEEING_MS = 1000;

/**
 * Gives what the user has had before their eyes, told by its name. For what can take the place of
 * something else by itself, with its buttons where those of the last one were.
 */
export function useSeen<Shown extends string>(shown: Shown | undefined): Shown | undefined {
  const [seen, setSeen] = useState<Shown>();

  useEffect(() => {
    const timer = setTimeout(() => setSeen(shown), SEEING_MS);
    return () => {
      clearTimeout(timer);
      setSeen(undefined);
    };
  }, [shown]);

  return seen;
}
