import type { ReactNode } from 'react';
import { Circle, G, Path, Rect, Svg } from 'react-native-svg';
import { colors } from '@/design/colors';

export type IllustrationProps = {
  width: number;
  height: number;
};

const tint = {
  ground: colors.background.highlight,
  shade: colors.brand.blueDisabled,
  line: colors.brand.blue,
  paper: colors.background.white,
  accent: colors.brand.accent,
};

/** The line of the icons, at the scale of a picture. */
const outline = {
  fill: tint.paper,
  stroke: tint.line,
  strokeWidth: 2.5,
  strokeLinecap: 'round',
  strokeLinejoin: 'round',
} as const;
const stroke = { ...outline, fill: 'none' } as const;

interface PictureProps extends IllustrationProps {
  children: ReactNode;
}

function Picture({ width, height, children }: PictureProps) {
  return (
    <Svg width={width} height={height} viewBox="0 0 140 100">
      <Circle cx={70} cy={50} r={44} fill={tint.ground} />
      <Circle cx={18} cy={34} r={3} fill={tint.ground} />
      <Circle cx={124} cy={66} r={4} fill={tint.ground} />
      {children}
    </Svg>
  );
}

/** A sheet with nothing found on it. */
export function NoDataIllustration(props: IllustrationProps) {
  return (
    <Picture {...props}>
      <Rect {...outline} x={44} y={18} width={44} height={58} rx={6} />
      <Path {...stroke} stroke={tint.shade} d="M54 32h24M54 43h24M54 54h10" />
      <Circle {...outline} cx={84} cy={62} r={13} />
      <Path {...stroke} d="M93.5 71.5L103 81" strokeWidth={4.5} />
      <Path {...stroke} stroke={tint.accent} d="M80 58l8 8M88 58l-8 8" />
    </Picture>
  );
}

/** A cloud that no signal reaches. */
export function NoNetworkIllustration(props: IllustrationProps) {
  return (
    <Picture {...props}>
      <Path
        {...outline}
        d="M50 72a15 15 0 0 1-2-29.9a22 22 0 0 1 42.6-5.2a17.6 17.6 0 0 1 1.4 35.1z"
      />
      <G {...stroke} stroke={tint.shade}>
        <Path d="M57.5 50.5a18 18 0 0 1 25 0" />
        <Path d="M63.5 56.8a9.4 9.4 0 0 1 13 0" />
      </G>
      <Circle cx={70} cy={63} r={2.4} fill={tint.line} />
      <Circle cx={96} cy={70} r={11} fill={tint.accent} />
      <Path {...stroke} stroke={tint.paper} d="M92 66l8 8M100 66l-8 8" />
    </Picture>
  );
}

/** The place where a card would lie. */
export function NoCardIllustration(props: IllustrationProps) {
  return (
    <Picture {...props}>
      <Rect
        {...stroke}
        stroke={tint.shade}
        strokeDasharray="5 5"
        x={44}
        y={22}
        width={66}
        height={42}
        rx={7}
      />
      <Rect {...outline} x={30} y={34} width={66} height={42} rx={7} />
      <Path {...stroke} d="M30 47h66" />
      <Path {...stroke} stroke={tint.shade} d="M39 65h14" />
      <Circle cx={96} cy={74} r={11} fill={tint.accent} />
      <Path {...stroke} stroke={tint.paper} d="M96 69v10M91 74h10" />
    </Picture>
  );
}

/** A counter that opens later. */
export function NoServiceIllustration(props: IllustrationProps) {
  return (
    <Picture {...props}>
      <Path {...outline} d="M38 46v30a4 4 0 0 0 4 4h56a4 4 0 0 0 4-4V46" />
      <Path
        {...outline}
        d="M42 22h56l8 18a9 9 0 0 1-18 0a9 9 0 0 1-18 0a9 9 0 0 1-18 0a9 9 0 0 1-18 0z"
      />
      <Path {...stroke} stroke={tint.shade} d="M48 62h22M48 70h14" />
      <Circle cx={96} cy={74} r={13} fill={tint.accent} />
      <Path {...stroke} stroke={tint.paper} d="M96 66v8h6" />
    </Picture>
  );
}
