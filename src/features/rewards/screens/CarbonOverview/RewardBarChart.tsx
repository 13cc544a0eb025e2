/*
 * Draws up to six months of emissions and offsets as pairs of bars, with a tooltip for one chosen
 * month. footprintChart turns the list into bars with fixed places and does the geometry. The
 * bars, press areas, tooltip and month names get the same plotWidth, which keeps them aligned, and
 * those that depend on height share one maximum. RewardBarChart holds the chosen place and the
 * measured width, while Tooltip measures itself.
 */
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import Svg, { Line, Path, Rect } from 'react-native-svg';
import { colors } from '@/design/colors';
import type { Language } from '@/engine/store/slices/localizationSlice';
import { useLocalization } from '@/hooks';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import { writeDate } from '@/i18n/writeDate';
import { HStack, Text } from '@/kit';
import type { MonthlyFootprint } from '../../api';
import { CarbonEmissions } from '../../components/CarbonEmissions';
import {
  axisMaximum,
  barHeight,
  chart,
  getMonthsArray,
  getYTicks,
  groupCentre,
  groupStart,
  type MonthBars,
  monthBars,
  slotStep,
  tooltipPlace,
} from './footprintChart';

/**
 * CarbonOverview takes the markers of its headings from here too, so a change of colour reaches
 * both.
 */
export const barColors = { footprint: '#FF8E40', offset: colors.status.success };

/** The last month is chosen at once, and its figures show a little later. */
const REVEAL_MS = 100;
/**
 * The page's side paddings of 16 taken together. They count only for the first estimate of the
 * width.
 */
const PAGE_MARGINS = 32;

type RewardBarChartProps = { footOffsetList: readonly MonthlyFootprint[] | undefined };

/** What the spending of six months has caused, beside what was offset. */
export function RewardBarChart({ footOffsetList }: RewardBarChartProps) {
  const { width: windowWidth } = useWindowDimensions();
  // An estimate for the first drawing, replaced by the measured width in onLayout. A window of 360
  // gives 360 - 32 - 42 - 12 = 274.
  const [plotWidth, setPlotWidth] = useState(
    windowWidth - PAGE_MARGINS - chart.labelWidth - chart.margin,
  );
  // Holds the place and not the bar, because monthBars makes new objects at each render and a kept
  // one would no longer be found among them.
  const [selected, setSelected] = useState<number>();
  const bars = monthBars(footOffsetList);
  const maximum = axisMaximum(bars);
  // Until a month is pressed, or when the chosen place has no bar, the latest month is shown. An
  // empty list leaves this undefined, and no tooltip is drawn.
  const shown = bars.find(({ slot }) => slot === selected) ?? bars.at(-1);

  return (
    <View style={styles.chart}>
      <HStack>
        <View style={styles.labels}>
          {getYTicks(maximum).map((value) => (
            <Text key={value} color="text-sec" lineHeight={15} textAlign="center">
              {value}
            </Text>
          ))}
        </View>
        <View
          style={styles.plot}
          onLayout={({ nativeEvent }) => setPlotWidth(nativeEvent.layout.width)}
        >
          <Bars bars={bars} maximum={maximum} plotWidth={plotWidth} />
          {bars.map((bar) => (
            <MonthTarget
              key={bar.slot}
              bar={bar}
              plotWidth={plotWidth}
              isSelected={bar === shown}
              onPress={() => setSelected(bar.slot)}
            />
          ))}
          {shown && <Tooltip bar={shown} maximum={maximum} plotWidth={plotWidth} />}
        </View>
      </HStack>
      <MonthRow bars={bars} plotWidth={plotWidth} />
      <Legend />
    </View>
  );
}

type PlotProps = { bars: readonly MonthBars[]; maximum: number; plotWidth: number };

function Bars({ bars, maximum, plotWidth }: PlotProps) {
  // The y axis of the drawing runs downwards, so a bar starts at the chart's height less its own.
  // With a maximum of 20, a value of 5 is 45 high and starts at 135.
  const bar = (value: number, left: number, color: string) => {
    const height = barHeight(value, maximum);
    if (height === 0) return null;
    return (
      <Rect
        x={left}
        y={chart.height - height}
        width={chart.barWidth}
        height={height}
        rx={2}
        fill={color}
      />
    );
  };

  // One more than the chart's height, since the line for 0 lies at 180 and the lower half of its
  // stroke would be cut off.
  return (
    <Svg width={plotWidth} height={chart.height + 1}>
      {getYTicks(maximum).map((value) => {
        const y = chart.height - barHeight(value, maximum);
        return <Line key={value} x1={0} x2={plotWidth} y1={y} y2={y} stroke="#EAECEF" />;
      })}
      {bars.map(({ slot, footprint, offset }) => {
        // The first month starts at 8, and its offset bar at 8 + 13 + 2 = 23.
        const left = groupStart(slot, plotWidth);
        return [
          bar(footprint, left, barColors.footprint),
          bar(offset, left + chart.barWidth + chart.barGap, barColors.offset),
        ];
      })}
    </Svg>
  );
}

type MonthTargetProps = {
  bar: MonthBars;
  plotWidth: number;
  isSelected: boolean;
  onPress: () => void;
};

/**
 * A transparent area over both bars and the full height of the plot, so a month with low bars or
 * none can be pressed as easily as a high one.
 */
function MonthTarget({ bar, plotWidth, isSelected, onPress }: MonthTargetProps) {
  const language = useMessageLanguage();
  return (
    <Pressable
      accessibilityRole="radio"
      accessibilityLabel={monthName(bar.month, language)}
      aria-checked={isSelected}
      hitSlop={{ left: 8, right: 8 }}
      onPress={onPress}
      style={[styles.target, { left: groupStart(bar.slot, plotWidth) }]}
    />
  );
}

