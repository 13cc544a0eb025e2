/*
 * Shows the account's movements with three filter buttons and a choice of period above them.
 * Filter, period and currency together form both the query of the list and its key, while the list
 * reports back whether it is loading. That report locks the filter buttons until the list has
 * come; the choice of period stays open and may replace a list that is still on its way.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { FormSelect, useAppForm } from '@/forms/form';
import { useLocalization } from '@/hooks';
import type { MessageKey } from '@/i18n/locales';
import { Button, HStack, kPagepad, VStack } from '@/kit';
import { useCurrencyOfScreen } from '@/money/useCurrencyOfScreen';
import type { TransactionFilter } from '../api';
import { TransactionMonths } from '../history/TransactionMonths';
import { PERIODS, periodDays } from '../history/transactionPeriod';

/**
 * The keys are the values of the select and come back as the period that periodDays turns into
 * dates.
 */
const periodTexts = {
  [PERIODS.all]: 'tessary_all',
  [PERIODS.month]: 'tessary_month',
  [PERIODS.quarter]: 'tessary_3_month',
  [PERIODS.halfYear]: 'tessary_6_month',
} as const satisfies Record<string, MessageKey>;

/** Every movement on the account of the current currency, to be narrowed by kind and by time. */
export function TessaryTransaction() {
  const { t } = useLocalization();
  const currency = useCurrencyOfScreen();
  const [filter, setFilter] = useState<TransactionFilter>();
  // True from the start, as the list has yet to load when the page opens; a filter pressed before
  // its first report is ignored.
  const [isLoading, setLoading] = useState(true);
  const { control, watch } = useAppForm<{ time: string }>();
  // Undefined until a period is chosen, so periodDays has to cope with that as well.
  const period = watch('time');

  const filters: [TransactionFilter, MessageKey][] = [
    ['PENDING', 'common_padding'],
    ['LOMARY', currency === 'SGD' ? 'lomary_title' : 'lomary_title_usd'],
    ['ORMINT', 'repayment_token'],
  ];
  // At most one filter is active: with 'PENDING' on, pressing 'LOMARY' replaces it, and pressing
  // 'PENDING' again clears it.
  const toggle = (pressed: TransactionFilter) => {
    if (!isLoading) setFilter(pressed === filter ? undefined : pressed);
  };

  // A changed key mounts a new list: 'SGD undefined undefined' turns into 'SGD PENDING undefined'.
  // Paging thus starts afresh, and rows of the former query cannot mix with the new ones.
  return (
    <View style={styles.page}>
      <VStack style={styles.header}>
        <HStack style={styles.filters}>
          {filters.map(([name, label]) => (
            <Button
              key={name}
              variant="secondary"
              size="md"
              style={[styles.filter, name !== filter && styles.idle]}
              textStyle={name !== filter && styles.idleText}
              onPress={() => toggle(name)}
            >
              {t(label)}
            </Button>
          ))}
        </HStack>
        <View style={styles.period}>
          <FormSelect
            control={control}
            name="time"
            placeholder={t('tessary_time')}
            options={Object.entries(periodTexts).map(([value, text]) => ({
              value,
              label: t(text),
            }))}
          />
        </View>
      </VStack>
      <TransactionMonths
        key={`${currency} ${filter} ${period}`}
        query={{ currency, queries: filter ? [filter] : [], ...periodDays(period) }}
        onLoading={setLoading}
      />
    </View>
  );
}

/**
 * The idle styles are laid over the filters that are not active, so the active one keeps the
 * button's own colours.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  header: { gap: 12, paddingHorizontal: kPagepad, paddingVertical: 12 },
  filters: { gap: 8 },
  filter: { flex: 1, paddingHorizontal: 4 },
  idle: { borderColor: colors.text.sec },
  idleText: { color: colors.text.sec },
  period: { maxWidth: 180 },
});
