/*
 * Draws the background of a panel face as an SVG that lies behind the content and takes no
 * touches. The face picks one of three ground components, which fill or clip the outline from
 * tabPath with their own colours. Two of them add the same ribbons, mirrored where the tab is
 * mirrored; the third lays artwork, a rim and two glints over each other.
 */
import { StyleSheet } from 'react-native';
import Svg, { ClipPath, Defs, G, LinearGradient, Path, Stop } from 'react-native-svg';
import { colors } from '@/design/colors';
import { useDrawingIds } from '@/design/useDrawingIds';
import { PremiumArtwork } from './PremiumArtwork';
import { tabPath } from './tabPath';

type CardTabShapeProps = {
  width: number;
  height: number;
  face: 'rovuv' | 'tessary' | 'vip';
};

/** The coloured ground of a face. */
export function CardTabShape({ width, height, face }: CardTabShapeProps) {
  // The grounds are module-level components, so the choice is stable between renders. A change of
  // face swaps the component type, and React then mounts the new ground afresh.
  const Ground = grounds[face];
  return (
    <Svg width={width} height={height} style={styles.shape}>
      <Ground width={width} height={height} />
    </Svg>
  );
}

type GroundProps = { width: number; height: number };

/**
 * A gradient is found by name: the string given to id and the one given to url must stay the same,
 * or the fill points at nothing.
 */
function CardsGround({ width, height }: GroundProps) {
  const { id, url } = useDrawingIds();
  return (
    <>
      <Defs>
        <LinearGradient
          id={id('face-cards')}
          gradientUnits="userSpaceOnUse"
          x1={343}
          y1={99.5}
          x2={49.5}
          y2={21}
        >
          <Stop offset={0} stopColor="#447AFE" />
          <Stop offset={1} stopColor={colors.brand.blue} />
        </LinearGradient>
      </Defs>
      <Path d={tabPath(width, height)} fill={url('face-cards')} />
      <Pattern width={width} />
    </>
  );
}

/**
 * The gradient was laid out for a width of 343. At 390, anchorX(270.5) gives 390 - 72.5 = 317.5,
 * so the point stays 72.5 from the right edge.
 */
function TessaryGround({ width, height }: GroundProps) {
  const { id, url } = useDrawingIds();
  /** The colours keep their distance from the edge that the tab is on. */
  const anchorX = (x: number) => width - (343 - x);
  return (
    <>
      <Defs>
        <LinearGradient
          id={id('face-tessary')}
          gradientUnits="userSpaceOnUse"
          x1={anchorX(270.5)}
          y1={196}
          x2={anchorX(211)}
          y2={26.5}
        >
          <Stop offset={0} stopColor={colors.brand.accent} />
          <Stop offset={1} stopColor="#FCC419" />
        </LinearGradient>
      </Defs>
      <Path d={tabPath(width, height, { isMirrored: true })} fill={url('face-tessary')} />
      <Pattern width={width} isMirrored />
    </>
  );
}

/**
 * Paint order matters: artwork first, then the rim, then the glints. The rim is the outline joined
 * with a copy that has dx and dy of 1; evenodd cancels the area they share, and the clip drops
 * what sticks out of the face.
 */
function PremiumGround({ width, height }: GroundProps) {
  const { id, url } = useDrawingIds();
  const outline = tabPath(width, height);
  return (
    <>
      <Defs>
        <ClipPath id={id('face-premium')}>
          <Path d={outline} />
        </ClipPath>
        <LinearGradient id={id('glint-across')} x1={0} y1={0} x2={1} y2={0}>
          {glintStops}
        </LinearGradient>
        <LinearGradient id={id('glint-down')} x1={0} y1={0} x2={0} y2={1}>
          {glintStops}
        </LinearGradient>
      </Defs>
      <G clipPath={url('face-premium')}>
        <PremiumArtwork width={width} height={height} />
      </G>
      <Path
        d={outline + tabPath(width, height, { dx: 1, dy: 1 })}
        fill="#4E5159"
        fillRule="evenodd"
        clipPath={url('face-premium')}
      />
      <Path d={lensAcross(10, width / 2 - 20)} fill={url('glint-across')} />
      <Path d={lensDown(10, 180)} fill={url('glint-down')} />
    </>
  );
}

const grounds = { rovuv: CardsGround, tessary: TessaryGround, vip: PremiumGround };

/**
 * Both glint gradients use this one array, which is why the stops carry keys. Opacity runs from 0
 * to 1 and back, so a glint fades out at both ends.
 */
const glintStops = [
  <Stop key={0} offset={0} stopColor="#FFFFFF" stopOpacity={0} />,
  <Stop key={1} offset={0.5} stopColor="#FFFFFF" stopOpacity={1} />,
  <Stop key={2} offset={1} stopColor="#FFFFFF" stopOpacity={0} />,
];

/** A thin lens along the top edge, and one along the near edge. */
const lensAcross = (x: number, length: number) =>
  `M${x} .5Q${x + length / 2} -.4 ${x + length} .5Q${x + length / 2} 1.4 ${x} .5Z`;
/**
 * The control points at -.4 and 1.4 pull the curve half as far: the lens is about 0.9 wide in the
 * middle and closes to a point at both ends.
 */
const lensDown = (y: number, length: number) =>
  `M.5 ${y}Q-.4 ${y + length / 2} .5 ${y + length}Q1.4 ${y + length / 2} .5 ${y}Z`;

type PatternProps = { width: number; isMirrored?: boolean };

/** Ribbons in a tenth of white, which end at the face's far edge. */
function Pattern({ width, isMirrored = false }: PatternProps) {
  // Mirrored, x becomes 343 - x, so the ribbon ends at 343 land on the left edge at 0. Otherwise a
  // width of 390 shifts them by 47, from 343 to 390.
  const place = isMirrored
    ? `translate(${PATTERN_WIDTH} 28) scale(-1 1)`
    : `translate(${width - PATTERN_WIDTH} 28)`;
  return <Path d={patternPath} transform={place} fill="#FFFFFF" fillOpacity={0.1} />;
}

/**
 * The x at which the ribbons in patternPath end. The path has the number written out, so the two
 * have to change together.
 */
const PATTERN_WIDTH = 343;

/** Three ribbons that rise from the foot of the highest face to its far edge. */
const patternPath = [
  'M40 392C170 330 250 170 343 30V70C262 196 190 330 84 392Z',
  'M130 392C220 340 284 220 343 104V134C292 236 236 340 164 392Z',
  'M210 392C262 346 306 262 343 180V202C312 276 274 346 236 392Z',
].join('');

const styles = StyleSheet.create({
  shape: { position: 'absolute', top: 0, left: 0, pointerEvents: 'none' },
});
