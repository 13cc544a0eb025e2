/*
 * Draws a panel with one row for each spending category, where a row holds the name, the amount
 * spent and a progress bar towards the cap. The parent decides the height and whether there is a
 * text about the cap; the panel keeps no state and turns the raw figures into numbers row by row.
 * An empty list shows an empty status in place of the rows.
 */
import { StyleSheet, View } from 'react-native';
import { useLocalization } from '@/hooks';
import { HStack, ScrollView, Text } from '@/kit';
import { EmptyStatusBlock } from '@/kit/display/EmptyStatus';
import { KnownAmount } from '@/kit/display/KnownAmount';
import { cardSurface } from '@/kit/layout/cardSurface';
import type { CategorySpend } from '../../api';
import { CountedUntil } from '../../components/CountedUntil';
import { EquityProgress } from '../../components/EquityProgress';

/** A smaller cap is drawn as this one. */
const LEAST_CAP = 25;
/**
 * Stands in for an absent or empty category name. It does not go through the translations, so it
 * reads the same in every language.
 */
const NO_NAME = '缺少名称';

type CategoryPanelProps = {
  categories: readonly CategorySpend[];
  /** Takes the height that is left, and scrolls its list by itself. */
  fills: boolean;
  /** Says how much a category earns at most. */
  capText: string | undefined;
};

/** What was spent by category, each with how much of its cap it has earned. */
export function CategoryPanel({ categories, fills, capText }: CategoryPanelProps) {
  // A React Native ScrollView grows by default, so leaving out the filling style is not enough to
  // keep the panel compact: the still style has to switch growing off.
  const { t } = useLocalization();
  return (
    <View style={[styles.panel, fills && styles.filling]}>
      <Text variant="heading-xxs">{t('card_overview_Consumption_type')}</Text>
      {capText && (
        <Text variant="body-sm" color="text-sec">
          {capText}
        </Text>
      )}
      <ScrollView style={fills ? styles.filling : styles.still} contentContainerStyle={styles.list}>
        {categories.length === 0 && <EmptyStatusBlock size="sm" />}
        {categories.map((category, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: names may repeat
          <Category key={index} {...category} />
        ))}
      </ScrollView>
      <CountedUntil />
    </View>
  );
}

/**
 * Makes the bar's figures usable before drawing. An unreadable value counts as 0, and the cap is
 * raised to at least 25, which also avoids a total of zero: a totalValue of '0' or '10' is drawn
 * as 25, while '80' stays 80.
 */
function Category({
  trxCategoryName,
  consumeAmount,
  currency,
  categoryValue,
  totalValue,
}: CategorySpend) {
  const { t } = useLocalization();
  return (
    <View style={styles.category}>
      <HStack style={styles.head}>
        <Text variant="subtitle-sm" style={styles.name}>
          {trxCategoryName || NO_NAME}
        </Text>
        <KnownAmount
          value={consumeAmount}
          currency={currency}
          leftText={t('card_overview_spent')}
          variant="caption-md-500"
          color="text-sec"
          fontWeight="500"
        />
      </HStack>
      <EquityProgress
        value={Number(categoryValue) || 0}
        totalValue={Math.max(Number(totalValue) || 0, LEAST_CAP)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { ...cardSurface, gap: 4, padding: 16 },
  filling: { flex: 1 },
  still: { flexGrow: 0 },
  list: { gap: 20, paddingVertical: 8 },
  category: { gap: 6 },
  head: { alignItems: 'flex-start', justifyContent: 'space-between', gap: 8 },
  name: { flex: 1 },
});
