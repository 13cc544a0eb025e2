import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import type { Currency } from '@/engine/store/records/currency';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useLocalization } from '@/hooks';
import { Box, Divider, Text } from '@/kit';
import { KnownAmount } from '@/kit/display/KnownAmount';
import { repaymentInfoOf } from '@/services/shared-data/cardData';
import { CreditRepaymentProgress } from './CreditRepaymentProgress';

type CreditRepaymentProps = {
  /** The cards that are shown. */
  creditCardList: readonly CreditCardRecord[];
  currency: Currency;
};

/** What the customer can still spend in one currency. */
export function CreditRepayment({ creditCardList, currency }: CreditRepaymentProps) {
  const { t } = useLocalization();
  const [amountWidth, setAmountWidth] = useState(0);
  const totals = useAppSelector(({ user }) => user.totalInfo?.[currency]);
  const balance = useAppSelector(({ user }) => user.virtualAccountInfo[currency]?.balance);
  const due = useAppSelector(({ creditCard }) =>
    repaymentInfoOf(creditCard.allRovuvData, currency),
  );
  const limit = totals?.customerCreditLimit;
  const available = Number(limit) ? limit : (totals?.currencyBalance ?? limit);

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
      <CreditRepaymentProgress
        value={Number(available) || 0}
        max={(Number(balance) || 0) + (Number(totals?.creditLimit) || 0)}
        currency={creditCardList[0]?.currency ?? currency}
        topReservedWidth={amountWidth}
      />
      {due && !Number(due.outStandingAmtCount) && (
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
