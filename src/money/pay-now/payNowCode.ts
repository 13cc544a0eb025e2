import { oneOf, type Read, record, required, text } from '@/engine/http/readers';
import { readDate } from '@/engine/utilities/readDate';

/** A code that the server made for one amount and one receiving account. */
export const payNowQrOrder = record({
  paynowQrId: required(text),
  /** Where its picture is. */
  imageUrl: text,
  qrRequestTime: text,
  qrExpireTime: text,
  /** The masked number that receives the money. */
  repaymentDisplayCardNo: text,
});

export type PayNowQrOrder = Read<typeof payNowQrOrder>;

export const PAYNOW_STATUS = { failed: '0', paid: '2' } as const;

/** How the payment of a code stands: it is open while there is no status that is known here. */
export const payNowPayment = record({
  paymentStatus: oneOf(PAYNOW_STATUS.failed, PAYNOW_STATUS.paid),
  paynowQrId: text,
  repaymentDisplayCardNo: text,
  qrRequestTime: text,
});

export type PayNowPayment = Read<typeof payNowPayment>;

export const DEFAULT_PAYNOW_QR_TTL_MS = 300_000;

/** A code is replaced this long before it ends, so that nobody pays one that has just ended. */
const SAFETY_MARGIN_MS = 10_000;
const SHORTEST_TTL_MS = 30_000;

/**
 * How long the application shows a code, counted from its arrival. Only the difference of the
 * server's times counts: the phone's clock may be wrong.
 */
export function resolvePayNowQrTtlMs(
  order?: Pick<PayNowQrOrder, 'qrRequestTime' | 'qrExpireTime'> | null,
): number {
  const lifetime = readDate(order?.qrExpireTime)?.diff(
    readDate(order?.qrRequestTime) ?? Number.NaN,
  );
  const known = lifetime && lifetime > 0 ? lifetime : DEFAULT_PAYNOW_QR_TTL_MS;
  return Math.max(known - SAFETY_MARGIN_MS, SHORTEST_TTL_MS);
}

/** `receivedAt` is the phone's time at which the code arrived. */
export function isPayNowQrExpired(receivedAt: number, ttlMs: number): boolean {
  return Date.now() - receivedAt >= ttlMs;
}
