/*
 * Draws two outlines as strokes in a 72-unit box that scales to the given size.
 */
import Svg, { Path } from 'react-native-svg';
import { colors } from '@/design/colors';

/**
 * Four open corners between 4 and 68. The stroke of 4 adds 2 outside, so it reaches from 2 to 70
 * and isn't clipped.
 */
const FRAME =
  'M4 20v-8a8 8 0 0 1 8-8h8M52 4h8a8 8 0 0 1 8 8v8M68 52v8a8 8 0 0 1-8 8h-8M20 68h-8a8 8 0 0 1-8-8v-8';
const FACE = 'M25 27v6M47 27v6M37 27v12a3 3 0 0 1-3 3M25 49a16 16 0 0 0 22 0';

/** A face in the frame of a sensor. */
export function BiometricIcon({ size }: { size: number }) {
  return (
    <Svg width={size} height={size} viewBox="0 0 72 72" fill="none" aria-hidden>
      {[FRAME, FACE].map((outline) => (
        <Path
          key={outline}
          d={outline}
          stroke={colors.icon.brand}
          strokeWidth={4}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      ))}
    </Svg>
  );
}
