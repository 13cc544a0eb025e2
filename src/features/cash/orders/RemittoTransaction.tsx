/*
 * Shows the customer's orders page by page, filtered by a range of days. The chosen days live in
 * the outer component, and their values form the key of the list, so choosing a day mounts a fresh
 * list that starts again at its first page. The list fetches and joins pages through usePagedList,
 * and a tap on a row opens the details, passing along the route the list stands in.
 */
import { useNavigation, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { colors } from '@/design/colors';
import type { RouteName } from '@/engine/navigation/routeParams';
import { usePagedList, useRequestToast } from '@/hooks';
import { FlatList, Pressable, RefreshControl, Text, View, VStack } from '@/kit';
import { KnownAmount } from '@/kit/display/KnownAmount';
import { PagedListEmpty } from '@/kit/display/PagedListEmpty';
import { PagedListEnd } from '@/kit/display/PagedListEnd';
import { TextTime } from '@/kit/display/TextTime';
import { cardSurface } from '@/kit/layout/cardSurface';
import { joinNew } from '@/services/requests/pagedList';
import { fetchOrders, PAGE_SIZE, type RemittoOrderRecord, TRANSFER_CURRENCY } from '../api';
import { CFDateRange, type DateRange } from './CFDateRange';
import { OrderStatus } from './OrderStatus';

/** The customer's transfers. It stands in a screen of its own, or in one with other records. */
export function RemittoTransaction() {
  // Both ends start out unset. Choosing one day replaces that end and keeps the other.
  const [range, setRange] = useState<DateRange>({});
  return (
    <View style={styles.page}>
      <View style={styles.filter}>
        <CFDateRange
          onChangeRawDate={(day, end) => setRange((present) => ({ ...present, [end]: day }))}
          flexStyle={styles.chip}
        />
      </View>
      {/* Each range has its own pages: no order of another can get into it. */}
      <Orders key={`${range.startTime} ${range.endTime}`} range={range} />
    </View>
  );
}

/**
 * Made once outside the component, so each render hands over the same function. Orders are told
 * apart by uniteOrderNo, which is also the key of the rows.
 */
const withFurther = joinNew<RemittoOrderRecord>(({ uniteOrderNo }) => uniteOrderNo);

function Orders({ range }: { range: DateRange }) {
  const { post } = useRequestToast();
  const navigation = useNavigation();
  // The list can stand in more than one screen, so the route's name is read here and given to the
  // details as backRoute.
  const { name } = useRoute();
  const pages = usePagedList({
    pageSize: PAGE_SIZE,
    merge: withFurther,
    fetchPage: async (pageNum, pageSize) => {
      const { data, pageInfo } = await fetchOrders(post, { pageNum, pageSize, ...range });
      // An empty page ends the list whatever the page count says. A missing pageInfo counts as 0
      // pages, so page 1 is then the last. With 2 pages, page 1 goes on and page 2 ends it.
      const isLast = data.length === 0 || pageNum >= (pageInfo?.pages ?? 0);
      // No count of records is used here, only whether more can follow: 0 on the last page,
      // undefined before it.
      return { records: data, total: isLast ? 0 : undefined, received: pageSize };
    },
  });

  const open = ({ uniteOrderNo }: RemittoOrderRecord) =>
    navigation.navigate('RemittoDetail', { uniteOrderNo, backRoute: name as RouteName });

  return (
    <FlatList
      data={pages.list}
      keyExtractor={({ uniteOrderNo }) => uniteOrderNo}
      renderItem={({ item }) => <OrderRow order={item} onPress={() => open(item)} />}
      refreshControl={<RefreshControl refreshing={pages.refreshing} onRefresh={pages.refresh} />}
      {...pages.scrolling}
      ListEmptyComponent={<PagedListEmpty hasGutter pages={pages} />}
      ListFooterComponent={<PagedListEnd pages={pages} />}
      contentContainerStyle={styles.list}
      style={styles.page}
    />
  );
}

function OrderRow({ order, onPress }: { order: RemittoOrderRecord; onPress: () => void }) {
  return (
    <Pressable onPress={onPress} style={styles.row}>
      <VStack style={styles.texts}>
        <Text variant="subtitle-sm" numberOfLines={1}>{`No. ${order.uniteOrderNo}`}</Text>
        <TextTime value={order.createTime} showTime variant="body-sm" color="text-ter" />
        <OrderStatus order={order} variant="body-sm" />
      </VStack>
      <KnownAmount value={order.orderAmount} currency={TRANSFER_CURRENCY} variant="subtitle-sm" />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  filter: { paddingHorizontal: 16, paddingTop: 16 },
  chip: { width: 107, backgroundColor: colors.background.white },
  list: { gap: 12, padding: 16 },
  row: { ...cardSurface, flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16 },
  texts: { flex: 1, gap: 4 },
});
