import type { Customer } from '../../world/Customer';
import { ISSUER, payOutside } from '../../world/outside';
import type { World } from '../../world/World';
import type { Card } from './records';
import { addTransaction, type NewTransaction } from './transactions';

/** Pays somebody who is no customer: the card is charged, and they have the money. */
export function payMerchant(
  world: World,
  customer: Customer,
  card: Card,
  purchase: NewTransaction,
): void {
  addTransaction(world, customer, card, purchase);
  payOutside(world, purchase.merchant, purchase.amount, card.currency);
}

/** What the issuer asks for a service, which stands in place of the merchant. */
export function chargeFee(world: World, customer: Customer, card: Card, fee: NewTransaction): void {
  addTransaction(world, customer, card, { ...fee, kind: 'fee' });
  payOutside(world, ISSUER, fee.amount, card.currency);
}
