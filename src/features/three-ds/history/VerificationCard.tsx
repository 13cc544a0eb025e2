/*
 * Draws one payment of the history as a card with merchant, time, state, amount, region and card
 * number. The state worked out from the item selects label and colour, and decides whether the
 * card can be acted on: only a pending one gets a countdown, a review button and a tap area around
 * it. Nothing here keeps time, so the countdown moves only when the parent renders with a new
 * `nowMs`.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { colors } from '@/design/colors';
import { radius } from '@/design/spacing';
import type { ChallengeDetail, RemainingAnchor } from '@/engine/store/records/challengeRecords';
import { useLocalization } from '@/hooks';
import { Box, Button, HStack, Text, VStack } from '@/kit';
import { KnownAmount } from '@/kit/display/KnownAmount';
import { TextTime } from '@/kit/display/TextTime';
import { DimmingPressable } from '@/kit/layout/DimmingPressable';
import { InfoRow } from '../components/InfoRow';
import { maskedCard } from '../components/maskedCard';
import { secondsLeft } from '../controller/remaining';
import { LIST_STATE_VIEW, listStateOf } from './listState';

type VerificationCardProps = {
  item: ChallengeDetail;
  /**
   * Together with `nowMs` this yields the seconds left; both are used only while the payment is
   * pending.
   */
  anchor: RemainingAnchor | null;
  nowMs: number;
  onReview: (challengeId: string) => void;
};

/** One online payment: how it stands, and the way to approve it while it waits. */
export function VerificationCard({ item, anchor, nowMs, onReview }: VerificationCardProps) {
  const { t } = useLocalization();
  const state = listStateOf(item);
  // `tone` is the end of a colour name: 'warning' becomes `text-warning` below. The label is a
  // fallback, used when the item's own status text is missing or empty.
  const { labelKey, tone } = LIST_STATE_VIEW[state];
  const { merchantName, createTime, currency, display, merchantCountry, cardLast4 } = item;
  // May be undefined, as the summary need not have such an entry. The row then falls back to the
  // merchant's country and at last to a dash; `||` makes an empty string fall through as well.
  const region = display.summary.find(({ key }) => key === 'region')?.value;
  // Shared by the button and the area around the card, so both open the same challenge.
  const review = () => onReview(item.challengeId);

  // Built once and then returned bare or wrapped, so that pending and ended payments look alike
  // apart from the footer. A null currency hides the symbol beside the amount.
  const card = (
    <Box card style={styles.card}>
      <VStack style={styles.heading}>
        <Text variant="subtitle-md" numberOfLines={1}>
          {merchantName}
        </Text>
        <TextTime value={createTime ?? undefined} format="YYYY-MM-DD HH:mm:ss" color="text-sec" />
      </VStack>
      <VStack style={styles.middle}>
        <Text variant="subtitle-sm" color={`text-${tone}`} textAlign="center">
          {display.statusText || t(labelKey)}
        </Text>
        <KnownAmount
          value={item.amount}
          currency={currency ?? undefined}
          currencySymbolHide={currency === null}
          fontWeight="700"
          fontSize={32}
        />
      </VStack>
      <VStack style={styles.facts}>
        <InfoRow label={t('threeds_label_region')} value={region || merchantCountry || '-'} />
        <InfoRow label={t('threeds_label_card')} value={maskedCard(cardLast4)} last />
      </VStack>
      {state === 'pending' && (
        <HStack style={styles.footer}>
          <Countdown seconds={secondsLeft(anchor, nowMs)} />
          <Button variant="primary" size="md" onPress={review}>
            {t('threeds_btn_review')}
          </Button>
        </HStack>
      )}
    </Box>
  );

  // An ended payment has nothing to review, so its card doesn't react to taps.
  if (state !== 'pending') return card;
  // Its button says what a tap anywhere on the card does.
  return (
    <DimmingPressable accessible={false} accessibilityRole={undefined} onPress={review}>
      {card}
    </DimmingPressable>
  );
}

/**
 * Splits the seconds into minutes and a rest: 125 gives 2 and 5. The rest isn't padded, so 65
 * reads as 1 and 5, not 05. The figures go into the translation as elements, which lets each
 * language place them freely while they keep their own colour.
 */
function Countdown({ seconds }: { seconds: number }) {
  const { t } = useLocalization();
  return (
    <Text variant="body-md" color="text-sec" style={styles.countdown}>
      {t('threeds_list_countdown', {
        min: <Figure>{Math.floor(seconds / 60)}</Figure>,
        sec: <Figure>{seconds % 60}</Figure>,
      })}
    </Text>
  );
}

/**
 * Digits of equal width keep the text from shifting as the seconds change.
 */
const Figure = ({ children }: { children: ReactNode }) => (
  <Text variant="body-md" color="text-warning" style={styles.figure}>
    {children}
  </Text>
);

/**
 * `countdown` takes the free width of the footer, which pushes the button to the far end.
 */
const styles = StyleSheet.create({
  card: { paddingVertical: 16, gap: 12 },
  heading: { gap: 4 },
  middle: { alignItems: 'center', gap: 4 },
  facts: {
    paddingHorizontal: 12,
    borderRadius: radius.xxs,
    backgroundColor: colors.background.default,
  },
  footer: { alignItems: 'center', gap: 12 },
  countdown: { flex: 1 },
  figure: { fontVariant: ['tabular-nums'] },
});
