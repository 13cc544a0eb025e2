/*
 * Draws two buttons for leaving the scanner and decides where the second one leads. The first
 * button uses the handler that usePayeeListGate returns. The second stops the scanner, checks the
 * customer's identity and then their cards, and either navigates on or tells what is lacking. The
 * scanner belongs to the caller and is reached through pause and resume alone: where the customer
 * stays on this screen, a resume has to follow the pause, or the scanner stays stopped.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { VelkLogoIcon } from '@/design/icons/wordMarks';
import { radius } from '@/design/spacing';
import { routeNavigate } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import { cardApplyProcessSlice } from '@/engine/store/slices/cardApplyProcessSlice';
import { UserInfoService } from '@/engine/user/UserInfoService';
import { usePayeeListGate } from '@/features/profile/offers/usePayeeListGate';
import { useLocalization } from '@/hooks';
import { MaterialCommunityIcons, Pressable, Text, useDialog, useToast } from '@/kit';
import { cardGapTexts, findCardGap } from '../cardGap';

/**
 * How long the scanner stays stopped after the toast for 'noCard'. The dialogs need no such delay,
 * because their onGone resumes it.
 */
const NOTICE_MS = 1200;
const VERIFIED = 1;
const { setIsECM, setScanCodeData } = cardApplyProcessSlice.actions;

type ScanEntriesProps = { pause: () => void; resume: () => void };

/** The ways on from the scanner that need no code: a transfer, or a code of one's own to show. */
export function ScanEntries(scanner: ScanEntriesProps) {
  const { t } = useLocalization();
  const openTransfer = usePayeeListGate();
  const openPaymentCode = usePaymentCodeEntry(scanner);

  return (
    <View style={styles.row}>
      <Entry
        icon={<VelkLogoIcon width={40} color="icon-on-primary" />}
        label={t('remitto_title')}
        onPress={openTransfer}
      />
      <Entry
        icon={<MaterialCommunityIcons name="qrcode-scan" size={24} color="#FFFFFF" />}
        label={t('pay_scan_tip_payment').replace(' ', '\n')}
        onPress={openPaymentCode}
      />
    </View>
  );
}

function usePaymentCodeEntry({ pause, resume }: ScanEntriesProps): () => void {
  const { t } = useLocalization();
  const { showDialog } = useDialog();
  const toast = useToast();

  // Both values live in the store and outlast this screen, so they are reset before the
  // navigation; otherwise the application would open with what an earlier one left there.
  const applyForCard = () => {
    appStore.dispatch(setIsECM(false));
    appStore.dispatch(setScanCodeData(undefined));
    routeNavigate('ApplyAllKidsRovuv');
  };

  return () => {
    // Comes before the checks, so that a code in view of the camera can't start a payment while
    // this tap is dealt with. The navigations to 'KYC' and 'PaymentCode' leave the scanner
    // stopped.
    pause();
    const isVerified = UserInfoService.getInstance().getUserInfo()?.authorizedStatus === VERIFIED;
    if (!isVerified) return routeNavigate('KYC');
    const gap = findCardGap(appStore.getState().creditCard.creditCardList);
    if (!gap) return routeNavigate('PaymentCode');

    const content = t(cardGapTexts[gap]);
    switch (gap) {
      case 'noCard':
        toast.show({ title: content });
        setTimeout(resume, NOTICE_MS);
        return;
      case 'noUnionPay':
        return showDialog({
          content,
          confirmText: t('tessary_btn'),
          onOk: applyForCard,
          onGone: resume,
        });
      case 'unusable':
        return showDialog({
          content,
          confirmText: t('routeName_titleCard'),
          onOk: () => routeNavigate('Credit'),
          onGone: resume,
        });
    }
  };
}

type EntryProps = { icon: ReactNode; label: string; onPress: () => void };

/**
 * A label may hold a line break for the eye, which the accessibility label turns back into a
 * space. Only the first break is replaced, just as only the first space was.
 */
function Entry({ icon, label, onPress }: EntryProps) {
  return (
    <Pressable accessibilityLabel={label.replace('\n', ' ')} onPress={onPress} style={styles.entry}>
      <View style={styles.icon}>{icon}</View>
      <Text variant="body-sm" color="text-on-primary" textAlign="center">
        {label}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-around', alignSelf: 'stretch' },
  entry: { alignItems: 'center', gap: 8, minWidth: 110 },
  icon: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 56,
    height: 56,
    borderRadius: radius.full,
    backgroundColor: 'rgba(255,255,255,0.16)',
  },
});
