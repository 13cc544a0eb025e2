/*
 * Draws a view that can look like a card and keep clear of the safe area. Later styles win: the
 * caller's overrides the card's, and the safe area's overrides both.
 */
import type { ComponentPropsWithRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { cardSurface } from './cardSurface';
import { type SafeAreaFlags, useSafeAreaStyle } from './useSafeAreaStyle';

export interface BoxProps extends ComponentPropsWithRef<typeof View>, SafeAreaFlags {
  /** A white, softly raised card over the full width. */
  card?: boolean;
}

export function Box({
  card = false,
  safeArea,
  safeAreaTop,
  safeAreaBottom,
  style,
  ...viewProps
}: BoxProps) {
  const safeAreaStyle = useSafeAreaStyle({ safeArea, safeAreaTop, safeAreaBottom }, style);
  // With neither in use, the caller's style is passed on untouched instead of in a new array.
  const isPlain = !card && !safeAreaStyle;

  return (
    <View {...viewProps} style={isPlain ? style : [card && styles.card, style, safeAreaStyle]} />
  );
}

const styles = StyleSheet.create({
  card: {
    ...cardSurface,
    width: '100%',
    paddingHorizontal: 16,
    paddingVertical: 24,
  },
});
