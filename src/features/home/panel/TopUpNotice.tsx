/*
 * Draws a one-line callout with a small pointer below it, naming the symbol of the card's
 * currency. It holds no state and lets touches through, so what lies under it can still be tapped.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { radius } from '@/design/spacing';
import { type CreditCardRecord, currencyOf } from '@/engine/store/records/cardRecords';
import { useLocalization } from '@/hooks';
import { Text } from '@/kit';
import { getCurrencySymbol } from '@/kit/display/currencyObj';

export function TopUpNotice({ card }: { card: CreditCardRecord }) {
  const { t } = useLocalization();
  return (
    <View style={styles.callout}>
      <Text variant="caption-sm-500" color="text-default" numberOfLines={1}>
        {t('home_pirel_need100', { currency: getCurrencySymbol(currencyOf(card)) })}
      </Text>
      <View style={styles.caret} />
    </View>
  );
}

/**
 * The caret is a 6 by 6 square turned by 45 degrees and set 3 below the edge, so only its lower
 * half shows as a tip. It has to share the callout's colour.
 */
const styles = StyleSheet.create({
  callout: {
    position: 'absolute',
    top: 0,
    right: 0,
    paddingHorizontal: 8,
    paddingVertical: 1,
    borderRadius: radius.xxxs,
    backgroundColor: colors.background.accentSubdued,
    pointerEvents: 'none',
  },
  caret: {
    position: 'absolute',
    right: 24,
    bottom: -3,
    width: 6,
    height: 6,
    backgroundColor: colors.background.accentSubdued,
    transform: [{ rotate: '45deg' }],
  },
});
