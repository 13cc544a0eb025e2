/*
 * Lists the captured records with filter chips, a search field and figures on the requests.
 * Records pass through fixed steps: they are split by muted path, filtered, searched and then
 * turned round. Filter and search text belong to the parent, which is told of each change, while
 * records and muted paths come from hooks that redraw the list.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { radius } from '@/design/spacing';
import { clearRecords } from '@/engine/inspector/inspectorStore';
import { Input } from '@/kit/inputs/Input';
import { Pressable } from '@/kit/layout/Pressable';
import { Heading } from '@/kit/text/Heading';
import { Text } from '@/kit/text/Text';
import { ActionButton } from './ActionButton';
import {
  filterRecords,
  LIST_FILTERS,
  type ListFilter,
  type RequestStatistics,
  requestStatistics,
  type SplitRecords,
  searchRecords,
  splitMuted,
} from './listRecords';
import { clearMutedUrls } from './mutedPaths';
import { RecordRow } from './RecordRow';
import { useInspectorRecords, useMutedPaths } from './useInspectorRecords';

type NetworkInspectorListProps = {
  onOpenDetail: (id: string) => void;
  onOpenPerf: () => void;
  /**
   * The parent has to pass a changed filter or search back in, or the chips and the field stay as
   * they were.
   */
  filter: ListFilter;
  onFilterChange: (filter: ListFilter) => void;
  search: string;
  onSearchChange: (search: string) => void;
};

/** Everything that was captured, newest first. */
export function NetworkInspectorList({
  onOpenDetail,
  onOpenPerf,
  filter,
  onFilterChange,
  search,
  onSearchChange,
}: NetworkInspectorListProps) {
  const mutedPaths = useMutedPaths();
  // Muted records are set apart instead of dropped, so the muted filter can still list them.
  const records = splitMuted(useInspectorRecords(), mutedPaths);
  // Taken before filter and search, so typing a search leaves the figures alone. Muted requests
  // don't count.
  const statistics = requestStatistics(records.shown);
  // The spread makes a copy, because reverse works in place and would turn round whatever array
  // searchRecords returned. Records stored as first, second, third become rows third, second,
  // first.
  const rows = [...searchRecords(filterRecords(records, filter), search)].reverse();
  // The figures are about requests, so they appear only with the two filters that list those, and
  // not before there is at least one.
  const hasStatistics = (filter === 'all' || filter === 'http') && statistics.total > 0;

  // The bar that restores everything depends on the muted paths and not on the rows, so paths can
  // be restored even when no record of theirs is left. The text for an empty list also appears
  // when filter or search finds nothing.
  return (
    <View style={styles.list}>
      <View style={styles.line}>
        <Heading variant="heading-xxs" style={styles.grows}>
          {`网络 / 埋点 (${rows.length})`}
        </Heading>
        <ActionButton label="📊 性能" onPress={onOpenPerf} />
        <ActionButton label="🗑 清空" onPress={clearRecords} />
      </View>
      <FilterChips records={records} filter={filter} onChange={onFilterChange} />
      <SearchField search={search} onChange={onSearchChange} />
      {filter === 'muted' && mutedPaths.length > 0 && (
        <View style={styles.line}>
          <Text variant="body-sm" color="text-sec" style={styles.grows}>
            {`当前屏蔽 ${mutedPaths.length} 个接口`}
          </Text>
          <ActionButton label="🔔 全部恢复" onPress={clearMutedUrls} />
        </View>
      )}
      {hasStatistics && <StatisticsTiles statistics={statistics} />}
      {rows.map((record) => (
        <RecordRow key={record.id} record={record} onPress={() => onOpenDetail(record.id)} />
      ))}
      {rows.length === 0 && (
        <Text variant="body-sm" color="text-ter" textAlign="center" style={styles.empty}>
          暂无记录（冷启动会清空；仅 dev/sit/uat 抓取）
        </Text>
      )}
    </View>
  );
}

type FilterChipsProps = {
  records: SplitRecords;
  filter: ListFilter;
  onChange: (filter: ListFilter) => void;
};

function FilterChips({ records, filter, onChange }: FilterChipsProps) {
  // Each chip counts with the same filterRecords as the list, but without the search. If a search
  // finds 1 of 3 requests, the heading says (1) while the chip still says 3.
  return (
    <View style={styles.chips}>
      {LIST_FILTERS.map(({ key, label }) => (
        <Pressable key={key} onPress={() => onChange(key)} style={styles.chip}>
          <Text
            variant="body-md"
            color={key === filter ? 'text-link' : 'text-ter'}
            fontWeight={key === filter ? '700' : undefined}
          >
            {`${label} ${filterRecords(records, key).length}`}
          </Text>
        </Pressable>
      ))}
    </View>
  );
}

type SearchFieldProps = { search: string; onChange: (search: string) => void };

function SearchField({ search, onChange }: SearchFieldProps) {
  // Corrections and capitals are off, since they would alter pieces of addresses and event names.
  // The clear button shows only when there is text; it is 20 wide, and hitSlop adds 12 on each
  // side for a touch area of 44.
  return (
    <Input
      value={search}
      onChangeText={onChange}
      placeholder="按 URL / 事件名搜索"
      autoCapitalize="none"
      autoCorrect={false}
      containerStyle={styles.search}
      right={
        search !== '' && (
          <Pressable onPress={() => onChange('')} hitSlop={12} style={styles.clear}>
            <Text variant="caption-sm-500" color="text-on-primary">
              ✕
            </Text>
          </Pressable>
        )
      }
    />
  );
}

function StatisticsTiles({ statistics }: { statistics: RequestStatistics }) {
  const { total, successPercent, averageMs, totalMs } = statistics;
  // Two tiles carry the label Total, one for the count and one for the time, so React needs a
  // separate key to tell them apart. A totalMs of 2500 reads 2.50s.
  const tiles = [
    { key: 'count', label: 'Total', value: String(total) },
    { key: 'success', label: 'Success', value: `${successPercent}%` },
    { key: 'average', label: 'Avg', value: `${averageMs}ms` },
    { key: 'time', label: 'Total', value: `${(totalMs / 1000).toFixed(2)}s` },
  ];
  // Each tile has flex 1, so the four share the width equally, and a value too long for its tile
  // is cut to one line.
  return (
    <View style={styles.tiles}>
      {tiles.map(({ key, label, value }) => (
        <View key={key} style={styles.tile}>
          <Text variant="heading-xxs" numberOfLines={1}>
            {value}
          </Text>
          <Text variant="caption-sm-400" color="text-ter">
            {label}
          </Text>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: 8, paddingVertical: 12 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  grows: { flex: 1 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 16 },
  chip: { justifyContent: 'center', minHeight: 36 },
  search: { backgroundColor: colors.surface.default },
  clear: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 20,
    height: 20,
    borderRadius: radius.full,
    backgroundColor: colors.icon.secondary,
  },
  tiles: { flexDirection: 'row', gap: 8 },
  tile: {
    flex: 1,
    alignItems: 'center',
    paddingVertical: 8,
    borderRadius: radius.xs,
    backgroundColor: colors.surface.default,
  },
  empty: { paddingVertical: 32 },
});
