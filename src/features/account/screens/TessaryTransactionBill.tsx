/*
 * Shows one movement from the route's params without loading anything. The headline gives its
 * title, signed amount and charges; below it come the current state and the rows that billRows
 * picks for this movement. What applies to a movement is decided by the helpers of the history,
 * and the code here turns their message keys and values into text.
 */
import { StyleSheet } from 'react-native';
import { amountNumber } from '@/engine/utilities/amounts';
import { useLocalization } from '@/hooks';
import { Box, Container, Divider, ListItem, Notification, Text } from '@/kit';
import { AmountItem } from '@/kit/display/AmountItem';
import { KnownAmount } from '@/kit/display/KnownAmount';
import { TimeItem } from '@/kit/display/TimeItem';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { LimitText } from '../components/LimitText';
import {
  type BillRow,
  billChannelLabel,
  billDirection,
  billRows,
  hasLeftAccount,
} from '../history/billRows';
import { isInTokens, ORDER_STATE, stateLook, type VaTransaction } from '../history/transactions';

/** The currency of amounts that have none, which are shown as they come. */
const TOKENS = 'DIG';

/** Everything there is to know of one movement on the account. */
export function TessaryTransactionBill({ route }: RouteScreenProps<'TessaryTransactionBill'>) {
  const { t } = useLocalization();
  // Without a bill in the params the page is still drawn, from an empty movement; the helpers must
  // therefore accept one with no fields.
  const transaction = route.params?.billDetail ?? {};
  const state = stateLook(transaction);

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
          <Fact key={row.label} row={row} />
        ))}
      </Box>
    </Container>
  );
}

/**
 * A row carries one of three things, told apart by which key it has: a time to format, a text
 * shown as it is, or a message key to translate. A new kind of row needs its own test before the
 * last case, which takes everything else for a message.
 */
function Fact({ row }: { row: BillRow }) {
  const { t } = useLocalization();
  const label = t(row.label);
  if ('time' in row) return <TimeItem label={label} value={row.time} showTime />;
  return <ListItem label={label} value={'text' in row ? row.text : t(row.message)} />;
}

function Headline({ transaction }: { transaction: VaTransaction }) {
  const { t } = useLocalization();
  const { feeAmount, creditedAmount } = transaction;
  // The amount is taken as a number here and gets its sign below: 52 is shown as -52 if the money
  // has left the account.
  const amount = amountNumber(transaction.amount);
  // A held movement is shown in grey, with a notice about the limit under it.
  const isHeld = transaction.orderState === ORDER_STATE.held;
  // Channel and direction may each be undefined; they are dropped before joining, so that a single
  // part leaves no stray space.
  const title = [billChannelLabel(transaction), billDirection(transaction)]
    .filter((key) => key !== undefined)
    .map((key) => t(key))
    .join(' ');

  return (
    <Box card style={styles.headline}>
      <Text variant="subtitle-md" textAlign="center">
        {title}
      </Text>
      <KnownAmount
        value={hasLeftAccount(transaction) ? -amount : amount}
        currency={isInTokens(transaction) ? TOKENS : undefined}
        signBit
        variant="heading-xxl"
        color={isHeld ? 'text-sec' : 'text-default'}
      />
      {isHeld && <Notification type="warning" message={<LimitText variant="body-md" />} />}
      <AmountRow label={t('virtual_transactions_service_charge')} value={feeAmount} />
      <AmountRow label={t('bill_detail__posted1')} value={creditedAmount} />
    </Box>
  );
}

/**
 * A charge of 0 is left out just like an absent one, and its divider goes with it, so no line is
 * left hanging under the amount.
 */
function AmountRow({ label, value }: { label: string; value: number | undefined }) {
  if (!value) return null;
  return (
    <>
      <Divider />
      <AmountItem label={label} value={value} isCompact />
    </>
  );
}

const styles = StyleSheet.create({
  page: { gap: 12, paddingVertical: 16 },
  headline: { alignItems: 'center', gap: 12, paddingVertical: 20 },
  facts: { paddingVertical: 8 },
});
