import { useLayoutEffect, useState } from 'react';

/** The time, taken again at this pace, if any, and at once when `restart` changes. */
export function useNow(everyMs: number | null, restart?: unknown): number {
  const [now, setNow] = useState(Date.now);

  // biome-ignore lint/correctness/useExhaustiveDependencies: `restart` is there to start anew
  useLayoutEffect(() => {
    const take = () => setNow(Date.now());
    take();
    if (everyMs === null) return undefined;
    const timer = setInterval(take, everyMs);
    return () => clearInterval(timer);
  }, [everyMs, restart]);

  return now;
}
