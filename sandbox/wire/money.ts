import type { Currency } from '../world/Customer';

/**
 * Amounts are held in cents, so that sums stay exact. The wire writes them in several ways, and which
 * one a field takes stands in its call's description: these functions are the only place to turn
 * one into another.
 */

/** 12.5 for S$ 12.50: how most answers write an amount. */
export function toMajor(cents: number): number {
  return cents / 100;
}

/** As customers read it: "S$ 1,290.80". */
export function writeMoney(cents: number, currency: Currency): string {
  const symbol = { SGD: 'S$', USD: 'US$' }[currency];
  return `${symbol} ${toMajor(cents).toLocaleString('en', { minimumFractionDigits: 2 })}`;
}

/** 12500 for S$ 12.50: how the orders of transfers write theirs. */
export function toThousandths(cents: number): number {
  return cents * 10;
}

/** Takes 12.5 and "12.5" alike. */
export function fromMajor(amount: number | string): number {
  return Math.round(Number(amount) * 100);
}
