/*
 * Draws a small square filled with the colour it is given, for rows that describe the colour
 * beside it.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { radius } from '@/design/spacing';

/** Its border keeps white and clear colours in sight. */
export function Swatch({ color }: { color: string }) {
  return <View style={[styles.swatch, { backgroundColor: color }]} />;
}

/**
 * hairlineWidth is the thinnest line the device draws well.
 */
const styles = StyleSheet.create({
  swatch: {
    width: 28,
    height: 28,
    borderRadius: radius.xxs,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.text.ter,
  },
});
