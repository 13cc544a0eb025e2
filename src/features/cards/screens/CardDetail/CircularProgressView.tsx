/*
 * Draws the half ring of what a card can spend, with the amount in its middle and the ends of the
 * scale below. The figures are turned into end angles, and each angle is kept in a shared value
 * that moves when the figures change. Another shared value runs the reveal, which uncovers the
 * segments from the start of the ring onwards. The segments combine both on each animation frame,
 * without rendering React again. The animation key ties the two together: a new key restarts the
 * reveal and puts the angles in place at once.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  type SharedValue,
  useAnimatedProps,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';
import { radius } from '@/design/spacing';
import { useLocalization } from '@/hooks';
import { Text } from '@/kit';
import { KnownAmount } from '@/kit/display/KnownAmount';
import {
  describeDonutSliceWorklet,
  type SpendingFigures,
  segmentEnds,
  TOTAL_VISIBLE_ANGLE,
  totalOf,
  vaStart,
} from './ringGeometry';

/** From here on an amount in the large type would reach over the ring. */
const LONG_AMOUNT = 100_000;

const REVEAL_MS = 1000;
const MOVE_MS = 450;

const segmentColors = { va: '#59d178', credit: '#3f65f6', rest: '#f7f8fc' } as const;

type CircularProgressViewProps = SpendingFigures & {
  currency: string | undefined;
  /** Another value reveals the ring anew. */
  animationKey: unknown;
};

/** The half ring of what can still be spent: from the account, on credit, and the rest. */
export function CircularProgressView({
  currency,
  animationKey,
  ...figures
}: CircularProgressViewProps) {
  const { t } = useLocalization();
  // The large amount is credit and account balance together, so 250 on credit with 300 in the
  // account shows 550.
  const available = figures.currencyBalanceView + figures.vaAvailableBalance;
  // The ends lie one after another along the ring, and a segment is drawn when its end is beyond
  // the one before. The end of one is passed as the start of the next, so the colours stay joined
  // while they move.
  const ends = segmentEnds(figures);
  const reveal = useReveal(animationKey);
  // The three hooks run even for segments that aren't drawn, since hooks can't be called
  // conditionally.
  const va = useSegmentEnd(ends.va, animationKey);
  const credit = useSegmentEnd(ends.credit, animationKey);
  const rest = useSegmentEnd(ends.rest, animationKey);

  return (
    <View style={styles.frame}>
      <Svg width={285} height={200} style={styles.ring}>
        {ends.va > vaStart && <Segment color={segmentColors.va} end={va} reveal={reveal} />}
        {ends.credit > ends.va && (
          <Segment color={segmentColors.credit} start={va} end={credit} reveal={reveal} />
        )}
        {ends.rest > ends.credit && (
          <Segment color={segmentColors.rest} start={credit} end={rest} reveal={reveal} />
        )}
      </Svg>
      <View style={styles.labels}>
        <KnownAmount
          value={available}
          currency={currency}
          variant={available >= LONG_AMOUNT ? 'heading-xs' : 'heading-md'}
        />
        <Text
          variant="body-sm"
          color="text-sec"
          textAlign="center"
          numberOfLines={2}
          style={styles.caption}
        >
          {t('card_available_spending_balance')}
        </Text>
      </View>
      <View style={[styles.pill, styles.startPill]}>
        <Text variant="caption-sm-500" color="text-sec">
          0
        </Text>
      </View>
      <View style={[styles.pill, styles.endPill]}>
        <KnownAmount
          value={totalOf(figures)}
          currency={currency}
          currencySymbolHide
          variant="caption-sm-500"
          color="text-sec"
          fontWeight="500"
        />
      </View>
    </View>
  );
}

/** Runs from 0 to 1 when the ring first shows, and again for another key. */
function useReveal(animationKey: unknown): SharedValue<number> {
  const reveal = useSharedValue(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another key reveals the ring anew.
  useEffect(() => {
    // Back to 0 first, because withTiming starts from the current value: after an earlier reveal
    // that would be 1 and nothing would move.
    reveal.set(0);
    reveal.set(withTiming(1, { duration: REVEAL_MS, easing: Easing.out(Easing.cubic) }));
  }, [animationKey, reveal]);
  return reveal;
}

/** Moves to new figures of the same card, and is where it belongs at once for another card. */
function useSegmentEnd(target: number, animationKey: unknown): SharedValue<number> {
  // Starts at its target, so on first showing just the reveal is seen, not a movement of the
  // segments as well.
  const end = useSharedValue(target);
  const shownKey = useRef(animationKey);
  useEffect(() => {
    // The comparison has to come before the ref is overwritten on the next line, or each change
    // would look like one within the same card and the old card's angles would slide to the new
    // ones.
    const isSameCard = shownKey.current === animationKey;
    shownKey.current = animationKey;
    end.set(isSameCard ? withTiming(target, { duration: MOVE_MS }) : target);
  }, [target, animationKey, end]);
  return end;
}

type SegmentProps = {
  color: string;
  /** Where the ring starts, if nothing stands before. */
  start?: SharedValue<number>;
  end: SharedValue<number>;
  reveal: SharedValue<number>;
};

/**
 * Created once for the module; creating it during a render would make a new component type each
 * time and mount the paths afresh.
 */
const AnimatedPath = Animated.createAnimatedComponent(Path);

function Segment({ color, start, end, reveal }: SegmentProps) {
  const animatedProps = useAnimatedProps(() => {
    const front = vaStart + reveal.get() * TOTAL_VISIBLE_ANGLE;
    const from = start ? start.get() : vaStart;
    // The segment ends at the front of the reveal or at its own end, whichever comes first, but
    // never before its start. On a ring from -100 to 100, a segment from -50 to 100 is drawn to 0
    // when the front is at 0, and has no length while the front is at -80.
    return { d: describeDonutSliceWorklet(from, Math.max(from, Math.min(front, end.get()))) };
  });
  return <AnimatedPath fill={color} animatedProps={animatedProps} />;
}

/**
 * The frame is 150 high, like the empty view that CircularProgress shows while waiting, so the
 * layout doesn't jump when the ring appears. The taller drawing is positioned absolutely and
 * doesn't add to that height.
 */
const styles = StyleSheet.create({
  frame: { width: 285, height: 150, alignSelf: 'center' },
  ring: { position: 'absolute', top: 0, left: 0 },
  labels: {
    position: 'absolute',
    top: 54,
    alignSelf: 'center',
    width: 240,
    alignItems: 'center',
  },
  // Between the arms of the ring.
  caption: { maxWidth: 130 },
  pill: {
    position: 'absolute',
    top: 126,
    minWidth: 28,
    alignItems: 'center',
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: radius.full,
    backgroundColor: '#F3F5FB',
  },
  startPill: { left: 44 },
  endPill: { right: 44 },
});
