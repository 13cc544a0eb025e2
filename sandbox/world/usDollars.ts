import { toMajor } from '../wire/money';

/** Singapore dollars for one US dollar, and the share that the gateway adds. */
export const exchange = { rate: 1.35, markupFeeRate: 0.01 };

/** In the customer's disfavour by less than a cent, as the gateway bills it. */
export function toUsDollars(amount: number): number {
  const cents = (amount / exchange.rate) * (1 + exchange.markupFeeRate) * 100;
  return toMajor(Math.ceil(Number(cents.toFixed(3))));
}
