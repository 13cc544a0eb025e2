/*
 * Turns the theme's radius and shadow tables into two grids of captioned tiles, so an entry added
 * to either table appears here by itself.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { radius } from '@/design/spacing';
import { utilityClassTheme } from '@/design/utilityClassTheme';
import { PreviewCells } from '../frame/PreviewCells';

/** The corners and shadows as the utility classes give them. */
export function CornersAndShadows() {
  // The theme holds radii as strings, and the tile needs a number: parseInt makes 12 of "12px".
  // The caption keeps the string as it stands.
  const corners = Object.entries(utilityClassTheme.borderRadius).map(([name, value]) => ({
    caption: `${name.replace('radius-', '')}=${value}`,
    element: <View style={[styles.tile, { borderRadius: Number.parseInt(value, 10) }]} />,
  }));
  // Shadows go to the style unparsed.
  const shadows = Object.entries(utilityClassTheme.boxShadow).map(([name, boxShadow]) => ({
    caption: name,
    element: <View style={[styles.raised, { boxShadow }]} />,
  }));

  return (
    <>
      <PreviewCells layout="cells" previews={corners} />
      <PreviewCells layout="cells" previews={shadows} />
    </>
  );
}

const styles = StyleSheet.create({
  tile: { width: 48, height: 48, backgroundColor: colors.brand.blue },
  raised: {
    width: 72,
    height: 48,
    borderRadius: radius.xs,
    backgroundColor: colors.background.white,
  },
});
