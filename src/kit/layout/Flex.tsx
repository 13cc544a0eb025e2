/*
 * Arranges children with flexbox, in a row unless told otherwise; the caller's `style` comes last
 * and can override both direction and wrapping.
 */
import type { ReactNode } from 'react';
import { View, type ViewProps, type ViewStyle } from 'react-native';

export interface FlexProps extends Pick<ViewProps, 'style' | 'className' | 'onLayout'> {
  direction?: ViewStyle['flexDirection'];
  wrap?: ViewStyle['flexWrap'];
  children?: ReactNode;
}

export function Flex({ direction = 'row', wrap, style, className, onLayout, children }: FlexProps) {
  // Without `wrap` the key is left out altogether.
  const layout: ViewStyle = { flexDirection: direction, ...(wrap && { flexWrap: wrap }) };
  return (
    <View className={className} style={[layout, style]} onLayout={onLayout}>
      {children}
    </View>
  );
}
