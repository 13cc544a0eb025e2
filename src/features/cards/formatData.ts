import type { StatementTransactionRecord } from '@/engine/store/records/cardRecords';

/** The lines of one day. */
export type DayOfLines = { transactionDate: string; data: StatementTransactionRecord[] };

/** Groups lines by day, the days as they first come. A line joins its day wherever it stands. */
export function formatData(lines: readonly StatementTransactionRecord[]): DayOfLines[] {
  const days = new Map<string, DayOfLines>();
  for (const line of lines) {
    const { transactionDate = '' } = line;
    const day = transactionDate.split(' ', 1)[0] || transactionDate;
    const group = days.get(day) ?? { transactionDate: day, data: [] };
    group.data.push(line);
    days.set(day, group);
  }
  return [...days.values()];
}
