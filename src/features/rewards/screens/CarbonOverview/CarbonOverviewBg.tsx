/*
 * Draws a gradient and two layers of hills in a fixed drawing space of 750 by 446 and scales it to
 * the window's width. A window 375 wide gets a height of 223, so the shapes keep their
 * proportions.
 */
import { StyleSheet, useWindowDimensions } from 'react-native';
import Svg, { Defs, LinearGradient, Path, Rect, Stop } from 'react-native-svg';
import { useDrawingIds } from '@/design/useDrawingIds';

/** Hills under an evening sky, across the top of the page. */
export function CarbonOverviewBg() {
  const { width } = useWindowDimensions();
  // The gradient is defined through id and used through url, so both need the same name.
  const { id, url } = useDrawingIds();
  return (
    <Svg width={width} height={(width * 446) / 750} viewBox="0 0 750 446" style={styles.backdrop}>
      <Defs>
        <LinearGradient id={id('sky')} x1={0} y1={0} x2={0} y2={1}>
          <Stop offset={0} stopColor="#0E6B4A" />
          <Stop offset={1} stopColor="#35B07F" />
        </LinearGradient>
      </Defs>
      <Rect width={750} height={446} fill={url('sky')} />
      <Path
        d="M0 330C120 250 250 260 370 320S620 360 750 270V446H0z"
        fill="#1F8A60"
        opacity={0.7}
      />
      <Path d="M0 380C160 320 300 400 450 360S660 330 750 360V446H0z" fill="#17754F" />
    </Svg>
  );
}

/**
 * Taken out of the layout, so the page's content starts at the top and lies over the hills.
 */
const styles = StyleSheet.create({ backdrop: { position: 'absolute', top: 0, left: 0 } });
