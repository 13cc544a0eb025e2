/*
 * Lists what stands on a card as rows, with the expiry date and security code only as asterisks.
 * The number, expiry and code rows share one set of props, so a press on any of them sets the same
 * state, which opens CardInfoShow; its cancel callback clears that state again. The block status
 * comes from the parent as a number and decides both whether those rows can be pressed and which
 * state text appears.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { isActivated } from '@/engine/configuration/cardActivation';
import { CARD_BLOCK_FLAG } from '@/engine/configuration/cardBlockFlag';
import { isHarbrookProductCode } from '@/engine/configuration/productFlags';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { CardInfoShow } from '@/features/cards/offers/CardInfoShow';
import { useLocalization } from '@/hooks';
import { ListItem, Text, VStack } from '@/kit';

/** The card has an expiry date and a security code to show. */
const WITH_DETAILS = 1;

type CardDetailsProps = { card: CreditCardRecord; status: number };

/** What stands on the card: the secret part is shown after a code by text message. */
export function CardDetails({ card, status }: CardDetailsProps) {
  const { t } = useLocalization();
  const [isRevealing, setRevealing] = useState(false);
  const isHarbrook = isHarbrookProductCode(card.cardProductNo);
  // Any status but NORMAL disables these rows, so the secret part can't be asked for from here
  // while the card is blocked.
  const revealing = {
    size: 12,
    trailing: 'chevron',
    disabled: status !== CARD_BLOCK_FLAG.NORMAL,
    onPress: () => setRevealing(true),
  } as const;

  return (
    <VStack style={styles.rows}>
      {isHarbrook && (
        <ListItem size={12} label={t('card_holderName')} value={card.dispalyCardName} />
      )}
      <ListItem {...revealing} label={t('card_number')} value={card.dispalyCardNo2} />
      {card.productModel === WITH_DETAILS && (
        <>
          <ListItem {...revealing} label={t('card_expiryDate')} value="***" />
          <ListItem {...revealing} label={t('card_cvv')} value="***" />
        </>
      )}
      {isHarbrook && (
        <ListItem
          size={12}
          label={t('card_status')}
          value={<CardState card={card} status={status} />}
        />
      )}
      <CardInfoShow show={isRevealing} cardNo={card.cardNo} onCancel={() => setRevealing(false)} />
    </VStack>
  );
}

function CardState({ card, status }: CardDetailsProps) {
  const { t } = useLocalization();
  // The block counts before the activation: a card that is blocked and not activated reads
  // card_frozen, not card_status_inactive.
  if (status === CARD_BLOCK_FLAG.NORMAL && isActivated(card)) {
    return (
      <Text variant="caption-md-500" color="text-link">
        {t('card_status_activated')}
      </Text>
    );
  }
  return (
    <Text variant="caption-md-500" color="text-sec">
      {t(status === CARD_BLOCK_FLAG.NORMAL ? 'card_status_inactive' : 'card_frozen')}
    </Text>
  );
}

const styles = StyleSheet.create({
  rows: { paddingHorizontal: 16, paddingVertical: 4 },
});
