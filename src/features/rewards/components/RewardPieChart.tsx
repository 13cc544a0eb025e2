/*
 * Shows a period's cashback as a ring with a legend below it. The earned amount is set against the
 * cap to give the length of the arc, while the categories' parts divide that arc among them. Ring
 * and legend both go through the same list and take their colours by the same index, so a square
 * in the legend matches its slice. Once the share reaches 1, a line between two icons says that
 * the most has been earned.
 */
import { StyleSheet, View } from 'react-native';
import { type ColorText, resolveColor } from '@/design/colors';
import type { RewardStatistics } from '@/engine/store/records/rewardRecords';
import { useLocalization } from '@/hooks';
import { Divider, HStack, ScrollView, Text } from '@/kit';
import { EmptyStatusBlock } from '@/kit/display/EmptyStatus';
import { KnownAmount } from '@/kit/display/KnownAmount';
import { cardSurface } from '@/kit/layout/cardSurface';
import type { CategorySpendSummary } from '../api';
import { CountedUntil } from './CountedUntil';
import { PieChartComponent } from './PieChartComponent';
import { RewardIcon } from './RewardIcon';
import { earnedShare, sliceValue } from './ringSlices';

/**
 * Five colours, so a sixth category (index 5) is given the first again. Neighbours in the list
 * should differ clearly, as their slices touch but for a narrow gap.
 */
const defaultPalette: readonly ColorText[] = [
  'brand-blue',
  '#FF8E40',
  'status-success',
  'status-error',
  '#FFB200',
];

type RewardPieChartProps = {
  data: CategorySpendSummary;
  equityStatistics: RewardStatistics;
  /** By the place of the category; those beyond the last begin anew. */
  colors?: readonly ColorText[];
  /** Takes the height that is left, and scrolls its legend by itself. */
  fills?: boolean;
  /** As the co-brand card's screen has it, which draws a panel and a title of its own. */
  kestra?: boolean;
};

/** What the cashback of the period is made up of. */
export function RewardPieChart({
  data,
  equityStatistics,
  colors: palette = defaultPalette,
  fills = false,
  kestra = false,
}: RewardPieChartProps) {
  const { t } = useLocalization();
  const { categoryList } = data;
  // Not capped here: 75 earned of 50 gives 1.5, and the ring caps it when drawing. Without a
  // usable cap it is 0.02, which leaves a short arc and keeps the line about the maximum away.
  const share = earnedShare(equityStatistics.preAmount, data.cashBackTotalAmount);
  // The fallback serves an empty palette, where the remainder is NaN and finds nothing.
  const colorOf = (index: number) => resolveColor(palette[index % palette.length] ?? 'brand-blue');

  // A category without cashback has no slice but keeps its row in the legend. It still goes into
  // pieData with a value of 0, since filtering it out here would shift the colours of those after
  // it.
  return (
    <View style={[!kestra && styles.panel, fills && styles.filling]}>
      {!kestra && <Text variant="heading-xxs">{t('card_overview_detail_title')}</Text>}
      <PieChartComponent
        pieData={categoryList.map(({ cashbackPercentage }, index) => ({
          value: sliceValue(cashbackPercentage),
          color: colorOf(index),
        }))}
        totalPercent={share}
        equityStatistics={equityStatistics}
        kestra={kestra}
      />
      {share >= 1 && (
        <HStack style={styles.highest}>
          <RewardIcon programme={undefined} />
          <Text variant="subtitle-sm" textAlign="center" style={styles.shrinking}>
            {t('card_overview_detail_ismax_tip')}
          </Text>
          <RewardIcon programme={undefined} />
        </HStack>
      )}
      <ScrollView nestedScrollEnabled style={fills ? styles.filling : styles.legend}>
        {categoryList.length === 0 && <EmptyStatusBlock size="sm" />}
        {categoryList.map(({ trxCategoryName, consumeAmount, currency }, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: names may repeat
          <View key={index}>
            {index > 0 && <Divider />}
            <HStack style={styles.row}>
              <View style={[styles.square, { backgroundColor: colorOf(index) }]} />
              <Text variant="body-sm" style={styles.name}>
                {trxCategoryName}
              </Text>
              <Text variant="body-sm" color="text-sec">
                {t('card_overview_spent_title')}
              </Text>
              <KnownAmount
                value={consumeAmount}
                currency={currency ?? equityStatistics.currency}
                variant="caption-md-500"
              />
            </HStack>
          </View>
        ))}
      </ScrollView>
      <CountedUntil />
    </View>
  );
}

/**
 * When the chart fills its place, the same flex goes to the outer view and to the legend: the
 * first bounds the height, the second takes what the ring leaves and scrolls within it.
 */
const styles = StyleSheet.create({
  panel: { ...cardSurface, gap: 12, padding: 16 },
  filling: { flex: 1 },
  legend: { flexGrow: 0 },
  highest: { alignItems: 'center', justifyContent: 'center', gap: 8, marginTop: 8 },
  shrinking: { flexShrink: 1 },
  row: { alignItems: 'center', gap: 6, paddingVertical: 10 },
  square: { width: 8, height: 8 },
  name: { flex: 1 },
});
