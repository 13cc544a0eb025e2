import { StyleSheet } from 'react-native';
import { Text } from '@/kit';

/** How a setting stands, or what can be done about it, at the end of its row. */
export function RowSuffix({ text }: { text: string }) {
  return (
    <Text variant="body-md" color="text-link" textAlign="right" style={styles.suffix}>
      {text}
    </Text>
  );
}

const styles = StyleSheet.create({ suffix: { flexShrink: 1 } });
