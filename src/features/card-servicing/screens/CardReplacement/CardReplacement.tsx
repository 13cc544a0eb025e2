/*
 * Shows where the new card is sent and what it costs, then takes the customer through the order.
 * The button first settles any earlier order in doubt, then opens a dialog; its confirmation sets
 * the flag that starts the code sheet, and the code goes out with the order. Both a finished order
 * and an earlier one found to be done end in the same way out, which refreshes the cards and puts
 * the Credit screen in place of this one.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { replaceScreen } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { OfSelectedCard } from '@/features/cards/offers/OfSelectedCard';
import { OTPInputCard } from '@/forms/codeSheet/OTPInputCard';
import { useLocalization, useRefreshOperations, useRenewedCard, useSubmit } from '@/hooks';
import { Container, Text, useDialog, VStack } from '@/kit';
import { FooterButton } from '@/kit/layout/FooterButton';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { markCardsChanged } from '@/services/shared-data/cardFigures';
import { InfoBlock } from '../../components/InfoBlock';
import { MailingBlock } from '../../components/MailingBlock';
import { MailingNotice } from '../../components/MailingNotice';
import { useFeeSymbol } from '../../useFeeSymbol';
import { useMailing } from '../../useMailing';
import { writeAddress, writeFee } from './replacementRules';
import { useReplacementOrder } from './useReplacementOrder';

/** Confirms where the new card goes, and orders it with a code by text message. */
export function CardReplacement(props: RouteScreenProps<'CardReplacement'>) {
  return <OfSelectedCard>{(card) => <Confirmation {...props} card={card} />}</OfSelectedCard>;
}

type ConfirmationProps = RouteScreenProps<'CardReplacement'> & { card: CreditCardRecord };

/**
 * replace resolves after a refusal or a lost answer too, having told the customer, so the sheet
 * goes on to leave in those cases as well. The page isn't kept open for a second try with the same
 * code.
 */
function Confirmation({ route, card }: ConfirmationProps) {
  const { reCardFee, cardReplayRes } = route.params;
  const { t } = useLocalization();
  const refreshCards = useCardsRefresh(card);
  const { tellEarlier, replace } = useReplacementOrder(card);
  const symbol = useFeeSymbol(card);
  // Set by the dialog and handed to the sheet together with its setter. While it is true the
  // button shows as loading, so the flow can't be started twice.
  const [isSendingCode, setSendingCode] = useState(false);
  const askToConfirm = useConfirmation(card, () => setSendingCode(true));
  const { mailing, canBeMailed } = useMailing(card.cardNo);

  const leave = () => {
    // The fee is charged to the card.
    markCardsChanged();
    // Not awaited, so that a slow list doesn't hold the customer here; the catch keeps a failed
    // refresh from becoming an unhandled rejection.
    refreshCards().catch(() => {});
    replaceScreen(route.key, 'Credit');
  };

  // With the outcome 'unknown' neither branch runs: tellEarlier has shown its message, the page
  // stays, and another press looks again. Asking for confirmation in that case could lead to a
  // second replacement and a second fee.
  const { isBusy, submit: confirm } = useSubmit(async () => {
    const earlier = await tellEarlier();
    if (earlier === 'done') leave();
    if (earlier === 'notDone') askToConfirm();
  });

  return (
    <Container
      scroll
      contentContainerStyle={styles.page}
      footer={
        <FooterButton loading={isBusy || isSendingCode} disabled={!canBeMailed} onPress={confirm}>
          {t('card_change_btn')}
        </FooterButton>
      }
    >
      <MailingNotice canBeMailed={canBeMailed} />
      <MailingBlock load={mailing} writeAddress={writeAddress} />
      <InfoBlock title={t('card_change_send_title')}>
        <Text color="text-sec">{t('card_change_send_tip')}</Text>
      </InfoBlock>
      <InfoBlock title={t('card_change_fee_title')} value={writeFee(symbol, reCardFee)}>
        <VStack style={styles.lines}>
          <Text color="text-sec">{`${t('card_change_fee_tip1')} ${writeFee(symbol, reCardFee)}`}</Text>
          <Text variant="body-sm" color="text-sec">
            {t('card_change_fee_tip2')}
          </Text>
        </VStack>
      </InfoBlock>
      <Text variant="body-sm" color="text-sec">
        {t('card_change_tip_title')}
        {t('card_change_tip_tip1')}
      </Text>
      <OTPInputCard
        cardNo={card.cardNo}
        startOTP={isSendingCode}
        setStartOTP={setSendingCode}
        notAutoSubmit
        submitHandle={(otp, otpSessionId) =>
          replace({ reasonCode: cardReplayRes, otp, otpSessionId })
        }
        onOk={leave}
      />
    </Container>
  );
}

/** Loads the cards again. The page of this one, which lies below, takes over its new number. */
function useCardsRefresh({ customerCardInfoId }: CreditCardRecord): () => Promise<void> {
  // Looks the card up by customerCardInfoId because a replacement changes the card number.
  const { setCreditCardDetail } = useRefreshOperations();
  const renewCard = useRenewedCard();
  return async () => {
    const renewed = await renewCard(customerCardInfoId);
    // Read after the wait, not before: the customer may have opened another card meanwhile. If
    // card 7 is renewed while card 8 is selected, 8 stays. A card that isn't found leaves the
    // selection alone too.
    const { selCardDetail } = appStore.getState().creditCard;
    if (renewed && selCardDetail?.customerCardInfoId === customerCardInfoId) {
      await setCreditCardDetail(renewed);
    }
  };
}

/** Tells once more what can't be taken back. */
function useConfirmation({ dispalyCardNo2 }: CreditCardRecord, onOk: () => void): () => void {
  const { t } = useLocalization();
  const { showDialog } = useDialog();
  // Confirming orders nothing yet: onOk only starts the code sheet. The title is put together
  // around the card's display number, so the customer sees which card is meant.
  return () =>
    showDialog({
      title: t('card_change_dialog_title') + dispalyCardNo2 + t('card_change_dialog_title2'),
      content: (
        <VStack style={styles.lines}>
          <Text>{t('card_change_dialog_tip_title')}</Text>
          <Text color="text-sec">{t('card_change_dialog_tip1')}</Text>
          <Text color="text-sec">{t('card_change_dialog_tip2')}</Text>
          <Text color="text-sec">{t('card_change_dialog_tip3')}</Text>
          <Text color="text-sec">{t('card_change_dialog_tip4')}</Text>
        </VStack>
      ),
      confirmText: t('common_confirm'),
      onOk,
    });
}

const styles = StyleSheet.create({
  page: { gap: 12, paddingVertical: 16 },
  lines: { gap: 4 },
});
