/*
 * Loads the gateway order named in the route and shows it as a result page with two steps, the
 * payment and its posting. The loading flag and the order's state together choose the outcome,
 * which sets both the status and the title; the posting step is coloured by the state alone. A
 * credit card in the route turns the page into a receipt for a repayment: the card is shown, the
 * link to the bill goes away and the back button leads home instead of to the account.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { CheckCircleIcon } from '@/design/icons/genericIcons';
import { routeHome } from '@/engine/navigation/navigationRef';
import { CardListHeader } from '@/features/cards/offers/CardListHeader';
import { ResultPage } from '@/forms/results';
import { useLoad, useLocalization } from '@/hooks';
import { HStack, Text, VStack } from '@/kit';
import { TextTime } from '@/kit/display/TextTime';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { fetchGatewayOrder } from '../api';
import { ORDER_STATE, type VaTransaction } from '../history/transactions';
import { useForgetOrderForm } from '../offers/useForgetOrderForm';

const TIME_FORMAT = 'DD MMM YYYY HH:mm:ss';
const NOT_REACHED = '#d8d8d8';

/**
 * A payment through the card gateway has arrived; the account, or the card that it repays, gets it now or
 * a little later.
 */
export function ReceiveResultOk({ route, navigation }: RouteScreenProps<'ReceiveResultOk'>) {
  const { t } = useLocalization();
  const { orderNo, currency, creditCard } = route.params ?? {};
  // Without an order number nothing is fetched and the load ends with undefined, which outcomeOf
  // counts as a success.
  const { data: order, isLoading } = useLoad(async (post) =>
    orderNo ? fetchGatewayOrder(post, orderNo) : undefined,
  );
  const isPosted = order?.orderState === ORDER_STATE.completed;
  // Loading has to be asked first: outcomeOf(undefined) is 'success', so the page would otherwise
  // announce a success before the order has come.
  const outcome = isLoading ? 'pending' : outcomeOf(order);

  useForgetOrderForm();

  return (
    <ResultPage
      status={outcome}
      title={t(titles[outcome])}
      price={order?.amount}
      currency={currency}
      customTitleSub={
        <VStack style={styles.steps}>
          {creditCard && <CardListHeader card={creditCard} style={styles.card} />}
          <Step
            label={t('virtual_transactions_transaction_time')}
            time={order?.transactionDate}
            isReached
          />
          <View style={styles.line} />
          <Step
            label={t('receive_pending_posted')}
            time={order?.postingTime}
            isReached={isPosted}
          />
        </VStack>
      }
      btnTextSub={creditCard ? undefined : t('apply_resultt_virtual_view')}
      btnFunSub={() => order && navigation.replace('TessaryTransactionBill', { billDetail: order })}
      btnText={t('common_back')}
      btnFun={creditCard ? routeHome : () => navigation.popTo('TessaryIndex')}
    />
  );
}

/**
 * The keys are the outcomes handed to the result page as its status, so a new outcome needs a
 * title here too.
 */
const titles = {
  pending: 'common_loading',
  error: 'repayment_failed',
  success: 'repayment_success',
} as const;

/** The gateway has told of a success; only the order itself says better. */
const outcomeOf = (order: VaTransaction | undefined) =>
  order?.orderState === ORDER_STATE.failed ? 'error' : 'success';

type StepProps = { label: string; time?: string; isReached: boolean };

/**
 * One line of the progress: a blue tick if reached, a grey one if not. Without a time the label
 * stands alone, as for a posting that has not happened yet.
 */
function Step({ label, time, isReached }: StepProps) {
  const color = isReached ? 'text-default' : 'text-sec';
  return (
    <HStack style={styles.step}>
      <CheckCircleIcon width={20} color={isReached ? 'brand-blue' : NOT_REACHED} />
      <VStack>
        <Text variant="body-md" color={color}>
          {label}
        </Text>
        {time && <TextTime value={time} format={TIME_FORMAT} variant="body-sm" color={color} />}
      </VStack>
    </HStack>
  );
}

/**
 * The line's left margin of 10 is half the icon's width of 20, so it runs from the middle of one
 * tick to the next.
 */
const styles = StyleSheet.create({
  steps: { marginVertical: 12 },
  card: { marginBottom: 16 },
  step: { alignItems: 'flex-start', gap: 12 },
  line: { width: 1, height: 24, marginLeft: 10, backgroundColor: colors.brand.blue },
});
