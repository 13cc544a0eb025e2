/*
 * Draws fixed artwork from components without props: a word set as styled text, and pictures built
 * from react-native-svg shapes. They hold no state and take their colours from the design palette.
 * Each picture's size equals its view box, so one unit in a path is one layout unit on the screen.
 */
import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { colors } from '@/design/colors';
import { Text } from '@/kit';

/** The name of the national sign-on, as a mark. */
export function SignOnLogo() {
  return (
    <Text
      variant="heading-xs"
      color="text-error"
      lineHeight={18}
      textAlign="right"
      style={{ width: 106 }}
    >
      Singpass
    </Text>
  );
}

/** A phone that vouches for its owner. */
export function SignOnPicture() {
  // Shapes are painted in order, later ones over earlier ones: disc, phone, screen, tick, button.
  // Another order would hide the smaller ones.
  return (
    <Svg width={48} height={48} viewBox="0 0 48 48">
      <Circle cx={24} cy={24} r={24} fill={colors.background.errorSubdued} />
      <Rect x={15} y={9} width={18} height={30} rx={4} fill={colors.status.error} />
      <Rect x={17.5} y={13} width={13} height={20} rx={1.5} fill={colors.background.white} />
      <Path
        d="M20.5 23.2l2.5 2.5l4.8-5"
        fill="none"
        stroke={colors.status.error}
        strokeWidth={2}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
      <Circle cx={24} cy={36} r={1.2} fill={colors.background.white} />
    </Svg>
  );
}

/**
 * The globe's circle has its centre at 29,36 and a radius of 12, so the equator runs from x 17 to
 * 41 and the curved meridians meet at y 24 and 48. Whoever moves one has to move the others.
 */
export function PassportPicture() {
  return (
    <Svg width={55} height={88} viewBox="0 0 55 88">
      <Rect x={1} y={5} width={53} height={78} rx={5} fill={colors.brand.blue} />
      <Path d="M6 5V83" stroke={colors.brand.blueHover} strokeWidth={2} />
      <Circle cx={29} cy={36} r={12} fill="none" stroke={colors.background.white} strokeWidth={2} />
      <Path
        d="M17 36H41M29 24C22.5 31 22.5 41 29 48M29 24C35.5 31 35.5 41 29 48"
        fill="none"
        stroke={colors.background.white}
        strokeWidth={1.5}
      />
      <Path
        d="M20 62H38M23 69H35"
        stroke={colors.background.white}
        strokeWidth={2.5}
        strokeLinecap="round"
      />
    </Svg>
  );
}
