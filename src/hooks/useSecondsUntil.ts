import { useLayoutEffect, useState } from 'react';

const secondsUntil = (time: number) => Math.max(0, Math.ceil((time - Date.now()) / 1000));

/** Counts the seconds down to a moment by the clock, also while the application sleeps. */
export function useSecondsUntil(time: number): number {
  const [secondsLeft, setSecondsLeft] = useState(0);

  useLayoutEffect(() => {
    const count = () => {
      const left = secondsUntil(time);
      setSecondsLeft(left);
      if (left === 0) clearInterval(timer);
    };
    const timer = setInterval(count, 1000);
    count();
    return () => clearInterval(timer);
  }, [time]);

  return secondsLeft;
}
