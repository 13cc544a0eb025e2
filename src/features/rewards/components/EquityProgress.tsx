/*
 * Draws a striped bar with a cover over the part not yet earned, and above it a pointer and a
 * tooltip with the value. Layout events give the widths of the container and the tooltip; once
 * both are known, progressPlaces turns them and the two amounts into three horizontal offsets.
 * Each offset glides to its place and ends in a translateX style, so the movement doesn't change
 * the layout that is being measured.
 */
import { useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import Svg, { Defs, Path, Pattern, Rect } from 'react-native-svg';
import { colors } from '@/design/colors';
import { useDrawingIds } from '@/design/useDrawingIds';
import { useGlide } from '@/kit/useGlide';
import { useCardRewards } from '../useCardRewards';
import { POINTER_WIDTH, progressPlaces } from './progressPlaces';
import { RewardIcon } from './RewardIcon';
import { RewardValue } from './RewardValue';

const GLIDE = { from: 0, duration: 500 };
/**
 * Holds everything at the left edge until both widths are known, so the first glide starts from
 * there.
 */
const atStart = { pointer: 0, fill: 0, tooltip: 0 };

type EquityProgressProps = { value: number; totalValue: number };

/** How much of a category's cap has been earned. */
export function EquityProgress({ value, totalValue }: EquityProgressProps) {
  const { programme } = useCardRewards();
  const [containerWidth, measureContainer] = useSteadyWidth();
  const [tooltipWidth, measureTooltip] = useSteadyWidth();
  const isMeasured = containerWidth > 0 && tooltipWidth > 0;
  const places = isMeasured
    ? progressPlaces({ containerWidth, tooltipWidth, value, totalValue })
    : atStart;
  const pointer = useSlide(useGlide(places.pointer, GLIDE));
  // Shifts the cover, which is as wide as the bar: at 60 in a bar of 200 the first 60 show stripes
  // and the other 140 stay covered.
  const fill = useSlide(useGlide(places.fill, GLIDE));
  const tooltip = useSlide(useGlide(places.tooltip, GLIDE));

  return (
    <View onLayout={measureContainer}>
      <Animated.View onLayout={measureTooltip} style={[styles.tooltip, tooltip]}>
        <RewardValue value={value} variant="caption-sm-500" fontSize={11} color="text-on-primary" />
      </Animated.View>
      <Animated.View style={[styles.pointer, pointer]}>
        <RewardIcon programme={programme} />
        <Svg width={8} height={5} viewBox="0 0 8 5">
          <Path d="M0 0h8L4 5z" fill={colors.brand.blue} />
        </Svg>
      </Animated.View>
      <View style={styles.bar}>
        <Stripes />
        <Animated.View style={[StyleSheet.absoluteFill, styles.cover, fill]}>
          <View style={[StyleSheet.absoluteFill, styles.veil]} />
        </Animated.View>
      </View>
    </View>
  );
}

/** Small changes of a text's width, as they come while it is drawn, don't move anything. */
function useSteadyWidth() {
  const [width, setWidth] = useState(0);
  const measure = ({ nativeEvent }: LayoutChangeEvent) => {
    const next = nativeEvent.layout.width;
    // Compares with the last width that was taken, so small steps add up: from 50, a width of 51.5
    // is ignored, but 52.5 is then taken. The first measurement counts from 0.
    setWidth((known) => (Math.abs(next - known) > 2 ? next : known));
  };
  return [width, measure] as const;
}

/**
 * The place is read inside the animated style, which therefore follows the glide without a render
 * for each frame.
 */
function useSlide(place: SharedValue<number>) {
  return useAnimatedStyle(() => ({ transform: [{ translateX: place.get() }] }));
}

function Stripes() {
  // The pattern and the rectangle filled with it must use the same name here, or the fill finds no
  // pattern.
  const { id, url } = useDrawingIds();
  return (
    <Svg width="100%" height={8}>
      <Defs>
        <Pattern id={id('stripes')} width={8} height={8} patternUnits="userSpaceOnUse">
          <Rect width={8} height={8} fill={colors.brand.blue} />
          <Path d="M0 8 4 0h4L4 8z" fill="#4A82FF" />
        </Pattern>
      </Defs>
      <Rect width="100%" height={8} fill={url('stripes')} />
    </Svg>
  );
}

/**
 * The tooltip's alignSelf keeps it as wide as its text, which is the width to be measured. The bar
 * clips the part of the cover that is shifted past its right end. The cover has a ground of its
 * own because the veil, at a tenth of full opacity, would let the stripes through.
 */
const styles = StyleSheet.create({
  tooltip: {
    alignSelf: 'flex-start',
    height: 17,
    justifyContent: 'center',
    paddingHorizontal: 6,
    borderRadius: 9,
    backgroundColor: colors.brand.blue,
  },
  pointer: { width: POINTER_WIDTH, alignItems: 'center', marginTop: 2, marginBottom: 2 },
  bar: { height: 8, borderRadius: 4, overflow: 'hidden' },
  cover: { backgroundColor: colors.background.default },
  veil: { backgroundColor: 'rgba(37, 67, 95, 0.10)' },
});
