/*
 * Loads the transactions of one query page by page and shows them under month headings. The paging
 * hook holds the list and asks for further pages through the scrolling props; on each render the
 * whole list is grouped again, so a month split over two pages still gets one heading. The parent
 * learns of loading through a callback.
 */
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { usePagedList, useRequestToast } from '@/hooks';
import { kPagepad, SectionList } from '@/kit';
import { PagedListEmpty } from '@/kit/display/PagedListEmpty';
import { PagedListEnd } from '@/kit/display/PagedListEnd';
import { TextTime } from '@/kit/display/TextTime';
import { joinNew } from '@/services/requests/pagedList';
import { fetchTransactions, type TransactionQuery } from '../api';
import { groupByMonth } from './groupByMonth';
import { TransactionRow } from './TransactionRow';
import type { VaTransaction } from './transactions';

const PAGE_SIZE = 10;

/**
 * Records are told apart by order number when a further page joins the list.
 */
const withFurther = joinNew<VaTransaction>(({ orderNumber }) => orderNumber);

type TransactionMonthsProps = {
  query: Omit<TransactionQuery, 'pageNum' | 'pageSize'>;
  onLoading: (isLoading: boolean) => void;
};

/** The movements that one query finds, by month. Another query needs another list, by its key. */
export function TransactionMonths({ query, onLoading }: TransactionMonthsProps) {
  const { post } = useRequestToast();
  const pages = usePagedList({
    pageSize: PAGE_SIZE,
    stopsAtFailure: true,
    merge: withFurther,
    // Page number and size come after the query's own fields, so the hook's values decide which
    // page is fetched.
    fetchPage: async (pageNum, pageSize) => ({
      records: await fetchTransactions(post, { ...query, pageNum, pageSize }),
    }),
  });

  const isLoading = pages.loading || pages.loadingMore;
  // The effect event calls the latest onLoading without being a dependency. A parent that passes a
  // new function on each render therefore doesn't set off the effect; it runs on mount and when
  // isLoading changes.
  const tellLoading = useEffectEvent(onLoading);
  useEffect(() => tellLoading(isLoading), [isLoading]);

  // The scrolling props are spread before the last three, so those keep their values whatever the
  // hook passes. A heading turns "2026-03" into "2026-03-01" to have a full date to format.
  return (
    <SectionList
      sections={groupByMonth(pages.list)}
      keyExtractor={({ orderNumber }, index) => orderNumber ?? String(index)}
      renderSectionHeader={({ section }) => (
        <TextTime
          value={section.month && `${section.month}-01`}
          format="MMM YYYY"
          variant="subtitle-sm"
          style={styles.month}
        />
      )}
      renderItem={({ item }) => (
        <View style={styles.row}>
          <TransactionRow item={item} />
        </View>
      )}
      ListEmptyComponent={
        <PagedListEmpty
          hasGutter
          pages={pages}
          intlKey="cash_records_empty_title"
          subtitleKey="cash_records_empty_desc"
        />
      }
      ListFooterComponent={<PagedListEnd pages={pages} intlKey="fee_waiver_no_bill" />}
      {...pages.scrolling}
      stickySectionHeadersEnabled={false}
      contentContainerStyle={styles.content}
      style={styles.list}
    />
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { paddingHorizontal: kPagepad, paddingBottom: 24 },
  month: { paddingTop: 12, paddingBottom: 8 },
  row: { paddingBottom: 10 },
});
