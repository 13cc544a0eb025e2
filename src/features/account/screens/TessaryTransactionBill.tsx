import { StyleSheet } from 'react-native';
import { useLocalization } from '@/hooks';
import { Box, Container, Divider, HStack, ListItem, Notification, Text } from '@/kit';
import { TextAmount, type TextAmountProps } from '@/kit/display/TextAmount';
import { TextTime } from '@/kit/display/TextTime';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { LimitText } from '../components/LimitText';
import {
  type BillRow,
  billChannelLabel,
  billDirection,
  billRows,
  hasLeftAccount,
} from '../history/billRows';
import { isInTokens, ORDER_STATE, stateLook, type VaTransaction } from '../offers/transactions';

/** The currency of amounts that have none, which are shown as they come. */
const TOKENS = 'DIG';

/** Everything there is to know of one movement on the account. */
export function TessaryTransactionBill({ route }: RouteScreenProps<'TessaryTransactionBill'>) {
  const { t } = useLocalization();
  const transaction = route.params?.billDetail ?? {};
  const state = stateLook(transaction);

  const valueIn = (row: BillRow) => {
    if ('time' in row)
      return <TextTime value={row.time} showTime variant="subtitle-sm" textAlign="right" />;
    return 'text' in row ? row.text : t(row.message);
  };

  return (
    <Container scroll contentContainerStyle={styles.page}>
      <Headline transaction={transaction} />
      <Box card style={styles.facts}>
        <ListItem
          label={t('virtual_transactions_current_status')}
          value={
            <Text variant="subtitle-sm" color={state?.color}>
              {t(state?.label)}
            </Text>
          }
        />
        {billRows(transaction).map((row) => (
          <ListItem key={row.label} label={t(row.label)} value={valueIn(row)} />
        ))}
      </Box>
    </Container>
  );
}

function Headline({ transaction }: { transaction: VaTransaction }) {
  const { t } = useLocalization();
  const { amount = 0, feeAmount, creditedAmount } = transaction;
  const isHeld = transaction.orderState === ORDER_STATE.held;
  const title = [billChannelLabel(transaction), billDirection(transaction)]
    .filter((key) => key !== undefined)
    .map((key) => t(key))
    .join(' ');

  return (
    <Box card style={styles.headline}>
      <Text variant="subtitle-md" textAlign="center">
        {title}
      </Text>
      <TextAmount
        value={hasLeftAccount(transaction) ? -amount : amount}
        currency={isInTokens(transaction) ? TOKENS : undefined}
        signBit
        variant="heading-xxl"
        color={isHeld ? 'text-sec' : 'text-default'}
      />
      {isHeld && (
        <Notification
          type="warning"
          message={<LimitText variant="body-md" color="text-warning" />}
        />
      )}
      <AmountRow label={t('virtual_transactions_service_charge')} value={feeAmount} />
      <AmountRow label={t('bill_detail__posted1')} value={creditedAmount} />
    </Box>
  );
}

function AmountRow({ label, value }: { label: string; value: TextAmountProps['value'] }) {
  if (!value) return null;
  return (
    <>
      <Divider />
      <HStack style={styles.amount}>
        <Text variant="body-md" color="text-sec">
          {label}
        </Text>
        <TextAmount value={value} variant="body-md" color="text-sec" fontWeight="400" />
      </HStack>
    </>
  );
}

const styles = StyleSheet.create({
  page: { gap: 12, paddingVertical: 16 },
  headline: { alignItems: 'center', gap: 12, paddingVertical: 20 },
  facts: { paddingVertical: 8 },
  amount: { alignSelf: 'stretch', justifyContent: 'space-between' },
});
