/*
 * Paints a gradient rectangle with nine fine curves, drawn at a fixed size and scaled as a whole
 * to cover the requested area.
 */
import { Defs, G, LinearGradient, Path, Rect, Stop } from 'react-native-svg';
import { useDrawingIds } from '@/design/useDrawingIds';

const ART_WIDTH = 343;
const ART_HEIGHT = 420;

type PremiumArtworkProps = { width: number; height: number };

/** The surface of the premium card: brushed graphite with fine golden lines. */
export function PremiumArtwork({ width, height }: PremiumArtworkProps) {
  const { id, url } = useDrawingIds();
  // The larger ratio wins, so no gap is left and the excess spills over. At 390 by 420 the scale
  // is about 1.14 and the art about 478 high; the caller has to clip it.
  const scale = Math.max(width / ART_WIDTH, height / ART_HEIGHT);
  return (
    <G scale={scale}>
      <Defs>
        <LinearGradient id={id('premium-graphite')} x1={0} y1={0} x2={1} y2={0.6}>
          <Stop offset={0} stopColor="#3A3D49" />
          <Stop offset={0.45} stopColor="#23252F" />
          <Stop offset={1} stopColor="#17181F" />
        </LinearGradient>
        <LinearGradient id={id('premium-gold')} x1={0} y1={1} x2={1} y2={0}>
          <Stop offset={0} stopColor="#D9B56C" stopOpacity={0} />
          <Stop offset={1} stopColor="#E9CC8D" stopOpacity={0.5} />
        </LinearGradient>
      </Defs>
      <Rect width={ART_WIDTH} height={ART_HEIGHT} fill={url('premium-graphite')} />
      <Path d={fineLines} fill="none" stroke={url('premium-gold')} strokeWidth={0.6} />
    </G>
  );
}

/** Waves that run apart towards the upper right. */
const fineLines = Array.from({ length: 9 }, (_, line) => {
  // Lines start 6 apart and end 15 apart: the first runs from 230 to 60, the last from 278 to 180.
  const start = 230 + line * 6;
  const end = 60 + line * 15;
  return `M90 ${start}C180 ${start - 4} 240 ${end + 70} 343 ${end}`;
}).join('');
