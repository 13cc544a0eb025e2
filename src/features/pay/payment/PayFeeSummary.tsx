/*
 * Shows the charges that come with a payment and, for an order in instalments, its monthly plan.
 * The payment flow supplies the fee and its loading state, while the plan is drawn from the
 * scanned code's data alone. The plan's info button opens a dialog whose amount comes from the
 * app's configuration.
 */
import { StyleSheet } from 'react-native';
import { ExclamationPointIcon } from '@/design/icons/applicationIcons';
import { useAppConfig } from '@/engine/configuration/useAppConfig';
import { useLocalization } from '@/hooks';
import { HStack, ListItem, Pressable, Spinner, Text, useDialog, VStack } from '@/kit';
import { AmountItem } from '@/kit/display/AmountItem';
import { getCurrencyAmount } from '@/kit/display/currencyObj';
import type { QRData } from '../qrData';
import type { PayFlow } from './usePayFlow';

type PayFeeSummaryProps = Pick<PayFlow, 'loadingFee' | 'fee' | 'methodSelect' | 'isUpi'> & {
  QRData: QRData;
};

/** What comes on top of the amount, and how an order is paid in instalments. */
export function PayFeeSummary(props: PayFeeSummaryProps) {
  const { loadingFee, fee, methodSelect, isUpi, QRData } = props;
  const { t } = useLocalization();
  // Shared by both amount rows, so fee and total are written in the same currency. It is that of
  // the chosen method, and undefined while none is chosen.
  const charge = { currency: methodSelect?.currency, isUpi, isCompact: true };

  // Spinner and amounts hang on separate values, so nothing here keeps them from showing together.
  // An installmentPeriod of 0 or undefined leaves the plan out.
  return (
    <VStack style={styles.column}>
      {loadingFee && <Spinner />}
      {fee && (
        <>
          <AmountItem {...charge} label={t('remitto_cash_fee')} value={fee.feeAmount} />
          <AmountItem {...charge} label={t('pay_total_amount')} value={fee.totalAmount} />
        </>
      )}
      {QRData.installmentPeriod ? <InstalmentPlan {...QRData} /> : null}
    </VStack>
  );
}

/**
 * The defaults stand in for undefined fields, so that reading a month from a missing
 * installmentDetail gives undefined instead of throwing.
 */
function InstalmentPlan({ installmentPeriod = 0, installmentDetail = {}, currency = '' }: QRData) {
  const { t } = useLocalization();
  const { showDialog } = useDialog();
  // Only SGD takes the first quota; any other currency, an empty one included, takes the USD
  // quota.
  const settlementFee = useAppConfig((config) =>
    currency === 'SGD' ? config.qrcSGDQuota : config.qrcUSDQuota,
  );
  const explain = () =>
    showDialog({
      content: t('Partivo_installment_period_amount_tip', { amount: settlementFee }),
      hideCancelText: true,
    });

  // The first month has an amount of its own, under key 1, and the remaining months share the one
  // under key 2. With a period of 12, the second line speaks of 11 months.
  return (
    <>
      <ListItem
        label={t('Partivo_installment_period')}
        value={`${installmentPeriod} ${t('Partivo_months')}`}
        isCompact
      />
      <HStack style={styles.row}>
        <HStack style={styles.label}>
          <Text variant="body-md" color="text-sec" style={styles.labelText}>
            {t('Partivo_installment_period_amount')}
          </Text>
          <Pressable
            accessibilityLabel={t('Partivo_installment_period_amount')}
            hitSlop={8}
            onPress={explain}
          >
            <ExclamationPointIcon width={14} />
          </Pressable>
        </HStack>
        <VStack style={styles.months}>
          <Text variant="subtitle-sm" textAlign="right">
            {t('Partivo_installment_period_first', {
              amount: getCurrencyAmount(installmentDetail[1], currency),
            })}
          </Text>
          <Text variant="subtitle-sm" textAlign="right">
            {t('Partivo_installment_period_residue', {
              amount: getCurrencyAmount(installmentDetail[2], currency),
              num: String(installmentPeriod - 1),
            })}
          </Text>
        </VStack>
      </HStack>
    </>
  );
}

const styles = StyleSheet.create({
  column: { gap: 8 },
  row: { alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  label: { flexShrink: 1, alignItems: 'center', gap: 4 },
  labelText: { flexShrink: 1 },
  months: { flexShrink: 1, gap: 2 },
});
