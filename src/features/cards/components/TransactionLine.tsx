import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { ColorToken } from '@/design/colors';
import { radius } from '@/design/spacing';
import type { StatementTransactionRecord } from '@/engine/store/records/cardRecords';
import { merchantNameProcessor } from '@/engine/utilities/merchantNameProcessor';
import { useLocalization } from '@/hooks';
import { HStack, Pressable, Text, View } from '@/kit';
import { KnownAmount } from '@/kit/display/KnownAmount';
import { type Money, negated } from '../statementRules';

type TransactionLineProps = {
  line: StatementTransactionRecord;
  money: Money;
  /** Money that came back: it shows below zero and in green. */
  isCredit: boolean;
  cardNo: string | undefined;
  /** At the top left. */
  place?: string;
  merchantColor?: ColorToken;
  /** How many lines a long text may take. */
  maxLines: number;
  /** At the bottom right. */
  note: ReactNode;
  onPress: () => void;
};

/** One payment in a list of many. */
export function TransactionLine({
  line,
  money,
  isCredit,
  cardNo = '',
  place = '',
  merchantColor = 'text-default',
  maxLines,
  note,
  onPress,
}: TransactionLineProps) {
  const { t } = useLocalization();
  return (
    <Pressable onPress={onPress} style={styles.card}>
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
