/*
 * Draws a label on the left and a posting's value on the right, with a dated variant built on the
 * same row so that both look alike.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { HStack, Text } from '@/kit';
import { TextTime } from '@/kit/display/TextTime';

type DetailRowProps = { label: string; children: ReactNode };

const value = { variant: 'caption-md-500', color: 'text-default', textAlign: 'right' } as const;

/** A value of a posting; texts are drawn here, anything else as it is. */
export function DetailRow({ label, children }: DetailRowProps) {
  // Pass numbers as strings: just strings get a Text around them, and React Native can't draw bare
  // text inside a View.
  return (
    <HStack style={styles.row}>
      <Text variant="body-sm" color="text-ter">
        {label}
      </Text>
      <View style={styles.value}>
        {typeof children === 'string' ? <Text {...value}>{children}</Text> : children}
      </View>
    </HStack>
  );
}

/**
 * The look is spread here again because DetailRow leaves a child that isn't a string unstyled.
 */
export function DateRow({ label, date }: { label: string; date: string | undefined }) {
  return (
    <DetailRow label={label}>
      <TextTime {...value} value={date} format="ll" />
    </DetailRow>
  );
}

const styles = StyleSheet.create({
  row: {
    alignSelf: 'stretch',
    justifyContent: 'space-between',
    alignItems: 'flex-start',
    gap: 16,
    paddingVertical: 6,
  },
  value: { flexShrink: 1, alignItems: 'flex-end' },
});
