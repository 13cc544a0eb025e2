import type { Customer } from '../../world/Customer';
import { daysFrom } from '../../world/dates';
import { closingDay } from './cycle';
import type { Card } from './records';
import { type CardTransaction, sumOf, transactionsOn } from './transactions';

export const DAYS_TO_PAY = 25;
const LEAST_MINIMUM = 25_00;
const PERIODS = 24;

/** What a card's account came to between two closing days. Every amount is in cents. */
export type Statement = {
  id: number;
  /** The closing day, which still belongs to the period. */
  closedOn: string;
  /** The closing day of the period before. */
  openedAfter: string;
  dueOn: string;
  opening: number;
  closing: number;
  /** What was paid back or refunded in the period. */
  credited: number;
  minimum: number;
  transactions: CardTransaction[];
};

/** The newest first, at most those of two years. A card without a cycle has none. */
export function statementsOf(customer: Customer, card: Card, now: Date): Statement[] {
  const transactions = statementLines(customer, card);
  const first = transactions.at(-1)?.madeAt;
  if (!first || !card.cycleDay) return [];
  return Array.from({ length: PERIODS }, (_, index) => index)
    .filter((index) => daysFrom(closingDay(card.cycleDay, now, index), 0) >= first.slice(0, 10))
    .map((index) => closePeriod(card, transactions, now, index));
}

function closePeriod(card: Card, all: CardTransaction[], now: Date, index: number): Statement {
  const closing = closingDay(card.cycleDay, now, index);
  const closedOn = daysFrom(closing, 0);
  const openedAfter = daysFrom(closingDay(card.cycleDay, now, index + 1), 0);
  const postedUntil = (day: string) => all.filter(({ postedOn }) => postedOn && postedOn <= day);
  const balance = sumOf(postedUntil(closedOn));
  const transactions = postedUntil(closedOn).filter(({ postedOn = '' }) => postedOn > openedAfter);
  return {
    id: card.id * 1_000_000 + Number(closedOn.replaceAll('-', '').slice(0, 6)),
    closedOn,
    openedAfter,
    dueOn: daysFrom(closing, DAYS_TO_PAY),
    opening: sumOf(postedUntil(openedAfter)),
    closing: balance,
    credited: -sumOf(transactions.filter(({ amount }) => amount < 0)),
    minimum: Math.max(0, Math.min(balance, Math.max(LEAST_MINIMUM, Math.round(balance / 20)))),
    transactions,
  };
}

/** The lines that the next statement will show, and those that are still pending. */
export function unbilledTransactions(customer: Customer, card: Card, now: Date): CardTransaction[] {
  const start = periodStart(card, now) ?? '';
  return statementLines(customer, card).filter(({ postedOn }) => !postedOn || postedOn >= start);
}

/** What is paid in instalments stays owed, but is asked for in its turn. */
function statementLines(customer: Customer, card: Card): CardTransaction[] {
  return transactionsOn(customer, card).filter(({ instalmentOrder }) => !instalmentOrder);
}

/** The day on which the running period began. */
export function periodStart({ cycleDay }: Card, now: Date): string | undefined {
  return cycleDay ? daysFrom(closingDay(cycleDay, now, 0), 1) : undefined;
}

/** What is left to pay of the last statement after what was paid back since. */
export function dueOf(customer: Customer, card: Card, now: Date) {
  const [last] = statementsOf(customer, card, now);
  const repayments = unbilledTransactions(customer, card, now).filter(
    ({ kind }) => kind === 'repayment',
  );
  const left = (amount = 0) => Math.max(0, amount + sumOf(repayments));
  return { statement: left(last?.closing), minimum: left(last?.minimum), date: last?.dueOn };
}
