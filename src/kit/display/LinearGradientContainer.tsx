import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { colors } from '@/design/colors';

/** A page's ground: a highlighted band over the top third, with a hard edge below it. */
export function LinearGradientContainer({ children }: { children?: ReactNode }) {
  return (
    <LinearGradient
      colors={[colors.background.highlight, colors.background.default]}
      locations={[0.35, 0.35]}
      start={{ x: 0, y: 0 }}
      end={{ x: 0, y: 1 }}
      style={styles.fill}
    >
      {children}
    </LinearGradient>
  );
}

const styles = StyleSheet.create({ fill: { width: '100%', height: '100%' } });
