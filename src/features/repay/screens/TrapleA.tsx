/*
 * Lets the customer confirm a crypto gateway order and then hands them to the gateway's page.
 * OfGatewayOrder fetches the order by its number and supplies the card with it. The button leads
 * through agreement, a known user and, unless it was switched off, a reminder; after that the
 * order is submitted and the address in the reply opens in a web view that takes this screen's
 * place.
 */
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { type CreditCardRecord, currencyOf } from '@/engine/store/records/cardRecords';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { UserInfoService } from '@/engine/user/UserInfoService';
import { ReminderTexts } from '@/features/account/offers/ReminderTexts';
import { TradingTip } from '@/features/account/offers/TradingTip';
import { TrapleAImportantReminder } from '@/features/account/offers/TrapleAImportantReminder';
import { useLoadingToast, useLocalization, useRequestToast, useSubmit } from '@/hooks';
import { Container, MainButton, Text, VStack } from '@/kit';
import type { ShakeHandle } from '@/kit/display/ShakeAnimation';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { submitTripleAOrder } from '@/money/gatewayCalls';
import { markCardsChanged } from '@/services/shared-data/cardFigures';
import { fetchTripleAOrder, type TripleAOrder } from '../api';
import { CardBox } from '../components/CardBox';
import { GatewayAmount } from '../components/GatewayAmount';
import { OfGatewayOrder } from '../components/OfGatewayOrder';
import { RepaymentAgreementCheckbox } from '../components/RepaymentAgreementCheckbox';
import { UsdEstimate } from '../components/UsdEstimate';
import { useAmountInUsd } from '../useAmountInUsd';

type TrapleAProps = RouteScreenProps<'TrapleA'>;

/** Confirms an order of the crypto gateway before its page takes the tokens. */
export function TrapleA({ route, navigation }: TrapleAProps) {
  return (
    <OfGatewayOrder orderNo={route.params?.orderNo} fetchOrder={fetchTripleAOrder}>
      {(card, order) => <Confirmation card={card} order={order} navigation={navigation} />}
    </OfGatewayOrder>
  );
}

type ConfirmationProps = Pick<TrapleAProps, 'navigation'> & {
  card: CreditCardRecord;
  /**
   * Submitting needs the order number, so the type demands it here whatever TripleAOrder itself
   * says of it.
   */
  order: TripleAOrder & { orderNo: string };
};

function Confirmation({ card, order, navigation }: ConfirmationProps) {
  const { t } = useLocalization();
  const { post } = useRequestToast();
  const showPaying = useLoadingToast({ payment: true, id: 'paymentLoading' });
  const noMoreReminders = useAppSelector(({ repayment }) => repayment.noMoreReminders);
  const [hasAgreed, setAgreed] = useState(false);
  const [isReminding, setReminding] = useState(false);
  // Lets the button shake the checkbox when the customer goes on without having agreed.
  const agreement = useRef<ShakeHandle>(null);
  const currency = currencyOf(card);
  // The estimate is drawn for SGD cards alone. With 80.5 SGD the rate call is sent "80.5", and a
  // reply of 60 is the USD figure that is shown.
  const { data: inUsd } = useAmountInUsd('triplea', order.repaymentAmount, currency);

  // Reached from two places, the button and the reminder's confirmation, so the submission and
  // what follows it are written once.
  const { isBusy, submit: openGateway } = useSubmit(async () => {
    // If this is refused, nothing below runs: the figures stay as they are, this screen remains,
    // and the button can be pressed again.
    const url = await showPaying(() => submitTripleAOrder(post, order.orderNo));
    // Whatever becomes of it there, the card is asked for again.
    markCardsChanged();
    // Replacing this screen means that going back from the gateway's page does not return to an
    // order already submitted.
    navigation.replace('PaymentWebview', { provider: 'triplea', url });
  });

  // The order of the checks matters: without agreement the checkbox shakes and nothing else
  // happens, and without a user id the press ends there. Then the stored choice decides between
  // submitting at once and opening the reminder, which submits when it is confirmed.
  const proceed = () => {
    if (!hasAgreed) return agreement.current?.shake();
    if (!UserInfoService.getInstance().getUserInfo()?.userId) return;
    if (noMoreReminders) void openGateway();
    else setReminding(true);
  };

  return (
    <Container scroll gutter={false}>
      <TradingTip channel="trapleA" />
      <VStack style={styles.page}>
        <CardBox card={card} />
        <GatewayAmount
          label={t('repayment_fomo_repay_amount')}
          amount={order.repaymentAmount}
          currency={currency}
        >
          {currency === 'SGD' && <UsdEstimate amount={inUsd} />}
        </GatewayAmount>
        <RepaymentAgreementCheckbox shakeAnimationRef={agreement} onChange={setAgreed} />
        <MainButton loading={isBusy} onPress={proceed}>
          {t('repayment_aaa_pay_with')}
        </MainButton>
        <Text variant="subtitle-md">{t('repayment_aaa_important_reminder')}</Text>
        <ReminderTexts />
      </VStack>
      <TrapleAImportantReminder
        isOpen={isReminding}
        setIsOpen={setReminding}
        onConfirm={() => void openGateway()}
      />
    </Container>
  );
}

const styles = StyleSheet.create({ page: { gap: 16, padding: 16 } });
