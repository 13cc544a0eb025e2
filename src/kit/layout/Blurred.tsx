import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

type BlurredProps = {
  isBlurred: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** Content that for now can be neither read nor used. It keeps its place and its state. */
export function Blurred({ isBlurred, style, children }: BlurredProps) {
  return (
    <View
      aria-hidden={isBlurred}
      importantForAccessibility={isBlurred ? 'no-hide-descendants' : 'auto'}
      style={[style, isBlurred && styles.blurred]}
    >
      {children}
      {isBlurred && <View style={styles.veil} />}
    </View>
  );
}

const styles = StyleSheet.create({
  blurred: { filter: 'blur(8px)', pointerEvents: 'none' },
  // Phones before Android 12 can't blur a view.
  veil: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(255,255,255,0.6)' },
});
