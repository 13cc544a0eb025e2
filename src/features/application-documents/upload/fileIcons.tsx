/*
 * Draws the small icons for files and for what can be done with them, each at a fixed size whose
 * view box has the same numbers, so one path unit is one layout unit. None takes props or handles
 * presses; the component around an icon has to do that.
 */
import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { colors } from '@/design/colors';

export function PdfIcon() {
  // The first path leaves out the corner between 22, 0 and 33, 11, and the second fills the folded
  // flap there. The letters are strokes rather than text, so they need no font.
  return (
    <Svg width={33} height={44} viewBox="0 0 33 44">
      <Path d="M3 0H22L33 11V41A3 3 0 0 1 30 44H3A3 3 0 0 1 0 41V3A3 3 0 0 1 3 0Z" fill="#DC3E42" />
      <Path d="M22 0L33 11H25A3 3 0 0 1 22 8Z" fill="#F2A9AB" />
      <Path
        d="M5 34V24H7.5A2.7 2.7 0 0 1 7.5 30H5M13.5 24V34H15A5 5 0 0 0 15 24ZM27.5 24H23V34M23 29H26.5"
        fill="none"
        stroke="#FFFFFF"
        strokeWidth={1.8}
        strokeLinejoin="round"
      />
    </Svg>
  );
}

export function PictureIcon() {
  // The hills end at 27 and 34, inside the frame.
  return (
    <Svg width={38} height={32} viewBox="0 0 38 32">
      <Rect x={1} y={1} width={36} height={30} rx={3} fill={colors.background.highlight} />
      <Circle cx={27} cy={10} r={3.5} fill={colors.brand.accent} />
      <Path d="M4 27L14 12L21 22L25 17L34 27Z" fill={colors.brand.blue} />
    </Svg>
  );
}

export function UploadIcon() {
  return (
    <Svg width={26} height={26} viewBox="0 0 26 26">
      <Path
        d="M13 18V4M7 10L13 4L19 10M3 17V22H23V17"
        fill="none"
        stroke={colors.icon.brand}
        strokeWidth={2.2}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
}

export function ClearIcon() {
  // The cross is drawn after the disc, which would otherwise hide it.
  return (
    <Svg width={14} height={14} viewBox="0 0 14 14">
      <Circle cx={7} cy={7} r={7} fill={colors.icon.secondary} />
      <Path d="M4.5 4.5L9.5 9.5M9.5 4.5L4.5 9.5" stroke="#FFFFFF" strokeWidth={1.4} />
    </Svg>
  );
}
