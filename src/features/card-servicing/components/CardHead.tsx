/*
 * Draws a card's face and product name at the head of a page, in one of two layouts chosen by the
 * product code. Harbrook products have the face beside the name, with the children on a surface of
 * their own below; others have it on top, on the same surface as the children. Both veil the face
 * by the same lock check. With a click handler, the whole is wrapped in a pressable.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { isCardLocked } from '@/engine/configuration/cardBlockFlag';
import { isHarbrookProductCode } from '@/engine/configuration/productFlags';
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { useLocalization } from '@/hooks';
import { Button, CardFaceImage, ChevronRightIcon, HStack, Text, VStack } from '@/kit';
import { cardSurface } from '@/kit/layout/cardSurface';
import { DimmingPressable } from '@/kit/layout/DimmingPressable';

type CardHeadProps = {
  cardInfo: CreditCardRecord;
  /** Any lock puts a veil over the card's face. */
  cardStatus?: CreditCardRecord['cardBlockFlag'];
  /** Offers the page about the product. */
  onViewDetail?: () => void;
  /** The whole head answers a tap, save the controls among its children. */
  onClick?: () => void;
  /** Stands under the head. */
  children?: ReactNode;
};

/** The card that a page of its services is about. */
export function CardHead({ onClick, children, ...head }: CardHeadProps) {
  const isBeside = isHarbrookProductCode(head.cardInfo.cardProductNo);
  const content = isBeside ? (
    <VStack style={styles.apart}>
      <FaceBeside {...head} />
      {children && <VStack style={styles.block}>{children}</VStack>}
    </VStack>
  ) : (
    <VStack style={[styles.block, styles.raised]}>
      <FaceOnTop {...head} />
      {children}
    </VStack>
  );
  // Without a handler no pressable is put around the content, so a head that does nothing doesn't
  // dim when touched.
  if (!onClick) return content;
  // One that a screen reader took for a button would hide all that is in it.
  return (
    <DimmingPressable accessible={false} focusable={false} onPress={onClick}>
      {content}
    </DimmingPressable>
  );
}

type FaceProps = Pick<CardHeadProps, 'cardInfo' | 'cardStatus' | 'onViewDetail'>;

/**
 * The link to the product's page belongs to the other layout: onViewDetail is passed in with the
 * rest of the head but isn't read here.
 */
function FaceOnTop({ cardInfo, cardStatus }: FaceProps) {
  return (
    <VStack style={styles.top}>
      <CardFaceImage source={cardInfo.cardImage} blocked={isCardLocked(cardStatus)} />
      <Text variant="heading-xs" textAlign="center">
        {cardInfo.cardProductName}
      </Text>
    </VStack>
  );
}

function FaceBeside({ cardInfo, cardStatus, onViewDetail }: FaceProps) {
  const { t } = useLocalization();
  return (
    <HStack style={[styles.block, styles.beside]}>
      <CardFaceImage source={cardInfo.cardImage} blocked={isCardLocked(cardStatus)} />
      <View style={styles.name}>
        <Text variant="subtitle-md" numberOfLines={2}>
          {cardInfo.cardProductName}
        </Text>
        {onViewDetail && (
          <Button
            variant="text"
            rightIcon={<ChevronRightIcon width={16} color="icon-brand" />}
            onPress={onViewDetail}
            style={styles.link}
          >
            {t('card_view_details')}
          </Button>
        )}
      </View>
    </HStack>
  );
}

/**
 * Used twice, and the two must match: the surface is moved down by 32 and its top part pulled up
 * by 32. The face thus stands out above the surface's edge without running into what lies above
 * the head.
 */
const FACE_RISE = 32;

const styles = StyleSheet.create({
  block: cardSurface,
  raised: { marginTop: FACE_RISE, paddingBottom: 4 },
  top: { alignItems: 'center', gap: 8, marginTop: -FACE_RISE, padding: 16, paddingTop: 0 },
  apart: { gap: 10 },
  beside: { alignItems: 'center', gap: 12, padding: 16 },
  name: { flex: 1, alignItems: 'flex-start', gap: 4 },
  link: { marginLeft: -12 },
});
