/*
 * Shows the server's shortcuts as pages of a grid that is swiped sideways, with a skeleton while
 * they load, a retry block after a failure and nothing when there are none. The window's width
 * decides the columns, and these decide how the list is cut into pages. A tap in a cell goes to
 * the function from `useQuickEntryActions`, while the places of the cells are handed up to the
 * parent.
 */
import { type ComponentRef, useEffect, useEffectEvent, useRef, useState } from 'react';
import {
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { colors } from '@/design/colors';
import { radius } from '@/design/spacing';
import { CarouselIndicator, Pressable, type ScrollView, Skeleton } from '@/kit';
import { LoadFailedBlock } from '@/kit/display/LoadFailedBlock';
import { useWindowRect } from '@/kit/layout/useWindowRect';
import type { CellRect } from '../homeLayout';
import { PagedScroller } from '../PagedScroller';
import type { QuickEntry } from './QuickEntry';
import { QuickEntryCell, type Tone } from './QuickEntryCell';
import {
  CELL_HEIGHT,
  COLUMN_GAP,
  cutIntoPages,
  quickEntryLayout,
  ROW_GAP,
  ROWS,
} from './quickEntryLayout';
import type { QuickEntries } from './useQuickEntries';
import { useQuickEntryActions } from './useQuickEntryActions';

type IndexQuickEntryProps = {
  entries: QuickEntries;
  onRetry: () => void;
  tone: Tone;
  /** Where a shortcut lies in the window, by its `appPath`. */
  onCellLayout?: (appPath: string, rect: CellRect) => void;
  /** The `appPath` of a shortcut whose page is to be in front. */
  sought?: string;
  /** Another page is in front: the shortcuts lie elsewhere. */
  onPageTurned?: () => void;
  style?: StyleProp<ViewStyle>;
};

/** The grid of shortcuts that the server has set up. */
export function IndexQuickEntry({
  entries,
  onRetry,
  tone,
  onCellLayout,
  sought,
  onPageTurned,
  style,
}: IndexQuickEntryProps) {
  const { pages: list, isLoading, hasFailed } = entries;
  const { width } = useWindowDimensions();
  const { pageWidth, columns, cellWidth } = quickEntryLayout(width);
  const openEntry = useQuickEntryActions();
  // Only the indicator follows this. The scroll position itself stays with the scroller.
  const [visiblePage, setVisiblePage] = useState(0);
  // The server's own paging is dropped, since the number that fits depends on the window. At a
  // width of 390 there are 4 columns, so 10 shortcuts become pages of 8 and 2, in their old order.
  const pages = cutIntoPages(list.flat(), ROWS * columns);
  const scroller = useRef<ComponentRef<typeof ScrollView>>(null);

  // As an effect event this reads the current pages and width without being run by them. A refresh
  // or a turned phone therefore doesn't pull the user back to the sought page. A path that isn't
  // found leaves the scroller where it is.
  const turnToSought = useEffectEvent(() => {
    const page = pages.findIndex((items) => items.some(({ appPath }) => appPath === sought));
    if (page >= 0) scroller.current?.scrollTo({ x: page * pageWidth, animated: false });
  });
  useEffect(() => {
    if (sought) turnToSought();
  }, [sought]);

  // The early returns start below the last hook, so that the order of hooks is the same in all
  // states.
  if (isLoading) {
    return (
      <View style={style}>
        <Skeleton style={[styles.placeholder, tone === 'dark' && styles.darkPlaceholder]} />
      </View>
    );
  }

  if (hasFailed) {
    return (
      <View style={tone === 'dark' && styles.lightGround}>
        <LoadFailedBlock onRetry={onRetry} />
      </View>
    );
  }

  if (pages.length === 0) return null;

  return (
    <View style={style}>
      <PagedScroller
        ref={scroller}
        pageWidth={pageWidth}
        onPageChange={(page) => {
          setVisiblePage(page);
          onPageTurned?.();
        }}
      >
        {pages.map((items, page) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a page is its place
          <View key={page} style={styles.page}>
            {items.map((item, place) => (
              <Cell
                // biome-ignore lint/suspicious/noArrayIndexKey: so is a shortcut
                key={place}
                item={item}
                tone={tone}
                width={cellWidth}
                onPress={openEntry}
                onCellLayout={onCellLayout}
              />
            ))}
          </View>
        ))}
      </PagedScroller>
      <CarouselIndicator
        count={pages.length}
        activeIndex={visiblePage}
        inverse={tone === 'dark'}
        style={styles.indicator}
      />
    </View>
  );
}

type CellProps = {
  item: QuickEntry;
  tone: Tone;
  width: number;
  onPress: (item: QuickEntry) => void;
  onCellLayout: IndexQuickEntryProps['onCellLayout'];
};

function Cell({ item, tone, width, onPress, onCellLayout }: CellProps) {
  const { appPath } = item;
  // Without an `appPath` there is no key to report the place under, so nothing is passed on.
  const { ref, onLayout } = useWindowRect(
    appPath && onCellLayout ? (rect) => onCellLayout(appPath, { ...rect, item }) : undefined,
  );

  // An empty box of full size keeps the shortcuts after it from moving up. Only an explicit 0 does
  // this, as an item without `open` is drawn and can be tapped.
  if (item.open === 0) return <View style={{ width, height: CELL_HEIGHT }} />;
  return (
    <Pressable ref={ref} onLayout={onLayout} onPress={() => onPress(item)}>
      <QuickEntryCell item={item} tone={tone} width={width} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  placeholder: { height: ROWS * CELL_HEIGHT + ROW_GAP, borderRadius: radius.xs },
  darkPlaceholder: { opacity: 0.12 },
  lightGround: { padding: 16, borderRadius: radius.xs, backgroundColor: colors.background.white },
  page: { flexDirection: 'row', flexWrap: 'wrap', columnGap: COLUMN_GAP, rowGap: ROW_GAP },
  indicator: { marginTop: 12 },
});
