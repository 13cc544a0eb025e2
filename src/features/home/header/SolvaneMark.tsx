/*
 * Draws the word mark as stroked letter outlines, coloured by one gold gradient. The letters are
 * joined into a single path, which works without separators because each begins with an absolute
 * move.
 */
import Svg, { Defs, LinearGradient, Path, Stop } from 'react-native-svg';
import { useDrawingIds } from '@/design/useDrawingIds';

/** The word mark of the premium programme. */
export function SolvaneMark() {
  // Both helpers must get the same name, or the stroke won't find its gradient. The shift of 14
  // brings the right end of the letters from 137 to 151; with half the stroke they reach 151.75 of
  // 152, so a larger shift would clip the last one.
  const { id, url } = useDrawingIds();
  return (
    <Svg width={152} height={20} viewBox="0 0 152 20" accessibilityLabel="SOLVANE">
      <Defs>
        <LinearGradient
          id={id('solvane-gold')}
          x1={0}
          y1={0}
          x2={152}
          y2={0}
          gradientUnits="userSpaceOnUse"
        >
          <Stop offset={0} stopColor="#F6E3B4" />
          <Stop offset={0.55} stopColor="#D9B56C" />
          <Stop offset={1} stopColor="#F3DDA6" />
        </LinearGradient>
      </Defs>
      <Path
        d={letters}
        transform="translate(14 0)"
        fill="none"
        stroke={url('solvane-gold')}
        strokeWidth={1.5}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
}

/** S, O, L, V, A, N, E, widely set. */
const letters = [
  'M27.5 6.2c-.8-1.5-2.2-2.2-4.1-2.2-2.4 0-4.1 1.2-4.1 3 0 4.3 8.6 1.7 8.6 6 0 1.9-1.8 3.1-4.4 3.1-2.2 0-3.8-.8-4.6-2.5',
  'M38 10a6 6 0 1 0 12 0a6 6 0 1 0-12 0',
  'M60 4v12h7.5',
  'M74.5 4l5 12l5-12',
  'M91 16l5-12l5 12M92.9 11.8h6.2',
  'M110.5 16V4l8.5 12V4',
  'M137 4h-7.5v12h7.5M129.5 10h6.3',
].join('');
