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
export function endOrderDoubt(uniteOrderNo: string): void {
  doubtsAbout(TRANSFER, uniteOrderNo).forEach(endWhenRead);
}

export const isOrderInDoubt = (uniteOrderNo: string) => isInDoubt(TRANSFER, uniteOrderNo);

/** Waiting to be paid. */
const OPEN = 'I';
const FAILED = 'F';
const CHARGED = 'S';

const canBePaid = ({ paymentStatus }: RemittoOrderRecord) => paymentStatus === OPEN;

/** An order has been paid, or is being paid. */
export const isPaid = (order: RemittoOrderRecord) =>
  !canBePaid(order) && order.paymentStatus !== FAILED;

export type OrderInDoubt = {
  uniteOrderNo: string;
  /** Nothing while the server can't tell. */
  order?: RemittoOrderRecord;
  /** Of what it was made from, unless it may take no other payment. */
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
    const mayBeCharged = order && (isPaid(order) || (canBePaid(order) && !isOver(doubt)));
    if (mayBeCharged) return { uniteOrderNo, order, print };
  } catch {
    if (!isOver(doubt)) return { uniteOrderNo, print };
  }
  if (isOver(doubt)) endDoubt(doubt);
}

/**
 * To be called when the server sends no code to pay an order with. Right after a payment without an answer
 * it may only be too early for another code; later on the order takes no other payment.
 */
export function noteRefusedCode(uniteOrderNo: string): void {
  const [doubt] = doubtsAbout(TRANSFER, uniteOrderNo);
  if (doubt && !mayBeUnderWay(doubt)) keepWithoutPrint(doubt);
}

/**
 * The server may take no other payment for the order, and still charge the last one. Without its print the
 * same transfer gets a new order, once the customer agrees.
 */
function keepWithoutPrint({ reference, customer }: Doubt): void {
  keepDoubt(TRANSFER, reference, { customer });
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
    if (isRefused && found) keepWithoutPrint(doubt);
    throw failure;
  }
}
