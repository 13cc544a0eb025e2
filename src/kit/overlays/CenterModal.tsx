import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { type ColorText, colors } from '@/design/colors';
import { CloseLineIcon } from '@/design/icons/genericIcons';
import { useLocalization } from '@/i18n/useLocalization';
import { DimmingPressable } from '../layout/DimmingPressable';
import { Text } from '../text/Text';
import { FadeLayer } from './FadeLayer';
import { InlineLayer } from './InlineLayer';
import { OverlayWindow } from './OverlayWindow';
import { Scrim } from './Scrim';
import { useOverlayHeldBack } from './useOverlayHeldBack';
import { useWindowOpening } from './useWindowOpening';

interface CenterModalProps extends CardProps {
  visible: boolean;
  scrimColor?: ColorText;
  /** Whether a tap beside the card closes. */
  closeOnScrim?: boolean;
  /** Draws in the window it sits in, in place of one of its own. */
  inline?: boolean;
}

/** A small card in the middle of the screen, with a title and a close icon. */
export function CenterModal({
  visible,
  scrimColor,
  closeOnScrim = true,
  inline = false,
  ...card
}: CenterModalProps) {
  const { onClose } = card;
  const Layer = inline ? InlineLayer : WindowLayer;

  return (
    <Layer visible={visible} onClose={onClose}>
      <Scrim color={scrimColor} onPress={closeOnScrim ? onClose : undefined} />
      <View pointerEvents="box-none" style={styles.centre}>
        <Card {...card} />
      </View>
    </Layer>
  );
}

const FADE_MS = 200;

function WindowLayer({
  visible,
  onClose,
  children,
}: Pick<CenterModalProps, 'visible' | 'onClose' | 'children'>) {
  const isHeldBack = useOverlayHeldBack();
  const isShown = useWindowOpening(visible) && !isHeldBack;

  return (
    <OverlayWindow isShown={isShown} exitMs={FADE_MS} onBack={onClose}>
      <FadeLayer isShown={isShown} enterMs={FADE_MS} exitMs={FADE_MS}>
        {children}
      </FadeLayer>
    </OverlayWindow>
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
  const { width: windowWidth } = useWindowDimensions();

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
  centre: { flex: 1, alignItems: 'center', justifyContent: 'center' },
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
