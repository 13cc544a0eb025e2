/** What was paid on one day. */
export type DayOf<Line> = { transactionDate: string; data: Line[] };

/** Groups lines by day, the days as they first come. A line joins its day wherever it stands. */
export function formatData<Line extends { transactionDate?: string }>(
  lines: readonly Line[],
): DayOf<Line>[] {
  const days = new Map<string, DayOf<Line>>();
  for (const line of lines) {
    const { transactionDate = '' } = line;
    const day = transactionDate.split(' ', 1)[0] || transactionDate;
    const group = days.get(day) ?? { transactionDate: day, data: [] };
    group.data.push(line);
    days.set(day, group);
  }
  return [...days.values()];
}
