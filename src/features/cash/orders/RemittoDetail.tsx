/*
 * Shows one transfer order, fetched by its number, and lets the customer confirm its receipt while
 * `awaitsConfirmation` holds. One `load` serves the first display, the check while confirming and
 * the reading afterwards, so each of these can end the order's doubt. Newly read orders are put
 * into the data of `useLoad`, from which the facts and the footer button are drawn again. Where
 * the header leads back to is settled apart from this, by the routes open at the first render.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { RouteName } from '@/engine/navigation/routeParams';
import {
  useHeaderBack,
  useLoad,
  useLocalization,
  useOutcome,
  useRefreshOperations,
  useRequestToast,
  useStaysOpen,
  useSubmit,
} from '@/hooks';
import { Box, Container, Divider, ListItem, useToast, VStack } from '@/kit';
import { AmountItem } from '@/kit/display/AmountItem';
import { LoadingSkeleton } from '@/kit/display/EmptyStatus';
import { KnownAmount } from '@/kit/display/KnownAmount';
import { LoadedPage } from '@/kit/display/LoadedPage';
import { TimeItem } from '@/kit/display/TimeItem';
import { FooterButton } from '@/kit/layout/FooterButton';
import type { RouteScreenProps } from '@/kit/navigation/RouteEntry';
import { confirmReceipt, fetchOrder, type RemittoOrderRecord, TRANSFER_CURRENCY } from '../api';
import { endOrderDoubt, isPaid } from '../transfer/orderInDoubt';
import { OrderStatus } from './OrderStatus';
import { OrderTimeline } from './OrderTimeline';
import { awaitsConfirmation } from './orderStages';

/** Everything there is to know of one transfer, and how far it is. */
export function RemittoDetail({ route, navigation }: RouteScreenProps<'RemittoDetail'>) {
  const { t } = useLocalization();
  const { post } = useRequestToast();
  const { refreshData } = useRefreshOperations();
  const toast = useToast();
  const { settle } = useOutcome();
  const isOpen = useStaysOpen();
  const uniteOrderNo = route.params?.uniteOrderNo ?? '';
  // Ending the doubt is a side effect of reading: it happens only for a paid order and while this
  // screen is still open. Reading the order by another way would skip it.
  const load = async () => {
    const order = await fetchOrder(post, uniteOrderNo);
    // Who has left hasn't read of it.
    if (isOpen() && isPaid(order)) endOrderDoubt(uniteOrderNo);
    return order;
  };
  // The order number is the key that ties the loaded data to this one transfer.
  const order = useLoad(load, { key: uniteOrderNo });
  useBackTo(navigation, route.params?.backRoute);

  // `settle` gets both the request and a way to find out whether it took effect. The steps after
  // it run only if it doesn't throw.
  const { isBusy, submit } = useSubmit(async () => {
    await settle({
      send: () => confirmReceipt(post, uniteOrderNo),
      // Reads the order again and counts the receipt as confirmed once the order no longer awaits
      // it. What was read is shown too, so the button disappears along with the old state.
      isMade: async () => {
        const present = await load();
        order.setData(() => present);
        return !awaitsConfirmation(present);
      },
    });
    // Not waited for, and a failure is dropped: the confirmation stands without a renewed payee
    // list.
    refreshData('payeeList').catch(() => {});
    // A failed reading gives undefined, which keeps the order already shown. The success toast
    // appears either way, since confirming is done by then.
    const confirmed = await load().catch(() => undefined);
    if (confirmed) order.setData(() => confirmed);
    toast.show({ title: t('operate_successfully') });
  });

  return (
    <LoadedPage load={order} placeholder={<LoadingSkeleton lines={3} />}>
      {(data) => (
        <Container
          scroll
          contentContainerStyle={styles.page}
          footer={
            awaitsConfirmation(data) && (
              <FooterButton loading={isBusy} onPress={submit}>
                {[t('common_confirm'), t('remitto_received')].join(' ')}
              </FooterButton>
            )
          }
        >
          <Box card style={styles.card}>
            <VStack style={styles.total}>
              <KnownAmount
                value={data.totalAmount}
                currency={TRANSFER_CURRENCY}
                variant="heading-xxl"
              />
              <OrderStatus order={data} variant="subtitle-md" />
            </VStack>
            <Divider />
            <Facts order={data} />
          </Box>
        </Container>
      )}
    </LoadedPage>
  );
}

/**
 * Lists the order's fields as rows, with the timeline as the value of one of them.
 */
function Facts({ order }: { order: RemittoOrderRecord }) {
  const { t } = useLocalization();
  // Both are needed: a `doneTime` with a status other than "S" doesn't show the arrival row.
  const hasArrived = Boolean(order.doneTime) && order.transferStatus === 'S';
  return (
    <>
      <TimeItem label={t('remitto_detail_time')} value={order.createTime} showTime />
      <ListItem label={t('remitto_detail_order')} value={order.uniteOrderNo} />
      <ListItem
        label={t('remitto_detail_progress')}
        value={<OrderTimeline order={order} />}
        style={styles.progress}
      />
      <ListItem label={t('remitto_detail_business')} value={order.orderDesc} />
      <AmountItem
        label={t('remitto_cash_fee')}
        value={order.orderFee}
        currency={TRANSFER_CURRENCY}
      />
      <AmountItem
        label={t('remitto_confirm_amt')}
        value={order.orderAmount}
        currency={TRANSFER_CURRENCY}
      />
      <ListItem label={t('remitto_cash_card')} value={order.displayPayerAccountNo} />
      <ListItem label={t('remitto_detail_payee_name')} value={order.displayPayeeAccountName} />
      <ListItem label={t('remitto_detail_account')} value={order.displayPayeeAccountNo} />
      {hasArrived && (
        <TimeItem label={t('remitto_detail_arrived')} value={order.doneTime} showTime />
      )}
    </>
  );
}

/** Has the header lead back to a route past the screens in between, if it was open below. */
function useBackTo(
  navigation: RouteScreenProps<'RemittoDetail'>['navigation'],
  backRoute: RouteName | undefined,
): void {
  // Looked up once, at the first render, and remembered as a route rather than a name. A route of
  // the same name opened later has another key and isn't mistaken for it.
  const [target] = useState(() =>
    navigation.getState().routes.find(({ name }) => name === backRoute),
  );
  useHeaderBack(() => {
    // Read anew at each press, as the stack may have changed since the first render.
    const { routes } = navigation.getState();
    const place = routes.findIndex(({ key }) => key === target?.key);
    // Without a target, or once it has been closed, the index is -1 and back goes a single step.
    // Otherwise, with five routes and the target at index 1, 5 - 1 - 1 = 3 screens are popped,
    // which leaves the target on top.
    if (place < 0) navigation.goBack();
    else navigation.pop(routes.length - 1 - place);
  });
}

const styles = StyleSheet.create({
  page: { paddingVertical: 16 },
  card: { paddingVertical: 8 },
  total: { alignItems: 'center', gap: 4, paddingVertical: 16 },
  progress: { alignItems: 'flex-start' },
});
