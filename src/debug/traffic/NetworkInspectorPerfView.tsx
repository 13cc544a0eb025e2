/*
 * Shows the frame rate of the JS thread: the current figure, the lowest, the average and a line
 * chart of the history. All of them come from useFps, which is asked to measure for as long as
 * this view is mounted. The current rate picks one colour for both the large figure and the whole
 * line.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Svg, { Line, Polyline } from 'react-native-svg';
import { colors } from '@/design/colors';
import { radius } from '@/design/spacing';
import { Text } from '@/kit/text/Text';
import { useFps } from './useFps';

/** How smoothly the application runs, a point a second. */
export function NetworkInspectorPerfView() {
  const { current, min, avg, history } = useFps(true);
  const color = rateColor(current);

  // The chart waits for two points, because with a single one the x position would be 0 / 0, which
  // is NaN.
  return (
    <View style={styles.page}>
      <Text variant="body-sm" color="text-sec">
        应用逻辑线程（JS）帧率
      </Text>
      <View style={styles.figures}>
        <Text variant="heading-xxxxl" color={color} style={styles.current}>
          {current}
        </Text>
        <Figure label="最低" value={min} />
        <Figure label="平均" value={avg} />
      </View>
      {history.length < 2 ? (
        <Text variant="body-md" color="text-ter" textAlign="center" style={styles.waiting}>
          采样中…（每秒一个点）
        </Text>
      ) : (
        <RateChart history={history} color={color} />
      )}
      <Text variant="body-sm" color="text-ter">
        本页只测量应用的逻辑线程。CPU 与内存占用请使用平台厂商的性能分析工具。
      </Text>
    </View>
  );
}

function rateColor(rate: number): string {
  // Each bound belongs to the better colour: 50 is green, 49 and 30 are amber, 29 is red.
  if (rate >= 50) return '#2E9E5B';
  return rate >= 30 ? '#F59E0B' : '#D64545';
}

function Figure({ label, value }: { label: string; value: number }) {
  return (
    <View style={styles.figure}>
      <Text variant="heading-sm">{value}</Text>
      <Text variant="caption-md-400" color="text-ter">
        {label}
      </Text>
    </View>
  );
}

const CHART_HEIGHT = 180;
const GRID = [0, 30, 60];

function RateChart({ history, color }: { history: readonly number[]; color: string }) {
  const width = useWindowDimensions().width - 48;
  // At least 60, so a slow run lies low instead of being stretched to the full height. A history
  // that reaches 90 raises the top to 90.
  const top = Math.max(60, ...history);
  // In SVG y grows downwards, hence the subtraction: with a top of 60, a rate of 0 lands at 180,
  // 30 at 90 and 60 at 0.
  const yOf = (rate: number) => CHART_HEIGHT - (rate / top) * CHART_HEIGHT;
  // Points spread over the full width however many there are: three of them lie at 0, at half and
  // at the end.
  const points = history.map((rate, index) => [(index / (history.length - 1)) * width, yOf(rate)]);

  // Joining turns each inner pair into "x,y", which is the form that Polyline reads.
  return (
    <View style={styles.chart}>
      <Svg width={width} height={CHART_HEIGHT}>
        {GRID.map((rate) => (
          <Line
            key={rate}
            x1={0}
            x2={width}
            y1={yOf(rate)}
            y2={yOf(rate)}
            stroke={colors.borderDivider.strong}
          />
        ))}
        <Polyline points={points.join(' ')} fill="none" stroke={color} strokeWidth={2} />
      </Svg>
    </View>
  );
}

/**
 * The waiting text is as high as the chart, so the page doesn't jump when the chart replaces it.
 */
const styles = StyleSheet.create({
  page: { gap: 12, paddingVertical: 12 },
  figures: { flexDirection: 'row', alignItems: 'flex-end', gap: 24 },
  current: { minWidth: 72 },
  figure: { paddingBottom: 4 },
  waiting: { height: CHART_HEIGHT, lineHeight: CHART_HEIGHT },
  chart: { alignItems: 'center', borderRadius: radius.xs },
});
