/*
 * Draws one card as a row that can be chosen like a radio button. Card shows the header, the
 * available amount and a check mark if selected, and hands the record to `onClick` when pressed;
 * badgesOf derives from the same record which labels lie in the top corner. Nothing is remembered
 * here: the parent says which card is selected.
 */
import { StyleSheet, View } from 'react-native';
import { type ColorToken, semanticColors } from '@/design/colors';
import { radius } from '@/design/spacing';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { CardListHeader } from '@/features/cards/offers/CardListHeader';
import { useLocalization } from '@/hooks';
import type { MessageKey } from '@/i18n/locales';
import { CheckIcon, HStack, Text } from '@/kit';
import { cardSurface } from '@/kit/layout/cardSurface';
import { DimmingPressable } from '@/kit/layout/DimmingPressable';
import { AvailableAmount } from './AvailableAmount';

/** How high the list takes a card to be. */
export const CARD_ROW_HEIGHT = 150;

type CardProps = {
  cardInfo: CreditCardRecord | undefined;
  selected?: boolean;
  onClick: (card: CreditCardRecord) => void;
};

/** A card to pay a transfer with. */
export function Card({ cardInfo, selected = false, onClick }: CardProps) {
  const { t } = useLocalization();
  // Stays below the hook, since React needs the same hooks to run at each render, with a card or
  // without.
  if (!cardInfo) return null;

  // Needed before the surface is drawn: badges are positioned over it and take no room, so a card
  // with at least one gets 24 of padding at the top to keep its header clear.
  const badges = badgesOf(cardInfo);
  return (
    <View style={styles.row}>
      <DimmingPressable
        accessibilityRole="radio"
        aria-checked={selected}
        onPress={() => onClick(cardInfo)}
        style={[styles.card, badges.length > 0 && styles.withBadges]}
      >
        <CardListHeader card={cardInfo} style={styles.content}>
          <Text variant="body-sm" color="text-sec">
            {t('remitto_cash_balance')}
          </Text>
          <AvailableAmount card={cardInfo} />
        </CardListHeader>
        {selected && <CheckIcon width={20} color="icon-brand" />}
        <HStack style={styles.badges}>
          {badges.map(({ label, text, background }) => (
            <View
              key={label}
              style={[styles.badge, { backgroundColor: semanticColors[background] }]}
            >
              <Text variant="caption-md-500" color={text}>
                {t(label)}
              </Text>
            </View>
          ))}
        </HStack>
      </DimmingPressable>
    </View>
  );
}

/**
 * The label is also the React key, so two badges of one card must not share it.
 */
type Badge = { label: MessageKey; text: ColorToken; background: ColorToken };

/**
 * The conditions don't exclude each other: an inactive card with a `productModel` of 1 gets two
 * badges, in the order written here.
 */
function badgesOf({ productModel, vaBinding, activationCode }: CreditCardRecord): Badge[] {
  // `Boolean` matters for `vaBinding`: an empty string or 0 would otherwise stand in the array
  // itself and get past the filter, which drops nothing but false.
  const badges: (Badge | false)[] = [
    productModel === 1 && {
      label: 'card_virtaul_active',
      text: 'text-success',
      background: 'background-success-subdued',
    },
    Boolean(vaBinding) && {
      label: 'va_title',
      text: 'text-link',
      background: 'background-highlight',
    },
    activationCode === 'INACTIVE' && {
      label: 'card_inactive',
      text: 'text-error',
      background: 'background-error-subdued',
    },
  ];
  return badges.filter((badge) => badge !== false);
}

/**
 * The row's height includes its own padding, so of the 150 the card fills 150 - 2 * 4 = 142.
 */
const styles = StyleSheet.create({
  row: { height: CARD_ROW_HEIGHT, paddingHorizontal: 8, paddingVertical: 4 },
  card: {
    ...cardSurface,
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
  },
  withBadges: { paddingTop: 24 },
  content: { flex: 1 },
  badges: { position: 'absolute', top: 0, right: 0, gap: 4 },
  badge: {
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderRadius: radius.xxs,
  },
});
