/*
 * Draws a chevron without an icon: a square with only its top and right borders, turned 45 degrees
 * to point right.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** A small chevron after a link text. */
export function Arrows({ children }: { children?: ReactNode }) {
  return <View style={styles.chevron}>{children}</View>;
}

const styles = StyleSheet.create({
  chevron: {
    width: 8,
    height: 8,
    borderTopWidth: 2,
    borderRightWidth: 2,
    borderColor: '#468BDF',
    transform: [{ rotate: '45deg' }],
  },
});
