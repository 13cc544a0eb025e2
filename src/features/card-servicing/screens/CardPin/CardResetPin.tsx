/*
 * Checks in two steps that the PIN may be changed: first the expiry date and security code with
 * the server, then a code by text message. The isSendingCode state joins the two: it is set once
 * the printed data is accepted, starts OTPInputCard, and keeps the fields and the button busy
 * meanwhile. After the code, onVerified puts CardSetPinEntry in the place of this route, so the
 * way back doesn't return here.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { replaceScreen } from '@/engine/navigation/navigationRef';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { OfSelectedCard } from '@/features/cards/offers/OfSelectedCard';
import { ExpairyTime, type ExpairyTimeHandle } from '@/features/cash/offers/ExpairyTime';
import { OTPInputCard } from '@/forms/codeSheet/OTPInputCard';
import { FormPage } from '@/forms/form/FormPage';
import { useLocalization, useRequestToast, useSubmit } from '@/hooks';
import { Box, HStack, MainButton, Text } from '@/kit';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { checkPrintedProof } from '@/services/requests/printedProof';

/** Makes sure that who wants another PIN holds the card and the phone that belongs to it. */
export function CardResetPin({ route }: RouteScreenProps<'CardResetPin'>) {
  return (
    <OfSelectedCard>
      {(card) => (
        <Verification card={card} onVerified={() => replaceScreen(route.key, 'CardSetPinEntry')} />
      )}
    </OfSelectedCard>
  );
}

type VerificationProps = { card: CreditCardRecord; onVerified: () => void };

function Verification({ card, onVerified }: VerificationProps) {
  const { t } = useLocalization();
  const { post } = useRequestToast();
  // What is typed stays inside ExpairyTime and is read through this handle at the press.
  const printed = useRef<ExpairyTimeHandle>(null);
  // OTPInputCard gets the setter too, so it can end this state itself and free the form again.
  const [isSendingCode, setSendingCode] = useState(false);

  const { isBusy, submit } = useSubmit(async () => {
    const entry = printed.current?.checkValueAll();
    // Ends without a request if the fields aren't mounted or their check reports an error;
    // otherwise a proof would be built from unfinished input.
    if (!entry || entry.errMsg) return;
    // Both parts are texts, so + joins them, year first: month 12 and year 27 give 2712.
    const proof = { expiryDate: entry.yy + entry.mm, cvv2: entry.cvv };
    // A refusal throws here, so the code is started only for data that the server has accepted.
    await checkPrintedProof(post, card.customerCardInfoId, proof);
    setSendingCode(true);
  });

  const number = (
    <Text key="num" color="brand-blue">
      {card.dispalyCardNo2}
    </Text>
  );
  return (
    <FormPage>
      <HStack style={styles.notice}>
        <View style={styles.dot} />
        <Text color="text-error" style={styles.noticeText}>
          {t('card_resetPinTip')}
        </Text>
      </HStack>
      <Box card style={styles.card}>
        <Text variant="subtitle-md">{t('card_information')}</Text>
        <Text color="text-sec">{t('verificationTip', { num: number })}</Text>
        <ExpairyTime ref={printed} isBusy={isBusy || isSendingCode} />
      </Box>
      <MainButton loading={isBusy || isSendingCode} onPress={submit}>
        {t('common_confirm')}
      </MainButton>
      <OTPInputCard
        cardNo={card.cardNo}
        startOTP={isSendingCode}
        setStartOTP={setSendingCode}
        onOk={onVerified}
      />
    </FormPage>
  );
}

const styles = StyleSheet.create({
  notice: { alignItems: 'flex-start', gap: 8 },
  dot: {
    width: 6,
    height: 6,
    marginTop: 5,
    borderRadius: 3,
    backgroundColor: colors.text.error,
  },
  noticeText: { flex: 1 },
  card: { gap: 12, paddingVertical: 16 },
});
