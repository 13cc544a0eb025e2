/*
 * Lets the customer pick why the selected card is to be replaced, and shows the fee for it. The
 * fee and the block flag are loaded side by side for the card's number: the flag only reaches the
 * card's head, while the fee is both shown and handed on. Nothing is ordered here. The chosen
 * reason and the fee travel to the next screen as its route params.
 */
import { Fragment, useState } from 'react';
import { StyleSheet } from 'react-native';
import { CARD_BLOCK_FLAG } from '@/engine/configuration/cardBlockFlag';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { OfSelectedCard } from '@/features/cards/offers/OfSelectedCard';
import { useLoad, useLocalization, useSubmit } from '@/hooks';
import { Box, Container, Divider, Radio, RadioGroup, Text } from '@/kit';
import { FooterButton } from '@/kit/layout/FooterButton';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { fetchCardBlock, fetchReplacementFee } from '../../api';
import { CardHead } from '../../components/CardHead';
import { useFeeSymbol } from '../../useFeeSymbol';
import { REPLACEMENT_REASONS, type ReplacementReason, writeFee } from './replacementRules';

/** Asks why a card is to be replaced, and tells what that costs. */
export function CardMagneticReplacement(props: RouteScreenProps<'CardMagneticReplacement'>) {
  return <OfSelectedCard>{(card) => <Reason {...props} card={card} />}</OfSelectedCard>;
}

type ReasonProps = RouteScreenProps<'CardMagneticReplacement'> & { card: CreditCardRecord };

/**
 * The footer button waits for a reason and for the end of the fee's loading, not for its success.
 * While the block flag is missing, the head shows the card as normal, so a failed load of it holds
 * nobody up.
 */
function Reason({ navigation, card }: ReasonProps) {
  const { t } = useLocalization();
  const symbol = useFeeSymbol(card);
  // Undefined until the customer chooses, so no reason is preselected.
  const [reason, setReason] = useState<ReplacementReason>();
  const { cardNo } = card;
  const fee = useLoad((post) => fetchReplacementFee(post, cardNo), { key: cardNo });
  const block = useLoad((post) => fetchCardBlock(post, cardNo), { key: cardNo });

  const { submit: goOn } = useSubmit(async () => {
    // The button is disabled without a reason already; the check also narrows the type for the
    // params below.
    if (!reason) return;
    // A fee that failed to load goes on as 0, which writeFee shows as "--" on the next screen; a
    // fee of 20 goes on as 20. This screen is replaced, so going back from the next one doesn't
    // lead here.
    navigation.replace('CardReplacement', { cardReplayRes: reason, reCardFee: fee.data ?? 0 });
  });

  return (
    <Container
      scroll
      contentContainerStyle={styles.page}
      footer={
        <FooterButton disabled={!reason || fee.isLoading} onPress={goOn}>
          {t('common_next')}
        </FooterButton>
      }
    >
      <CardHead cardInfo={card} cardStatus={block.data?.cardBlockFlag ?? CARD_BLOCK_FLAG.NORMAL}>
        <Text color="text-sec" textAlign="center" style={styles.number}>
          {card.dispalyCardNo2}
        </Text>
      </CardHead>
      <Text variant="subtitle-md">{t('card_change_reson')}</Text>
      <Box card style={styles.reasons}>
        <RadioGroup<ReplacementReason | undefined> value={reason} onChange={setReason}>
          {REPLACEMENT_REASONS.map((code, index) => (
            <Fragment key={code}>
              {index > 0 && <Divider />}
              <Radio value={code} hitSlop={0} style={styles.reason}>
                {t(`card_change_reson_${code}`)}
              </Radio>
            </Fragment>
          ))}
        </RadioGroup>
      </Box>
      <Text>
        {t('card_change_fee')} <Text variant="subtitle-sm">{writeFee(symbol, fee.data)}</Text>
      </Text>
      <Text variant="body-sm" color="text-sec">
        {t('card_change_tips')}
      </Text>
    </Container>
  );
}

const styles = StyleSheet.create({
  page: { gap: 16, paddingVertical: 16 },
  number: { paddingBottom: 12 },
  reasons: { paddingVertical: 4 },
  reason: { paddingVertical: 14 },
});
