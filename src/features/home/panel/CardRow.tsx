/*
 * Draws one card as a pressable row, with the name and state marks on the left and the amount due
 * with a chevron on the right. The caller supplies the name and can ask for the lines it was
 * broken into, so naming is decided outside the row. The marks follow from the card record, while
 * a top-up notice, when it is needed, is laid into the same row.
 */
import { StyleSheet, View } from 'react-native';
import { SuoDingIcon, TessaryMark } from '@/design/icons/applicationIcons';
import { ChevronRightIcon } from '@/design/icons/genericIcons';
import { radius } from '@/design/spacing';
import { isWaiting } from '@/engine/configuration/cardActivation';
import { isCardLocked } from '@/engine/configuration/cardBlockFlag';
import { routeNavigate } from '@/engine/navigation/navigationRef';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { useNeedsTopUp } from '@/features/cards/offers/needsTopUp';
import { useLocalization } from '@/hooks';
import { Pressable, Text } from '@/kit';
import { BlockedMark } from '@/kit/display/BlockedMark';
import { KnownAmount } from '@/kit/display/KnownAmount';
import { DimmingPressable } from '@/kit/layout/DimmingPressable';
import { textLinesProps } from '@/platform/textLines';
import { CD } from '../homeMetrics';
import { TopUpNotice } from './TopUpNotice';

type CardRowProps = {
  card: CreditCardRecord;
  name: string;
  onNameLines?: (lines: string[]) => void;
  onPress?: () => void;
  /** Of the list that the row is in. */
  width: number;
};

/**
 * The left part is capped at half the width and the name is given flexShrink, so a long name gives
 * way before the marks do. The chip is a pressable inside the pressable row: a tap on it goes to
 * 'Credit' and does not call onPress.
 */
export function CardRow({ card, name, onNameLines, onPress, width }: CardRowProps) {
  const { t } = useLocalization();
  // Switches the notice and the extra top padding together. The row keeps its fixed height, so the
  // padding pushes the content down instead of making the row taller.
  const isNoticed = useNeedsTopUp(card);
  return (
    <DimmingPressable
      accessibilityRole="link"
      onPress={onPress}
      style={[styles.row, isNoticed && styles.belowNotice]}
    >
      <View style={[styles.left, { maxWidth: width / 2 }]}>
        <Text
          variant="subtitle-sm"
          color="text-on-primary"
          style={styles.name}
          {...(onNameLines && textLinesProps(onNameLines))}
        >
          {name}
        </Text>
        {isCardLocked(card.cardBlockFlag) && (
          <BlockedMark>
            <SuoDingIcon width={14} />
          </BlockedMark>
        )}
        {card.vaBinding ? <TessaryMark width={19} height={12} /> : null}
        {isWaiting(card, 'cardActivateFlag') && (
          <Pressable hitSlop={8} onPress={() => routeNavigate('Credit')} style={styles.chip}>
            <Text variant="caption-sm-500" color="text-on-primary">
              {t('card_to_activate')}
            </Text>
          </Pressable>
        )}
      </View>
      <View style={styles.right}>
        <KnownAmount
          value={card.statementDueAmount}
          currency={card.currency}
          color="text-on-primary"
          fontWeight="600"
          fontSize={amountSize(Number(card.statementDueAmount), width)}
          lineHeight={20}
        />
        <ChevronRightIcon width={16} color="text-on-primary-subdued" />
      </View>
      {isNoticed && <TopUpNotice card={card} />}
    </DimmingPressable>
  );
}

const MILLION = 1_000_000;

/**
 * Width is tested first: at 300 or less the size is 12 for any amount. At a width of 343,
 * 1,000,000 gives 14 and 999,999 gives 16. An undefined amount arrives as NaN, fails the
 * comparison and also gives 16.
 */
function amountSize(amount: number, width: number): number {
  if (width <= 300) return 12;
  return amount >= MILLION ? 14 : 16;
}

const styles = StyleSheet.create({
  row: {
    height: CD.cardItemH,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  belowNotice: { paddingTop: 12 },
  left: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  name: { flexShrink: 1, minWidth: 0 },
  chip: {
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderRadius: radius.full,
    // The palette's green is too light for small white letters.
    backgroundColor: '#17784F',
  },
  right: { flexDirection: 'row', alignItems: 'center', gap: 2 },
});
