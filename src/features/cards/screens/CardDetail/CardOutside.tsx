/*
 * Shows a single row that leads to card management, and nothing for a card that isn't issued or
 * whose cycleDay is still undefined.
 */
import { StyleSheet, View } from 'react-native';
import { routeNavigate } from '@/engine/navigation/navigationRef';
import { type CreditCardRecord, isIssued } from '@/engine/store/records/cardRecords';
import { useLocalization } from '@/hooks';
import { RowCard } from '@/kit/display/RowCard';

/** The way to blocking, limits and everything else about a card. */
export function CardOutside({ card }: { card: CreditCardRecord }) {
  const { t } = useLocalization();
  // The same cycleDay test keeps CardLine on its placeholder, so this row appears together with
  // the real figures.
  if (card.cycleDay === undefined || !isIssued(card)) return null;
  return (
    <View style={styles.block}>
      <RowCard
        rows={[{ label: t('card_management'), onPress: () => routeNavigate('CardManagement') }]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { paddingHorizontal: 16, paddingTop: 12 },
});
