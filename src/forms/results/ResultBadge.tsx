/*
 * Draws the round picture of an outcome: a pale circle, a solid disc and a white sign on top. The
 * status picks an entry from a table, which gives the colour, the strokes and the label for screen
 * readers.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import { colors } from '@/design/colors';

export type ResultStatus = 'success' | 'warning' | 'error' | 'pending';

type Picture = {
  name: string;
  color: string;
  /** The strokes of the sign, in a box of 72. */
  sign: string;
};

const successIcon: Picture = {
  name: 'Success',
  color: colors.status.success,
  sign: 'M25 37l8 8l15 -17',
};
/**
 * The second stroke is only 0.01 long; its round caps turn it into the dot of the exclamation
 * mark.
 */
const warningIcon: Picture = {
  name: 'Warning',
  color: colors.status.warning,
  sign: 'M36 24v15M36 48v0.01',
};
const errorIcon: Picture = {
  name: 'Error',
  color: colors.status.error,
  sign: 'M27 27l18 18M45 27l-18 18',
};
const pendingIcon: Picture = {
  name: 'Pending',
  color: colors.brand.blue,
  sign: 'M36 24v13l9 5',
};

/**
 * Keyed by any string, not by `ResultStatus`, because the status may be unknown when the page
 * runs.
 */
const pictures: Readonly<Record<string, Picture>> = {
  success: successIcon,
  warning: warningIcon,
  error: errorIcon,
  pending: pendingIcon,
};

export type ResultBadgeProps = {
  status: ResultStatus;
  /** In pixels. */
  size?: number;
  style?: StyleProp<ViewStyle>;
};

/** The picture of an outcome. Statuses come from links too: an unknown one has none. */
export function ResultBadge({ status, size = 72, style }: ResultBadgeProps) {
  // A plain lookup would also find inherited members: "toString" would give a function, not a
  // picture.
  const picture = Object.hasOwn(pictures, status) ? pictures[status] : undefined;
  if (!picture) return null;

  const { name, color, sign } = picture;
  // The drawing is laid out in a box of 72 and scaled as a whole: at size 48 the stroke of 5
  // becomes about 3.3.
  return (
    <View accessible accessibilityRole="image" accessibilityLabel={name} style={style}>
      <Svg width={size} height={size} viewBox="0 0 72 72">
        <Circle cx={36} cy={36} r={36} fill={color} fillOpacity={0.14} />
        <Circle cx={36} cy={36} r={27} fill={color} />
        <Path
          d={sign}
          fill="none"
          stroke="#FFFFFF"
          strokeWidth={5}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      </Svg>
    </View>
  );
}
