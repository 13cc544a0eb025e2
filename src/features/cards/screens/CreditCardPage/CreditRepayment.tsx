/*
 * Shows what can still be spent in one currency, with a bar that sets it against the credit limit
 * and account balance together. The amounts are read from the store; the `figures` load only tells
 * whether loading is over and offers the retry. An unknown amount is `NaN`, which carries through
 * the sums and keeps the bar away until both sides are known.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Currency } from '@/engine/store/records/currency';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { amountNumber } from '@/engine/utilities/amounts';
import { type Load, useLocalization } from '@/hooks';
import { Box, Divider, Text } from '@/kit';
import { KnownAmount } from '@/kit/display/KnownAmount';
import { LoadFailedBlock } from '@/kit/display/LoadFailedBlock';
import { accountAmount } from '@/services/shared-data/accountAmount';
import { repaymentInfoOf } from '@/services/shared-data/cardData';
import { CreditRepaymentProgress } from './CreditRepaymentProgress';

type CreditRepaymentProps = {
  currency: Currency;
  /** The load of what it shows. */
  figures: Load<void>;
};

/** What the customer can still spend in one currency. */
export function CreditRepayment({ currency, figures }: CreditRepaymentProps) {
  const { t } = useLocalization();
  // The measured view is aligned to the start, so this is the width of the amount, not of the
  // card.
  const [amountWidth, setAmountWidth] = useState(0);
  const totals = useAppSelector(({ user }) => user.totalInfo?.[currency]);
  const account = useAppSelector(({ user }) => user.virtualAccountInfo[currency]);
  const due = useAppSelector(({ creditCard }) =>
    repaymentInfoOf(creditCard.allRovuvData, currency),
  );
  const limit = totals?.customerCreditLimit;
  // A limit that is 0 or unknown gives way to `currencyBalance`: with 0 and a balance of 80, 80 is
  // shown. Without a balance the limit itself is used, so 0 stays 0.
  const available = amountNumber(amountNumber(limit) ? limit : (totals?.currencyBalance ?? limit));
  const most = amountNumber(accountAmount(account, 'balance')) + amountNumber(totals?.creditLimit);
  // Only `undefined` counts as an account that didn't load; `null` is no failure.
  const hasFailed = !figures.isRunning && (!totals || account === undefined);

  return (
    <Box card style={styles.card}>
      <Text variant="body-md" color="text-sec">
        {t('repayment_available_balance')}
      </Text>
      <View
        onLayout={({ nativeEvent }) => setAmountWidth(nativeEvent.layout.width)}
        style={styles.amount}
      >
        <KnownAmount value={available} currency={currency} variant="heading-md" />
      </View>
      {!Number.isNaN(available + most) && (
        <CreditRepaymentProgress
          value={available}
          max={most}
          currency={currency}
          topReservedWidth={amountWidth}
        />
      )}
      {hasFailed && <LoadFailedBlock onRetry={figures.refresh} />}
      {amountNumber(due?.outStandingAmtCount) === 0 && (
        <>
          <Divider style={styles.divider} />
          <Text variant="body-md" color="text-sec">
            {t('repayment_no_period')}
          </Text>
        </>
      )}
    </Box>
  );
}

const styles = StyleSheet.create({
  card: { paddingVertical: 16 },
  amount: { alignSelf: 'flex-start', marginTop: 4, marginBottom: 10 },
  divider: { marginVertical: 12 },
});
