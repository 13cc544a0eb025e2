/*
 * Draws a bar filled to the percentage that `value` makes of `max`, with the limit in a pill below
 * its right end and the percentage in a bubble where the filled part ends. The widths of the frame
 * and of the limit pill are known only after layout, so they are kept in state and lead to another
 * render. From these widths and the reserved width above, `placeBubble` picks the side, the left
 * edge and the place of the tip. Both labels are drawn by the same `Pill`.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, useState } from 'react';
import {
  type LayoutChangeEvent,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { colors } from '@/design/colors';
import { radius } from '@/design/spacing';
import type { Currency } from '@/engine/store/records/currency';
import { Text } from '@/kit';
import { TextAmount } from '@/kit/display/TextAmount';
import { BUBBLE, percentOf, placeBubble, TIP } from './bubblePlace';

const BAR_HEIGHT = 10;
/**
 * Measured from the right edge of the limit pill to the middle of its tip. With a tip 8 wide the
 * style gets right: 22 - 4 = 18.
 */
const LIMIT_TIP_CENTRE = 22;

type CreditRepaymentProgressProps = {
  value: number;
  max: number;
  currency: Currency;
  /** What stands at the left above the bar takes so much. */
  topReservedWidth: number;
};

/** How much of a limit is still there, with a bubble where the bar ends. */
export function CreditRepaymentProgress({
  value,
  max,
  currency,
  topReservedWidth,
}: CreditRepaymentProgressProps) {
  // Both widths are 0 until the first layout. The bubble waits for the bar's width, since before
  // that its place would come out as 0 at any percentage.
  const [barWidth, setBarWidth] = useState(0);
  const [limitWidth, setLimitWidth] = useState(0);
  const percent = percentOf(value, max);
  const bubble = placeBubble({ percent, barWidth, limitWidth, amountWidth: topReservedWidth });
  // A limit of 0 or less gives 0 percent and no bubble, though the limit pill is still drawn.
  const hasBubble = max > 0 && barWidth > 0;

  // The pills stand beside the bar and not in it, because the bar hides its overflow and would cut
  // them off. The margin that makes room above moves the frame without changing its width, so the
  // measuring doesn't go round in circles.
  return (
    <View
      role="progressbar"
      aria-valuenow={percent}
      aria-valuemin={0}
      aria-valuemax={100}
      onLayout={widthTo(setBarWidth)}
      style={[styles.frame, hasBubble && bubble.needsRoom && styles.lower]}
    >
      <View style={styles.bar}>
        <LinearGradient
          colors={[colors.gradient.cardStart, colors.gradient.cardEnd]}
          start={{ x: 0, y: 0.5 }}
          end={{ x: 1, y: 0.5 }}
          style={[styles.filled, { width: `${percent}%` }]}
        />
      </View>
      <Pill
        tip="up"
        tipStyle={{ right: LIMIT_TIP_CENTRE - TIP.width / 2 }}
        onLayout={widthTo(setLimitWidth)}
        style={styles.limit}
      >
        <TextAmount
          value={max}
          currency={currency}
          variant="caption-md-500"
          color="text-sec"
          fontWeight="500"
        />
      </Pill>
      {hasBubble && (
        <Pill
          isStrong
          tip={bubble.isAbove ? 'down' : 'up'}
          tipStyle={{ left: bubble.tipLeft }}
          style={[
            styles.bubble,
            { left: bubble.left },
            bubble.isAbove ? styles.above : styles.below,
          ]}
        >
          <Text variant="caption-md-500" color="text-on-primary">
            {`${percent}%`}
          </Text>
        </Pill>
      )}
    </View>
  );
}

/**
 * Makes a layout handler out of a state setter, so that the frame and the limit pill can share it.
 */
const widthTo =
  (setWidth: (width: number) => void) =>
  ({ nativeEvent }: LayoutChangeEvent) =>
    setWidth(nativeEvent.layout.width);

/**
 * `tip` is also the key of a style, so its values have to match `up` and `down` in the styles
 * below. `tipStyle` gives the horizontal place, from the left for the bubble and from the right
 * for the limit.
 */
type PillProps = {
  tip: 'up' | 'down';
  tipStyle: ViewStyle;
  isStrong?: boolean;
  onLayout?: (event: LayoutChangeEvent) => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** A round label with a tip that points at the bar. */
function Pill({ tip, tipStyle, isStrong = false, onLayout, style, children }: PillProps) {
  const color = isStrong ? colors.brand.blue : colors.background.form;
  const { width, height } = TIP;
  // With a tip of 8 by 5, "up" runs from (0, 5) over (4, 0) to (8, 5), and "down" from (0, 0) over
  // (8, 0) to (4, 5).
  const triangle =
    tip === 'up'
      ? `M0 ${height}L${width / 2} 0L${width} ${height}z`
      : `M0 0H${width}L${width / 2} ${height}z`;
  return (
    <View onLayout={onLayout} style={[styles.pill, { backgroundColor: color }, style]}>
      {children}
      <Svg width={width} height={height} style={[styles.tip, styles[tip], tipStyle]}>
        <Path d={triangle} fill={color} />
      </Svg>
    </View>
  );
}

/**
 * The frame is 10 + 4 + 22 + 5 = 41 high, and a pill below runs from 19 to 41. The 14 in `below`
 * is the bar's height and the gap of 4, so it has to change along with them. A bubble above runs
 * from -30 to -8, outside the frame. A tip stands out by 4 of its 5, and the overlap of 1 joins it
 * to its pill.
 */
const styles = StyleSheet.create({
  // Below the bar there is room for the limit and the bubble.
  frame: { height: BAR_HEIGHT + 4 + BUBBLE.height + TIP.height },
  lower: { marginTop: BUBBLE.height },
  bar: {
    height: BAR_HEIGHT,
    overflow: 'hidden',
    borderRadius: radius.full,
    backgroundColor: colors.background.highlight,
  },
  filled: { height: BAR_HEIGHT, borderRadius: radius.full },
  pill: {
    height: BUBBLE.height,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: BUBBLE.height / 2,
  },
  tip: { position: 'absolute' },
  up: { top: 1 - TIP.height },
  down: { bottom: 1 - TIP.height },
  limit: {
    position: 'absolute',
    top: BAR_HEIGHT + 4 + TIP.height,
    right: 0,
    paddingHorizontal: 14,
  },
  bubble: { position: 'absolute', width: BUBBLE.width },
  above: { top: -30 },
  below: { top: 14 + TIP.height },
});
