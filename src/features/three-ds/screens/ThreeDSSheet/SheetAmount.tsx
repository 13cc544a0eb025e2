/*
 * Shows the merchant's name and the amount of a payment, centred under the sheet's title. It draws
 * only what the detail holds and keeps no state.
 */
import { StyleSheet } from 'react-native';
import type { ChallengeDetail } from '@/engine/store/records/challengeRecords';
import { useLocalization } from '@/hooks';
import { Text, VStack } from '@/kit';
import { KnownAmount } from '@/kit/display/KnownAmount';

/** Who is to be paid, and how much. */
export function SheetAmount({ detail }: { detail: ChallengeDetail }) {
  const { t } = useLocalization();
  return (
    <VStack style={styles.block}>
      <Text variant="body-md" color="text-sec" textAlign="center">
        {t('threeds_sheet_title')}
      </Text>
      <Text variant="subtitle-md" numberOfLines={1} textAlign="center" style={styles.merchant}>
        {detail.merchantName}
      </Text>
      <KnownAmount
        value={detail.amount}
        currency={detail.currency ?? undefined}
        variant="heading-xxxl"
      />
    </VStack>
  );
}

/**
 * Centred children are as wide as their content, so the limit on merchant holds a long name within
 * the block, where its single line is cut off.
 */
const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: 8, paddingVertical: 24 },
  merchant: { maxWidth: '100%' },
});
