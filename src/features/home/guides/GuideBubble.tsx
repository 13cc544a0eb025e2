/*
 * Draws a speech bubble that fits its children. The content is laid out first and reports its
 * height, `bubbleShape` turns the size and the tail's position into paths, and the drawing lies
 * behind the content without taking room. A new content height therefore leads to another render
 * with new paths.
 */
import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { colors, OPAQUE_SCRIM } from '@/design/colors';
import { bubbleShape, LINE_WIDTH, TAIL_HEIGHT } from './bubbleShape';

type GuideBubbleProps = {
  width: number;
  /** Without the tail. */
  minHeight?: number;
  /** The middle of the tail, from the bubble's left edge. */
  tailX: number;
  tailSide?: 'top' | 'bottom';
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** The speech bubble of the guides; its tail points at what it is about. */
export function GuideBubble({
  width,
  minHeight = 0,
  tailX,
  tailSide = 'bottom',
  style,
  children,
}: GuideBubbleProps) {
  // Starting from the minimum gives the first drawing a size before anything is measured. The
  // measured height includes the padding but not the margin kept for the tail.
  const [contentHeight, setContentHeight] = useState(minHeight);
  // Content of 120 with a minimum of 91 gives 120. A minimum that is raised later takes effect at
  // once, without waiting for the next measurement.
  const height = Math.max(minHeight, contentHeight);
  const shape = bubbleShape({ width, height, tailX });
  const { dash, gap, offset } = shape.outlineDashes;
  // The paths have their tail at the bottom. For a tail on top only the drawing is mirrored, so
  // the texts stay upright.
  const isUp = tailSide === 'top';
  const line = {
    fill: 'none',
    stroke: colors.icon.onPrimary,
    strokeWidth: LINE_WIDTH,
    strokeLinecap: 'round',
  } as const;

  return (
    <View style={[{ width }, style]}>
      <Svg
        width={width}
        height={height + TAIL_HEIGHT}
        style={[styles.drawing, isUp && styles.upsideDown]}
      >
        <Path d={shape.fill} fill={OPAQUE_SCRIM} />
        <Path d={shape.outline} {...line} strokeDasharray={[dash, gap]} strokeDashoffset={offset} />
        <Path d={shape.tail} {...line} strokeDasharray={[shape.tailDash, shape.tailDash]} />
      </Svg>
      <View
        onLayout={({ nativeEvent }) => setContentHeight(nativeEvent.layout.height)}
        style={[styles.content, { minHeight }, isUp ? styles.belowTail : styles.aboveTail]}
      >
        {children}
      </View>
    </View>
  );
}

/**
 * The content's margin must equal the tail's height: it keeps the texts in the bubble's body and
 * makes the outer view as tall as the drawing.
 */
const styles = StyleSheet.create({
  drawing: { position: 'absolute', top: 0, left: 0, pointerEvents: 'none' },
  upsideDown: { transform: [{ scaleY: -1 }] },
  content: { justifyContent: 'center', padding: 12 },
  aboveTail: { marginBottom: TAIL_HEIGHT },
  belowTail: { marginTop: TAIL_HEIGHT },
});
