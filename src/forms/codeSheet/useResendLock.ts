import { useEffect, useState } from 'react';

const secondsUntil = (time: number) => Math.max(0, Math.ceil((time - Date.now()) / 1000));

/** Counts the seconds down to a moment by the clock, also while the application sleeps. */
export function useResendLock() {
  const [endsAt, setEndsAt] = useState(0);
  const [secondsLeft, setSecondsLeft] = useState(0);

  useEffect(() => {
    const timer = setInterval(() => {
      const left = secondsUntil(endsAt);
      setSecondsLeft(left);
      if (left === 0) clearInterval(timer);
    }, 1000);
    return () => clearInterval(timer);
  }, [endsAt]);

  const lockUntil = (time: number) => {
    setEndsAt(time);
    setSecondsLeft(secondsUntil(time));
  };
  return { secondsLeft, lockUntil };
}
