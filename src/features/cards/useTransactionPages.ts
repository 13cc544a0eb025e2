/*
 * Feeds a statement's transactions to the shared paged list, ten at a time.
 */
import type { StatementTransactionRecord } from '@/engine/store/records/cardRecords';
import { usePagedList } from '@/hooks';
import { joinNew } from '@/services/requests/pagedList';
import type { PageRequest, TransactionPage } from './api';

const PAGE_SIZE = 10;

const withFurther = joinNew<StatementTransactionRecord>(
  ({ postedTransactionId }) => postedTransactionId,
);

export type TransactionPages = ReturnType<typeof useTransactionPages>;

/** The lines of a statement, page by page. */
export function useTransactionPages(fetchPage: (page: PageRequest) => Promise<TransactionPage>) {
  return usePagedList({
    pageSize: PAGE_SIZE,
    stopsAtFailure: true,
    merge: withFurther,
    fetchPage: async (pageNum, pageSize) => {
      const { data, pageInfo } = await fetchPage({ pageNum, pageSize });
      // The answer counts pages, not lines, so the total is an upper bound: 3 pages of 10 give 30
      // even if the last holds 4. An unknown count stays undefined instead of becoming NaN.
      return {
        records: data,
        total: pageInfo.pages === undefined ? undefined : pageInfo.pages * pageSize,
      };
    },
  });
}
