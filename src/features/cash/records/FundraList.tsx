/*
 * Loads the loan applications page by page and lists them, each leading to its details. The hook
 * and the list are separate: whoever shows FundraList calls useFundraRecords and passes the result
 * on, so that the caller can also use the same records, for instance to decide on tabs. applyNo
 * identifies an application throughout, in merging pages, as the row's key and in the route.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { usePagedList, useRequestToast } from '@/hooks';
import { FlatList, RefreshControl } from '@/kit';
import { PagedListEmpty } from '@/kit/display/PagedListEmpty';
import { PagedListEnd } from '@/kit/display/PagedListEnd';
import { joinNew } from '@/services/requests/pagedList';
import { type FundraApplicationRecord, fetchApplications, PAGE_SIZE } from '../api';
import { FundraItem } from './FundraItem';

/**
 * Made once for the module, so usePagedList gets the same merge function on every render.
 */
const withFurther = joinNew<FundraApplicationRecord>(({ applyNo }) => applyNo);

/**
 * Derived from the hook, so the two can't drift apart when the hook gives back more or less.
 */
export type FundraRecords = ReturnType<typeof useFundraRecords>;

/** The loans that the customer has applied for. */
export function useFundraRecords() {
  const { post } = useRequestToast();
  return usePagedList({
    pageSize: PAGE_SIZE,
    // The size is handed through from usePagedList, which has it from pageSize above.
    fetchPage: (page, size) => fetchApplications(post, page, size),
    merge: withFurther,
  });
}

/**
 * Scrolling, refreshing and the texts at the end and for an empty list all draw on the same
 * records.
 */
export function FundraList({ records }: { records: FundraRecords }) {
  const navigation = useNavigation();
  return (
    <FlatList
      data={records.list}
      keyExtractor={({ applyNo }) => applyNo}
      renderItem={({ item }) => (
        <FundraItem
          application={item}
          onPress={() => navigation.navigate('CashRecordDetail', { applyNo: item.applyNo })}
        />
      )}
      refreshControl={
        <RefreshControl refreshing={records.refreshing} onRefresh={records.refresh} />
      }
      {...records.scrolling}
      onEndReachedThreshold={0.3}
      ListEmptyComponent={
        <PagedListEmpty
          hasGutter
          pages={records}
          intlKey="cash_records_empty_title"
          subtitleKey="cash_records_empty_desc"
        />
      }
      ListFooterComponent={<PagedListEnd pages={records} intlKey="cash_records_no_more" />}
      style={styles.list}
      contentContainerStyle={styles.content}
    />
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { gap: 12, padding: 16 },
});
