import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { routeGetState, routeNavigate } from '@/engine/navigation/navigationRef';
import { FormPinField } from '@/forms/form';
import { AboveKeypad } from '@/forms/form/AboveKeypad';
import type { FormPinFieldHandle } from '@/forms/form/FormPinField';
import { useLocalization } from '@/hooks';
import { BottomSheet, Button, Center, HStack, kPagepad, Text, useDialog, VStack } from '@/kit';
import { KnownAmount } from '@/kit/display/KnownAmount';
import { PaymentLoading } from '@/kit/display/PaymentLoading';
import { useRefusalReason } from '@/kit/overlays/useFailureReason';
import { LiveRegion } from '@/kit/text/LiveRegion';
import { hasSymbol } from '../hasSymbol';
import { payeeKind } from '../payeeKind';
import type { QRData } from '../qrData';
import { MAX_WRONG_TRIES, usePaymentVerification } from './usePaymentVerification';

type PaymentVerifyProps = {
  show: boolean;
  /** The payment that the header names. */
  QRData: Pick<QRData, 'payType' | 'accountName' | 'amount' | 'currency'>;
  /**
   * Takes "BIOLOGY_ID" or the six digits. It resolves when the proof was dealt with, also when the
   * payer cancelled the biometric prompt; the owner then closes the sheet or moves on. It rejects a
   * failed try, after the payer was told why: a password that the server refused counts, biometrics
   * lead to the pad.
   */
  onChange: (proof: string) => Promise<unknown>;
  closeFun: () => void;
  hideForget?: boolean;
};

/** The sheet in which the payer proves a payment, by biometrics or with the payment password. */
export function PaymentVerify({
  show,
  QRData,
  onChange,
  closeFun,
  hideForget,
}: PaymentVerifyProps) {
  const { t } = useLocalization();
  const { showDialog } = useDialog();
  const pad = useRef<FormPinFieldHandle>(null);
  const verification = usePaymentVerification({
    isShown: show,
    onProof: onChange,
    onClearPad: () => pad.current?.removeValueFun(),
    onTriesUsedUp: () =>
      showDialog({
        ofSheet: true,
        content: t('pwd_try_forgot'),
        confirmText: t('common_forgot'),
        onOk: () => {
          const state = routeGetState();
          closeFun();
          routeNavigate('PwdForget', { source: state?.routes[state.index] });
        },
        onCancel: closeFun,
      }),
  });
  const { mode, isLocked, wrongTries, hasBiometrics } = verification;

  const askToClose = () => {
    if (isLocked) return;
    showDialog({
      ofSheet: true,
      content: t('pay_cancel_tip'),
      confirmText: t('pay_yes'),
      cancelText: t('pay_no'),
      onCancel: closeFun,
    });
  };

  return (
    <BottomSheet isOpen={show} dismissible={false} fixed surface="white" onClose={askToClose}>
      <View style={styles.column}>
        <AboveKeypad>
          {hasBiometrics && (
            <HStack style={styles.modes}>
              <Button variant="text" disabled={isLocked} onPress={verification.switchMode}>
                {t(mode === 'biometric' ? 'pay_qr_pwd1' : 'pay_qr_bio')}
              </Button>
            </HStack>
          )}
          <PaidTo {...QRData} />
        </AboveKeypad>
        {mode === 'biometric' ? (
          <VStack style={styles.biometrics}>
            <Center style={styles.waiting}>
              {isLocked && <PaymentLoading type="gray" small />}
            </Center>
            <Button
              variant="primary"
              size="lg"
              loading={isLocked}
              onPress={verification.payByBiometrics}
            >
              {t('repayment_pay')}
            </Button>
          </VStack>
        ) : (
          <>
            <View style={styles.room} />
            <LiveRegion>
              {wrongTries ? (
                <WrongPassword key={wrongTries} triesLeft={MAX_WRONG_TRIES - wrongTries} />
              ) : (
                <Text variant="body-md" color="text-sec" textAlign="center" style={styles.request}>
                  {t('pay_input_pwd')}
                </Text>
              )}
            </LiveRegion>
            <View style={styles.room} />
            <FormPinField
              ref={pad}
              loading={isLocked}
              hideForget={hideForget}
              onBeforeForgot={closeFun}
              onChange={verification.payByPassword}
            />
          </>
        )}
      </View>
    </BottomSheet>
  );
}

/** Says it in place of the toast, which would cover the way to a new password. */
function WrongPassword({ triesLeft }: { triesLeft: number }) {
  const { t } = useLocalization();
  const reason = useRefusalReason();
  return (
    <Text variant="body-md" color="text-error" textAlign="center" style={styles.request}>
      {reason
        ? `${reason}\n${t('pwd_tries_left', { num: triesLeft })}`
        : t('pwd_try_times', { num: triesLeft })}
    </Text>
  );
}

function PaidTo(payment: PaymentVerifyProps['QRData']) {
  const { accountName, amount, currency } = payment;
  const { t } = useLocalization();
  return (
    <VStack style={styles.payee}>
      <Text variant="body-md" color="text-sec">
        {payeeKind(payment, t)}
      </Text>
      <Text variant="subtitle-md" numberOfLines={1}>
        {accountName}
      </Text>
      <KnownAmount
        value={amount}
        currency={currency}
        isUpi
        showcurrencySymbol={hasSymbol(currency)}
        fontSize={26}
        lineHeight={34}
        fontWeight="700"
      />
    </VStack>
  );
}

const styles = StyleSheet.create({
  // The keypad reaches both edges of the phone, so the sheet's own margins go.
  column: { flex: 1, marginHorizontal: -8 },
  // Goes before anything that can be read.
  room: { height: 18, flexShrink: 1000 },
  modes: { justifyContent: 'flex-end', paddingHorizontal: kPagepad },
  payee: { alignItems: 'center', paddingHorizontal: kPagepad },
  biometrics: { flexGrow: 1, justifyContent: 'space-between', padding: kPagepad },
  waiting: { flexGrow: 1 },
  request: { paddingHorizontal: kPagepad },
});
