import { useEffect, useEffectEvent } from 'react';

/** Runs something right after the first picture, which so needn't wait for it. */
export function useOnceDrawn(run: () => void): void {
  const start = useEffectEvent(run);

  useEffect(() => {
    const timer = setTimeout(() => start());
    return () => clearTimeout(timer);
  }, []);
}
