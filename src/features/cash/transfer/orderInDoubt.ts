import { isRefusal } from '@/services/requests/errorPolicy';
import { postQuietly } from '@/services/requests/postQuietly';
import { fetchOrder } from '../api';

/**
 * The order that was paid last, until the customer has seen how that ended. It outlives the screens
 * of the transfer: whoever begins anew after a lost connection would otherwise pay twice.
 */
let orderInDoubt: string | undefined;

/** The customer knows how the last payment ended. */
export function settleOrder(): void {
  orderInDoubt = undefined;
}

/** Waiting to be paid, and failed. */
const UNPAID: readonly unknown[] = ['I', 'F'];

/** Gives the order in doubt if it has been paid, or is being paid. Fails while nobody can tell. */
export async function findPaidOrder(): Promise<string | undefined> {
  const uniteOrderNo = orderInDoubt;
  if (!uniteOrderNo) return undefined;
  try {
    const { paymentStatus } = await fetchOrder(postQuietly, uniteOrderNo);
    return UNPAID.includes(paymentStatus) ? undefined : uniteOrderNo;
  } catch (failure) {
    // The server has no such order.
    if (isRefusal(failure)) return undefined;
    throw failure;
  }
}

/** Pays an order unless it turns out to be paid. Where no answer comes, the order itself tells. */
export async function payOnce(uniteOrderNo: string, pay: () => Promise<unknown>): Promise<void> {
  const isRepeated = orderInDoubt === uniteOrderNo;
  if (isRepeated && (await findPaidOrder())) return;
  orderInDoubt = uniteOrderNo;
  try {
    await pay();
  } catch (failure) {
    if (isRefusal(failure)) {
      // What was refused now says nothing of an earlier attempt.
      if (!isRepeated) settleOrder();
      throw failure;
    }
    if (!(await findPaidOrder())) throw failure;
  }
}
