/*
 * Draws a white shape on a coloured disc, picked by the code of the programme, with one drawing
 * kept for codes it doesn't know.
 */
import Svg, { Circle, Path } from 'react-native-svg';

/**
 * The paths are drawn in the 20 by 20 box of the Svg below, which scales them to the size asked
 * for; a new one has to use the same coordinates.
 */
const drawings = {
  MILES: {
    ground: '#1740FF',
    d: 'M15.6 5.2c-.7-.7-1.8-.6-2.5.1L10.900 7.500 5.700 6.100l-.9.900 4.300 2.300-2.100 2.100-1.500-.2-.7.700 2 1.100 1.100 2 .7-.700-.2-1.500 2.100-2.100 2.300 4.300.9-.9-1.400-5.200 2.200-2.200c.7-.7.800-1.800.100-2.500z',
  },
  CARBON: {
    ground: '#22A06B',
    d: 'M15 5c-5.500 0-9 2-9 5.800 0 .9.300 1.700.700 2.300L5 15l.8.800 1.700-1.700c.6.400 1.400.600 2.200.600C13.600 14.700 15 10.500 15 5zM8.700 12.100l-.7-.7 4-4 .7.7z',
  },
  other: {
    ground: '#FF8E40',
    d: 'M10 4.500 11.600 8l3.800.400-2.800 2.600.8 3.800L10 12.900l-3.400 1.900.8-3.800-2.800-2.600L8.400 8z',
  },
};

/** The sign of a reward programme. */
export function RewardIcon({
  programme,
  size = 20,
}: {
  programme: string | undefined;
  size?: number;
}) {
  // The comparisons narrow the string to a key of the drawings; undefined and unknown codes end at
  // the last one.
  const { ground, d } =
    programme === 'MILES' || programme === 'CARBON' ? drawings[programme] : drawings.other;
  return (
    <Svg width={size} height={size} viewBox="0 0 20 20">
      <Circle cx={10} cy={10} r={10} fill={ground} />
      <Path d={d} fill="white" />
    </Svg>
  );
}
