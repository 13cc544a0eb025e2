/*
 * Shows the payee and the amount line for a scanned code, and hands what is entered to the payment
 * flow. There are two ways on: a code that leaves the amount to the payer is confirmed from the
 * input, while a fixed amount locks the input and is paid by the button below it. Both end in
 * flow.handlePay, and the flow's forbidPayToMerchant closes both.
 */
import { useRef } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { colors } from '@/design/colors';
import { radius } from '@/design/spacing';
import { routeHome } from '@/engine/navigation/navigationRef';
import { FormPriceInput, useKeypadRoom } from '@/forms/form';
import { useLocalization } from '@/hooks';
import { Box, kPagepad, MainButton, ScrollView, Text, VStack } from '@/kit';
import { CloseBar } from '@/kit/layout/CloseBar';
import { hasSymbol } from '../hasSymbol';
import { payeeKind } from '../payeeKind';
import type { QRData } from '../qrData';
import { PLAIN_LIMITS } from './checkInput';
import type { PayFlow } from './usePayFlow';

/**
 * A flag that is neither of these two, undefined included, leaves the input editable but doesn't
 * focus it.
 */
const FIXED = 1;
const OPEN = 0;

/** Who is paid, and how much. */
export function PayInputForm({ flow, QRData }: { flow: PayFlow; QRData: QRData }) {
  const { t } = useLocalization();
  const { height } = useWindowDimensions();
  const { accountName, currency, amount, fixedAmountFlag } = QRData;
  const { isUpi, forbidPayToMerchant } = flow;
  const isFixed = fixedAmountFlag === FIXED;
  const scroller = useRef<ScrollView>(null);
  const amountLine = useRef<View>(null);
  // Both refs have to be attached below, one to the scroller and one to the amount input, since
  // the hook works out the bottom padding from this pair.
  const paddingBottom = useKeypadRoom(scroller, amountLine);

  // A fixed amount of 0 leaves the input empty, so the placeholder shows instead of "0". The
  // button's own limits include both ends: outside UPI, 0 disables it, 0.01 and 1,000,000 don't,
  // and 1,000,000.01 does. For UPI the button leaves the amount to the flow.
  return (
    <View style={styles.page}>
      <CloseBar title={t('routeName_pay')} onClose={routeHome} />
      <ScrollView ref={scroller} contentContainerStyle={[styles.content, { paddingBottom }]}>
        <VStack style={styles.payee}>
          <Text variant="body-md" color="text-on-primary">
            {payeeKind(QRData, t)}
          </Text>
          <Text variant="heading-sm" color="text-on-primary">
            {accountName}
          </Text>
        </VStack>
        <Box safeAreaBottom style={styles.card}>
          <Text variant="subtitle-md">{t('receive_amount')}</Text>
          <FormPriceInput
            ref={amountLine}
            currency={currency}
            isUpi={isUpi}
            showcurrencySymbol={hasSymbol(currency)}
            defaultValue={isFixed && amount !== 0 ? String(amount) : ''}
            placeholder={t('pay_input_amount')}
            checkInput={(text) => flow.checkInput(text)}
            autoFocus={fixedAmountFlag === OPEN && !forbidPayToMerchant}
            disabled={isFixed || forbidPayToMerchant}
            onConfirm={flow.handlePay}
          />
          {isFixed && !forbidPayToMerchant && (
            <>
              <View style={{ flexGrow: 1, maxHeight: height * 0.4 }} />
              <MainButton
                loading={flow.loadingOTP || flow.payLoading}
                disabled={!isUpi && (amount < PLAIN_LIMITS.min || amount > PLAIN_LIMITS.max)}
                onPress={() => flow.handlePay(amount)}
              >
                {t('repayment_pay')}
              </MainButton>
            </>
          )}
        </Box>
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.brand.blue },
  content: { flexGrow: 1 },
  payee: { gap: 4, paddingHorizontal: kPagepad, paddingVertical: 20 },
  card: {
    flexGrow: 1,
    gap: 12,
    padding: kPagepad,
    borderTopLeftRadius: radius.s,
    borderTopRightRadius: radius.s,
    backgroundColor: colors.background.white,
  },
});
