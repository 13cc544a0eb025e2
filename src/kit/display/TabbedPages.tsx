import { type ReactNode, useDeferredValue, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { ScrollView } from '../layout/ScrollView';
import { TabGroup } from './TabGroup';

/** After this long without movement a swipe has ended. */
const SETTLED_MS = 80;

type TabbedPagesProps = {
  pages: readonly { label: string; page: ReactNode }[];
  activeIndex: number;
  /** By a tap on a tab or by a swipe. */
  onChange: (index: number, way: 'tap' | 'swipe') => void;
  /** Tabs of another look; the labels are then for nobody to see. */
  renderTabs?: (select: (index: number) => void) => ReactNode;
};

/** Pages side by side under their tabs. The bar of the tabs goes along with a swipe. */
export function TabbedPages({ pages, activeIndex, onChange, renderTabs }: TabbedPagesProps) {
  const [{ width, height }, setSize] = useState({ width: 0, height: 0 });
  const isLaidOut = width > 0;
  /** The other pages can wait until the one in front is there. */
  const hasAppeared = useDeferredValue(isLaidOut);
  const position = useSharedValue(activeIndex);
  const pager = useRef<ScrollView>(null);
  const restingIndex = useRef(activeIndex);
  const settling = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(() => {
    if (restingIndex.current === activeIndex) return;
    restingIndex.current = activeIndex;
    pager.current?.scrollTo({ x: activeIndex * width, animated: true });
  }, [activeIndex, width]);

  useEffect(() => () => clearTimeout(settling.current), []);

  const select = (index: number) => onChange(index, 'tap');

  /** Pages of another width, or new ones, lie elsewhere. */
  const showRestingPage = () =>
    pager.current?.scrollTo({ x: restingIndex.current * width, animated: false });

  const follow = (offset: number) => {
    if (!isLaidOut) return;
    position.set(offset / width);
    clearTimeout(settling.current);
    settling.current = setTimeout(() => {
      const index = Math.round(offset / width);
      if (index === restingIndex.current) return;
      restingIndex.current = index;
      onChange(index, 'swipe');
    }, SETTLED_MS);
  };

  return (
    <View style={styles.fill}>
      {renderTabs ? (
        renderTabs(select)
      ) : (
        <TabGroup
          type="equal"
          tabs={pages.map(({ label }) => label)}
          activeIndex={activeIndex}
          onTabPress={select}
          scrollX={position}
          style={styles.tabs}
        />
      )}
      <ScrollView
        ref={pager}
        horizontal
        pagingEnabled
        bounces={false}
        overScrollMode="never"
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onLayout={({ nativeEvent: { layout } }) => {
          // A browser tells of no size while another page covers these.
          if (layout.width > 0) setSize(layout);
        }}
        onContentSizeChange={showRestingPage}
        onScroll={({ nativeEvent }) => follow(nativeEvent.contentOffset.x)}
        style={styles.fill}
      >
        {/* A browser would let a page grow as high as its list. */}
        {isLaidOut &&
          pages.map(({ label, page }, index) => (
            <View key={label} style={{ width, height }}>
              {(hasAppeared || index === activeIndex) && page}
            </View>
          ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  tabs: { backgroundColor: 'white' },
});
