/*
 * Draws a card of transactions that behave as radio buttons. The choice itself is held by the
 * parent: it hands `chosenId` down, each row compares its own id with it, and a press reports the
 * id back through `onChoose`.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Currency } from '@/engine/store/records/currency';
import { useLocalization } from '@/hooks';
import { Box, CheckboxMarker, Divider, HStack, Text, VStack } from '@/kit';
import { KnownAmount } from '@/kit/display/KnownAmount';
import { DimmingPressable } from '@/kit/layout/DimmingPressable';
import type { InstalmentCandidate } from '../api';
import { splitMerchant } from '../splitMerchant';

type CandidateCardProps = {
  candidates: readonly InstalmentCandidate[];
  currency: Currency | undefined;
  /**
   * Compared with `===`, so it must keep the type that the server sent: '7' would not mark the
   * transaction 7. While undefined, no row is marked.
   */
  chosenId: string | number | undefined;
  onChoose: (id: string | number) => void;
};

/** Transactions of one day, of which one may be chosen. */
export function CandidateCard({ candidates, currency, chosenId, onChoose }: CandidateCardProps) {
  return (
    <Box card style={styles.card}>
      {candidates.map((candidate, index) => (
        <Fragment key={candidate.originTransactionId}>
          {index > 0 && <Divider />}
          <Candidate
            candidate={candidate}
            currency={currency}
            isChosen={candidate.originTransactionId === chosenId}
            onPress={() => onChoose(candidate.originTransactionId)}
          />
        </Fragment>
      ))}
    </Box>
  );
}

type CandidateProps = Pick<CandidateCardProps, 'currency'> & {
  candidate: InstalmentCandidate;
  isChosen: boolean;
  onPress: () => void;
};

/**
 * The keys are written as numbers, but property names are strings, so the flags '1' and '2' find
 * their texts.
 */
const postStates = { 1: 'Partivo_pending', 2: 'Partivo_posted' } as const;

/**
 * One row: the city above, if the merchant's name yields one, then name and amount, then
 * description and posting state. A missing name, description or flag shows as "--", so the lines
 * keep their place.
 */
function Candidate({ candidate, currency, isChosen, onPress }: CandidateProps) {
  const { t } = useLocalization();
  const { merchantName, transactionDesc, postFlag, installAmount } = candidate;
  const { name, city } = splitMerchant(merchantName);
  return (
    <DimmingPressable
      accessibilityRole="radio"
      aria-checked={isChosen}
      onPress={onPress}
      style={styles.row}
    >
      {isChosen ? <CheckboxMarker selected sizePx={20} /> : <View style={styles.unchosen} />}
      <VStack style={styles.texts}>
        {city && (
          <Text variant="body-sm" color="text-sec">
            {city}
          </Text>
        )}
        <HStack style={styles.line}>
          <Text variant="subtitle-sm" style={styles.left}>
            {name || '--'}
          </Text>
          <KnownAmount value={installAmount} currency={currency} variant="subtitle-sm" />
        </HStack>
        <HStack style={styles.line}>
          <Text variant="body-sm" color="text-link" numberOfLines={2} style={styles.left}>
            {transactionDesc || '--'}
          </Text>
          <Text variant="body-sm" color="text-sec">
            {postFlag ? t(postStates[postFlag]) : '--'}
          </Text>
        </HStack>
      </VStack>
    </DimmingPressable>
  );
}

/**
 * The empty circle is 20 wide, as large as the marker that replaces it, so the texts don't move
 * when a row is chosen. Half of that as radius makes it round.
 */
const styles = StyleSheet.create({
  card: { paddingVertical: 4 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12 },
  unchosen: { width: 20, height: 20, borderWidth: 1, borderColor: '#909daa', borderRadius: 10 },
  texts: { flex: 1, gap: 4 },
  line: { gap: 12 },
  left: { flex: 1 },
});
