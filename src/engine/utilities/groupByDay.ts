export type Day<Item> = { transactionDate: string; data: Item[] };

/**
 * Groups transactions by day, the days as they first come. Whatever a later page brings joins its
 * day, wherever that stands.
 */
export function groupByDay<Item extends { transactionDate?: string }>(
  items: readonly Item[],
): Day<Item>[] {
  const days = new Map<string, Day<Item>>();
  for (const item of items) {
    const { transactionDate = '' } = item;
    const day = transactionDate.split(' ', 1)[0] || transactionDate;
    const group = days.get(day) ?? { transactionDate: day, data: [] };
    group.data.push(item);
    days.set(day, group);
  }
  return [...days.values()];
}
