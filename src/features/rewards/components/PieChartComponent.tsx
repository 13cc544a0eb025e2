/*
 * Draws a ring whose coloured arc grows to its share within half a second, over a pale track and a
 * smaller disc that makes the hole. useGrowth gives a factor that scales the share at every
 * render, ringSlices turns the values and that share into paths, and the index that a slice
 * carries leads back to its colour. Label and amount are laid over the drawing.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, G, Path } from 'react-native-svg';
import { colors } from '@/design/colors';
import type { RewardStatistics } from '@/engine/store/records/rewardRecords';
import { useLocalization } from '@/hooks';
import { Text } from '@/kit';
import { KnownAmount } from '@/kit/display/KnownAmount';
import { ring, ringSlices } from './ringSlices';

const GROW_MS = 500;
const CENTRE = ring.size / 2;

type PieChartComponentProps = {
  /** In the order of the categories. */
  pieData: readonly { value: number; color: string }[];
  /** Of the whole ring. */
  totalPercent: number;
  equityStatistics: RewardStatistics;
  kestra?: boolean;
};

/** The ring of what a period has earned, with the amount in its middle. */
export function PieChartComponent({
  pieData,
  totalPercent,
  equityStatistics,
  kestra = false,
}: PieChartComponentProps) {
  const { t } = useLocalization();
  const grown = useGrowth();
  // The cap comes before the growth: with a share of 1.5, an uncapped product would fill the ring
  // at a growth of about 0.67 and stand still from there. At a growth of 0 there are no slices, so
  // the first render shows the bare track.
  const slices = ringSlices(
    pieData.map(({ value }) => value),
    Math.min(totalPercent, 1) * grown,
  );

  return (
    <View style={styles.ring}>
      <Svg width={ring.size} height={ring.size} style={StyleSheet.absoluteFill}>
        <Circle cx={CENTRE} cy={CENTRE} r={ring.outerRadius} fill="#F6F8FB" />
        <Circle cx={CENTRE} cy={CENTRE} r={ring.innerRadius} fill={colors.text.onPrimary} />
        <G x={CENTRE} y={CENTRE}>
          {slices.map(({ index, path }) => (
            <Path key={index} d={path} fill={pieData[index]?.color} />
          ))}
        </G>
      </Svg>
      <Text
        variant="body-sm"
        color={kestra ? 'text-ter' : 'text-default'}
        textAlign="center"
        style={!kestra && styles.faint}
      >
        {t('card_overview_cashback_earned')}
      </Text>
      <KnownAmount
        value={equityStatistics.preAmount}
        currency={equityStatistics.currency}
        variant="heading-sm"
        deleteSpace={!kestra}
      />
    </View>
  );
}

/** Runs from 0 to 1 when the ring first shows. */
function useGrowth(): number {
  const [grown, setGrown] = useState(0);
  useEffect(() => {
    const startedAt = Date.now();
    const step = () => {
      const progress = Math.min((Date.now() - startedAt) / GROW_MS, 1);
      // Fast at first, then slower: after 250 ms progress is 0.5 and the growth 1 - 0.5 ** 3 =
      // 0.875.
      setGrown(1 - (1 - progress) ** 3);
      if (progress < 1) frame = requestAnimationFrame(step);
    };
    // step overwrites this with its next request, so the cleanup cancels whichever frame is
    // pending.
    let frame = requestAnimationFrame(step);
    return () => cancelAnimationFrame(frame);
  }, []);
  return grown;
}

const styles = StyleSheet.create({
  ring: {
    width: ring.size,
    height: ring.size,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
  },
  faint: { opacity: 0.5 },
});
