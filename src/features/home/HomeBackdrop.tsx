/*
 * Draws a vertical gradient with two soft glows over it, as wide as the window and outside the
 * layout flow, so that it takes no room from the content.
 */
import { StyleSheet, useWindowDimensions } from 'react-native';
import Svg, { Circle, Defs, LinearGradient, Rect, Stop } from 'react-native-svg';
import { colors } from '@/design/colors';
import { useDrawingIds } from '@/design/useDrawingIds';

const WIDTH = 375;
const HEIGHT = 367;

/** Morning light behind the header, which fades into the page. */
export function HomeBackdrop() {
  const { width } = useWindowDimensions();
  // A gradient and the shapes filled with it must pass the same name to `id` and `url`, or the
  // fill finds no definition.
  const { id, url } = useDrawingIds();
  // The height follows the width: a window of 750 gives 750 * 367 / 375 = 734. The right-hand glow
  // reaches to 372 + 92 = 464 and is cut off at the view box's edge, 375.
  return (
    <Svg
      width={width}
      height={(width * HEIGHT) / WIDTH}
      viewBox={`0 0 ${WIDTH} ${HEIGHT}`}
      style={styles.backdrop}
    >
      <Defs>
        <LinearGradient id={id('home-sky')} x1={0} y1={0} x2={0} y2={1}>
          <Stop offset={0} stopColor="#DCE7FF" />
          <Stop offset={0.5} stopColor="#EBF1FF" />
          <Stop offset={1} stopColor={colors.background.default} />
        </LinearGradient>
        <LinearGradient id={id('home-glow')} x1={0} y1={0} x2={0} y2={1}>
          <Stop offset={0} stopColor="#FFFFFF" stopOpacity={0.75} />
          <Stop offset={1} stopColor="#FFFFFF" stopOpacity={0} />
        </LinearGradient>
      </Defs>
      <Rect width={WIDTH} height={HEIGHT} fill={url('home-sky')} />
      <Circle cx={318} cy={44} r={150} fill={url('home-glow')} />
      <Circle cx={372} cy={20} r={92} fill={url('home-glow')} />
    </Svg>
  );
}

const styles = StyleSheet.create({ backdrop: { position: 'absolute', top: 0, left: 0 } });
