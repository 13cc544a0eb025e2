import type {
  StatementPeriodRecord,
  StatementTransactionRecord,
} from '@/engine/store/records/cardRecords';
import type { ServerAmount } from '@/engine/store/records/currency';
import { type DateValue, readDate } from '@/engine/utilities/readDate';

export type Money = { value: ServerAmount | undefined; currency: string | undefined };

export const isPosted = ({ postIndicator }: StatementTransactionRecord) =>
  Number(postIndicator) === 1;

/** What a payment came to in the card's own currency. */
export const postedMoney = (line: StatementTransactionRecord): Money => ({
  value: line.postingAmount,
  currency: line.postingCurrencyCode,
});

/** What the merchant asked for. */
export const askedMoney = (line: StatementTransactionRecord): Money => ({
  value: line.transactionAmount,
  currency: line.transactionCurrencyCode,
});

/** As lists show it: until it is posted, nobody knows what a payment will come to. */
export const listedMoney = (line: StatementTransactionRecord): Money =>
  isPosted(line) ? postedMoney(line) : askedMoney(line);

export function negated({ value, currency }: Money): Money {
  return { value: value === undefined ? undefined : -Number(value), currency };
}

/** The balance that a period closed with; where that is nothing, the one it began with. */
export const currentCharges = ({ closeBalance, beginBalance }: StatementPeriodRecord) =>
  Number(closeBalance) ? closeBalance : beginBalance;

type Period = { lastStatementDate?: DateValue; statementDate?: DateValue };

/** The first day of a period: the one after the last closing date. */
export function firstDayOf({ lastStatementDate, statementDate }: Period): DateValue {
  if (lastStatementDate) return readDate(lastStatementDate)?.add(1, 'day') ?? lastStatementDate;
  return readDate(statementDate)?.subtract(1, 'month').add(1, 'day');
}
