import { appStore } from '@/engine/store/appStore';
import { payeeSlice } from '@/engine/store/slices/payeeSlice';
import { UserInfoService } from '@/engine/user/UserInfoService';
import { isOutcomeUnclear, isRefusal } from '@/services/requests/errorPolicy';
import { postQuietly } from '@/services/requests/postQuietly';
import { fetchOrder, fetchOrders, PAGE_SIZE, type RemittoOrderRecord } from '../api';

const currentCustomer = () => String(UserInfoService.getInstance().getUserInfo()?.userId);

/**
 * The order that the customer paid last, until it is known to them how that ended. It outlives the
 * application: whoever begins anew after a lost connection would otherwise pay twice.
 */
const orderInDoubt = () => appStore.getState().payee.ordersInDoubt[currentCustomer()];

function keepInDoubt(uniteOrderNo: string | undefined): void {
  const { ordersInDoubt } = appStore.getState().payee;
  const orders = { ...ordersInDoubt, [currentCustomer()]: uniteOrderNo };
  appStore.dispatch(payeeSlice.actions.setOrdersInDoubt(orders));
}

/** The customer knows how the payment of an order ended. */
export function settleOrder(uniteOrderNo: string): void {
  if (orderInDoubt() === uniteOrderNo) keepInDoubt(undefined);
}

/** Waiting to be paid, and failed. */
const UNPAID: readonly unknown[] = ['I', 'F'];

/** An order has been paid, or is being paid. */
export const isPaid = ({ paymentStatus }: RemittoOrderRecord) => !UNPAID.includes(paymentStatus);

/** Gives the order in doubt if it has been paid, or is being paid. Fails while nobody can tell. */
export async function findPaidOrder(): Promise<string | undefined> {
  const uniteOrderNo = orderInDoubt();
  const order = uniteOrderNo && (await findOrder(uniteOrderNo));
  return order && isPaid(order) ? uniteOrderNo : undefined;
}

async function findOrder(uniteOrderNo: string): Promise<RemittoOrderRecord | undefined> {
  try {
    return await fetchOrder(postQuietly, uniteOrderNo);
  } catch (failure) {
    if (!isRefusal(failure)) throw failure;
    // The server may have dropped an order that nobody paid, or only fail to find it now.
    const { data } = await fetchOrders(postQuietly, { pageNum: 1, pageSize: PAGE_SIZE });
    return data.find((order) => order.uniteOrderNo === uniteOrderNo);
  }
}

/** Pays an order unless it turns out to be paid. Where no answer comes, the order itself tells. */
export async function payOnce(uniteOrderNo: string, pay: () => Promise<unknown>): Promise<void> {
  const isRepeated = orderInDoubt() === uniteOrderNo;
  if (isRepeated && (await findPaidOrder())) return;
  keepInDoubt(uniteOrderNo);
  try {
    await pay();
  } catch (failure) {
    if (!isOutcomeUnclear(failure)) {
      // What was refused now says nothing of an earlier attempt.
      if (!isRepeated) settleOrder(uniteOrderNo);
      throw failure;
    }
    if (!(await findPaidOrder())) throw failure;
  }
}
