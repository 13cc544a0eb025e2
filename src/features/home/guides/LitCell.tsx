/*
 * Redraws one shortcut at its measured place, with a mark on its upper edge, and hands the same
 * rectangle to useClearOfTabBar.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { radius } from '@/design/spacing';
import type { CellRect } from '../homeLayout';
import { QuickEntryCell } from '../quick-entries/QuickEntryCell';
import { useIsVip } from '../vipFlagContext';
import { GuideStart } from './guidePictures';
import { useClearOfTabBar } from './useClearOfTabBar';

/** A shortcut drawn again where it lies, as if it shone through the dimmed page. */
export function LitCell(cell: CellRect) {
  const { item, x, y, width, height } = cell;
  // Decides the background and the tone of the cell together; changing one alone could leave the
  // label unreadable on its ground.
  const isVip = useIsVip();
  useClearOfTabBar(cell);
  return (
    <View
      style={[
        styles.cell,
        {
          left: x,
          top: y,
          width,
          height,
          backgroundColor: isVip ? '#000' : colors.background.white,
        },
      ]}
    >
      <GuideStart style={styles.mark} />
      <QuickEntryCell item={item} tone={isVip ? 'dark' : 'light'} width={width} />
    </View>
  );
}

/**
 * The mark comes before the shortcut in the tree, so it needs the zIndex to lie on top where the
 * two overlap.
 */
const styles = StyleSheet.create({
  cell: {
    position: 'absolute',
    borderWidth: 1,
    borderColor: colors.borderDivider.default,
    borderRadius: radius.m,
  },
  mark: { position: 'absolute', top: -10, left: '38%', zIndex: 1 },
});
