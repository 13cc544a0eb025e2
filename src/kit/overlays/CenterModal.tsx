/*
 * Splits its props between a CenterLayer, which gets the visibility, the scrim settings and
 * `onClose`, and a card laid out inside it. The card works out its own width from the window and
 * puts a header row above the caller's children. No open state is kept here: the caller changes
 * `visible` in answer to `onClose`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { colors } from '@/design/colors';
import { CloseLineIcon } from '@/design/icons/genericIcons';
import { useLocalization } from '@/i18n/useLocalization';
import { DimmingPressable } from '../layout/DimmingPressable';
import { Text } from '../text/Text';
import { CenterLayer, type CenterLayerProps } from './CenterLayer';

interface CenterModalProps extends CardProps, Omit<CenterLayerProps, 'overlay' | 'children'> {}

/** A small card in the middle of the screen, with a title and a close icon. */
export function CenterModal({
  visible,
  scrimColor,
  closeOnScrim,
  inline,
  ...card
}: CenterModalProps) {
  // `onClose` stays in `card` as well, since both the layer and the card's close icon need it.
  const { onClose } = card;
  return (
    <CenterLayer {...{ visible, onClose, scrimColor, closeOnScrim, inline }}>
      <Card {...card} />
    </CenterLayer>
  );
}

type CardProps = {
  onClose?: () => void;
  title?: ReactNode;
  width?: number;
  /** On either side of a card without a `width`. */
  sideMargin?: number;
  borderRadius?: number;
  children?: ReactNode;
};

function Card({ onClose, title, width, sideMargin = 40, borderRadius = 20, children }: CardProps) {
  const { t } = useLocalization();
  // Read through a hook, so that a card without `width` follows a turn of the screen: a window 390
  // wide gives 390 - 2 * 40 = 310.
  const { width: windowWidth } = useWindowDimensions();

  // The empty box before the title is as wide as the one around the close icon, which keeps the
  // title centred in the card.
  return (
    <View style={[styles.card, { width: width ?? windowWidth - 2 * sideMargin, borderRadius }]}>
      <View style={styles.header}>
        <View style={styles.closeButton} />
        <Text variant="heading-xs" color="text-default" textAlign="center" style={styles.title}>
          {title}
        </Text>
        <DimmingPressable
          accessibilityLabel={t('common_close')}
          hitSlop={10}
          onPress={onClose}
          style={styles.closeButton}
        >
          <CloseLineIcon width={16} color="icon-default" />
        </DimmingPressable>
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    gap: 8,
    paddingBottom: 16,
    backgroundColor: colors.background.white,
  },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'stretch',
    minHeight: 56,
    paddingVertical: 12,
    paddingHorizontal: 16,
  },
  title: { flex: 1 },
  closeButton: { width: 24, height: 24, alignItems: 'center', justifyContent: 'center' },
});
