/*
 * Shows one application as a card with its reference number, its numbered card names and its
 * state. Only an application in SUPPLEMENT_STATE can be pressed, and its state is underlined like
 * a link to show that. The card holds no state and leaves the navigation to onSupplement.
 */
import { StyleSheet } from 'react-native';
import { useLocalization } from '@/hooks';
import { Box, Divider, HStack, Pressable, Text } from '@/kit';
import type { CardApplication } from '../api';
import { SUPPLEMENT_STATE, stateKey } from '../applications';

type ApplicationCardProps = {
  application: CardApplication;
  /** Leads to the identity check that the application waits for. */
  onSupplement: () => void;
};

export function ApplicationCard({ application, onSupplement }: ApplicationCardProps) {
  const { t } = useLocalization();
  const { channelApplyNo, cardNames, channelApplyState } = application;
  // Decides the link look and the pressability together, so that the two can't disagree.
  const isWaiting = channelApplyState === SUPPLEMENT_STATE;

  // Built once and wrapped below if needed. Names are numbered from 1, so the first reads "1. "
  // and the name.
  const card = (
    <Box card style={styles.card}>
      <Text variant="body-sm" color="text-sec">
        {t('common_reference_number') + t('common_label_sep') + channelApplyNo}
      </Text>
      {cardNames?.map((name, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the number is part of the line
        <Text key={index} variant="subtitle-sm">{`${index + 1}. ${name}`}</Text>
      ))}
      <Divider />
      <HStack style={styles.state}>
        <Text variant="body-md">{t('common_current_status')}</Text>
        <Text
          variant="body-md"
          color={isWaiting ? 'text-link' : 'text-sec'}
          textDecorationLine={isWaiting ? 'underline' : 'none'}
          textAlign="right"
          style={styles.stateText}
        >
          {t(stateKey(channelApplyState))}
        </Text>
      </HStack>
    </Box>
  );
  // Without the wrapper, the card takes no presses at all.
  return isWaiting ? <Pressable onPress={onSupplement}>{card}</Pressable> : card;
}

const styles = StyleSheet.create({
  card: { gap: 8, paddingVertical: 16 },
  state: { justifyContent: 'space-between', gap: 16 },
  stateText: { flex: 1 },
});
