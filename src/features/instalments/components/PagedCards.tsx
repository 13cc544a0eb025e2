import type { ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { useLastInSight, type usePagedList } from '@/hooks';
import type { MessageKey } from '@/i18n/locales';
import { PagedListEmpty } from '@/kit/display/PagedListEmpty';
import { PagedListEnd } from '@/kit/display/PagedListEnd';
import { FlatList } from '@/kit/layout/FlatList';

type PagedCardsProps<Item, Card> = {
  pages: ReturnType<typeof usePagedList<Item>>;
  /** What is drawn of the items that are loaded. */
  cards: readonly Card[];
  keyOf: (card: Card) => string;
  renderCard: (card: Card) => ReactElement;
  header?: ReactElement;
  emptyKey?: MessageKey;
  endKey?: MessageKey;
  /** Something else lies below the list. */
  hasFooter?: boolean;
};

/** A list of cards that loads as it is scrolled, in every state that it can be in. */
export function PagedCards<Item, Card>({
  pages,
  cards,
  keyOf,
  renderCard,
  header,
  emptyKey,
  endKey,
  hasFooter = false,
}: PagedCardsProps<Item, Card>) {
  const followCards = useLastInSight(cards.at(-1), pages.loadMore);
  return (
    <FlatList
      data={cards}
      keyExtractor={keyOf}
      renderItem={({ item }) => renderCard(item)}
      {...pages.scrolling}
      onViewableItemsChanged={followCards}
      ListHeaderComponent={header}
      ListEmptyComponent={<PagedListEmpty hasGutter pages={pages} intlKey={emptyKey} />}
      ListFooterComponent={<PagedListEnd pages={pages} intlKey={endKey} />}
      safeAreaBottom={!hasFooter}
      contentContainerStyle={styles.content}
      style={styles.list}
    />
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { gap: 10, padding: 16 },
});
