/*
 * Animates a number towards its target, one state update per animation frame, and formats each
 * value as an amount.
 */
import { useEffect, useRef, useState } from 'react';
import { fmoney } from '@/engine/utilities/amounts';
import { Text, type TextProps } from '../text/Text';

const DURATION_MS = 1000;

function easeOutCubic(progress: number) {
  return 1 - (1 - progress) ** 3;
}

/** Runs from the number shown last, at first 0, to `end`. */
function useCountUp(end: number) {
  const [shown, setShown] = useState(0);
  // Kept beside the state so that a new `end` starts from the number on screen without the effect
  // depending on `shown`.
  const latest = useRef(0);

  useEffect(() => {
    const start = latest.current;
    const startedAt = Date.now();

    const step = () => {
      const progress = Math.min((Date.now() - startedAt) / DURATION_MS, 1);
      // From 0 to 100, half the time gives 1 - 0.5 ** 3, so 87.5. The last step takes `end`
      // itself, free of rounding.
      latest.current = progress < 1 ? start + (end - start) * easeOutCubic(progress) : end;
      setShown(latest.current);
      if (progress < 1) frame = requestAnimationFrame(step);
    };
    let frame = requestAnimationFrame(step);
    // Stops the old run before a new `end` starts its own, and on unmount.
    return () => cancelAnimationFrame(frame);
  }, [end]);

  return shown;
}

interface CountUpTextProps extends TextProps {
  end: number;
  decimalPlaces: number;
}

/** A number that counts up to its value. */
export function CountUpText({ end, decimalPlaces, ...textProps }: CountUpTextProps) {
  const shown = useCountUp(end);
  return <Text {...textProps}>{fmoney(shown, decimalPlaces)}</Text>;
}
