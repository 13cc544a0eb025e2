import Svg, { Path, Rect } from 'react-native-svg';
import { colors } from '@/design/colors';

// The pictures keep clear of the tile's arrow, which ends 14 below their top.
const size = { width: 46, height: 40, viewBox: '0 0 46 40' } as const;

/** A bill that is paid. */
export function RepaymentPicture() {
  return (
    <Svg {...size} opacity={0.35}>
      <Rect x={14} y={16} width={26} height={28} rx={4} fill={colors.brand.accent} />
      <Path d="M20 23h14" stroke="#FFFFFF" strokeWidth={2.4} strokeLinecap="round" />
      <Path
        d="M22 32l4 4l8-8"
        fill="none"
        stroke="#FFFFFF"
        strokeWidth={2.6}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
}

/** Two links of a chain over a card. */
export function LinkPicture() {
  const link = {
    fill: 'none',
    stroke: colors.brand.blue,
    strokeWidth: 3,
    strokeLinecap: 'round',
  } as const;
  return (
    <Svg {...size} opacity={0.3}>
      <Rect x={8} y={16} width={40} height={28} rx={5} fill="#A9C1FF" />
      <Path d="M24 32l-3 3a5 5 0 0 1-7-7l5-5a5 5 0 0 1 7 0" {...link} />
      <Path d="M22 26l3-3a5 5 0 0 1 7 7l-5 5a5 5 0 0 1-7 0" {...link} />
    </Svg>
  );
}
