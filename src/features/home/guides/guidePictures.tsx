/*
 * Small vector pictures for the guides, with a fixed size and drawing; the caller's `style` places
 * them.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import { colors } from '@/design/colors';

type PictureProps = { style?: StyleProp<ViewStyle> };

/** Marks a shortcut that a guide is about. */
export function GuideStart({ style }: PictureProps) {
  // A stroke lies half on either side of its line, so radius 9 with a stroke of 2 reaches 10, just
  // the edge of the view box.
  return (
    <Svg width={20} height={20} viewBox="0 0 20 20" style={style}>
      <Circle cx={10} cy={10} r={9} fill={colors.brand.accent} stroke="#FFFFFF" strokeWidth={2} />
      <Path
        d="M10 4.5Q10.8 9.2 15.5 10Q10.8 10.8 10 15.5Q9.2 10.8 4.5 10Q9.2 9.2 10 4.5Z"
        fill="#FFFFFF"
      />
    </Svg>
  );
}

/** Two sparks beside the word that something is new. */
export function NewStar({ style }: PictureProps) {
  return (
    <Svg width={28} height={26} viewBox="0 0 28 26" style={style}>
      <Path
        d="M11 4Q12.6 13.4 22 15Q12.6 16.6 11 26Q9.4 16.6 0 15Q9.4 13.4 11 4Z"
        fill={colors.brand.accent}
      />
      <Path d="M23 0Q23.7 4.3 28 5Q23.7 5.7 23 10Q22.3 5.7 18 5Q22.3 4.3 23 0Z" fill="#FFFFFF" />
    </Svg>
  );
}
