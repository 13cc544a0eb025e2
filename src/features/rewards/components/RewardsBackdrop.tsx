import { StyleSheet } from 'react-native';
import { colors } from '@/design/colors';
import { LinearGradient } from '@/kit';

/** The light that falls on the upper part of the rewards screens. */
export function RewardsBackdrop() {
  return <LinearGradient colors={['#C3D8FF', colors.background.default]} style={styles.backdrop} />;
}

const styles = StyleSheet.create({
  backdrop: {
    position: 'absolute',
    top: -88,
    left: 0,
    right: 0,
    height: 320,
    pointerEvents: 'none',
  },
});
