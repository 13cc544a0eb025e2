import { useEffect, useEffectEvent, useMemo } from 'react';
import { View } from 'react-native';
import { Path, Svg } from 'react-native-svg';
import { type ColorText, resolveColor } from '@/design/colors';
import { type BarcodeDrawing, drawBarcode } from './barcodeDrawing';

export type BarcodeProps = {
  value: string;
  format?: string;
  /** Of one module, the narrowest bar. */
  singleBarWidth?: number;
  height?: number;
  /** Where the code would be wider, every bar becomes narrower. */
  maxWidth?: number;
  lineColor?: ColorText;
  backgroundColor?: ColorText;
  /** Called when the value can't be drawn; nothing is shown then. */
  onError?: (error: unknown) => void;
};

type Attempt = { drawing: BarcodeDrawing } | { error: unknown };

function attemptDrawing(...parameters: Parameters<typeof drawBarcode>): Attempt {
  try {
    return { drawing: drawBarcode(...parameters) };
  } catch (error) {
    return { error };
  }
}

export function Barcode({
  value,
  format = 'CODE128',
  singleBarWidth = 2,
  height = 100,
  maxWidth = 0,
  lineColor = '#000000',
  backgroundColor = 'background-white',
  onError,
}: BarcodeProps) {
  // A new attempt is a new error to report, so it must not come with every render.
  const attempt = useMemo(
    () => attemptDrawing(value, format, singleBarWidth, height),
    [value, format, singleBarWidth, height],
  );
  const reportError = useEffectEvent((error: unknown) => onError?.(error));

  useEffect(() => {
    if ('error' in attempt) reportError(attempt.error);
  }, [attempt]);

  if ('error' in attempt || attempt.drawing.width <= 0) return null;

  const { path, width } = attempt.drawing;
  const shownWidth = maxWidth > 0 ? Math.min(width, maxWidth) : width;
  return (
    <View style={{ width: shownWidth, height, backgroundColor: resolveColor(backgroundColor) }}>
      <Svg
        width={shownWidth}
        height={height}
        viewBox={`0 0 ${width} ${height}`}
        preserveAspectRatio="none"
      >
        <Path d={path} fill={resolveColor(lineColor)} />
      </Svg>
    </View>
  );
}
