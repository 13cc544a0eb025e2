/*
 * Compares one card payment with the customer's alert threshold and leaves a message only when the
 * payment is higher.
 */
import type { Customer } from '../../world/Customer';
import type { World } from '../../world/World';
import { findCardById } from '../cards/records';
import type { CardTransaction } from '../cards/transactions';
import { alertThresholdsOf } from '../customer-settings/records';
import { paymentMessage } from './paymentMessage';
import { notify } from './records';

/** Tells the customer of a payment that is above their alert limit. */
export function alertToPayment(world: World, customer: Customer, payment: CardTransaction): void {
  const card = findCardById(customer, payment.cardId);
  // The threshold is picked by the card's currency, and a payment of exactly that amount leaves no
  // message.
  if (payment.amount <= alertThresholdsOf(customer)[card.currency]) return;
  notify(world, customer, { ...paymentMessage(card, payment), screen: 'notification' });
}
