/*
 * Checks one payment and books it on every side that it touches. settle asks objectTo first, and
 * an objection ends it before anything is written. After that it charges the payer's card or
 * account, reports fee and price to payOutside, lets credit bring the money to a payee with an
 * account, and records the receipt. Amount and fee come in cents of the code's currency, while the
 * payer is charged in the currency of their card or account.
 */
import type { Text } from '../../wire/Language';
import { maskNumber } from '../../wire/maskNumber';
import type { Currency, Customer } from '../../world/Customer';
import { timeOf } from '../../world/dates';
import { ISSUER, payOutside } from '../../world/outside';
import type { World } from '../../world/World';
import type { SignedInCall } from '../Area';
import { type Account, accountsOf, bookOnAccount } from '../account/records';
import { availableCredit, type Card } from '../cards/records';
import { addTransaction } from '../cards/transactions';
import { type PayableCode, receivedPaymentsOf } from './records';

/** Payments to the card network up to this many cents need no password, in Singapore dollars. */
export const UNPROVEN_LIMIT = 100_00;

export type Payer =
  { kind: 'card'; card: Card } | { kind: 'account'; account: Account; currency: Currency };

export type Payment = { code: PayableCode; payer: Payer; amount: number; fee?: number };

const inSingaporeDollars: Readonly<Record<string, number>> = { SGD: 1, CNY: 0.19, USD: 1.35 };

/** What an amount of another currency is booked at. */
export function exchange(amount: number, from: string, to: Currency): number {
  // Conversion goes through Singapore dollars, and a currency missing from the table counts as 1,
  // like SGD. 26800 CNY cents come to 26800 * 0.19 = 5092 SGD cents, or 5092 / 1.35 = 3772 USD
  // cents.
  const rateOf = (currency: string) => inSingaporeDollars[currency] ?? 1;
  return Math.round((amount * rateOf(from)) / rateOf(to));
}

const currencyOf = (payer: Payer) => (payer.kind === 'card' ? payer.card.currency : payer.currency);

/** Moves the money, or says why it doesn't move. */
export function settle(
  { world, customer, language, now }: Pick<SignedInCall, 'world' | 'customer' | 'language' | 'now'>,
  payment: Payment,
) {
  const { code, payer, amount, fee = 0 } = payment;
  const objection = objectTo(payment, customer);
  if (objection) return { transactionFlag: false, transactionMsg: objection[language] };

  const currency = currencyOf(payer);
  const charged = exchange(amount, code.currency, currency);
  const charges = exchange(fee, code.currency, currency);
  if (payer.kind === 'card') {
    // Holds the price without the fee, as the payee asked for it. It goes on the transaction only
    // when the card has another currency.
    const original = { amount, currency: code.currency };
    addTransaction(world, customer, payer.card, {
      // Whoever pays a person has cash from the card.
      kind: code.payType === 2 ? 'advance' : 'purchase',
      merchant: code.payee,
      amount: charged + charges,
      ...(code.currency !== currency && { original }),
    });
  } else {
    const parties = { turnOutPartyName: customer.username, transfereeName: code.payee };
    const details = { transactionCode: 'VAM01', ...parties };
    bookOnAccount(world, customer, currency, -charged - charges, { channel: '6', details });
  }
  payOutside(world, ISSUER, charges, currency);
  payOutside(world, code.payee, charged, currency);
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

function objectTo({ code, payer, amount, fee = 0 }: Payment, customer: Customer): Text | undefined {
  // A code without a price takes any amount above zero; one with a price takes exactly that.
  if (amount <= 0 || (code.price !== undefined && amount !== code.price)) {
    return { en: 'The amount is not the one of this code.', zh: '金额与该二维码不符。' };
  }
  if (code.payeeId === customer.userId) {
    return { en: 'You cannot pay yourself.', zh: '您不能向自己付款。' };
  }
  // Credit is looked up by currency rather than for the single card, and money withheld on an
  // account doesn't count as available.
  const available =
    payer.kind === 'card'
      ? availableCredit(customer, payer.card.currency)
      : payer.account.balance - payer.account.withheld;
  // The fee has to fit as well, and an exact fit is enough: 10000 with a fee of 300 passes when
  // 10300 is available.
  if (available >= exchange(amount + fee, code.currency, currencyOf(payer))) return undefined;
  return { en: 'Your available balance is too low.', zh: '您的可用余额不足。' };
}

/** A cardholder with an account has the money brought there; others get it at their banks. */
function credit(world: World, { code, amount }: Payment, payer: string): void {
  // Merchants' codes carry no payeeId, so no customer is found for them and nothing is credited.
  const payee = world.customers.find(({ userId }) => userId === code.payeeId);
  const currency: Currency = code.currency === 'USD' ? 'USD' : 'SGD';
  if (!payee || !accountsOf(payee)[currency]) return;
  const parties = { turnOutPartyName: payer, transfereeName: payee.username };
  const details = { transactionCode: 'VAM02', ...parties };
  bookOnAccount(world, payee, currency, amount, { channel: '6', details });
  // settle has already reported the price to payOutside for this payee, and the negative amount
  // offsets it now that the money is on an account. With one currency throughout, 5000 is followed
  // by -5000.
  payOutside(world, code.payee, -amount, currency);
}

function payerNumber(payer: Payer): string {
  return maskNumber(payer.kind === 'card' ? payer.card.number : payer.account.number);
}
