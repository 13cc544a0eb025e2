import { useEffect, useState } from 'react';

/**
 * Counts down from `startValue` to 0, one each `step` milliseconds while it runs. At 0 it stays
 * until `reset`, which also stops it and takes the current `startValue` unless told another.
 */
export function useCountDown(startValue: number, step = 1000) {
  const [counter, setCounter] = useState(startValue);
  const [isRunning, setIsRunning] = useState(false);

  useEffect(() => {
    if (!isRunning || counter <= 0) return;
    const timer = setTimeout(() => setCounter(counter - 1), step);
    return () => clearTimeout(timer);
  }, [isRunning, counter, step]);

  return {
    counter,
    start: () => setIsRunning(true),
    pause: () => setIsRunning(false),
    reset: (value: number = startValue) => {
      setIsRunning(false);
      setCounter(value);
    },
  };
}
