/*
 * Lays children out in the given direction and adds the safe-area style that its flags ask for.
 */
import type { ComponentPropsWithRef } from 'react';
import { View } from 'react-native';
import { type SafeAreaFlags, useSafeAreaStyle } from './useSafeAreaStyle';

export interface StackProps extends ComponentPropsWithRef<typeof View>, SafeAreaFlags {}

/** What the row and the column share. */
export function Stack({
  direction,
  safeArea,
  safeAreaTop,
  safeAreaBottom,
  style,
  ...viewProps
}: StackProps & { direction: 'row' | 'column' }) {
  const safeAreaStyle = useSafeAreaStyle({ safeArea, safeAreaTop, safeAreaBottom }, style);
  // Later styles win: the caller's may replace the direction, and the safe-area style comes after
  // both.
  return <View {...viewProps} style={[{ flexDirection: direction }, style, safeAreaStyle]} />;
}
