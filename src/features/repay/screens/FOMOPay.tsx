/*
 * Shows what an order will cost, asks for consent and then hands the customer over to the
 * gateway's page. The order comes from the server by the number in the route, and OfGatewayOrder
 * lets it through only if it fits the selected card. The total is worked out once and used both
 * for display and for the conversion to US dollars. On submit the converted amount must be there
 * before the page's address can be built, and the cards are marked as changed before the screen is
 * replaced.
 */
import Decimal from 'decimal.js';
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { type CreditCardRecord, currencyOf } from '@/engine/store/records/cardRecords';
import type { ServerAmount } from '@/engine/store/records/currency';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { UserInfoService } from '@/engine/user/UserInfoService';
import { TradingTip } from '@/features/account/offers/TradingTip';
import { useLocalization, useSubmit } from '@/hooks';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import { Container, MainButton, Text, VStack } from '@/kit';
import { AmountItem } from '@/kit/display/AmountItem';
import type { ShakeHandle } from '@/kit/display/ShakeAnimation';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { cardGatewayPage } from '@/money/gatewayCalls';
import { markCardsChanged } from '@/services/shared-data/cardFigures';
import { type FomoPayOrder, fetchFomoPayOrder } from '../api';
import { CardBox } from '../components/CardBox';
import { GatewayAmount } from '../components/GatewayAmount';
import { OfGatewayOrder } from '../components/OfGatewayOrder';
import { RepaymentAgreementCheckbox } from '../components/RepaymentAgreementCheckbox';
import { UsdEstimate } from '../components/UsdEstimate';
import { useAmountInUsd } from '../useAmountInUsd';
import { useAskBeforeReturn } from '../useAskBeforeReturn';

type FOMOPayProps = RouteScreenProps<'FOMOPay'>;

/** Confirms an order of the card gateway before its page takes the money. */
export function FOMOPay({ route, navigation }: FOMOPayProps) {
  return (
    <OfGatewayOrder orderNo={route.params?.orderNo} fetchOrder={fetchFomoPayOrder}>
      {(card, order) => <Confirmation card={card} order={order} navigation={navigation} />}
    </OfGatewayOrder>
  );
}

type ConfirmationProps = Pick<FOMOPayProps, 'navigation'> & {
  card: CreditCardRecord;
  /**
   * A fetched order may lack its number; OfGatewayOrder puts the route's number in its place, so
   * here it is always a text.
   */
  order: FomoPayOrder & { orderNo: string };
};

function Confirmation({ card, order, navigation }: ConfirmationProps) {
  const { t } = useLocalization();
  const language = useMessageLanguage();
  const [hasAgreed, setAgreed] = useState(false);
  const agreement = useRef<ShakeHandle>(null);
  const { fee } = useAppSelector(({ repayment }) => repayment.fomopayFee);
  // A fee rate above zero means that a fee is expected, so an order without one has no total
  // rather than one that is too low.
  const total = totalOf(order, fee > 0);
  const inUsd = useAmountInUsd('fomopay', total, currencyOf(card));
  useAskBeforeReturn();

  // An amount converted earlier is reused; otherwise the submit asks for it and waits, which is
  // why the focus is checked afterwards.
  const { isBusy, submit: openGateway } = useSubmit(async (userId: string | number) => {
    // The page asks for the amount in US dollars.
    const money = inUsd.data ?? (await inUsd.ask());
    // The customer may have gone back meanwhile.
    if (!navigation.isFocused()) return;
    const title = t('repayment_fommoview_title');
    const query = {
      money,
      language,
      orderNo: order.orderNo,
      repaymentAmount: order.repaymentAmount,
      repaymentDisplayCardNo: order.repaymentDisplayCardNo,
      transactionTime: order.transactionTime,
      userId,
      pageType: 'P',
      title,
      monetary: 'USD',
    };
    // Whatever becomes of it there, the card is asked for again.
    markCardsChanged();
    // Replacing takes this confirmation out of the history, so going back from the gateway doesn't
    // land on an order that was already handed over.
    navigation.replace('PaymentWebview', {
      provider: 'fomopay',
      currency: currencyOf(card),
      creditCard: card,
      url: cardGatewayPage(query),
      title,
    });
  });

  // Consent is checked first, and a press without it only shakes the checkbox. Without a user id
  // nothing is opened, as the gateway's address needs one.
  const proceed = () => {
    if (!hasAgreed) return agreement.current?.shake();
    const { userId } = UserInfoService.getInstance().getUserInfo() ?? {};
    if (userId) void openGateway(userId);
  };

  return (
    <Container scroll gutter={false}>
      <TradingTip channel="fomoPay" />
      <VStack style={styles.page}>
        <CardBox card={card} />
        <Amounts card={card} order={order} total={total} totalInUsd={inUsd.data} />
        <RepaymentAgreementCheckbox shakeAnimationRef={agreement} onChange={setAgreed} />
        <MainButton loading={inUsd.isLoading || isBusy} onPress={proceed}>
          {t('repayment_fomopay')}
        </MainButton>
      </VStack>
    </Container>
  );
}

