/*
 * Draws the curved band across the lower edge of the panel, in a light and a premium form. Both
 * use one outline and are placed absolutely at window width, wider than the panel with its side
 * margins, and centred on it. The premium one also carries a link.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Svg, { Defs, LinearGradient, Path, Stop } from 'react-native-svg';
import { colors } from '@/design/colors';
import { ArrowRightCircle } from '@/design/icons/applicationIcons';
import { useDrawingIds } from '@/design/useDrawingIds';
import { appConfigCache } from '@/engine/configuration/appConfigCache';
import { routeNavigate } from '@/engine/navigation/navigationRef';
import { useLocalization } from '@/hooks';
import { Text } from '@/kit';
import { DimmingPressable } from '@/kit/layout/DimmingPressable';
import { CD } from '../homeMetrics';

/** The pocket's edge that the panel's lower end is tucked into. */
export function LightBand() {
  const { width } = useWindowDimensions();
  // The control point lies at twice the depth, so the curve reaches exactly the depth in the
  // middle: 20 gives 10. The band's top is arcOverlap above the panel's lower edge, so its ends
  // cover the corners and its middle just touches that edge.
  return (
    <View style={[styles.band, { width, bottom: CD.arcOverlap - CD.whiteLineH }]}>
      <Svg width={width} height={CD.whiteLineH}>
        <Path
          d={pocketEdge(width, CD.whiteLineH, CD.arcOverlap)}
          fill={colors.background.default}
        />
      </Svg>
    </View>
  );
}

/** The same for the premium theme, with a way to the programme's page. */
export function PremiumBand() {
  const { t } = useLocalization();
  const { width } = useWindowDimensions();
  const { id, url } = useDrawingIds();
  // The address is read from the configuration at the press, not at render.
  const openProgramme = () =>
    routeNavigate('WebviewPage', { url: appConfigCache.get().solvaneWebUrl });

  // For a blackLineH of 60, bottom is -50, so the band reaches 10 into the panel. The drawing
  // fills the band absolutely; the link's height is what gives the band its size.
  return (
    <View style={[styles.band, { width, bottom: -CD.blackLineH / 1.2 }]}>
      <Svg width={width} height={CD.blackLineH} style={StyleSheet.absoluteFill}>
        <Defs>
          <LinearGradient id={id('band-night')} x1={0} y1={0} x2={0} y2={1}>
            <Stop offset={0} stopColor="#232230" />
            <Stop offset={1} stopColor="#0F0E1C" />
          </LinearGradient>
        </Defs>
        <Path d={pocketEdge(width, CD.blackLineH, CD.arcOverlap)} fill={url('band-night')} />
      </Svg>
      <DimmingPressable accessibilityRole="link" onPress={openProgramme} style={styles.link}>
        <Text variant="body-sm" color="text-on-primary">
          {t('solvane_go_desc')}
        </Text>
        <ArrowRightCircle width={16} color="#00E9FB" />
      </DimmingPressable>
    </View>
  );
}

/** Higher at both ends than in the middle, by `depth`. */
const pocketEdge = (width: number, height: number, depth: number) =>
  `M0 0Q${width / 2} ${2 * depth} ${width} 0V${height}H0Z`;

/**
 * With box-none the band itself lets touches through to what lies beneath, while the link inside
 * can still be pressed.
 */
const styles = StyleSheet.create({
  band: { position: 'absolute', alignSelf: 'center', pointerEvents: 'box-none' },
  link: {
    height: CD.blackLineH,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingTop: 12,
  },
});