type TooltipProps = { bar: MonthBars; maximum: number; plotWidth: number };

/**
 * Has to be laid out before it can be placed, because its width depends on the figures. It is
 * therefore first drawn invisibly with a size of 0, and shown once its size is known and the delay
 * has passed. Choosing another month keeps the same component, so it then moves without a new
 * delay.
 */
function Tooltip({ bar, maximum, plotWidth }: TooltipProps) {
  const [size, setSize] = useState({ width: 0, height: 0 });
  const isMeasured = size.width > 0;
  const [isVisible, setVisible] = useState(false);
  // Depends on whether there is a size, not on the size itself, so a later change of width doesn't
  // start the timer again. The cleanup stops the timer if the chart goes away first.
  useEffect(() => {
    if (!isMeasured) return;
    const timer = setTimeout(() => setVisible(true), REVEAL_MS);
    return () => clearTimeout(timer);
  }, [isMeasured]);
  const { left, top, triangle } = tooltipPlace(bar, maximum, plotWidth, size);

  return (
    <View
      onLayout={({ nativeEvent: { layout } }) =>
        setSize((known) => (Math.abs(layout.width - known.width) > 2 ? layout : known))
      }
      // Moved rather than placed: near the right edge it would have no room for its text.
      style={[
        styles.tooltip,
        { top, opacity: isVisible ? 1 : 0, transform: [{ translateX: left }] },
      ]}
    >
      <TooltipLine color={barColors.footprint} value={bar.footprint} />
      <TooltipLine color={barColors.offset} value={bar.offset} />
      <Svg width={6} height={3} style={[styles.triangle, { left: triangle }]}>
        <Path d="M0 0h6L3 3z" fill={TOOLTIP_COLOR} />
      </Svg>
    </View>
  );
}

function TooltipLine({ color, value }: { color: string; value: number }) {
  return (
    <HStack style={styles.tooltipLine}>
      <View style={[styles.tooltipMark, { backgroundColor: color }]} />
      <CarbonEmissions value={value} size="md" color="text-on-primary" />
    </HStack>
  );
}

/**
 * Each name gets a box one step wide, centred under its bars. For a plot of 274 the step is 46 and
 * the first centre 22, so the first box starts at -1. Places before the first known month are
 * named too.
 */
function MonthRow({ bars, plotWidth }: Omit<PlotProps, 'maximum'>) {
  const language = useMessageLanguage();
  const width = slotStep(plotWidth);
  return (
    <View style={styles.months}>
      {getMonthsArray(bars).map((month, slot) => (
        <Text
          // biome-ignore lint/suspicious/noArrayIndexKey: the places never move
          key={slot}
          color="text-sec"
          textAlign="center"
          style={[styles.month, { width, left: groupCentre(slot, plotWidth) - width / 2 }]}
        >
          {monthName(month, language)}
        </Text>
      ))}
    </View>
  );
}

/**
 * Only the month is written, so the year and day are arbitrary. Date counts months from 0, hence
 * the 1 taken off: 1 gives January. An unknown month gives an empty label.
 */
function monthName(month: number | undefined, language: Language): string {
  return month ? writeDate(new Date(2000, month - 1, 1), 'MMM', language) : '';
}

function Legend() {
  const { t } = useLocalization();
  const items = [
    [t('routeName_carbon_overview'), barColors.footprint],
    [t('carbon_overview_offset'), barColors.offset],
  ];
  return (
    <HStack style={styles.legend}>
      {items.map(([label, backgroundColor]) => (
        <HStack key={label} style={styles.legendItem}>
          <View style={[styles.legendMark, { backgroundColor }]} />
          <Text color="text-sec">{label}</Text>
        </HStack>
      ))}
    </HStack>
  );
}

/**
 * Must stay above the styles, which read it while the module loads. Tooltip reads it only when
 * drawn.
 */
const TOOLTIP_COLOR = '#222222';

/**
 * The labels are set to end at their grid lines: below the padding of 30 there are 150 left, over
 * which four lines of 15 are spread, so they end at 45, 90, 135 and 180.
 */
const styles = StyleSheet.create({
  chart: { borderRadius: 8, backgroundColor: colors.background.white },
  labels: {
    width: chart.labelWidth,
    height: chart.height,
    paddingTop: 30,
    justifyContent: 'space-between',
  },
  plot: { flex: 1, height: chart.height, marginRight: chart.margin },
  target: {
    position: 'absolute',
    top: 0,
    width: 2 * chart.barWidth + chart.barGap,
    height: chart.height,
  },
  tooltip: {
    position: 'absolute',
    left: 0,
    gap: 2,
    paddingHorizontal: 8,
    paddingVertical: 6,
    borderRadius: 4,
    backgroundColor: TOOLTIP_COLOR,
    pointerEvents: 'none',
  },
  triangle: { position: 'absolute', bottom: -3 },
  tooltipLine: { alignItems: 'center', gap: 6 },
  tooltipMark: { width: 6, height: 6, borderRadius: 1 },
  months: { height: 31, marginLeft: chart.labelWidth, marginRight: chart.margin },
  month: { position: 'absolute', top: 9 },
  legend: { justifyContent: 'space-evenly', paddingTop: 5, paddingBottom: 4 },
  legendItem: { alignItems: 'center', gap: 6 },
  legendMark: { width: 8, height: 8, borderRadius: 2 },
});
