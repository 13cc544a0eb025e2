import { Pressable, StyleSheet } from 'react-native';
import { type ColorText, resolveColor } from '@/design/colors';

interface ScrimProps {
  color?: ColorText;
  onPress?: () => void;
}

/** Dims what lies beneath an overlay and takes the taps beside it. */
export function Scrim({ color = 'background-scrim', onPress }: ScrimProps) {
  return (
    <Pressable
      accessible={false}
      focusable={false}
      onPress={onPress}
      style={[StyleSheet.absoluteFill, { backgroundColor: resolveColor(color) }]}
    />
  );
}
