/*
 * Shows a PayNow code for repaying one card and waits until its payment has ended. OfRepayment
 * hands over the card and the amount, useRepaymentCode has the code made and followed, and the
 * page draws either the code or a waiting view with a retry. A code that was made marks the cards'
 * figures as changed, whether or not it is paid later. Both outcomes replace this screen with the
 * result page, and a question meets whoever leaves before that.
 */
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';
import { routeHome } from '@/engine/navigation/navigationRef';
import { type CreditCardRecord, currencyOf } from '@/engine/store/records/cardRecords';
import { useLoadingToast, useLocalization, useRequestToast } from '@/hooks';
import { Box, Container, Text, VStack } from '@/kit';
import { TextAmount } from '@/kit/display/TextAmount';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { PayNowPicture } from '@/money/pay-now/PayNowPicture';
import { PayNowWaiting } from '@/money/pay-now/PayNowWaiting';
import { fetchCodePayment, requestCardCode } from '@/money/pay-now/payNowCardCalls';
import { payNowOutcome } from '@/money/pay-now/payNowOutcome';
import { usePayNowCode } from '@/money/pay-now/usePayNowCode';
import { TransactionDelay } from '@/money/TransactionDelay';
import { markCardsChanged } from '@/services/shared-data/cardFigures';
import { CardBox } from '../components/CardBox';
import { OfRepayment } from '../components/OfRepayment';
import { useReturnQuestion } from '../useAskBeforeReturn';

type PaynowQRProps = RouteScreenProps<'RepaymentPaynowQR'>;

/** Repays a card by a code that is paid from any bank. */
export function RepaymentPaynowQR({ route, navigation }: PaynowQRProps) {
  return (
    <OfRepayment amount={route.params?.amount}>
      {(card, amount) => <PayingByCode card={card} amount={amount} navigation={navigation} />}
    </OfRepayment>
  );
}

type PayingByCodeProps = Pick<PaynowQRProps, 'navigation'> & {
  card: CreditCardRecord;
  amount: number;
};

function PayingByCode({ card, amount, navigation }: PayingByCodeProps) {
  const { t } = useLocalization();
  // One refresh serves two places: it replaces the code that is shown, and it is the retry when
  // there is none. While a replacement is being made, the old order may still be there, which is
  // why isMaking goes to the picture too.
  const { order, isMaking, refresh } = useRepaymentCode({ card, amount, navigation });
  useAskWhetherPaid(navigation);

  return (
    <Container scroll contentContainerStyle={styles.page}>
      <TransactionDelay />
      <CardBox card={card} />
      <Box card style={styles.box}>
        <Text color="text-sec">{t('repayment_fomo_repayment_amount')}</Text>
        <TextAmount value={amount} currency={currencyOf(card)} variant="heading-xxl" />
        {order && (
          <VStack style={styles.code}>
            <Text variant="body-sm" color="text-sec" textAlign="center">
              {t('repayment_scan_qr_below')}
            </Text>
            <PayNowPicture order={order} isReplaced={isMaking} onRefresh={refresh} />
            <Text variant="body-sm" color="text-sec" textAlign="center">
              {t('repayment_scan_qr_below2')}
            </Text>
          </VStack>
        )}
        {!order && <PayNowWaiting isMaking={isMaking} onRetry={refresh} />}
      </Box>
    </Container>
  );
}

/**
 * Makes the first code as soon as the page is mounted and returns the means to make another for
 * the same amount.
 */
function useRepaymentCode({ card, amount, navigation }: PayingByCodeProps) {
  const { t } = useLocalization();
  const { post } = useRequestToast();
  const showLoading = useLoadingToast();

  // The type argument is the amount: what makeCode is given arrives in requestCode as sum.
  const { order, isMaking, makeCode } = usePayNowCode<number>({
    requestCode: async (sum) => {
      const order = await showLoading(() => requestCardCode(post, card, sum));
      // It may be paid after the customer has left: the card is asked for again in any case.
      markCardsChanged();
      // A refused request throws before this point, so it marks nothing as changed and no order
      // reaches the page.
      return order;
    },
    fetchPayment: (id) => fetchCodePayment(post, id),
    // Replacing, not pushing, keeps the settled code off the stack, so going back from the result
    // does not lead to it.
    onPaid: () => navigation.replace('ResultPage', payNowOutcome(t, 'paid')),
    onFailed: () => navigation.replace('ResultPage', payNowOutcome(t, 'failed')),
    afterRefusal: 'stop',
  });

  // An effect event reads the latest makeCode and amount without being a dependency. Were they
  // dependencies of the effect, a render that changed one of them would order another code.
  const begin = useEffectEvent(() => void makeCode(amount));
  useEffect(() => begin(), []);
  return { order, isMaking, refresh: () => void makeCode(amount) };
}

/** Whoever has paid in their bank's application may leave before the bank has told of it. */
function useAskWhetherPaid(navigation: PaynowQRProps['navigation']): void {
  const { t } = useLocalization();
  // Either answer navigates: confirming leads home, cancelling leads one screen back.
  useReturnQuestion({
    content: t('repayment_exist_page_contant'),
    confirmText: t('repayment_exist_page_btn1'),
    cancelText: t('repayment_exist_page_btn2'),
    onOk: routeHome,
    onCancel: navigation.goBack,
  });
}

const styles = StyleSheet.create({
  page: { gap: 12, paddingTop: 16, paddingBottom: 24 },
  box: { alignItems: 'center', gap: 8, paddingVertical: 16 },
  code: { alignItems: 'center', gap: 16, marginTop: 8 },
});
