import { number, type Read, record, required, text } from '@/engine/http/readers';

/**
 * The orders of the gateways as their screens get them. A link gives texts, and whatever else comes
 * must not be taken for an amount.
 */
export const fomoPayOrder = record({
  orderNo: required(text),
  /** What the customer is charged, in the card's currency. */
  totalAmount: required(number),
  /** What the card is credited. */
  repaymentAmount: number,
  feeAmount: number,
  /** The total in the currency of the gateway's page. */
  totalAmountExchange: number,
  transactionTime: text,
  repaymentDisplayCardNo: text,
});

export type FomoPayOrder = Read<typeof fomoPayOrder>;

export const tripleAOrder = record({ orderNo: required(text), sourceAmount: required(number) });

export type TripleAOrder = Read<typeof tripleAOrder>;
