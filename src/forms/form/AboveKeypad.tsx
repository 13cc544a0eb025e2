import { type ComponentRef, type ReactNode, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { ScrollView } from '@/kit/layout/ScrollView';

/**
 * What stands above a `FormPinField`. On a low phone it gives way, so that all keys are within reach,
 * and its end stays in sight the longest.
 */
export function AboveKeypad({ children }: { children: ReactNode }) {
  const scroller = useRef<ComponentRef<typeof ScrollView>>(null);
  const showEnd = () => scroller.current?.scrollToEnd({ animated: false });
  return (
    <ScrollView ref={scroller} onLayout={showEnd} onContentSizeChange={showEnd} style={styles.part}>
      {children}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ part: { flexGrow: 0, flexShrink: 1 } });
