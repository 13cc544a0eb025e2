import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Box, HStack, Text } from '@/kit';

type InfoBlockProps = {
  title: string;
  /** Stands on the line of the title. */
  value?: string;
  children: ReactNode;
};

/** One thing to know before a card is ordered. */
export function InfoBlock({ title, value, children }: InfoBlockProps) {
  return (
    <Box card style={styles.block}>
      <HStack style={styles.heading}>
        <Text variant="subtitle-md" style={styles.title}>
          {title}
        </Text>
        {value !== undefined && <Text variant="subtitle-md">{value}</Text>}
      </HStack>
      {children}
    </Box>
  );
}

const styles = StyleSheet.create({
  block: { gap: 12, paddingVertical: 16 },
  heading: { alignItems: 'center', gap: 12 },
  title: { flex: 1 },
});
