/*
 * Decides which card transactions lead to a message: purchases and advances above the alert
 * threshold, and repayments of whatever size. Lines of other kinds pass without one.
 */
import { writeMoney } from '../../wire/money';
import type { Customer } from '../../world/Customer';
import type { World } from '../../world/World';
import type { Card } from '../cards/records';
import type { CardTransaction } from '../cards/transactions';
import { alertThresholdsOf } from '../customer-settings/records';
import { paymentMessage } from './paymentMessage';
import { notify } from './records';

/** Leaves a message about a payment above the customer's alert limit, and about money received. */
export function tellOfTransaction(
  world: World,
  customer: Customer,
  card: Card,
  line: CardTransaction,
): void {
  const screen = 'Notification';
  const isPayment = line.kind === 'purchase' || line.kind === 'advance';
  // The threshold is the one for the card's currency, and an amount equal to it leaves no message.
  if (isPayment && line.amount > alertThresholdsOf(customer)[card.currency]) {
    notify(world, customer, { ...paymentMessage(card, line), screen });
  }
  if (line.kind === 'repayment') {
    // A repayment stands on the card as a negative amount, so the sign is turned for the text:
    // -5000 is written as 5000.
    const received = writeMoney(-line.amount, card.currency);
    const { productName, number } = card;
    notify(world, customer, {
      title: { en: `We received ${received}`, zh: `已收到还款 ${received}` },
      text: {
        en: `Thank you for repaying your ${productName.en} ending in ${number.slice(-4)}.`,
        zh: `您尾号为${number.slice(-4)}的${productName.zh}已还款，谢谢！`,
      },
      screen,
    });
  }
}
