import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { HStack, Text } from '@/kit';

type LabelledRowProps = { label: string; children: ReactNode };

/** A figure of a loan. A text gets its look here, anything else is drawn as it is. */
export function LabelledRow({ label, children }: LabelledRowProps) {
  return (
    <HStack style={styles.row}>
      <Text variant="body-md" color="text-sec">
        {label}
      </Text>
      {typeof children === 'string' ? (
        <Text variant="subtitle-sm" textAlign="right" style={styles.value}>
          {children}
        </Text>
      ) : (
        children
      )}
    </HStack>
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'center', justifyContent: 'space-between', gap: 16 },
  value: { flexShrink: 1 },
});
