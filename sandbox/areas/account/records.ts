import type { Currency, Customer } from '../../world/Customer';
import { timeOf } from '../../world/dates';
import { customerRecords } from '../../world/records';
import type { World } from '../../world/World';
import { graceTransactions } from './demoData';

/** Every amount is in cents. */
export type Account = {
  number: string;
  balance: number;
  withheld: number;
  /** Withheld for the card that spends from the account, as soon as the balance has reached it. */
  reserve: number;
  /** It takes no more money. */
  isOverLimit?: boolean;
};

/** The stored-value accounts that a customer has opened. */
export const accountsOf = customerRecords((): Partial<Record<Currency, Account>> => ({}), {
  grace: () => ({
    SGD: { number: '8850010000231', balance: 5_320_75, withheld: 100_00, reserve: 100_00 },
    USD: { number: '8850020000232', balance: 75_20, withheld: 0, reserve: 100_00 },
  }),
});

/** The id that calls name an account by. */
export const accountIdOf = ({ number }: Account) => `VA${number}`;

/** What a card needs that spends from the account. */
export const CARD_RESERVE = 100_00;

/** Opens the account of a currency, empty, unless the customer has it already. */
export function openAccount(customer: Customer, currency: Currency, reserve = 0): void {
  const prefix = currency === 'SGD' ? '885001' : '885002';
  const number = prefix + String(customer.userId).padStart(7, '0').slice(-7);
  const accounts = accountsOf(customer);
  accounts[currency] ??= { number, balance: 0, withheld: 0, reserve };
  accounts[currency].reserve = Math.max(accounts[currency].reserve, reserve);
  withhold(accounts[currency]);
}

/** Only the card itself can take the balance below its reserve: then less is withheld. */
function withhold(account: Account): void {
  const { balance, withheld, reserve } = account;
  account.withheld = balance >= reserve ? reserve : Math.min(withheld, balance);
}

/** One movement on an account, of a channel by the number that it has on the wire. */
export type Transaction = {
  orderNumber: string;
  currency: Currency;
  channel: string;
  /** 1 pending, 2 completed, 3 failed, 5 refunded, 8 held. */
  state: number;
  amount: number;
  madeAt: string;
  postedAt?: string;
  /** Whatever else the bill of its channel shows, as it travels. */
  details?: Record<string, string>;
};

/** The newest first. */
export const transactionsOf = customerRecords((): Transaction[] => [], {
  grace: graceTransactions,
});

/**
 * Moves money on an account just now, and lists it. What leaves is negative; the list tells the
 * direction by the channel's details. The other side is the caller's to book.
 */
export function bookOnAccount(
  world: World,
  customer: Customer,
  currency: Currency,
  cents: number,
  { channel, details }: Pick<Transaction, 'channel' | 'details'>,
): Transaction {
  const account = accountsOf(customer)[currency];
  if (account) {
    account.balance += cents;
    withhold(account);
  }
  const known = transactionsOf(customer);
  const madeAt = timeOf(world.now());
  const transaction: Transaction = {
    orderNumber: `VT27${String(known.length + 1).padStart(8, '0')}`,
    currency,
    channel,
    state: 2,
    amount: Math.abs(cents),
    madeAt,
    postedAt: madeAt,
    details,
  };
  known.unshift(transaction);
  return transaction;
}

export const ACCOUNT_TERMS = 1;

/**
 * How a customer stands to the terms of the account (1), of bank transfers into it (2) and of tokens
 * (3), as it travels: "1" accepted, "2" never, "0" changed since.
 */
type Consents = Record<1 | 2 | 3, '1' | '2' | '0'>;

export const accountConsentsOf = customerRecords((): Consents => ({ 1: '2', 2: '2', 3: '2' }), {
  grace: () => ({ 1: '1', 2: '1', 3: '0' }),
});
