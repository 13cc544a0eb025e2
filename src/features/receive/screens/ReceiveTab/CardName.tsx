/*
 * Writes a card as its product and the last four characters of its number, so ****1234 becomes
 * Gold(1234), with a mark behind it where vaBinding is set.
 */
import { StyleSheet } from 'react-native';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { HStack, TessaryMark, Text } from '@/kit';
/** A card by its product and the end of its number. */
export function CardName({ card }: { card: CreditCardRecord }) {
  // The second number steps in only where the first is undefined.
  const { cardProductName, dispalyCardNo = card.dispalyCardNo2, vaBinding } = card;
  return (
    <HStack style={styles.name}>
      <Text variant="subtitle-sm" numberOfLines={1} style={styles.shrinking}>
        {`${cardProductName}(${dispalyCardNo.slice(-4)})`}
      </Text>
      {vaBinding ? <TessaryMark width={20} /> : null}
    </HStack>
  );
}

const styles = StyleSheet.create({
  name: { alignItems: 'center', gap: 6 },
  shrinking: { flexShrink: 1 },
});
