/*
 * Draws the two region tabs above the payment code, with a slanted shade behind the one that isn't
 * selected. The selection belongs to the parent: a tap calls onSelect, and the new value comes
 * back as selected, which moves the shade and recolours the labels.
 */
import { StyleSheet, View } from 'react-native';
import { Path, Svg } from 'react-native-svg';
import { colors } from '@/design/colors';
import { useLocalization } from '@/hooks';
import { HStack, Text } from '@/kit';
import { DimmingPressable } from '@/kit/layout/DimmingPressable';
import type { CodeRegion } from './ShownCode';

type RegionTabsProps = { selected: CodeRegion; onSelect: (region: CodeRegion) => void };

/**
 * Equals the height of the viewBox below, so the shape is stretched in width alone.
 */
const HEIGHT = 64;

/**
 * The order matters: the shade takes the first tab to be the international one, on the left.
 */
const tabs = [
  { region: 'international', label: 'pay_inter' },
  { region: 'mainland', label: 'pay_china' },
] as const;

/** The tabs are one with the code below, but for a shade over the one that isn't selected. */
export function RegionTabs({ selected, onSelect }: RegionTabsProps) {
  const { t } = useLocalization();
  // The shade goes to the other side: with the first tab selected it covers the right half.
  const isFirst = selected === 'international';
  return (
    <HStack role="tablist" style={styles.row}>
      <View style={[styles.shade, isFirst ? styles.right : styles.left]}>
        <Svg width="100%" height={HEIGHT} viewBox="0 0 100 64" preserveAspectRatio="none">
          <Path d="M0 0H86C92 0 94 4 95 12L98 52C99 60 100 64 100 64H0Z" fill={SHADE} />
        </Svg>
      </View>
      {tabs.map(({ region, label }) => {
        const isSelected = region === selected;
        return (
          <DimmingPressable
            key={region}
            role="tab"
            aria-selected={isSelected}
            onPress={() => onSelect(region)}
            style={styles.tab}
          >
            <Text
              variant="subtitle-md"
              color={isSelected ? 'brand-blue' : 'text-default'}
              textAlign="center"
              style={!isSelected && styles.quiet}
            >
              {t(label)}
            </Text>
          </DimmingPressable>
        );
      })}
    </HStack>
  );
}

/**
 * May stand below the component, as it is read at render, after the module has run.
 */
const SHADE = colors.background.highlight;

/**
 * The shape is drawn for the left half, 86 wide at the top and 100 at the bottom. On the right it
 * is mirrored, so that the slant faces the middle on either side.
 */
const styles = StyleSheet.create({
  row: { height: HEIGHT },
  shade: { position: 'absolute', top: 0, width: '50%', height: HEIGHT },
  left: { left: 0 },
  right: { right: 0, transform: [{ scaleX: -1 }] },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  quiet: { opacity: 0.7 },
});
