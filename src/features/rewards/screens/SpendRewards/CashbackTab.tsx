/*
 * Shows the cashback expected for the running period above a card with the tier and a chart of the
 * spending. The statistics are there from the start, while the spending is still a load, so the
 * sum can be read before the chart arrives. Tier, chart and upgrade hint all draw on the same
 * summary. Opening the history is left to the parent.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import type { RewardStatistics } from '@/engine/store/records/rewardRecords';
import { type Load, useLocalization } from '@/hooks';
import { HStack, Pressable, ScrollView, Skeleton, Text } from '@/kit';
import { KnownAmount } from '@/kit/display/KnownAmount';
import { LoadedPage } from '@/kit/display/LoadedPage';
import { cardSurface } from '@/kit/layout/cardSurface';
import type { CategorySpendSummary } from '../../api';
import { RewardPieChart } from '../../components/RewardPieChart';
import { useCardRewards } from '../../useCardRewards';

/**
 * Made once outside the component, so the chart gets the same array at every render.
 */
const palette = [
  'brand-blue',
  '#FF8E40',
  'status-warning',
  'status-success',
  'status-error',
] as const;

type CashbackTabProps = {
  spending: Load<CategorySpendSummary>;
  statistics: RewardStatistics;
  onOpenHistory: () => void;
};

/** The cashback of the running period, and what it is made up of. */
export function CashbackTab({ spending, statistics, onOpenHistory }: CashbackTabProps) {
  const { t } = useLocalization();
  // The hint stands below the card, outside LoadedPage, and so reads the load itself. Until data
  // has arrived the comparison with 'GENERAL' is false and no hint appears.
  return (
    <ScrollView safeAreaBottom contentContainerStyle={styles.page}>
      <HStack style={styles.summary}>
        <View style={styles.expected}>
          <Text color="text-sec">{t('spend_rewards_expected_cashback')}</Text>
          <KnownAmount
            value={statistics.preAmount}
            currency={statistics.currency}
            variant="heading-xl"
          />
        </View>
        <Pressable hitSlop={6} onPress={onOpenHistory} style={styles.history}>
          <Text variant="subtitle-sm" color="text-on-primary">
            {t('spend_rewards_history')}
          </Text>
        </Pressable>
      </HStack>
      <View style={styles.card}>
        <LoadedPage load={spending} placeholder={<Skeleton style={styles.placeholder} />}>
          {(summary) => (
            <>
              <Tier summary={summary} />
              <RewardPieChart
                kestra
                data={summary}
                equityStatistics={statistics}
                colors={palette}
              />
            </>
          )}
        </LoadedPage>
      </View>
      {spending.data?.consumeType === 'GENERAL' && <UpgradeHint summary={spending.data} />}
    </ScrollView>
  );
}

type SummaryProps = { summary: CategorySpendSummary };

function Tier({ summary: { consumeType, consumeAmount = '' } }: SummaryProps) {
  const { t } = useLocalization();
  const { symbol: currency } = useCardRewards();
  // Title and range are chosen together so that they can't contradict each other. With a
  // consumeAmount of 800, 'UPGRADE' gives the upgrade tier from 800 on; any other type, even a
  // missing one, gives the basic tier below 800.
  const [tier, range] =
    consumeType === 'UPGRADE'
      ? (['spend_rewards_tier_upgrade', 'spend_rewards_amount_gte'] as const)
      : (['spend_rewards_tier_basic', 'spend_rewards_amount_lt'] as const);
  return (
    <HStack style={styles.tier}>
      <Text variant="heading-xxs">{t(tier)}</Text>
      <Text color="text-sec">{t(range, { currency, amount: String(consumeAmount) })}</Text>
    </HStack>
  );
}

/**
 * consumeAmount is the same threshold that Tier shows as its limit. The defaults matter because
 * String(undefined) would put the word undefined into the sentence; a missing amount leaves a
 * blank instead.
 */
function UpgradeHint({ summary: { consumeAmount = '', cashBackTotalAmount = '' } }: SummaryProps) {
  const { t } = useLocalization();
  const { symbol: currency } = useCardRewards();
  return (
    <View style={styles.hint}>
      <Text variant="subtitle-sm" color="text-link" textAlign="center">
        {t('spend_rewards_upgrade_tip_line1', { threshold: String(consumeAmount) })}
      </Text>
      <Text variant="subtitle-sm" textAlign="center">
        {t('spend_rewards_upgrade_tip_line2', { currency, amount: String(cashBackTotalAmount) })}
      </Text>
    </View>
  );
}

/**
 * The summary has no padding on its right, so the history button, rounded on its left side only,
 * sits flush with the edge of the card. The sum beside it may shrink and leaves the button its
 * width.
 */
const styles = StyleSheet.create({
  page: { gap: 12, padding: 16 },
  summary: {
    ...cardSurface,
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingVertical: 16,
    paddingLeft: 16,
  },
  expected: { flexShrink: 1, gap: 4 },
  history: {
    paddingVertical: 6,
    paddingLeft: 14,
    paddingRight: 10,
    borderTopLeftRadius: 16,
    borderBottomLeftRadius: 16,
    backgroundColor: colors.brand.blue,
  },
  card: { ...cardSurface, gap: 12, padding: 16 },
  placeholder: { height: 200 },
  tier: { alignItems: 'center', justifyContent: 'space-between', gap: 12, flexWrap: 'wrap' },
  hint: { gap: 2 },
});
