import type { Currency } from './Customer';
import { recordsOf } from './records';
import type { World } from './World';

/** What somebody who is no customer got from one, in cents. What they gave is negative. */
type OutsidePayment = { party: string; amount: number; currency: Currency };

/** Shops, banks and the issuer itself, since the sandbox started. */
export const outsidePaymentsOf = recordsOf((_world: World): OutsidePayment[] => []);

/** The other end of what is booked on a customer's card or account. */
export function payOutside(world: World, party: string, amount: number, currency: Currency): void {
  outsidePaymentsOf(world).push({ party, amount, currency });
}

/** Who gets the fees, and pays the rebates. */
export const ISSUER = 'Velk';
