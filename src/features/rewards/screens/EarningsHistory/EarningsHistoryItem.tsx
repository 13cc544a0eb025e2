/*
 * Draws one posting of the earnings history as a pressable card with title and date on the left
 * and its amount on the right. The co-brand flag picks one of two sets of text and spacing props,
 * while the posting itself decides how the amount is written: as money in the card's currency or
 * as a plain count. Carbon offsets carry an extra state below the amount.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocalization } from '@/hooks';
import { HStack, Pressable, Text } from '@/kit';
import { KnownAmount } from '@/kit/display/KnownAmount';
import { TextTime } from '@/kit/display/TextTime';
import { cardSurface } from '@/kit/layout/cardSurface';
import type { RewardPosting } from '../../api';
import { CarbonEmissions } from '../../components/CarbonEmissions';
import { isMoney, POST_TYPE, postedAmount, writeCount } from './postings';

/**
 * Both looks need the same keys, since the row spreads them without checking; that is why the
 * standard one has an empty amount and undefined texts. The const assertion keeps the values as
 * literals, which the text props can be checked against.
 */
const looks = {
  standard: {
    title: { variant: 'heading-xxs' },
    date: { format: 'll', color: 'text-sec' },
    amount: {},
    card: { marginTop: 8, marginHorizontal: 8 },
    texts: undefined,
  },
  cobrand: {
    title: { variant: 'subtitle-sm', color: 'text-default' },
    date: { format: 'YYYY-MM-DD', color: 'text-ter', fontWeight: '400', lineHeight: 16 },
    amount: { color: 'text-default', fontSize: 18, fontWeight: '600', lineHeight: 28 },
    card: { marginTop: 10, marginHorizontal: 16 },
    texts: { gap: 2 },
  },
} as const;

type EarningsHistoryItemProps = {
  posting: RewardPosting;
  /** Of the card's rewards. */
  currency: string | undefined;
  /**
   * Changes the look only; whether the amount is money is read from the posting.
   */
  isKestra: boolean;
  /**
   * Hands back the whole posting, from which the list chooses the dialog.
   */
  onOpen: (posting: RewardPosting) => void;
};

/** One posting. It is drawn again only when it changes, however long the list grows. */
export const EarningsHistoryItem = memo(function EarningsHistoryItem({
  posting,
  currency,
  isKestra,
  onOpen,
}: EarningsHistoryItemProps) {
  // Also supplies the title of a posting without one; an empty string counts as missing there.
  const { t } = useLocalization();
  const look = looks[isKestra ? 'cobrand' : 'standard'];
  // CARBON keeps the standard amount style even in the co-brand look, and is the one programme
  // that can show an offset state.
  const programme = posting.loyaltyProjectId;
  const amount = postedAmount(posting);

  return (
    <Pressable onPress={() => onOpen(posting)} style={[styles.card, look.card]}>
      <HStack style={styles.row}>
        <View style={[styles.texts, look.texts]}>
          <Text {...look.title}>{posting.title || t('Earnings_history_no_title')}</Text>
          <TextTime value={posting.postDate} {...look.date} />
        </View>
        <View style={styles.figures}>
          {isMoney(posting) ? (
            <KnownAmount
              value={amount}
              currency={currency}
              negSignBefore
              {...(programme !== 'CARBON' && look.amount)}
            />
          ) : (
            <Text variant="heading-sm">{writeCount(amount)}</Text>
          )}
          {programme === 'CARBON' && posting.postType === POST_TYPE.offset && (
            <OffsetState posting={posting} />
          )}
        </View>
      </HStack>
    </Pressable>
  );
});

/**
 * The two parts are independent, so a posting may show both, one or neither. Waiting is marked by
 * the string '1', and an empty awaitLabel falls back to the translated text. Emissions are
 * compared with undefined so that a value of 0 is still shown.
 */
function OffsetState({ posting: { isAwait, awaitLabel, kgCo2e } }: { posting: RewardPosting }) {
  const { t } = useLocalization();
  return (
    <>
      {isAwait === '1' && (
        <Text color="#FF8E40">{awaitLabel || t('Earnings_history_await_conversion')}</Text>
      )}
      {kgCo2e !== undefined && (
        <CarbonEmissions value={kgCo2e} size="md" color="text-success" valueWeight="normal" />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  card: { ...cardSurface, padding: 16 },
  row: { alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  texts: { flex: 1 },
  figures: { alignItems: 'flex-end' },
});
