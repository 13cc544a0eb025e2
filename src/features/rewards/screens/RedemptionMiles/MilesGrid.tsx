/*
 * Draws the preset amounts and a custom tile as one radio group, without any state of its own. The
 * choice comes in as a prop, a press hands a complete new MilesChoice to onChoose, and the tiles
 * show it only once the parent passes it back. The parent may therefore ignore a press, as
 * Redemption does while a submission runs.
 */
import { Keyboard, StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { colors } from '@/design/colors';
import { useLocalization } from '@/hooks';
import { Text } from '@/kit';
import { DimmingPressable } from '@/kit/layout/DimmingPressable';
import { chooseCustom, choosePreset, type MilesChoice, presetMiles } from './milesAmount';

type MilesGridProps = {
  choice: MilesChoice;
  /**
   * Presets above this are disabled: with 12000 available, 5000 and 10000 can be pressed and 15000
   * to 30000 can't. The custom tile isn't bound by it.
   */
  available: number;
  onChoose: (choice: MilesChoice) => void;
};

/** The amounts on offer, and a tile for any other. */
export function MilesGrid({ choice, available, onChoose }: MilesGridProps) {
  const { t } = useLocalization();
  return (
    <View accessibilityRole="radiogroup" style={styles.grid}>
      {presetMiles.map((miles) => (
        <Tile
          key={miles}
          label={String(miles)}
          isSelected={!choice.isCustom && choice.amount === String(miles)}
          isDisabled={miles > available}
          onPress={() => {
            // The custom field goes away with a preset, so its keyboard would have nothing left to
            // type into.
            Keyboard.dismiss();
            onChoose(choosePreset(miles));
          }}
        />
      ))}
      <Tile
        label={t('Redemption_miles_input_Custom')}
        isSelected={choice.isCustom}
        onPress={() => onChoose(chooseCustom(choice))}
      />
      {/* Keep the last row in line. */}
      <View style={styles.gap} />
      <View style={styles.gap} />
    </View>
  );
}

type TileProps = {
  label: string;
  isSelected: boolean;
  isDisabled?: boolean;
  onPress: () => void;
};

/**
 * Selection is asked before the disabled state, so a chosen amount that is no longer available
 * keeps its link colour on the grey ground.
 */
function Tile({ label, isSelected, isDisabled = false, onPress }: TileProps) {
  return (
    <DimmingPressable
      accessibilityRole="radio"
      aria-checked={isSelected}
      disabled={isDisabled}
      onPress={onPress}
      style={[styles.tile, isSelected && styles.selected, isDisabled && styles.disabled]}
    >
      <Text
        variant="subtitle-sm"
        lineHeight={17}
        textAlign="center"
        color={isSelected ? 'text-link' : isDisabled ? 'text-disabled' : 'text-default'}
      >
        {label}
      </Text>
      {isSelected && <CurrentMileageIcon />}
    </DimmingPressable>
  );
}

/**
 * A triangle in the lower right corner with a tick on it. The offset of -1 lays it over the tile's
 * border, and the tile's hidden overflow cuts it to the rounded corner.
 */
function CurrentMileageIcon() {
  return (
    <Svg width={20} height={20} viewBox="0 0 20 20" style={styles.tick}>
      <Path d="M20 0v20H0z" fill={colors.borderDivider.primary} />
      <Path
        d="m10.500 14.500 2.200 2.200 4.300-4.700"
        stroke="white"
        strokeWidth={1.5}
        fill="none"
      />
    </Svg>
  );
}

/**
 * The two empty views need the width of a tile: with three in a row, they and the seventh tile
 * fill the last row.
 */
const TILE_WIDTH = 94;

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 10 },
  tile: {
    width: TILE_WIDTH,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 6,
    borderColor: 'rgba(144, 157, 170, 0.50)',
    overflow: 'hidden',
  },
  selected: { borderColor: colors.borderDivider.primary },
  disabled: { backgroundColor: '#f5f5f5' },
  gap: { width: TILE_WIDTH },
  tick: { position: 'absolute', right: -1, bottom: -1 },
});
