import { pastDuplicates } from '@/engine/http/pastDuplicates';
import type { Doubt } from '@/engine/store/slices/globalSlice';
import {
  doubtsAbout,
  endDoubt,
  endWhenRead,
  isInDoubt,
  isOver,
  keepDoubt,
  mayBeUnderWay,
} from '@/services/requests/doubts';
import { isOutcomeUnclear, isRefusal } from '@/services/requests/errorPolicy';
import { postQuietly } from '@/services/requests/postQuietly';
import { fetchOrder, fetchOrders, PAGE_SIZE, type RemittoOrderRecord } from '../api';

const TRANSFER = 'transfer';

/** The customer is told how the payment of an order ended. */
export function settleOrder(uniteOrderNo: string): void {
  doubtsAbout(TRANSFER, uniteOrderNo).forEach(endWhenRead);
}

export const isOrderInDoubt = (uniteOrderNo: string) => isInDoubt(TRANSFER, uniteOrderNo);

/** Waiting to be paid. */
const OPEN = 'I';
const FAILED = 'F';
const CHARGED = 'S';

const isOpen = ({ paymentStatus }: RemittoOrderRecord) => paymentStatus === OPEN;

/** An order has been paid, or is being paid. */
export const isPaid = (order: RemittoOrderRecord) =>
  !isOpen(order) && order.paymentStatus !== FAILED;

export type OrderInDoubt = {
  uniteOrderNo: string;
  /** Nothing while the server can't tell. */
  order?: RemittoOrderRecord;
  /** Of what it was made from, unless the server takes no payment for it any more. */
  print: string | undefined;
};

/**
 * Looks up what the customer has paid without learning how that ended. An order that is still open may
 * yet be charged: the server can be slower than the application waits.
 */
export async function findOrdersInDoubt(): Promise<OrderInDoubt[]> {
  const found = await Promise.all(doubtsAbout(TRANSFER).map(findOrderInDoubt));
  return found.flatMap((one) => one ?? []);
}

async function findOrderInDoubt(doubt: Doubt): Promise<OrderInDoubt | undefined> {
  const { reference: uniteOrderNo, print } = doubt;
  try {
    const order = await findOrder(uniteOrderNo);
    if (order && isPaid(order)) return { uniteOrderNo, order, print };
    if (order && isOpen(order) && !isOver(doubt)) return { uniteOrderNo, order, print };
  } catch {
    if (!isOver(doubt)) return { uniteOrderNo, print };
  }
  if (isOver(doubt)) endDoubt(doubt);
}

/**
 * The server sends no code to pay an order with. After a payment without an answer that may only be too
 * soon for another. Later on this order takes none, though it may still be charged.
 */
export function noteRefusedCode(uniteOrderNo: string): void {
  const [doubt] = doubtsAbout(TRANSFER, uniteOrderNo);
  if (doubt && !mayBeUnderWay(doubt)) keepDoubt(TRANSFER, uniteOrderNo);
}

async function findOrder(uniteOrderNo: string): Promise<RemittoOrderRecord | undefined> {
  try {
    return await fetchOrder(postQuietly, uniteOrderNo);
  } catch (failure) {
    if (!isRefusal(failure)) throw failure;
    // The server may have dropped an order that nobody paid, or only fail to find it now.
    const latest = () => fetchOrders(postQuietly, { pageNum: 1, pageSize: PAGE_SIZE });
    // Several orders may be looked for at once.
    const { data } = await pastDuplicates(latest, () => true);
    return data.find((order) => order.uniteOrderNo === uniteOrderNo);
  }
}

/** An order that is being paid may still fail. */
type Payment = 'made' | 'underWay';

async function findPayment(uniteOrderNo: string): Promise<Payment | 'none'> {
  const order = await findOrder(uniteOrderNo);
  if (!order || !isPaid(order)) return 'none';
  return order.paymentStatus === CHARGED ? 'made' : 'underWay';
}

/**
 * Pays an order unless it turns out to be paid. Where no answer comes, the order itself tells. `entries`
 * are those that it was made from.
 */
export async function payOnce(
  uniteOrderNo: string,
  entries: unknown,
  pay: () => Promise<unknown>,
): Promise<Payment> {
  const isRepeated = isOrderInDoubt(uniteOrderNo);
  const earlier = isRepeated ? await findPayment(uniteOrderNo) : 'none';
  if (earlier !== 'none') return earlier;
  const doubt = keepDoubt(TRANSFER, uniteOrderNo, { entries });
  try {
    await pay();
    return 'made';
  } catch (failure) {
    const isRefused = !isOutcomeUnclear(failure);
    if (isRefused && !isRepeated) {
      endDoubt(doubt);
      throw failure;
    }
    const found = await findPayment(uniteOrderNo).catch(() => undefined);
    if (found && found !== 'none') return found;
    // It says nothing of the earlier attempt, but this order may never take another.
    if (isRefused && found) {
      keepDoubt(TRANSFER, uniteOrderNo, { customer: doubt.customer });
    }
    throw failure;
  }
}
