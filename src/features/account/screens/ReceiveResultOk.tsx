import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '@/design/colors';
import { CheckCircleIcon } from '@/design/icons/genericIcons';
import { ResultBadge } from '@/forms/results';
import { ResultBanner } from '@/forms/results/resultBanner';
import { useLoad, useLocalization, useRequestToast } from '@/hooks';
import { Button, HStack, kPagepad, ScrollView, Text, VStack } from '@/kit';
import { KnownAmount } from '@/kit/display/KnownAmount';
import { TextTime } from '@/kit/display/TextTime';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { fetchGatewayOrder } from '../api';
import { ORDER_STATE } from '../history/transactions';
import { useForgetOrderForm } from '../offers/useForgetOrderForm';

const TIME_FORMAT = 'DD MMM YYYY HH:mm:ss';
const NOT_REACHED = '#d8d8d8';

/** A payment through the card gateway has arrived; the account gets it now or a little later. */
export function ReceiveResultOk({ route, navigation }: RouteScreenProps<'ReceiveResultOk'>) {
  const { t } = useLocalization();
  const { post } = useRequestToast();
  const { top, bottom } = useSafeAreaInsets();
  const orderNo = route.params?.orderNo;
  const { data: order } = useLoad(
    async () => (orderNo ? fetchGatewayOrder(post, orderNo) : undefined),
    { on: 'mount' },
  );
  const isPosted = order?.orderState === ORDER_STATE.completed;
  const hasFailed = order?.orderState === ORDER_STATE.failed;

  useForgetOrderForm();

  return (
    <View style={styles.page}>
      <ScrollView contentContainerStyle={[styles.content, { paddingTop: top + 40 }]}>
        <ResultBadge status={hasFailed ? 'error' : 'success'} />
        <Text variant="heading-sm">{t(hasFailed ? 'repayment_failed' : 'repayment_success')}</Text>
        {order && <KnownAmount value={order.amount} variant="heading-xxxl" />}
        <VStack style={styles.steps}>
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
        <HStack style={styles.buttons}>
          <Button
            variant="secondary"
            size="lg"
            style={styles.button}
            onPress={() =>
              order && navigation.replace('TessaryTransactionBill', { billDetail: order })
            }
          >
            {t('apply_resultt_virtual_view')}
          </Button>
          <Button
            variant="primary"
            size="lg"
            style={styles.button}
            onPress={() => navigation.popTo('TessaryIndex')}
          >
            {t('common_back')}
          </Button>
        </HStack>
        <View style={[styles.banner, { paddingBottom: bottom }]}>
          <ResultBanner type="receiveResultOkBannerData" />
        </View>
      </ScrollView>
    </View>
  );
}

type StepProps = { label: string; time?: string; isReached: boolean };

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

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background.white },
  content: { alignItems: 'center', gap: 12, paddingHorizontal: kPagepad, paddingBottom: 16 },
  steps: { alignSelf: 'stretch', marginVertical: 12 },
  step: { alignItems: 'flex-start', gap: 12 },
  line: { width: 1, height: 24, marginLeft: 10, backgroundColor: colors.brand.blue },
  buttons: { alignSelf: 'stretch', gap: 12 },
  button: { flex: 1 },
  banner: { alignSelf: 'stretch', marginTop: 8 },
});
