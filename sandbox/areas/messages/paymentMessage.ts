/*
 * Words a card payment as a title with the amount and a text with the merchant, the product and
 * the card's last four digits, in both languages. It sets neither id nor time, which are left to
 * whoever stores the message.
 */
import { writeMoney } from '../../wire/money';
import type { Card } from '../cards/records';
import type { CardTransaction } from '../cards/transactions';
import type { Message } from './records';

/** Tells of a payment by card as its statement does. */
export function paymentMessage(
  { currency, productName, number }: Card,
  { merchant, amount }: Pick<CardTransaction, 'merchant' | 'amount'>,
): Pick<Message, 'title' | 'text'> {
  const paid = writeMoney(amount, currency);
  const lastDigits = number.slice(-4);
  return {
    title: { en: `Payment of ${paid}`, zh: `付款 ${paid}` },
    text: {
      en: `${merchant}, with your ${productName.en} ending in ${lastDigits}.`,
      zh: `${merchant}，使用您尾号为${lastDigits}的${productName.zh}。`,
    },
  };
}
