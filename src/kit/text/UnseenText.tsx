import { StyleSheet, View } from 'react-native';
import { Text } from './Text';

type UnseenTextProps = {
  /** Says it whenever it changes. */
  isLive?: boolean;
  children: string;
};

/** Tells screen readers what everybody else sees, where that is no text. It takes no room. */
export function UnseenText({ isLive = false, children }: UnseenTextProps) {
  return (
    <View aria-live={isLive ? 'polite' : undefined} style={styles.unseen}>
      <Text color="transparent">{children}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  // What has no size or no opacity, phones don't read out.
  unseen: { position: 'absolute', width: 1, height: 1, overflow: 'hidden', pointerEvents: 'none' },
});
