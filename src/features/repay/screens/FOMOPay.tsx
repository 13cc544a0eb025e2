import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { UserInfoService } from '@/engine/user/UserInfoService';
import { TradingTip } from '@/features/account/offers/TradingTip';
import { useLocalization } from '@/hooks';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import { Button, Container, Text, VStack } from '@/kit';
import { AmountItem } from '@/kit/display/AmountItem';
import type { ShakeHandle } from '@/kit/display/ShakeAnimation';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { cardGatewayPage } from '@/money/gatewayCalls';
import { markCardsChanged } from '@/services/shared-data/cardFigures';
import { CardBox } from '../components/CardBox';
import { GatewayAmount } from '../components/GatewayAmount';
import { OfRepayment } from '../components/OfRepayment';
import { RepaymentAgreementCheckbox } from '../components/RepaymentAgreementCheckbox';
import { UsdEstimate } from '../components/UsdEstimate';
import { type FomoPayOrder, fomoPayOrder } from '../gatewayParams';
import { currencyOf } from '../repaymentRules';
import { useAskBeforeReturn } from '../useAskBeforeReturn';

type FOMOPayProps = RouteScreenProps<'FOMOPay'>;

/** Confirms an order of the card gateway before its page takes the money. */
export function FOMOPay({ route, navigation }: FOMOPayProps) {
  const order = fomoPayOrder(route.params);
  return (
    <OfRepayment amount={order?.totalAmount}>
      {(card) => order && <Confirmation card={card} order={order} navigation={navigation} />}
    </OfRepayment>
  );
}

type ConfirmationProps = Pick<FOMOPayProps, 'navigation'> & {
  card: CreditCardRecord;
  order: FomoPayOrder;
};

function Confirmation({ card, order, navigation }: ConfirmationProps) {
  const { t } = useLocalization();
  const language = useMessageLanguage();
  const [hasAgreed, setAgreed] = useState(false);
  const agreement = useRef<ShakeHandle>(null);
  useAskBeforeReturn();

  const proceed = () => {
    if (!hasAgreed) return agreement.current?.shake();
    const { userId } = UserInfoService.getInstance().getUserInfo() ?? {};
    if (!userId) return;
    const title = t('repayment_fommoview_title');
    const query = {
      money: order.totalAmountExchange,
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
    navigation.replace('PaymentWebview', {
      provider: 'fomopay',
      url: cardGatewayPage(query),
      title,
    });
  };

  return (
    <Container scroll gutter={false}>
      <TradingTip channel="fomoPay" />
      <VStack style={styles.page}>
        <CardBox card={card} />
        <Amounts card={card} order={order} />
        <RepaymentAgreementCheckbox shakeAnimationRef={agreement} onChange={setAgreed} />
        <Button variant="primary" size="lg" widthFull onPress={proceed}>
          {t('repayment_fomopay')}
        </Button>
      </VStack>
    </Container>
  );
}

function Amounts({ card, order }: Omit<ConfirmationProps, 'navigation'>) {
  const { t } = useLocalization();
  const { fee, feeMinium } = useAppSelector(({ repayment }) => repayment.fomopayFee);
  const defaultCurrency = useAppSelector(({ global }) => global.defaultCurrency);
  const currency = currencyOf(card);
  const { totalAmount } = order;

  if (fee <= 0) {
    return (
      <GatewayAmount
        label={t('repayment_fomo_repay_amount')}
        amount={totalAmount}
        currency={currency}
      >
        {defaultCurrency === 'SGD' && currency === 'SGD' && (
          <UsdEstimate gateway="fomopay" amount={totalAmount} />
        )}
      </GatewayAmount>
    );
  }
  const minNumber = `${currency} ${feeMinium}`;
  return (
    <GatewayAmount label={t('remitto_cash_transfer')} amount={totalAmount} currency={currency}>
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
      <Text variant="body-sm" color="text-sec" textAlign="right" style={styles.feeTip}>
        {`(${t('repayment_fomo_fee_tips2', { fee: String(fee), minNumber })})`}
      </Text>
    </GatewayAmount>
  );
}

const styles = StyleSheet.create({
  page: { gap: 16, padding: 16 },
  feeTip: { alignSelf: 'stretch' },
});
