/*
 * Draws one statement period as a card of labelled amounts, with the minimum and the current
 * charges in a shaded block on top and the due date at the foot. The period comes in as a prop,
 * while the list of earlier periods is read from the store. That list decides whether the button
 * below the card shows, and the same list goes with the navigation to `PreviousStatements`.
 */
import { StyleSheet } from 'react-native';
import type { StatementPeriodRecord } from '@/engine/store/records/cardRecords';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useLocalization } from '@/hooks';
import type { MessageKey } from '@/i18n/locales';
import { Box, Button, Divider, View, VStack } from '@/kit';
import { AmountItem } from '@/kit/display/AmountItem';
import { TimeItem } from '@/kit/display/TimeItem';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { currentCharges } from '../../statementRules';

type LastStatementProps = Pick<RouteScreenProps<'CardDetail'>, 'navigation'> & {
  period: StatementPeriodRecord;
};

/** What the last statement came to, and the way to those before it. */
export function LastStatement({ period, navigation }: LastStatementProps) {
  const { t } = useLocalization();
  // This may be unset or empty, and the button is left out in both cases. Comparing the length
  // with 0 also matters for drawing: a bare `0` would be rendered as text outside a `Text`, which
  // React Native rejects.
  const lastPeriodList = useAppSelector(({ creditCard }) => creditCard.lastPeriodList);
  const { currency } = period;

  // Gives each amount the label's translation and the period's one currency. The value type is
  // that of `beginBalance`, so the result of `currentCharges` has to fit it too.
  const row = (label: MessageKey, value: StatementPeriodRecord['beginBalance']) => (
    <AmountItem label={t(label)} value={value} currency={currency} />
  );

  return (
    <VStack style={styles.block}>
      <Box card style={styles.card}>
        <View style={styles.shaded}>
          {row('statement__minimum', period.totalDueAmount)}
          {row('statement__current', currentCharges(period))}
        </View>
        {row('statement__last_balance', period.beginBalance)}
        <Divider />
        {row('statement__posted', period.creditAmount)}
        <Divider />
        {row('statement__balance', period.closeBalance)}
        <Divider />
        {row('statement__amount', period.paymentAmount)}
        <Divider />
        <TimeItem label={t('statement_date')} value={period.paymentDueDate} />
      </Box>
      {lastPeriodList && lastPeriodList.length > 0 && (
        <Button
          variant="secondary"
          widthFull
          onPress={() =>
            navigation.navigate('PreviousStatements', { bill24PeriodList: lastPeriodList })
          }
        >
          {t('statement__previous')}
        </Button>
      )}
    </VStack>
  );
}

const styles = StyleSheet.create({
  block: { gap: 16, padding: 16 },
  card: { paddingVertical: 12 },
  shaded: {
    marginBottom: 4,
    paddingHorizontal: 12,
    borderRadius: 8,
    backgroundColor: '#F3F5FB',
  },
});
