/*
 * Draws a coin of fixed size, 16 by 16: a blue disc that fills the box, with a dollar sign over it
 * in white strokes.
 */
import Svg, { Circle, Path } from 'react-native-svg';

/** The coin that stands for tokens of one dollar. */
export function TokenMark() {
  return (
    <Svg width={16} height={16} viewBox="0 0 16 16">
      <Circle cx={8} cy={8} r={8} fill="#2775CA" />
      <Path
        d="M10.2 5.9c0-1-.9-1.6-2.2-1.6s-2.2.6-2.2 1.7s1 1.5 2.2 1.7s2.2.7 2.2 1.8s-.9 1.8-2.2 1.8s-2.2-.7-2.2-1.7M8 3v10"
        fill="none"
        stroke="#FFFFFF"
        strokeWidth={1.2}
        strokeLinecap="round"
      />
    </Svg>
  );
}
