import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { TessaryMark } from '@/design/icons/applicationIcons';
import { ChevronRightIcon } from '@/design/icons/genericIcons';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { CardFaceImage, HStack, Text, VStack } from '@/kit';
import { DimmingPressable } from '@/kit/layout/DimmingPressable';

type CardListHeaderProps = {
  card: Partial<
    Pick<CreditCardRecord, 'cardImage' | 'cardProductName' | 'dispalyCardNo2' | 'vaBinding'>
  >;
  /** Puts a veil over the card's face, also where its picture is missing. */
  blocked?: boolean;
  /** Stands before the number. */
  cardNoPrefix?: string;
  /** In place of the card's own masked number. */
  cardNo?: string;
  /** Makes the number a button. */
  onPressCardNo?: () => void;
  cardNoDisabled?: boolean;
  /** Further lines under the number. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

/** What a card is known by wherever one is shown: face, name and masked number. */
export function CardListHeader({
  card,
  blocked = false,
  cardNoPrefix = '',
  cardNo = card.dispalyCardNo2 ?? '',
  onPressCardNo,
  cardNoDisabled = false,
  children,
  style,
}: CardListHeaderProps) {
  const number = (
    <Text variant="body-md" color="text-ter">
      {cardNoPrefix + cardNo}
    </Text>
  );
  return (
    <HStack style={[styles.row, style]}>
      {card.cardImage || blocked ? (
        <CardFaceImage source={card.cardImage} blocked={blocked} />
      ) : null}
      <VStack style={styles.lines}>
        <HStack style={styles.name}>
          <Text variant="subtitle-md" numberOfLines={2} style={styles.shrinking}>
            {card.cardProductName}
          </Text>
          {card.vaBinding ? <TessaryMark width={20} /> : null}
        </HStack>
        {onPressCardNo ? (
          <DimmingPressable
            accessibilityRole="button"
            disabled={cardNoDisabled}
            hitSlop={12}
            onPress={onPressCardNo}
            style={styles.number}
          >
            {number}
            <ChevronRightIcon
              width={16}
              color={cardNoDisabled ? 'icon-disabled' : 'icon-default'}
            />
          </DimmingPressable>
        ) : (
          <View style={styles.number}>{number}</View>
        )}
        {children}
      </VStack>
    </HStack>
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'flex-start', gap: 12 },
  lines: { flex: 1, gap: 4 },
  name: { alignItems: 'center', gap: 6 },
  shrinking: { flexShrink: 1 },
  number: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start' },
});
