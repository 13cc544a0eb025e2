import type { Text } from '../../wire/Language';
import { maskNumber } from '../../wire/maskNumber';
import type { Currency } from '../../world/Customer';
import { timeOf } from '../../world/dates';
import type { SignedInCall } from '../Area';
import { type Account, accountsOf, bookOnAccount } from '../account/records';
import { availableCredit, type Card } from '../cards/records';
import { addTransaction } from '../cards/transactions';
import { alertToPayment } from '../messages/alertToPayment';
import { type PayableCode, receivedPaymentsOf } from './records';

/** Payments to the card network up to this many cents need no password, in Singapore dollars. */
export const UNPROVEN_LIMIT = 100_00;

export type Payer =
  { kind: 'card'; card: Card } | { kind: 'account'; account: Account; currency: Currency };

export type Payment = { code: PayableCode; payer: Payer; amount: number; fee?: number };

/** What other currencies are booked at on cards. */
const inSingaporeDollars: Readonly<Record<string, number>> = { SGD: 1, CNY: 0.19, USD: 1.35 };

/** Moves the money, or says why it doesn't move. */
export function settle(
  { world, customer, language, now }: Pick<SignedInCall, 'world' | 'customer' | 'language' | 'now'>,
  payment: Payment,
) {
  const { code, payer, amount, fee = 0 } = payment;
  const objection = objectTo(payment, customer);
  if (objection) return { transactionFlag: false, transactionMsg: objection[language] };

  if (payer.kind === 'card') {
    const isForeign = code.currency !== payer.card.currency;
    const rate = isForeign ? (inSingaporeDollars[code.currency] ?? 1) : 1;
    const booked = Math.round(amount * rate) + fee;
    const payment = { merchant: code.payee, amount: booked };
    alertToPayment(world, customer, addTransaction(customer, payer.card, payment));
  } else {
    const parties = { turnOutPartyName: customer.username, transfereeName: code.payee };
    const details = { transactionCode: 'VAM01', ...parties };
    bookOnAccount(customer, payer.currency, -amount, { channel: '6', details });
  }
  credit(world, payment, customer.username);
  const madeAt = timeOf(now);
  receivedPaymentsOf(world).unshift({
    payee: code.payee,
    payer: `${customer.username} (${payerNumber(payer)})`,
    amount,
    currency: code.currency,
    madeAt,
  });
  return { transactionFlag: true, transactionTime: madeAt };
}

function objectTo(
  { code, payer, amount, fee = 0 }: Payment,
  customer: SignedInCall['customer'],
): Text | undefined {
  if (amount <= 0 || (code.price !== undefined && amount !== code.price)) {
    return { en: 'The amount is not the one of this code.', zh: '金额与该二维码不符。' };
  }
  if (code.payeeId === customer.userId) {
    return { en: 'You cannot pay yourself.', zh: '您不能向自己付款。' };
  }
  const available =
    payer.kind === 'card'
      ? availableCredit(customer, payer.card.currency)
      : payer.account.balance - payer.account.withheld;
  if (available >= amount + fee) return undefined;
  return { en: 'Your available balance is too low.', zh: '您的可用余额不足。' };
}

/** A cardholder with an account finds the money there. */
function credit(world: SignedInCall['world'], { code, amount }: Payment, payer: string): void {
  const payee = world.customers.find(({ userId }) => userId === code.payeeId);
  const currency: Currency = code.currency === 'USD' ? 'USD' : 'SGD';
  if (!payee || !accountsOf(payee)[currency]) return;
  const parties = { turnOutPartyName: payer, transfereeName: payee.username };
  const details = { transactionCode: 'VAM02', ...parties };
  bookOnAccount(payee, currency, amount, { channel: '6', details });
}

function payerNumber(payer: Payer): string {
  return maskNumber(payer.kind === 'card' ? payer.card.number : payer.account.number);
}
