/*
 * Draws a centred row of dots, with a wider one for the current page. It keeps no state: the
 * caller's `activeIndex` decides which dot is wide.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { semanticColors } from '@/design/colors';
import { radius } from '@/design/spacing';
import { HStack } from '../layout/HStack';

export type CarouselIndicatorProps = {
  count: number;
  activeIndex: number;
  /** For a dark or brand-coloured ground. */
  inverse?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** The page dots under banners and guides. */
export function CarouselIndicator({
  count,
  activeIndex,
  inverse = false,
  style,
}: CarouselIndicatorProps) {
  // A single page, or none, has nothing to page through.
  if (count <= 1) return null;

  const activeColor = semanticColors[inverse ? 'icon-on-primary' : 'brand-blue'];
  const restColor = semanticColors[inverse ? 'text-on-primary-subdued' : 'border-divider-strong'];

  // Widths are static, so moving the active dot keeps the row's length: three dots take 12 + 4 + 4
  // and two gaps of 4, 28 in all. An index outside the range leaves them all narrow.
  return (
    <HStack style={[styles.row, style]}>
      {Array.from({ length: count }, (_, index) => (
        <View
          // biome-ignore lint/suspicious/noArrayIndexKey: a dot is its place
          key={index}
          style={[
            styles.dot,
            index === activeIndex
              ? { width: 12, backgroundColor: activeColor }
              : { width: 4, backgroundColor: restColor },
          ]}
        />
      ))}
    </HStack>
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'center', justifyContent: 'center', gap: 4 },
  dot: { height: 4, borderRadius: radius.full },
});
