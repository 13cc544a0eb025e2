import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ColorText } from '@/design/colors';
import { FadeLayer } from './FadeLayer';
import { InlineLayer } from './InlineLayer';
import { OverlayWindow } from './OverlayWindow';
import { Scrim } from './Scrim';
import { ToastProvider } from './ToastProvider';
import { useOverlayShown } from './useOverlayShown';
import { useWindowOpening } from './useWindowOpening';

export type CenterLayerProps = {
  visible: boolean;
  onClose?: () => void;
  scrimColor?: ColorText;
  /** Whether a tap beside the card closes. */
  closeOnScrim?: boolean;
  /**
   * Draws in the window it sits in, in place of one of its own. Nothing holds it back then: it is
   * for whatever has the screen to itself.
   */
  inline?: boolean;
  /** Lies above the card, in the same window. */
  overlay?: ReactNode;
  children?: ReactNode;
};

/** The dimmed layer around a card in the middle of the screen. */
export function CenterLayer({
  visible,
  onClose,
  scrimColor,
  closeOnScrim = true,
  inline = false,
  overlay,
  children,
}: CenterLayerProps) {
  const Layer = inline ? InlineLayer : WindowLayer;

  return (
    <Layer visible={visible} onClose={onClose}>
      <Scrim color={scrimColor} onPress={closeOnScrim ? onClose : undefined} />
      <View pointerEvents="box-none" style={styles.centre}>
        {children}
      </View>
      {overlay}
    </Layer>
  );
}

const FADE_MS = 200;

function WindowLayer({
  visible,
  onClose,
  children,
}: Pick<CenterLayerProps, 'visible' | 'onClose' | 'children'>) {
  const isShown = useOverlayShown(useWindowOpening(visible));

  return (
    <OverlayWindow isShown={isShown} exitMs={FADE_MS} onBack={onClose}>
      <ToastProvider>
        <FadeLayer isShown={isShown} enterMs={FADE_MS} exitMs={FADE_MS}>
          {children}
        </FadeLayer>
      </ToastProvider>
    </OverlayWindow>
  );
}

const styles = StyleSheet.create({
  centre: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
