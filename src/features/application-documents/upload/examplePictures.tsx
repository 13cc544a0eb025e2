/*
 * Draws the sample pictures of the upload guidance as vector graphics, coloured from the design
 * palette. The three large examples share a 200 by 124 canvas and are put together from the same
 * Tick and Person; the two small pictures fill a 40 by 40 circle. Later shapes cover earlier ones,
 * so the order of the elements matters, with the background first and the tick last.
 */
import Svg, { Circle, G, Path, Rect } from 'react-native-svg';
import { colors } from '@/design/colors';

/**
 * Serves both as the sheets of paper and as the strokes drawn on coloured shapes.
 */
const paper = colors.background.white;
const ink = colors.brand.blueDisabled;
/**
 * The backdrop, used again in the address proof for faint lines of text on white paper.
 */
const ground = colors.background.highlight;
const accent = colors.brand.blue;

/** A tick beside what is done right. */
function Tick({ x, y }: { x: number; y: number }) {
  // x and y are the top left corner of a 20 by 20 box, not the centre: at 172, 96 the circle's
  // centre lies at 182, 106.
  return (
    <G x={x} y={y}>
      <Circle cx={10} cy={10} r={10} fill={colors.status.success} />
      <Path
        d="M5.5 10.3L8.7 13.4L14.5 7"
        fill="none"
        stroke={paper}
        strokeWidth={2}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </G>
  );
}

/**
 * Unscaled, the figure is 28 wide and reaches from 2 to 34 in height. The scale applies from its
 * own origin, so x and y stay canvas units: at x 38 and scale 3 it spans 38 to 122.
 */
function Person({ x, y, scale = 1 }: { x: number; y: number; scale?: number }) {
  return (
    <G x={x} y={y} scale={scale}>
      <Circle cx={14} cy={10} r={8} fill={ink} />
      <Path d="M0 34C0 26 6 21 14 21S28 26 28 34Z" fill={ink} />
    </G>
  );
}

/** An identity document with all its corners. */
export function DocumentExample() {
  // The open path draws four corner marks between 20 and 180 across and 20 and 104 down, which
  // leaves a margin of about 11 to 12 around the paper.
  return (
    <Svg width={200} height={124} viewBox="0 0 200 124">
      <Rect width={200} height={124} rx={12} fill={ground} />
      <Path
        d="M20 38V20H38M162 20H180V38M180 86V104H162M38 104H20V86"
        fill="none"
        stroke={accent}
        strokeWidth={3}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
      <Rect x={32} y={31} width={136} height={62} rx={6} fill={paper} />
      <Person x={44} y={45} />
      <Path d="M88 48H152M88 62H140M88 76H148" stroke={ink} strokeWidth={5} strokeLinecap="round" />
      <Tick x={172} y={96} />
    </Svg>
  );
}

/** Somebody who holds a document beside the face. */
export function PortraitExample() {
  // The large figure ends at 122 across and the card begins at 118, so the card must come after it
  // to seem held in front. The small figure ends near 144, clear of the lines that start at 150.
  return (
    <Svg width={200} height={124} viewBox="0 0 200 124">
      <Rect width={200} height={124} rx={12} fill={ground} />
      <Person x={38} y={20} scale={3} />
      <Rect x={118} y={56} width={60} height={40} rx={5} fill={paper} />
      <Person x={124} y={64} scale={0.7} />
      <Path d="M150 68H170M150 76H166M150 84H170" stroke={ink} strokeWidth={3} />
      <Tick x={172} y={96} />
    </Svg>
  );
}

/** A letter that shows where somebody lives. */
export function AddressProofExample() {
  // The sheet runs down to the canvas edge at 124. The outlined box has no fill and frames the two
  // address lines, and the tick at 132 is centred on the sheet's right edge at 142.
  return (
    <Svg width={200} height={124} viewBox="0 0 200 124">
      <Rect width={200} height={124} rx={12} fill={ground} />
      <Rect x={58} y={12} width={84} height={112} rx={4} fill={paper} />
      <Path d="M70 28H98" stroke={accent} strokeWidth={6} strokeLinecap="round" />
      <Rect x={68} y={42} width={64} height={26} rx={3} fill="none" stroke={accent} />
      <Path d="M74 50H112M74 60H124" stroke={ink} strokeWidth={4} strokeLinecap="round" />
      <Path
        d="M70 80H130M70 92H130M70 104H112"
        stroke={ground}
        strokeWidth={5}
        strokeLinecap="round"
      />
      <Tick x={132} y={96} />
    </Svg>
  );
}

export function CompletePagePicture() {
  // The page, 16 by 22 from 12, 9, is centred on the circle's middle at 20, 20.
  return (
    <Svg width={40} height={40} viewBox="0 0 40 40">
      <Circle cx={20} cy={20} r={20} fill={ground} />
      <Rect x={12} y={9} width={16} height={22} rx={2} fill={accent} />
      <Path
        d="M15.5 15H24.5M15.5 20H24.5M15.5 25H21.5"
        stroke={paper}
        strokeWidth={1.8}
        strokeLinecap="round"
      />
    </Svg>
  );
}

export function FileSizePicture() {
  // One path holds the shaft, the arrowhead and the tray, so a single stroke style covers all
  // three.
  return (
    <Svg width={40} height={40} viewBox="0 0 40 40">
      <Circle cx={20} cy={20} r={20} fill={ground} />
      <Path
        d="M20 26V12M14.5 17.5L20 12L25.5 17.5M12 24V28.5H28V24"
        fill="none"
        stroke={accent}
        strokeWidth={2.4}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
}
