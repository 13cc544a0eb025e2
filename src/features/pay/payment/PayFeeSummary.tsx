import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { useAppConfig } from '@/engine/configuration/useAppConfig';
import { useLocalization } from '@/hooks';
import { HStack, InfoHollowIcon, Pressable, Spinner, Text, useDialog, VStack } from '@/kit';
import { getCurrencyAmount } from '@/kit/display/currencyObj';
import { TextAmount } from '@/kit/display/TextAmount';
import type { QRData } from '../offers/qrData';
import type { PayFlow } from './usePayFlow';

type PayFeeSummaryProps = Pick<PayFlow, 'loadingFee' | 'fee' | 'methodSelect' | 'isUpi'> & {
  QRData: QRData;
};

/** What comes on top of the amount, and how an order is paid in instalments. */
export function PayFeeSummary(props: PayFeeSummaryProps) {
  const { loadingFee, fee, methodSelect, isUpi, QRData } = props;
  const { t } = useLocalization();
  const amountProps = { variant: 'subtitle-sm', currency: methodSelect?.currency, isUpi } as const;

  return (
    <VStack style={styles.column}>
      {loadingFee && <Spinner />}
      {fee && (
        <>
          <Row label={t('remitto_cash_fee')}>
            <TextAmount {...amountProps} value={fee.feeAmount} />
          </Row>
          <Row label={t('pay_total_amount')}>
            <TextAmount {...amountProps} value={fee.totalAmount} />
          </Row>
        </>
      )}
      {QRData.installmentPeriod ? <InstalmentPlan {...QRData} /> : null}
    </VStack>
  );
}

function InstalmentPlan({ installmentPeriod = 0, installmentDetail = {}, currency = '' }: QRData) {
  const { t } = useLocalization();
  const { showDialog } = useDialog();
  const settlementFee = useAppConfig((config) =>
    currency === 'SGD' ? config.qrcSGDQuota : config.qrcUSDQuota,
  );
  const explain = () =>
    showDialog({
      content: t('Partivo_installment_period_amount_tip', { amount: settlementFee }),
      hideCancelText: true,
    });

  return (
    <>
      <Row label={t('Partivo_installment_period')}>
        <Text variant="subtitle-sm">{`${installmentPeriod} ${t('Partivo_months')}`}</Text>
      </Row>
      <Row
        label={t('Partivo_installment_period_amount')}
        icon={
          <Pressable
            accessibilityLabel={t('Partivo_installment_period_amount')}
            hitSlop={8}
            onPress={explain}
          >
            <InfoHollowIcon width={16} color="icon-secondary" />
          </Pressable>
        }
      >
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
      </Row>
    </>
  );
}

type RowProps = { label: string; icon?: ReactNode; children: ReactNode };

function Row({ label, icon, children }: RowProps) {
  return (
    <HStack style={styles.row}>
      <HStack style={styles.label}>
        <Text variant="body-sm" color="text-sec" style={styles.labelText}>
          {label}
        </Text>
        {icon}
      </HStack>
      {children}
    </HStack>
  );
}

const styles = StyleSheet.create({
  column: { gap: 8 },
  row: { alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  label: { flexShrink: 1, alignItems: 'center', gap: 4 },
  labelText: { flexShrink: 1 },
  months: { flexShrink: 1, gap: 2 },
});
