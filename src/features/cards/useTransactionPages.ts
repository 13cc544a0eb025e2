import type { StatementTransactionRecord } from '@/engine/store/records/cardRecords';
import { usePagedList } from '@/hooks';
import type { PageRequest, TransactionPage } from './api';

const PAGE_SIZE = 10;

/** A payment made between two pages pushes the last line of the first into the second. */
function withFurther(
  known: StatementTransactionRecord[],
  further: StatementTransactionRecord[],
): StatementTransactionRecord[] {
  const knownIds = new Set(known.map(({ postedTransactionId }) => postedTransactionId));
  const isNew = ({ postedTransactionId: id }: StatementTransactionRecord) =>
    id === undefined || !knownIds.has(id);
  return [...known, ...further.filter(isNew)];
}

export type TransactionPages = ReturnType<typeof useTransactionPages>;

/** The lines of a statement, page by page. */
export function useTransactionPages(fetchPage: (page: PageRequest) => Promise<TransactionPage>) {
  return usePagedList({
    pageSize: PAGE_SIZE,
    stopsAtFailure: true,
    merge: withFurther,
    fetchPage: async (pageNum, pageSize) => {
      const { data, pageInfo } = await fetchPage({ pageNum, pageSize });
      return {
        records: data,
        total: pageInfo.pages === undefined ? undefined : pageInfo.pages * pageSize,
      };
    },
  });
}
