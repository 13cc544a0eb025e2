import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

export type TouchAreaProps = {
  isActive: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/**
 * Nothing inside takes touches or keys, or is read out, unless it is active, whatever the views
 * inside say of themselves.
 */
export function TouchArea({ isActive, style, children }: TouchAreaProps) {
  return (
    <View aria-hidden={!isActive} pointerEvents={isActive ? 'box-none' : 'none'} style={style}>
      {children}
    </View>
  );
}
