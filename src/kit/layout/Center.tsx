/*
 * Centres its children on both axes. The caller's style comes second and can override that, and
 * the view receives only the few props picked here.
 */
import type { ReactNode, Ref } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';

export interface CenterProps extends Pick<ViewProps, 'style' | 'className' | 'onLayout'> {
  ref?: Ref<View>;
  children?: ReactNode;
}

export function Center({ ref, style, className, onLayout, children }: CenterProps) {
  return (
    <View ref={ref} className={className} style={[styles.center, style]} onLayout={onLayout}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ center: { alignItems: 'center', justifyContent: 'center' } });
