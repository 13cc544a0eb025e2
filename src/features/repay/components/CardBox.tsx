/*
 * Shows a card's header in a box, with room for something at the end of the row, and can be
 * pressed only where a handler is given.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { CardListHeader } from '@/features/cards/offers/CardListHeader';
import { Box, HStack } from '@/kit';
import { DimmingPressable } from '@/kit/layout/DimmingPressable';

type CardBoxProps = {
  card: CreditCardRecord;
  onPress?: () => void;
  /** Stands at the end of the row. */
  children?: ReactNode;
};

/** The card that is repaid. */
export function CardBox({ card, onPress, children }: CardBoxProps) {
  // Without a handler the row is disabled and drops its button role, so a screen reader doesn't
  // announce a control.
  return (
    <Box card style={styles.box}>
      <DimmingPressable
        accessibilityRole={onPress ? 'button' : undefined}
        disabled={!onPress}
        onPress={onPress}
      >
        <HStack style={styles.row}>
          <CardListHeader card={card} style={styles.card} />
          {children}
        </HStack>
      </DimmingPressable>
    </Box>
  );
}

/**
 * The header takes the width that the children leave.
 */
const styles = StyleSheet.create({
  box: { paddingVertical: 16 },
  row: { alignItems: 'center', gap: 8 },
  card: { flex: 1 },
});
