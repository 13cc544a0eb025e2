/*
 * Scrolls its children sideways so that a given place comes to the middle, and lays a fade over
 * each edge beyond which content goes on. An effect scrolls whenever the place or the visible
 * width changes. The fades compare the scroll offset with the content and visible widths, and
 * leave out differences of up to one pixel.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { changeScene } from '@/engine/navigation/secondTap';
import { ScrollView } from '../layout/ScrollView';

const FADE_WIDTH = 40;

type ScrollingStripProps = {
  /** Of what is to be seen of the strip; 0 while unknown. */
  width: number;
  /** The place along the content to bring to the middle. */
  centre: number | undefined;
  edgeFadeColor: string | undefined;
  children: ReactNode;
};

/** A row that scrolls sideways, keeps one place in view and can fade out where it goes on. */
export function ScrollingStrip({ width, centre, edgeFadeColor, children }: ScrollingStripProps) {
  const scrollView = useRef<ScrollView>(null);
  // Kept up to date only with an edge colour, which spares a render for each scroll event
  // otherwise.
  const [offset, setOffset] = useState(0);
  const [contentWidth, setContentWidth] = useState(0);

  useEffect(() => {
    // With a width of 0 the place would be scrolled to the left edge, not the middle.
    if (width === 0 || centre === undefined) return;
    changeScene();
    // In a strip 200 wide, a centre of 300 scrolls to 200; a centre of 60 would give -40 and stays
    // at 0.
    scrollView.current?.scrollTo({ x: Math.max(0, centre - width / 2), animated: true });
  }, [width, centre]);

  return (
    <>
      <ScrollView
        ref={scrollView}
        horizontal
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={
          edgeFadeColor ? (event) => setOffset(event.nativeEvent.contentOffset.x) : undefined
        }
        onContentSizeChange={setContentWidth}
      >
        {children}
      </ScrollView>
      {edgeFadeColor && offset > 1 && <EdgeFade side="left" color={edgeFadeColor} />}
      {edgeFadeColor && contentWidth - width - offset > 1 && (
        <EdgeFade side="right" color={edgeFadeColor} />
      )}
    </>
  );
}

function EdgeFade({ side, color }: { side: 'left' | 'right'; color: string }) {
  // Adds an alpha of zero to a "#RRGGBB" colour, so other notations do not work here.
  const clear = `${color}00`;
  return (
    <LinearGradient
      colors={side === 'left' ? [color, clear] : [clear, color]}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 0 }}
      style={[styles.fade, { [side]: 0 }]}
    />
  );
}

const styles = StyleSheet.create({
  fade: { position: 'absolute', top: 0, bottom: 0, width: FADE_WIDTH, pointerEvents: 'none' },
});
