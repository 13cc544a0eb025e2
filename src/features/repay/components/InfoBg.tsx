/*
 * Draws two pieces of content, one above the other, with a dashed line between them and a half
 * circle cut into each end of it. The cuts are only painted: circles in the page's background
 * colour lie over the edges of the card.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Line } from 'react-native-svg';
import { colors } from '@/design/colors';
import { cardSurface } from '@/kit/layout/cardSurface';

type InfoBgProps = {
  topContent: ReactNode;
  bottomContent: ReactNode;
  /** Leaves out the notches at both ends of the line between the contents. */
  hideCircle?: boolean;
};

/**
 * One size keeps the parts aligned: a circle 16 wide has radius 8 and is moved 8 past the edge, so
 * exactly half of it stays inside.
 */
const NOTCH = 16;

/** A white card in two parts, like a ticket to tear. */
export function InfoBg({ topContent, bottomContent, hideCircle = false }: InfoBgProps) {
  return (
    <View style={styles.card}>
      {topContent}
      <View style={styles.tear}>
        <Svg width="100%" height={2}>
          <Line
            x1={0}
            x2="100%"
            y1={1}
            y2={1}
            stroke="#DCE1E5"
            strokeWidth={1.5}
            strokeDasharray="5 4"
          />
        </Svg>
        {!hideCircle && (
          <>
            <View style={[styles.notch, styles.left]} />
            <View style={[styles.notch, styles.right]} />
          </>
        )}
      </View>
      {bottomContent}
    </View>
  );
}

/**
 * Hiding the overflow clips the outer half of each circle.
 */
const styles = StyleSheet.create({
  card: { ...cardSurface, overflow: 'hidden' },
  tear: { justifyContent: 'center', height: NOTCH, paddingHorizontal: NOTCH },
  notch: {
    position: 'absolute',
    width: NOTCH,
    height: NOTCH,
    borderRadius: NOTCH / 2,
    backgroundColor: colors.background.default,
  },
  left: { left: -NOTCH / 2 },
  right: { right: -NOTCH / 2 },
});
