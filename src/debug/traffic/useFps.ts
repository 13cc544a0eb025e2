import { useEffect, useState } from 'react';

/** How many seconds of frame rates are kept. */
export const FPS_HISTORY = 60;

const WINDOW_MS = 1000;

export type FrameRates = {
  current: number;
  min: number;
  avg: number;
  /** One rate a second, oldest first. */
  history: readonly number[];
};

/** Counts the frames that the application's logic thread keeps up with, while it is switched on. */
export function useFps(isOn: boolean): FrameRates {
  const [rates, setRates] = useState<FrameRates>({ current: 0, min: 0, avg: 0, history: [] });

  useEffect(() => {
    if (!isOn) return;
    let frames = 0;
    let start = performance.now();
    const countFrame = () => {
      request = requestAnimationFrame(countFrame);
      frames += 1;
      const elapsed = performance.now() - start;
      if (elapsed < WINDOW_MS) return;
      const current = Math.round((frames * 1000) / elapsed);
      setRates(({ history }) => summarize([...history, current].slice(-FPS_HISTORY)));
      frames = 0;
      start = performance.now();
    };
    let request = requestAnimationFrame(countFrame);
    return () => cancelAnimationFrame(request);
  }, [isOn]);

  return rates;
}

function summarize(history: number[]): FrameRates {
  const sum = history.reduce((total, rate) => total + rate, 0);
  return {
    current: history.at(-1) ?? 0,
    min: Math.min(...history),
    avg: Math.round(sum / history.length),
    history,
  };
}
