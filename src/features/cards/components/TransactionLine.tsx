/*
 * Draws one payment of a list as a pressable card of three rows: place and card number, merchant
 * and amount, description and the caller's note. The amount comes from listedMoney and is negated
 * for a credit. A press puts the whole line in the store and then opens the BillDetail route, so
 * the line travels through the store and not through route parameters.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { ColorToken } from '@/design/colors';
import { radius } from '@/design/spacing';
import { routeNavigate } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import type { StatementTransactionRecord } from '@/engine/store/records/cardRecords';
import { creditCardSlice } from '@/engine/store/slices/creditCardSlice';
import { merchantNameProcessor } from '@/engine/utilities/merchantNameProcessor';
import { useLocalization } from '@/hooks';
import { HStack, Pressable, Text, View } from '@/kit';
import { KnownAmount } from '@/kit/display/KnownAmount';
import { listedMoney, negated } from '../statementRules';

type TransactionLineProps = {
  line: StatementTransactionRecord;
  /** Money that came back: it shows below zero and in green. */
  isCredit: boolean;
  /**
   * Only the last four characters are shown; without a number the label stands alone.
   */
  cardNo: string | undefined;
  /** At the top left. */
  place?: string;
  /**
   * Colours the merchant's name only; the amount takes its colour from isCredit.
   */
  merchantColor?: ColorToken;
  /** How many lines a long text may take. */
  maxLines: number;
  /** At the bottom right. */
  note: ReactNode;
};

/** One payment in a list of many, which opens all that is known of it. */
export function TransactionLine({
  line,
  isCredit,
  cardNo = '',
  place = '',
  merchantColor = 'text-default',
  maxLines,
  note,
}: TransactionLineProps) {
  const { t } = useLocalization();
  const money = listedMoney(line);
  return (
    <Pressable onPress={() => openTransaction(line)} style={styles.card}>
      <HStack style={styles.row}>
        <Text variant="body-sm" color="text-ter" numberOfLines={1} style={styles.left}>
          {place}
        </Text>
        <Text variant="body-sm" color="text-ter">
          {`${t('statement__card_no')} ${cardNo.slice(-4)}`}
        </Text>
      </HStack>
      <HStack style={styles.row}>
        <Text
          variant="subtitle-sm"
          color={merchantColor}
          numberOfLines={maxLines}
          style={styles.left}
        >
          {merchantNameProcessor(line.merchantName ?? '')}
        </Text>
        <View style={styles.amount}>
          <KnownAmount
            {...(isCredit ? negated(money) : money)}
            variant="subtitle-sm"
            fontWeight="600"
            color={isCredit ? 'text-success' : 'text-default'}
          />
        </View>
      </HStack>
      <HStack style={styles.row}>
        <Text variant="body-sm" color="text-link" numberOfLines={maxLines} style={styles.left}>
          {line.postingTransactionCodeDesc || '--'}
        </Text>
        {note}
      </HStack>
    </Pressable>
  );
}

/**
 * The line is dispatched before the navigation because the route gets no parameter: the store has
 * to hold the pressed line by the time the page opens.
 */
function openTransaction(line: StatementTransactionRecord): void {
  appStore.dispatch(creditCardSlice.actions.setBillDetail(line));
  routeNavigate('BillDetail');
}

/**
 * The left texts take the width that remains, while an amount is held to 150 so that a long one
 * can't squeeze the merchant's name out of its row.
 */
const styles = StyleSheet.create({
  card: {
    gap: 6,
    padding: 12,
    borderRadius: radius.xxs,
    backgroundColor: 'white',
  },
  row: { alignItems: 'flex-start', justifyContent: 'space-between', gap: 12 },
  left: { flex: 1 },
  amount: { maxWidth: 150, alignItems: 'flex-end' },
});
