/*
 * Draws an arrow pointing down into an open tray, as strokes in the brand icon colour on a 22 by
 * 22 canvas.
 */
import Svg, { Path } from 'react-native-svg';
import { colors } from '@/design/colors';

export function DownloadIcon() {
  return (
    <Svg width={22} height={22} viewBox="0 0 22 22" fill="none">
      <Path
        d="M11 3v11m0 0 4-4m-4 4-4-4M4 15v2.5A1.5 1.5 0 0 0 5.5 19h11a1.5 1.5 0 0 0 1.5-1.5V15"
        stroke={colors.icon.brand}
        strokeWidth={1.6}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
}
