import { type ReactNode, type Ref, useRef } from 'react';
import { View } from 'react-native';
import { ScrollView } from '@/kit';

type PagedScrollerProps = {
  ref?: Ref<ScrollView>;
  pageWidth: number;
  /** The page that is nearest to where the scroller stands, each time that it is another one. */
  onPageChange: (page: number) => void;
  onTouchStart?: () => void;
  onTouchEnd?: () => void;
  children: ReactNode[];
};

/** Pages side by side that are swiped one by one. */
export function PagedScroller({
  ref,
  pageWidth,
  onPageChange,
  onTouchStart,
  onTouchEnd,
  children,
}: PagedScrollerProps) {
  const page = useRef(0);

  const follow = (offset: number) => {
    const nearest = Math.round(offset / pageWidth);
    if (nearest === page.current) return;
    page.current = nearest;
    onPageChange(nearest);
  };

  return (
    <ScrollView
      ref={ref}
      horizontal
      pagingEnabled
      nestedScrollEnabled
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      onScroll={({ nativeEvent }) => follow(nativeEvent.contentOffset.x)}
      onTouchStart={onTouchStart}
      onTouchEnd={onTouchEnd}
      onTouchCancel={onTouchEnd}
      style={{ width: pageWidth }}
    >
      {children.map((child, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a page is its place
        <View key={index} style={{ width: pageWidth }}>
          {child}
        </View>
      ))}
    </ScrollView>
  );
}
