/*
 * Paints a backdrop that fills its parent, apart from 8 at the bottom, and lets touches through. A
 * clipped rectangle carries the glows, and a curved shape below it continues the same colour.
 */
import { StyleSheet, View } from 'react-native';
import Svg, { Defs, Ellipse, LinearGradient, Path, RadialGradient, Stop } from 'react-native-svg';
import { useDrawingIds } from '@/design/useDrawingIds';

/**
 * Shared by the rectangle and the bulge. Different colours would show the line where they meet.
 */
const GROUND = '#19287A';
/**
 * Equals the height of the view box, so only the width is stretched. The curve's lowest point lies
 * at 0.75 × 66.314, about 49.7, and just fits into it.
 */
const BULGE_HEIGHT = 51;

/** The dark sky behind the balance card, which bulges down into the page. */
export function TopBackground() {
  return (
    <View style={styles.sky}>
      <View style={styles.ground}>
        <Glows />
      </View>
      <Svg
        width="100%"
        height={BULGE_HEIGHT}
        viewBox="0 0 375 51"
        preserveAspectRatio="none"
        style={styles.bulge}
      >
        <Path d="M0 0H375C258.795 66.314 116.205 66.314 0 0Z" fill={GROUND} />
      </Svg>
    </View>
  );
}

/**
 * The left ellipse ends exactly at its drawing's edges, 40 + 157 = 197 and 30 + 156 = 186, where
 * the gradient has faded out, so no cut is visible. Moving or enlarging it needs a larger drawing
 * too.
 */
function Glows() {
  const { id, url } = useDrawingIds();
  return (
    <>
      <Svg width={197} height={186} style={styles.left}>
        <Defs>
          <RadialGradient id={id('glow')} cx="50%" cy="50%" r="50%">
            <Stop offset={0} stopColor="#4A6BFF" stopOpacity={0.55} />
            <Stop offset={1} stopColor="#4A6BFF" stopOpacity={0} />
          </RadialGradient>
        </Defs>
        <Ellipse cx={40} cy={30} rx={157} ry={156} fill={url('glow')} />
      </Svg>
      <Svg width={344.67} height={311} style={styles.right}>
        <Defs>
          <RadialGradient id={id('sun')} cx="50%" cy="50%" r="50%">
            <Stop offset={0} stopColor="#6E8BFF" stopOpacity={0.5} />
            <Stop offset={1} stopColor="#6E8BFF" stopOpacity={0} />
          </RadialGradient>
          <LinearGradient id={id('band')} x1={1} y1={0} x2={0} y2={1}>
            <Stop offset={0} stopColor="#FFFFFF" />
            <Stop offset={1} stopColor="#FFFFFF" stopOpacity={0} />
          </LinearGradient>
        </Defs>
        <Ellipse cx={300} cy={20} rx={230} ry={220} fill={url('sun')} />
        <Path d="M344.67 0L130 0L344.67 190Z" fill={url('band')} opacity={0.11} />
        <Path d="M344.67 0L226 0L344.67 300Z" fill={url('band')} opacity={0.1} />
      </Svg>
    </>
  );
}

/**
 * The bulge takes 51 less the overlap of 1, and the ground gets the rest: of a sky 300 high, 250.
 */
const styles = StyleSheet.create({
  sky: { position: 'absolute', top: 0, right: 0, bottom: 8, left: 0, pointerEvents: 'none' },
  ground: { flex: 1, overflow: 'hidden', backgroundColor: GROUND },
  // Closes the seam that rounding could leave open.
  bulge: { marginTop: -1 },
  left: { position: 'absolute', top: 0, left: 0 },
  right: { position: 'absolute', top: 0, right: 0 },
});
