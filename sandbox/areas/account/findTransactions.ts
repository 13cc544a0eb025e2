import type { Currency, Customer } from '../../world/Customer';
import { type Transaction, transactionsOf } from './records';

type TransactionQuery = {
  currency: Currency;
  /** Names of filters; each narrows the list. */
  kinds: unknown[];
  /** Days, both included. */
  from?: string;
  to?: string;
};

const filters: Readonly<Record<string, (transaction: Transaction) => boolean>> = {
  PENDING: ({ state }) => state === 0 || state === 1,
  LOMARY: ({ channel }) => ['0', '2', '7'].includes(channel),
  ORMINT: ({ channel }) => ['4', '5', '9', '10'].includes(channel),
};

/** The movements on one of a customer's accounts, the newest first. */
export function findTransactions(
  customer: Customer,
  { currency, kinds, from = '', to = '9999' }: TransactionQuery,
): Transaction[] {
  return transactionsOf(customer).filter((transaction) => {
    const day = transaction.madeAt.slice(0, 10);
    return (
      transaction.currency === currency &&
      day >= from &&
      day <= to &&
      kinds.every((kind) => filters[String(kind)]?.(transaction))
    );
  });
}
