/*
 * Draws a yellow drop on a green disc as vectors on a 20 by 20 grid, scaled to `size`.
 */
import Svg, { Circle, Path } from 'react-native-svg';

/** The sign of the fuel partner. */
export function PetraneMark({ size = 20 }: { size?: number }) {
  return (
    <Svg width={size} height={size} viewBox="0 0 20 20">
      <Circle cx={10} cy={10} r={10} fill="#0B6B4F" />
      <Path d="M10 4c2.6 3 4 5 4 7a4 4 0 1 1-8 0c0-2 1.4-4 4-7Z" fill="#FFC83D" />
    </Svg>
  );
}
