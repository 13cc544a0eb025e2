import type { Doubt } from '@/engine/store/slices/globalSlice';
import { doubtsAbout, endDoubt, isOver, keepDoubt } from '@/services/requests/doubts';
import { isOutcomeUnclear, isRefusal } from '@/services/requests/errorPolicy';
import { postQuietly } from '@/services/requests/postQuietly';
import { fetchOrder, fetchOrders, PAGE_SIZE, type RemittoOrderRecord } from '../api';

const TRANSFER = 'transfer';

/** The customer knows how the payment of an order ended. */
export function settleOrder(uniteOrderNo: string): void {
  doubtsAbout(TRANSFER, uniteOrderNo).forEach(endDoubt);
}

/** Waiting to be paid. */
const OPEN = 'I';
const FAILED = 'F';

const isOpen = ({ paymentStatus }: RemittoOrderRecord) => paymentStatus === OPEN;

/** An order has been paid, or is being paid. */
export const isPaid = (order: RemittoOrderRecord) =>
  !isOpen(order) && order.paymentStatus !== FAILED;

/**
 * Looks up what the customer has paid without learning how that ended. An order that is still open may
 * yet be charged: the server can be slower than the application waits. Fails while nobody can tell.
 */
export async function findOrdersInDoubt() {
  const orders = await Promise.all(doubtsAbout(TRANSFER).map(findOrderInDoubt));
  const known = orders.flatMap((order) => order ?? []);
  return { paid: known.find(isPaid), open: known.filter(isOpen) };
}

async function findOrderInDoubt(doubt: Doubt): Promise<RemittoOrderRecord | undefined> {
  const order = await findOrder(doubt.reference);
  if ((order && isPaid(order)) || !isOver(doubt)) return order;
  endDoubt(doubt);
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

async function hasBeenPaid(uniteOrderNo: string): Promise<boolean> {
  const order = await findOrder(uniteOrderNo);
  return order !== undefined && isPaid(order);
}

/** Pays an order unless it turns out to be paid. Where no answer comes, the order itself tells. */
export async function payOnce(uniteOrderNo: string, pay: () => Promise<unknown>): Promise<void> {
  const isRepeated = doubtsAbout(TRANSFER, uniteOrderNo).length > 0;
  if (isRepeated && (await hasBeenPaid(uniteOrderNo))) return;
  const doubt = keepDoubt(TRANSFER, uniteOrderNo);
  try {
    await pay();
  } catch (failure) {
    // What was refused now says nothing of an earlier attempt, which may be why.
    if (!isRepeated && !isOutcomeUnclear(failure)) endDoubt(doubt);
    else if (await hasBeenPaid(uniteOrderNo).catch(() => false)) return;
    throw failure;
  }
}
