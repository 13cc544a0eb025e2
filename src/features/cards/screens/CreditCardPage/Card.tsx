/*
 * Draws one card as a tile: a pressable summary with the used credit, and below it the buttons for
 * what is still open, activation or the order of a physical card. A press on the summary goes to
 * the parent through `onClick`, while the buttons work through their own hooks without telling the
 * parent. A locked card is marked in the header and has its buttons disabled, but its summary can
 * still be pressed.
 */
import { StyleSheet } from 'react-native';
import { ACTIVATE_FLAG, isWaiting } from '@/engine/configuration/cardActivation';
import { isCardLocked } from '@/engine/configuration/cardBlockFlag';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { useLocalization } from '@/hooks';
import { Box, Button, HStack, Text } from '@/kit';
import { KnownAmount } from '@/kit/display/KnownAmount';
import { TextTime } from '@/kit/display/TextTime';
import { DimmingPressable } from '@/kit/layout/DimmingPressable';
import { ACTIVATE_TYPE } from '@/services/requests/activateCard';
import { CardListHeader } from '../../offers/CardListHeader';
import { useCardOperation } from '../../offers/useCardOperation';
import { useIsPhysicalCardOffered, usePhysicalCardOrder } from '../../offers/usePhysicalCardOrder';

type CardProps = {
  cardInfo: CreditCardRecord | undefined;
  onClick: (card: CreditCardRecord) => void;
  /**
   * Adds the payment due date under the used credit; without it the date is left out.
   */
  showDueDate?: boolean;
};

/** One card of the list, with what it still waits for. */
export function Card({ cardInfo, ...props }: CardProps) {
  // Handing on only a real record means that the hooks further down, such as
  // `useCardOperation(card)`, never run without a card.
  return cardInfo ? <Tile card={cardInfo} {...props} /> : null;
}

type TileProps = Omit<CardProps, 'cardInfo'> & { card: CreditCardRecord };

function Tile({ card, onClick, showDueDate = false }: TileProps) {
  const { t } = useLocalization();
  // The buttons are siblings of the pressable area, not children of it, so pressing one doesn't
  // also open the card.
  return (
    <Box card style={styles.card}>
      <DimmingPressable accessibilityRole="link" onPress={() => onClick(card)}>
        <CardListHeader card={card} blocked={isCardLocked(card.cardBlockFlag)}>
          <HStack style={styles.line}>
            <Text variant="body-sm" color="text-sec">
              {t('card_credit_amount_used')}
            </Text>
            <KnownAmount
              value={card.usedLimit}
              currency={card.currency}
              variant="subtitle-sm"
              fontWeight="600"
            />
          </HStack>
          {showDueDate && (
            <HStack style={styles.dueDate}>
              <Text variant="body-sm" color="text-sec">
                {t('statement_date') + t('common_label_sep')}
              </Text>
              <TextTime value={card.paymentDueDate} variant="body-sm" color="text-sec" />
            </HStack>
          )}
        </CardListHeader>
      </DimmingPressable>
      <Activation card={card} />
      <PhysicalCardOrder card={card} />
    </Box>
  );
}

/**
 * A card can wait for both activations at once. The two buttons share one `activate` and differ
 * only in the type they pass to it.
 */
function Activation({ card }: { card: CreditCardRecord }) {
  const { t } = useLocalization();
  const { activate, codeSheet } = useCardOperation(card);
  const isVirtualWaiting = isWaiting(card, 'virtualActivateFlag');
  const isPhysicalWaiting = isWaiting(card, 'physicalActivateFlag');
  const isLocked = isCardLocked(card.cardBlockFlag);
  // Two buttons of 46% and a gap of 3% make 95%, so both fit in one row; a single button takes the
  // whole width.
  const width = isVirtualWaiting && isPhysicalWaiting ? styles.half : styles.whole;

  // The sheet stands outside the condition on the flags, so it stays mounted when new card data
  // takes the buttons away.
  return (
    <>
      {(isVirtualWaiting || isPhysicalWaiting) && (
        <HStack style={styles.buttons}>
          {isVirtualWaiting && (
            <Button
              variant="secondary"
              disabled={isLocked}
              onPress={() => activate(ACTIVATE_TYPE.virtual)}
              style={width}
            >
              {t('card_activate_virtual_card')}
            </Button>
          )}
          {isPhysicalWaiting && (
            <Button
              variant="primary"
              disabled={isLocked}
              onPress={() => activate(ACTIVATE_TYPE.physical)}
              style={width}
            >
              {t('card_activate_physical_card')}
            </Button>
          )}
        </HStack>
      )}
      {codeSheet}
    </>
  );
}

function PhysicalCardOrder({ card }: { card: CreditCardRecord }) {
  const { t } = useLocalization();
  const { isBusy, submit: order } = usePhysicalCardOrder();
  const isOffered = useIsPhysicalCardOffered(card);
  // Being offered isn't enough: the virtual card has to be active first. The return comes after
  // the hooks because React needs them to run in the same order on each render.
  if (!isOffered || card.virtualActivateFlag !== ACTIVATE_FLAG.ACTIVE) return null;
  return (
    <Button
      variant="primary"
      widthFull
      disabled={isCardLocked(card.cardBlockFlag)}
      loading={isBusy}
      onPress={() => void order(card)}
    >
      {t('apply_physical_card')}
    </Button>
  );
}

const styles = StyleSheet.create({
  card: { gap: 16, paddingVertical: 16 },
  line: { flexWrap: 'wrap', alignItems: 'center', columnGap: 4 },
  // Its label ends with the gap.
  dueDate: { flexWrap: 'wrap', alignItems: 'center' },
  buttons: { columnGap: '3%', justifyContent: 'center' },
  half: { width: '46%', paddingHorizontal: 4 },
  whole: { width: '100%' },
});
