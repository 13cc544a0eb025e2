import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { HStack, Text } from '@/kit';
import { KnownAmount, type KnownAmountProps } from '@/kit/display/KnownAmount';
import { DimmingPressable } from '@/kit/layout/DimmingPressable';

type FundsRowProps = {
  /** An `AccountName` or a `CardName`. */
  name: ReactNode;
  /** What it has, or what is owed on it. */
  amount?: KnownAmountProps & { label: string };
  /** Why it can't be chosen yet. */
  note?: string;
  /** A radio button, or the `WayToUse` in place of it. */
  end: ReactNode;
  isFaint?: boolean;
  onPress?: () => void;
};

/** An account or a card in a list to choose from, for money to leave or to arrive on. */
export function FundsRow({ name, amount, note, end, isFaint = false, onPress }: FundsRowProps) {
  return (
    <HStack style={[styles.row, isFaint && styles.faint]}>
      <DimmingPressable disabled={!onPress} onPress={onPress} style={styles.texts}>
        {name}
        {amount && (
          <HStack style={styles.amount}>
            <Text variant="body-sm" color="text-sec">
              {amount.label}
            </Text>
            <KnownAmount {...amount} variant="body-sm" color="text-sec" fontWeight="400" />
          </HStack>
        )}
        {note && (
          <Text variant="caption-md-400" color="text-sec">
            {note}
          </Text>
        )}
      </DimmingPressable>
      {end}
    </HStack>
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'center', gap: 12, minHeight: 56, paddingVertical: 8 },
  faint: { opacity: 0.3 },
  texts: { flex: 1, gap: 4 },
  amount: { alignItems: 'center', gap: 4 },
});
