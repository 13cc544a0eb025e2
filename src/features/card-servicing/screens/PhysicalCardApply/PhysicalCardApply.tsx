/*
 * Shows where a physical card will be mailed and what it costs, and has the order confirmed. The
 * route brings the card, the fee and whether the mailing check is already settled; the address is
 * loaded here by card number. The button hands over to the issuing hook, which calls back when the
 * order stands, and then the screen is left with a toast.
 */
import { StyleSheet } from 'react-native';
import { leaveScreen } from '@/engine/navigation/navigationRef';
import { useLocalization } from '@/hooks';
import { Container, Text, useToast, VStack } from '@/kit';
import { FooterButton } from '@/kit/layout/FooterButton';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import type { MailingAddressRecord } from '@/services/requests/mailingAddress';
import { InfoBlock } from '../../components/InfoBlock';
import { MailingBlock } from '../../components/MailingBlock';
import { MailingNotice } from '../../components/MailingNotice';
import { useFeeSymbol } from '../../useFeeSymbol';
import { useMailing } from '../../useMailing';
import { usePhysicalCardIssue } from './usePhysicalCardIssue';

const TOAST_MS = 3000;

/** Confirms the order of a card to hold, for one that only exists on the phone. */
export function PhysicalCardApply({ route }: RouteScreenProps<'PhysicalCardApply'>) {
  // When applyPhysicalCardRes is true, the button works whatever the address is, the mailing
  // notice is left out and another tip is shown.
  const { cardInfo, applyPhysicalCardRes } = route.params;
  const { t } = useLocalization();
  const toast = useToast();
  const { mailing, canBeMailed } = useMailing(cardInfo.cardNo);
  // The callback runs when the order is known to be done. After an unclear outcome the hook shows
  // its own toast and this screen stays.
  const { isBusy, submit: confirmPhysicalCard } = usePhysicalCardIssue(cardInfo, () => {
    leaveScreen(route.key);
    toast.show({ description: t('apply_physical_card_toast'), duration: TOAST_MS });
  });

  return (
    <Container
      scroll
      contentContainerStyle={styles.page}
      footer={
        <FooterButton
          loading={isBusy}
          disabled={!applyPhysicalCardRes && !canBeMailed}
          onPress={confirmPhysicalCard}
        >
          {t('apply_physical_card_confrom')}
        </FooterButton>
      }
    >
      {!applyPhysicalCardRes && <MailingNotice canBeMailed={canBeMailed} />}
      <MailingBlock load={mailing} writeAddress={writeAddress} />
      <InfoBlock title={t('card_change_send_title')}>
        <Text color="text-sec">{t('card_change_send_tip')}</Text>
      </InfoBlock>
      <Fee {...route.params} />
      <Text variant="body-sm" color="text-sec">
        {t('card_change_tip_title')}
        {t(applyPhysicalCardRes ? 'apply_physical_card_change_tip' : 'card_change_tip_tip1')}
      </Text>
    </Container>
  );
}

function Fee({ cardInfo, reCardFee }: RouteScreenProps<'PhysicalCardApply'>['route']['params']) {
  const { t } = useLocalization();
  // An empty fee is written as two dashes, so that it doesn't look like a free card; "15" follows
  // the symbol as it is.
  const fee = `${useFeeSymbol(cardInfo)} ${reCardFee === '' ? '--' : reCardFee}`;
  return (
    <InfoBlock title={t('card_physical_fee_title')} value={fee}>
      <VStack style={styles.lines}>
        <Text color="text-sec">
          {t('card_change_fee_tip3')} <Text variant="subtitle-sm">{fee}</Text>
        </Text>
        <Text variant="body-sm" color="text-sec">
          {t('card_change_fee_tip2')}
        </Text>
      </VStack>
    </InfoBlock>
  );
}

/**
 * Writes the first address of the list, one part to a line. An empty list gives an empty text.
 */
function writeAddress({ addressList: [first = {}] }: MailingAddressRecord): string {
  // The last two parts share a line and are joined without a space. Their defaults keep the word
  // "undefined" out of it when one is absent.
  const { province, city, address, address2, address3, address4 = '', address5 = '' } = first;
  const lines = [province, city, address, address2, address3, address4 + address5];
  // Parts that are absent or blank drop out here, so they leave no empty lines.
  return lines
    .map((line) => line?.trim())
    .filter(Boolean)
    .join('\n');
}

const styles = StyleSheet.create({
  page: { gap: 12, paddingVertical: 16 },
  lines: { gap: 4 },
});
