import { StyleSheet, View } from 'react-native';
import { type ColorText, resolveColor } from '@/design/colors';

type ScrimProps = {
  color?: ColorText;
  onPress?: () => void;
};

/**
 * Dims what lies beneath an overlay and takes the taps beside it. It is no press target, so that
 * neither a keyboard nor a screen reader stops at it.
 */
export function Scrim({ color = 'background-scrim', onPress }: ScrimProps) {
  return (
    <View
      onStartShouldSetResponder={() => true}
      onResponderRelease={onPress}
      style={[StyleSheet.absoluteFill, { backgroundColor: resolveColor(color) }]}
    />
  );
}
