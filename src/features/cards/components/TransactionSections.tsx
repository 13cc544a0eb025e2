/*
 * Shows the loaded lines of a statement as a list with a heading for each day. formatData turns
 * pages.list into sections, and renderLine draws each line. pages.loadMore is handed to
 * useLastInSight together with the last loaded line, and the list reports what is in sight through
 * onViewableItemsChanged. While hidden is set, the list keeps its header and refresh control but
 * drops the lines, the empty text, the footer and the props in pages.scrolling.
 */
import type { ReactElement } from 'react';
import { type RefreshControlProps, StyleSheet, View } from 'react-native';
import type { StatementTransactionRecord } from '@/engine/store/records/cardRecords';
import { useLastInSight } from '@/hooks';
import { PagedListEmpty } from '@/kit/display/PagedListEmpty';
import { PagedListEnd } from '@/kit/display/PagedListEnd';
import { TextTime } from '@/kit/display/TextTime';
import { SectionList } from '@/kit/layout/SectionList';
import { type DayOf, formatData } from '../offers/formatData';
import type { TransactionPages } from '../useTransactionPages';

type TransactionSectionsProps = {
  pages: TransactionPages;
  renderLine: (line: StatementTransactionRecord) => ReactElement;
  /** Scrolls along above the lines. */
  header: ReactElement;
  refreshControl?: ReactElement<RefreshControlProps>;
  /** The header shows something else than these lines. */
  hidden?: boolean;
};

type Day = DayOf<StatementTransactionRecord>;

/**
 * One shared array, so that the list gets the same sections on every render while it is hidden.
 */
const noDays: Day[] = [];

/** The lines of a statement by day, loaded as they come into sight. */
export function TransactionSections({
  pages,
  renderLine,
  header,
  refreshControl,
  hidden = false,
}: TransactionSectionsProps) {
  const days = hidden ? noDays : formatData(pages.list);
  // The last line of the last day, thus the end of what is loaded; it is undefined when there are
  // no days, as while hidden.
  const followLines = useLastInSight(days.at(-1)?.data.at(-1), pages.loadMore);
  return (
    <SectionList
      sections={days}
      // Pending lines have no id of their own.
      keyExtractor={(_, index) => String(index)}
      renderSectionHeader={({ section }) => (
        <TextTime
          value={section.transactionDate}
          variant="subtitle-sm"
          color="text-sec"
          style={styles.day}
        />
      )}
      renderItem={({ item }) => <View style={styles.line}>{renderLine(item)}</View>}
      ListHeaderComponent={header}
      ListEmptyComponent={hidden ? null : <PagedListEmpty pages={pages} />}
      ListFooterComponent={hidden ? null : <PagedListEnd pages={pages} />}
      refreshControl={refreshControl}
      {...(hidden ? undefined : pages.scrolling)}
      onEndReachedThreshold={0.7}
      onViewableItemsChanged={followLines}
      stickySectionHeadersEnabled={false}
      initialNumToRender={10}
      maxToRenderPerBatch={5}
      windowSize={5}
      removeClippedSubviews
      contentContainerStyle={styles.content}
      style={styles.list}
    />
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { paddingBottom: 24 },
  day: { paddingHorizontal: 16, paddingTop: 16, paddingBottom: 8 },
  line: { paddingHorizontal: 16, paddingBottom: 8 },
});
