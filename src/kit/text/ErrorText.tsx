import { StyleSheet } from 'react-native';
import { LiveRegion } from './LiveRegion';
import { Text, type TextProps } from './Text';

/**
 * The line under a field that says what is wrong with it, also to those who hear the screen: for
 * them it stays mounted. While nothing is wrong it has no children, and takes no room.
 */
export function ErrorText({ color = 'text-error', style, children, ...props }: TextProps) {
  return (
    <LiveRegion style={!children && styles.empty}>
      {children ? (
        <Text {...props} color={color} style={[styles.error, style]}>
          {children}
        </Text>
      ) : null}
    </LiveRegion>
  );
}

const styles = StyleSheet.create({
  // Stacks put no gap around what lies outside their flow.
  empty: { position: 'absolute' },
  error: { paddingTop: 8 },
});
