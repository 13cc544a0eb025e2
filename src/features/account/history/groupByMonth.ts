import { readDate } from '@/engine/utilities/readDate';
import type { VaTransaction } from './transactions';

export type Month = {
  /** "YYYY-MM"; empty where the day isn't known. */
  month: string;
  data: VaTransaction[];
};

/** Months in the order of their first transaction; each keeps the order of the list. */
export function groupByMonth(transactions: readonly VaTransaction[]): Month[] {
  const months = new Map<string, VaTransaction[]>();
  for (const transaction of transactions) {
    const month = readDate(transaction.transactionDate)?.format('YYYY-MM') ?? '';
    months.set(month, [...(months.get(month) ?? []), transaction]);
  }
  return [...months].map(([month, data]) => ({ month, data }));
}
