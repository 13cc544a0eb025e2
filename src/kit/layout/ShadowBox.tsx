/*
 * Draws a box with rounded corners and a shadow but no background colour of its own; the caller's
 * `style` comes last and can override both.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { radius, shadow } from '@/design/spacing';

export interface ShadowBoxProps extends Pick<ViewProps, 'style' | 'className'> {
  children?: ReactNode;
}

export function ShadowBox({ className, style, children }: ShadowBoxProps) {
  return (
    <View className={className} style={[styles.raised, style]}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ raised: { borderRadius: radius.xxs, boxShadow: shadow.md } });
