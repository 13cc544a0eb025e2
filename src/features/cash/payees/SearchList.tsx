/*
 * Shows the payees held in the store as a searchable list, and deletes one on request. useLoad has
 * the list fetched into the store, SearchList reads it from there, and the keyword and
 * hideUnavailable narrow it at render time. The rows reach both choosing and deleting through
 * getActions. A deletion ends by changing the store's list, by a new load or by taking the payee
 * out locally, and the screen follows from that.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';
import { appStore } from '@/engine/store/appStore';
import type { PayeeRecord } from '@/engine/store/records/accountRecords';
import { payeeSlice } from '@/engine/store/slices/payeeSlice';
import { useAppSelector } from '@/engine/store/useAppSelector';
import {
  useLatest,
  useLoad,
  useLoadingToast,
  useLocalization,
  useOutcome,
  useRefreshOperations,
  useRequestToast,
} from '@/hooks';
import { FlatList, HStack, SearchBar, Skeleton, SkeletonText, VStack } from '@/kit';
import { EmptyStatusBlock } from '@/kit/display/EmptyStatus';
import { LoadFailedPage } from '@/kit/display/LoadedPage';
import { deletePayee } from '../api';
import { PayeeRow } from './PayeeRow';
import { isUsable, selectMatchItem } from './payeeRules';

type SearchListProps = {
  /** Stands above the search field. */
  header?: ReactNode;
  /**
   * With 'sheet' the search field gets the surface for a sheet and the rows get a selected state;
   * without it both are left out.
   */
  variant?: 'sheet';
  /**
   * Leaves out payees that isUsable refuses, such as one whose isVerify is 1.
   */
  hideUnavailable?: boolean;
  /**
   * Counts only with the variant 'sheet'; otherwise the rows get undefined instead of true or
   * false.
   */
  selectedId?: PayeeRecord['id'];
  /** Gets a payee to whom money can be sent. */
  onclick: (payee: PayeeRecord) => void;
};

/** The customer's payees, to search, to choose from and to delete. */
export function SearchList({
  header,
  variant,
  hideUnavailable = false,
  selectedId,
  onclick,
}: SearchListProps) {
  const { t } = useLocalization();
  const { refreshData } = useRefreshOperations();
  const payees = useAppSelector(({ payee }) => payee.payeeList);
  const [keyword, setKeyword] = useState('');
  // Both functions can be new on every render, so the rows get this getter instead of the
  // functions themselves. A row that isn't drawn again can then still reach the current ones.
  const getActions = useLatest({ choose: onclick, remove: useDeletion() });
  const { isLoading, hasFailed, refresh } = useLoad(() => refreshData('payeeList'));

  // Typing only filters what the store already holds. The search comes first and the check for
  // usable payees second, and neither changes the store's list.
  const found = selectMatchItem(payees, keyword);
  const shown = hideUnavailable ? found.filter(isUsable) : found;

  // Decides what stands in for the rows when there are none. The order matters: loading comes
  // before failure, and failure before the claim that there are no payees. A failed load with
  // payees still in the store shows those payees instead of the failure page.
  const renderEmpty = () => {
    if (isLoading) return <PayeesLoading />;
    // Nobody knows whether there are payees.
    if (hasFailed && payees.length === 0) return <LoadFailedPage onRetry={refresh} />;
    // Spaces alone don't count as a search, so they lead to the text for an empty list.
    return <NoPayees isSearching={keyword.trim() !== ''} />;
  };

  return (
    <FlatList
      data={isLoading ? [] : shown}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => (
        <PayeeRow
          payee={item}
          isSelected={variant === 'sheet' ? item.id === selectedId : undefined}
          getActions={getActions}
        />
      )}
      initialNumToRender={10}
      windowSize={5}
      ListHeaderComponent={
        <VStack style={styles.header}>
          {header}
          <SearchBar
            value={keyword}
            onChangeText={setKeyword}
            placeholder={t('remitto_search')}
            surface={variant === 'sheet' ? 'on-sheet' : 'on-white'}
          />
        </VStack>
      }
      ListEmptyComponent={renderEmpty()}
      safeAreaBottom={false}
      style={styles.list}
      contentContainerStyle={styles.content}
    />
  );
}

/**
 * Reads the store at the moment of the call, not a list from an earlier render, so that after a
 * reload it works on the new list.
 */
const otherPayees = ({ id }: PayeeRecord) =>
  appStore.getState().payee.payeeList.filter((other) => other.id !== id);

/** Gives the function that deletes a payee and then loads the others again. */
function useDeletion() {
  const { post } = useRequestToast();
  const { refreshData } = useRefreshOperations();
  const { settle } = useOutcome();
  const showLoading = useLoadingToast();

  // If settle throws, the reload below it is skipped and the list stays as it was. The last catch
  // ends the error here, so the caller's promise doesn't tell whether the payee is gone.
  return async (payee: PayeeRecord) => {
    await showLoading(async () => {
      await settle({
        send: () => deletePayee(post, payee),
        isMade: async () => {
          await refreshData('payeeList');
          const { payeeList } = appStore.getState().payee;
          // The lengths are equal only when no payee in the fresh list has this id. With ids 1 and
          // 2, deleting 1 compares 2 with 1 while it is still there, and 1 with 1 once it is gone.
          return payeeList.length === otherPayees(payee).length;
        },
      });
      // It is gone, also where the others can't be loaded again.
      await refreshData('payeeList').catch(() => {
        // Without this the deleted payee would stay on the screen after a failed reload. Where the
        // payee is missing already, the same list results.
        appStore.dispatch(payeeSlice.actions.setPayeeList(otherPayees(payee)));
      });
    }).catch(() => {
      // The request has told the customer.
    });
  };
}

function PayeesLoading() {
  return (
    <VStack style={styles.loading}>
      {[1, 2, 3].map((row) => (
        <HStack key={row} style={styles.loadingRow}>
          <Skeleton style={styles.loadingLogo} />
          <SkeletonText lines={2} style={styles.loadingText} />
        </HStack>
      ))}
    </VStack>
  );
}

function NoPayees({ isSearching }: { isSearching: boolean }) {
  return isSearching ? (
    <EmptyStatusBlock
      size="sm"
      intlKey="remitto_payee_no_match_title"
      subtitleKey="remitto_payee_no_match_desc"
    />
  ) : (
    <EmptyStatusBlock
      size="sm"
      intlKey="remitto_payee_empty_title"
      subtitleKey="remitto_payee_empty_desc"
    />
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { gap: 8, paddingHorizontal: 16, paddingBottom: 16 },
  header: { gap: 16, paddingTop: 16, paddingBottom: 8 },
  loading: { gap: 24, paddingVertical: 16 },
  loadingRow: { alignItems: 'center', gap: 12 },
  loadingLogo: { width: 32, height: 32 },
  loadingText: { flex: 1 },
});
