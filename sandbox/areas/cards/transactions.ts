import { Refusal } from '../../wire/answerCodes';
import type { Text } from '../../wire/Language';
import type { Customer } from '../../world/Customer';
import { daysFrom, timeOf } from '../../world/dates';
import { customerRecords } from '../../world/records';
import type { World } from '../../world/World';
import { accountsOf, bookOnAccount } from '../account/records';
import { countries } from './countries';
import { demoCycleDay } from './cycle';
import {
  graceCardTransactions,
  meiCardTransactions,
  noorCardTransactions,
} from './demoTransactions';
import type { Card } from './records';

export const transactionKinds = {
  purchase: { en: 'Retail Purchase', zh: '消费' },
  advance: { en: 'Cash Advance', zh: '预借现金' },
  refund: { en: 'Refund', zh: '退款' },
  /** It earned no rewards, so it takes none away. */
  advanceRefund: { en: 'Cash Advance Refund', zh: '预借现金退款' },
  repayment: { en: 'Payment Received', zh: '还款' },
  rebate: { en: 'Cash Rebate', zh: '现金返现' },
  fee: { en: 'Card Fee', zh: '卡片费用' },
  instalment: { en: 'Partivo Instalment', zh: 'Partivo分期还款' },
  loan: { en: 'Fundra Instalment', zh: 'Fundra分期还款' },
} satisfies Record<string, Text>;

type TransactionKind = keyof typeof transactionKinds;

/** One line of a card's account. */
export type CardTransaction = {
  id: number;
  cardId: number;
  kind: TransactionKind;
  merchant: string;
  city?: string;
  country: Text;
  /** In cents of the card's currency; what the customer gets back is negative. */
  amount: number;
  /** What the merchant asked for, when that was another currency. */
  original?: { amount: number; currency: string };
  /** "YYYY-MM-DD HH:mm:ss" */
  madeAt: string;
  /** "YYYY-MM-DD"; absent while the payment is pending. */
  postedOn?: string;
  /** The loan that the line repays a part of. */
  loanOrder?: string;
  /** It is paid in instalments, and no statement asks for it any more. */
  instalmentOrder?: string;
};

const transactionsOf = customerRecords((): CardTransaction[] => [], {
  grace: graceCardTransactions,
  mei: meiCardTransactions,
  noor: noorCardTransactions,
});

type Teller = (world: World, customer: Customer, card: Card, line: CardTransaction) => void;
const tellers: Teller[] = [];

/** Has the customer told of every line from the moment it is booked, by an area that knows how. */
export function onTransaction(tell: Teller): void {
  tellers.push(tell);
}

/** The newest first. */
export function transactionsOn(customer: Customer, card: Card): CardTransaction[] {
  return transactionsOf(customer)
    .filter(({ cardId }) => cardId === card.id)
    .sort((one, other) => compare(other.madeAt, one.madeAt) || other.id - one.id);
}

export type NewTransaction = Pick<CardTransaction, 'merchant' | 'amount'> &
  Partial<Omit<CardTransaction, 'id' | 'cardId'>>;

/**
 * Books what was paid with a card, or paid back to it, just now: its lines, its balances, the home
 * and a message all tell of it from then on. A purchase stays pending until the next day, unless
 * `postedOn` says otherwise. The other side of it is the caller's to book.
 */
export function addTransaction(
  world: World,
  customer: Customer,
  card: Card,
  transaction: NewTransaction,
): CardTransaction {
  const now = world.now();
  const kind = transaction.kind ?? (transaction.amount < 0 ? 'repayment' : 'purchase');
  const known = transactionsOf(customer);
  const added: CardTransaction = {
    country: countries.SG,
    madeAt: timeOf(now),
    ...(kind !== 'purchase' && { postedOn: daysFrom(now, 0) }),
    ...transaction,
    kind,
    cardId: card.id,
    id: Math.max(60_000_000, ...known.map(({ id }) => id)) + 1,
  };
  if (spendsFromAccount(card)) payFromAccount(world, customer, card, added);
  known.push(added);
  // A card's cycle begins with its first line.
  card.cycleDay ||= demoCycleDay(now);
  for (const tell of tellers) tell(world, customer, card, added);
  return added;
}

/** Without a credit line, whatever the card pays leaves the account at once. */
export const spendsFromAccount = ({ productType }: Card) => productType === 4;

function payFromAccount(
  world: World,
  customer: Customer,
  { currency }: Card,
  { merchant, amount }: CardTransaction,
): void {
  // What is withheld, is withheld for this card.
  if (amount > (accountsOf(customer)[currency]?.balance ?? 0)) {
    throw new Refusal(10030250, {
      en: 'The balance of your Tessary is too low.',
      zh: '您的专用账户余额不足。',
    });
  }
  const details =
    amount < 0
      ? { transactionCode: 'VAM02', turnOutPartyName: merchant, transfereeName: customer.username }
      : { transactionCode: 'VAM01', turnOutPartyName: customer.username, transfereeName: merchant };
  bookOnAccount(world, customer, currency, -amount, { channel: '6', details });
}

/** Merchants hand in overnight what was paid with a card. */
export function postPayments(customer: Customer, today: string): void {
  for (const line of transactionsOf(customer)) {
    const nextDay = daysFrom(new Date(line.madeAt.replace(' ', 'T')), 1);
    if (nextDay <= today) line.postedOn ??= nextDay;
  }
}

export function sumOf(transactions: readonly CardTransaction[]): number {
  return transactions.reduce((total, { amount }) => total + amount, 0);
}

function compare(one: string, other: string): number {
  if (one === other) return 0;
  return one < other ? -1 : 1;
}
