type Wrapped<This, Arguments extends unknown[]> = (this: This, ...parameters: Arguments) => void;

/** Runs only the last call of a burst, `wait` ms after it. */
export function debounce<This, Arguments extends unknown[]>(
  run: (this: This, ...parameters: Arguments) => unknown,
  wait = 300,
): Wrapped<This, Arguments> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  return function (...parameters) {
    clearTimeout(timer);
    timer = setTimeout(() => run.apply(this, parameters), wait);
  };
}

/** Runs the first call ever at once, and then the last call of each `wait` ms at their end. */
export function throttle<This, Arguments extends unknown[]>(
  run: (this: This, ...parameters: Arguments) => unknown,
  wait = 300,
): Wrapped<This, Arguments> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let lastRun: number | undefined;

  return function (...parameters) {
    const runNow = () => {
      lastRun = performance.now();
      run.apply(this, parameters);
    };
    if (lastRun === undefined) {
      runNow();
      return;
    }
    clearTimeout(timer);
    timer = setTimeout(runNow, Math.max(wait - (performance.now() - lastRun), 0));
  };
}
