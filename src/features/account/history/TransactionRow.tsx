/*
 * Shows one transaction as a pressable card: icon, channel and time on the left, state and signed
 * amount on the right. Pressing it passes the whole record to the bill's route, so the bill needs
 * no lookup by number. The sign comes from the same direction rule that the bill's rows use.
 */
import { StyleSheet } from 'react-native';
import { routePush } from '@/engine/navigation/navigationRef';
import { useLocalization } from '@/hooks';
import { Pressable, Text, VStack } from '@/kit';
import { KnownAmount } from '@/kit/display/KnownAmount';
import { TextTime } from '@/kit/display/TextTime';
import { cardSurface } from '@/kit/layout/cardSurface';
import { hasLeftAccount } from './billRows';
import { TransactionIcon } from './TransactionIcon';
import {
  channelLabel,
  isInTokens,
  ORDER_STATE,
  stateLook,
  type VaTransaction,
} from './transactions';

/** One movement on the account, which leads to its bill. */
export function TransactionRow({ item }: { item: VaTransaction }) {
  const { t } = useLocalization();
  const state = stateLook(item);
  const isHeld = item.orderState === ORDER_STATE.held;
  // Just states 2 and 8 show an amount. A failed or pending order shows its state alone, and a
  // held one has its amount in the secondary colour.
  const hasMoved = isHeld || item.orderState === ORDER_STATE.completed;

  return (
    <Pressable
      onPress={() => routePush('TessaryTransactionBill', { billDetail: item })}
      style={styles.row}
    >
      <TransactionIcon channel={item.transactionChannel} />
      <VStack style={styles.left}>
        <Text variant="body-md">{t(channelLabel(item.transactionChannel))}</Text>
        <TextTime
          value={item.transactionDate}
          format="DD MMM HH:mm:ss"
          variant="body-sm"
          color="text-sec"
        />
      </VStack>
      <VStack style={styles.right}>
        <Text variant="body-sm" color={state?.color}>
          {t(state?.label)}
        </Text>
        {hasMoved && (
          <KnownAmount
            value={bookedAmount(item)}
            signBit
            variant="subtitle-sm"
            color={isHeld ? 'text-sec' : 'text-default'}
          />
        )}
      </VStack>
    </Pressable>
  );
}

/** What the account gained or lost: of tokens only what they were worth says that. */
export function bookedAmount(item: VaTransaction): number | undefined {
  const { amount, creditedAmount } = item;
  // Leaving money turns negative: 42 becomes -42. The check before the minus keeps an unknown
  // amount undefined instead of NaN, and 0 from becoming -0.
  if (hasLeftAccount(item)) return amount && -amount;
  // For tokens a credited amount of 0 or none falls through to `amount`; other channels skip
  // creditedAmount altogether.
  return (isInTokens(item) && creditedAmount) || amount;
}

const styles = StyleSheet.create({
  row: {
    ...cardSurface,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
  },
  left: { flex: 1, gap: 2 },
  right: { alignItems: 'flex-end', gap: 2 },
});
