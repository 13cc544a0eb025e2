/*
 * Draws items of the catalogue in two layouts, an upright cell and a wide row. Both have an area
 * that reports to onItemPress and a button that reports to onApplyPress, each handing back the
 * item with its index. Neither layout holds state. An item that isZenthe recognises is shown with
 * a bundled picture, and its featured text and faces are not read.
 */
import { StyleSheet, View } from 'react-native';
import { useLocalization } from '@/hooks';
import { Button, CardFaceImage, HStack, Pressable, Text, VStack } from '@/kit';
import { cardSurface } from '@/kit/layout/cardSurface';
import { type CatalogueItem, isZenthe } from './productList';

const zentheCard = require('../../../../assets/catalogue/zenthe-card.webp');

export type ProductCellProps = {
  item: CatalogueItem;
  /** Its place in the whole list. */
  index: number;
  onItemPress: (item: CatalogueItem, index: number) => void;
  onApplyPress: (item: CatalogueItem, index: number) => void;
};

/**
 * A bundled asset from require is an image source as it stands, while an address has to be wrapped
 * in an object with uri.
 */
const faceOf = (item: CatalogueItem) =>
  isZenthe(item) ? zentheCard : { uri: item.channelCardShowImage };

/** One of the cards that the issuer puts forward. */
export function FeaturedCardCell({ item, index, onItemPress, onApplyPress }: ProductCellProps) {
  const { t } = useLocalization();
  // An empty text counts as none: the || below falls back to the general description for '' as
  // well as for undefined, which ?? would not do.
  const featuredDesc = isZenthe(item) ? undefined : item.featuredDesc;
  // The upper part has flex: 1, so when the cell is stretched to the height of a taller neighbour,
  // the spare room goes above the button and the buttons stay level at the bottom.
  return (
    <View style={[styles.card, styles.cell]}>
      <Pressable onPress={() => onItemPress(item, index)} style={[styles.about, styles.cellAbout]}>
        <CardFaceImage source={faceOf(item)} style={styles.face} />
        <VStack style={styles.cellTexts}>
          <Text variant="heading-xxs" textAlign="center" numberOfLines={2}>
            {item.channelCardName}
          </Text>
          <Text variant="body-sm" color="text-sec" textAlign="center" numberOfLines={2}>
            {featuredDesc || item.channelCardDescribe}
          </Text>
        </VStack>
      </Pressable>
      <View style={styles.cellFoot}>
        <Button
          variant="primary"
          size="sm"
          widthFull
          accessibilityLabel={`${t('apply__apply_now')}, ${item.channelCardName}`}
          hitSlop={FOOT}
          onPress={() => onApplyPress(item, index)}
          style={styles.cellButton}
        >
          {t('apply__apply_now')}
        </Button>
      </View>
    </View>
  );
}

/**
 * A card over the full width: its face at the left, the texts beside it, and small pictures of the
 * faces it comes in below them.
 */
export function MoreCardRow({ item, index, onItemPress, onApplyPress }: ProductCellProps) {
  const { t } = useLocalization();
  // A product without a list of faces counts as one with an empty list; the strip is then left out
  // together with its margin.
  const faces = isZenthe(item) ? [] : (item.productFaceList ?? []);
  // The button is a sibling of the pressable area, not inside it, so a tap on one doesn't set off
  // the other. Its spoken label adds the card's name, because the visible text is the same in each
  // row.
  return (
    <View style={styles.card}>
      <Pressable onPress={() => onItemPress(item, index)} style={[styles.about, styles.row]}>
        <CardFaceImage source={faceOf(item)} />
        <VStack style={styles.rowTexts}>
          <Text variant="heading-xxs">{item.channelCardName}</Text>
          <Text variant="body-sm" color="text-sec">
            {item.channelCardDescribe}
          </Text>
          {faces.length > 0 && (
            <HStack style={styles.faces}>
              {faces.map(({ cardFaceCode, cardImage }) => (
                <CardFaceImage key={cardFaceCode} size="sm" source={{ uri: cardImage }} />
              ))}
            </HStack>
          )}
        </VStack>
      </Pressable>
      <Button
        variant="primary"
        size="sm"
        accessibilityLabel={`${t('apply__apply_now')}, ${item.channelCardName}`}
        hitSlop={FOOT}
        onPress={() => onApplyPress(item, index)}
        style={styles.rowButton}
      >
        {t('apply__apply_now')}
      </Button>
    </View>
  );
}

/**
 * Serves also as the gap between face and texts in a row, which the button's left margin relies
 * on.
 */
const PADDING = 12;
/**
 * Has to match the width of CardFaceImage at its default size, or the row's button no longer lines
 * up with the texts.
 */
const FACE_WIDTH = 90;
/**
 * Both the space above the button and the upward reach of its hitSlop, so the button's touch area
 * ends where the area for the card's details begins.
 */
const ABOVE_BUTTON = 6;
/** What is around the button belongs to it; a tap further up tells more of the card. */
const FOOT = { top: ABOVE_BUTTON, bottom: PADDING };

/**
 * In a row the button's left margin comes to 12 + 90 + 12 = 114, that is padding, face and gap,
 * which puts it right under the texts.
 */
const styles = StyleSheet.create({
  card: cardSurface,
  // All but the button tells more of the card.
  about: { padding: PADDING, paddingBottom: 4 },
  cell: { flex: 1 },
  cellAbout: { flex: 1, alignItems: 'center', gap: 10 },
  face: { width: 112, height: 71, borderRadius: 6 },
  cellTexts: { alignSelf: 'stretch', gap: 4 },
  cellFoot: { alignItems: 'center', padding: PADDING, paddingTop: ABOVE_BUTTON },
  cellButton: { maxWidth: 240 },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: PADDING },
  rowTexts: { flex: 1, gap: 4 },
  faces: { flexWrap: 'wrap', gap: 6, marginTop: 4 },
  rowButton: {
    alignSelf: 'flex-start',
    marginLeft: PADDING + FACE_WIDTH + PADDING,
    marginTop: ABOVE_BUTTON,
    marginBottom: PADDING,
  },
});