/** What the customer is charged; nobody knows it where only the fee is missing. */
function totalOf({ repaymentAmount, feeAmount }: FomoPayOrder, hasFee: boolean) {
  // Tests for undefined, not for falsy values, because a fee of 0 is a known fee.
  if (repaymentAmount === undefined || (hasFee && feeAmount === undefined)) return undefined;
  // Decimal keeps cents exact: 0.1 plus 0.2 gives 0.3, where plain numbers give
  // 0.30000000000000004. A missing fee counts as 0 here, since it gets this far only if none is
  // expected.
  return new Decimal(repaymentAmount).plus(feeAmount ?? 0).toNumber();
}

type AmountsProps = Omit<ConfirmationProps, 'navigation'> & {
  total: number | undefined;
  totalInUsd: ServerAmount | undefined;
};

function Amounts({ card, order, total, totalInUsd }: AmountsProps) {
  const { t } = useLocalization();
  const { fee, feeMinium } = useAppSelector(({ repayment }) => repayment.fomopayFee);
  const defaultCurrency = useAppSelector(({ global }) => global.defaultCurrency);
  const currency = currencyOf(card);

  // The plain form needs both to be without a fee. An order with a fee of 1.50 is broken down even
  // at a rate of 0, only without the tip on the rate. The estimate in US dollars appears just
  // where the default currency and the card's are both SGD.
  if (fee <= 0 && !order.feeAmount) {
    return (
      <GatewayAmount label={t('repayment_fomo_repay_amount')} amount={total} currency={currency}>
        {defaultCurrency === 'SGD' && currency === 'SGD' && <UsdEstimate amount={totalInUsd} />}
      </GatewayAmount>
    );
  }
  // Joined before translation, so a minimum of 5 on an SGD card goes into the tip as SGD 5.
  const minNumber = `${currency} ${feeMinium}`;
  return (
    <GatewayAmount label={t('remitto_cash_transfer')} amount={total} currency={currency}>
      <AmountItem
        label={t('repayment_fomo_repay_amount')}
        value={order.repaymentAmount}
        currency={currency}
        isCompact
      />
      <AmountItem
        label={t('repayment_fomo_service_fee')}
        value={order.feeAmount}
        currency={currency}
        isCompact
      />
      {fee > 0 && (
        <Text variant="body-sm" color="text-sec" textAlign="right" style={styles.feeTip}>
          {`(${t('repayment_fomo_fee_tips2', { fee: String(fee), minNumber })})`}
        </Text>
      )}
    </GatewayAmount>
  );
}

/**
 * GatewayAmount centres its children; stretching gives the tip the full width, without which its
 * right alignment wouldn't reach the edge.
 */
const styles = StyleSheet.create({
  page: { gap: 16, padding: 16 },
  feeTip: { alignSelf: 'stretch' },
});
