import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { colors } from '@/design/colors';
import { HStack, Text } from '@/kit';

type InfoRowProps = {
  label: string;
  /** A text on one line, or an element that is drawn as it is. */
  value: ReactNode;
  /** No line divides it from what follows. */
  last?: boolean;
};

/** One fact of a payment: what it is on the left, how it stands on the right. */
export function InfoRow({ label, value, last = false }: InfoRowProps) {
  return (
    <HStack style={[styles.row, !last && styles.divided]}>
      <Text variant="body-md" color="text-sec" style={styles.label}>
        {label}
      </Text>
      {typeof value === 'string' ? (
        <Text variant="body-md" numberOfLines={1} textAlign="right" style={styles.value}>
          {value}
        </Text>
      ) : (
        value
      )}
    </HStack>
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'center', gap: 12, paddingVertical: 12 },
  divided: { borderBottomWidth: 1, borderBottomColor: colors.borderDivider.default },
  label: { flexGrow: 1, flexShrink: 0 },
  value: { flexShrink: 1 },
});
