/*
 * Draws each chosen card's picture from the store with the applicant's name laid over it, and a
 * hint below. The name comes in as a prop, so the previews follow whatever the caller passes.
 * Optional functions decide for each card whether the text is black and whether it sits higher,
 * while `placeOf` turns the product code and that second answer into a position.
 */
import { StyleSheet, View } from 'react-native';
import { isKestraProductCode } from '@/engine/configuration/productFlags';
import type { ApplyCardProduct } from '@/engine/store/records/applicationRecords';
import { useAppSelector } from '@/engine/store/useAppSelector';
import { useLocalization } from '@/hooks';
import { Image, Text, VStack } from '@/kit';

/** How the name is written on the cards. */
export type PreviewLook = {
  /** Of the corners of each card. */
  radius?: number;
  /** On these cards white can't be read. */
  hasBlackText?: (card: ApplyCardProduct) => boolean;
  /** This card has its number where the name would stand. */
  isRaised?: (card: ApplyCardProduct) => boolean;
};

type CardPreviewsProps = PreviewLook & { name: string | undefined };

/** The chosen cards as they will look with the name on them. */
export function CardPreviews({
  name,
  radius = 8,
  hasBlackText = () => false,
  isRaised = () => false,
}: CardPreviewsProps) {
  const { t } = useLocalization();
  const cards = useAppSelector(({ cardApply }) => cardApply.appliedRovuv);

  return (
    <VStack style={styles.cards}>
      {cards.map((card) => (
        <View key={card.channelCreditCardId} style={[styles.card, { borderRadius: radius }]}>
          <Image
            source={{ uri: backOf(card) }}
            alt={card.channelCardName}
            resizeMode="stretch"
            style={styles.image}
          />
          <Text
            numberOfLines={1}
            color={hasBlackText(card) ? '#000000' : 'text-on-primary'}
            style={[
              styles.name,
              !hasBlackText(card) && styles.embossed,
              placeOf(card, isRaised(card)),
            ]}
          >
            {name}
          </Text>
        </View>
      ))}
      <Text variant="body-md" color="text-sec">
        {t('apply_guide_embossed_tip')}
      </Text>
    </VStack>
  );
}

/**
 * The first picture that is there wins, from the back of the card to its general image. An empty
 * string counts as missing here, because `||` skips it.
 */
const backOf = (card: ApplyCardProduct) =>
  card.channelCardBackImage || card.selCardFaceImage || card.channelCardShowImage;

/**
 * Offsets are measured from the left and bottom edges of the card. A raised name moves 10 left and
 * 35 up from its usual place: 24 and 16 become 14 and 51, and for a Kestra product 60 and 50
 * become 50 and 85.
 */
function placeOf({ productCode }: ApplyCardProduct, isRaised: boolean) {
  const { left, bottom } = isKestraProductCode(productCode)
    ? { left: 60, bottom: 50 }
    : { left: 24, bottom: 16 };
  return isRaised ? { left: left - 10, bottom: bottom + 35 } : { left, bottom };
}

/**
 * `name` fixes just the right edge; `placeOf` supplies the left and bottom ones. The text thus has
 * a bounded width, and `numberOfLines` cuts a longer name instead of wrapping it.
 */
const styles = StyleSheet.create({
  cards: { alignItems: 'center', gap: 8 },
  card: { width: 313, maxWidth: '100%', aspectRatio: 313 / 199, overflow: 'hidden' },
  image: { width: '100%', height: '100%' },
  // Lifts white off a light card, too.
  embossed: {
    textShadowColor: '#000000',
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 2,
  },
  name: { position: 'absolute', right: 16, fontSize: 15, lineHeight: 24, fontWeight: '700' },
});
