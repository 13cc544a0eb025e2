/*
 * Puts a scrim and the content into one OverlayWindow, each in an animated layer of its own, and
 * lets a single `isShown` start both animations. The window stays until the slower of the two has
 * left. The section components below are plain containers for the caller to build the content
 * from.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors } from '@/design/colors';
import { type SafeAreaFlags, useSafeAreaStyle } from '../layout/useSafeAreaStyle';
import { FadeLayer } from './FadeLayer';
import { OverlayWindow } from './OverlayWindow';
import { Scrim } from './Scrim';
import { SlideLayer } from './SlideLayer';
import { ToastProvider } from './ToastProvider';
import { useOverlayShown } from './useOverlayShown';
import { useWindowOpening } from './useWindowOpening';

const backdrop = { enterMs: 250, exitMs: 200 };

const presets = {
  fade: { Layer: FadeLayer, enterMs: 220, exitMs: 180 },
  slide: { Layer: SlideLayer, enterMs: 300, exitMs: 300 },
} as const;

type ModalProps = {
  isOpen?: boolean;
  onClose?: () => void;
  /** "fade" comes in the middle, "slide" from below. */
  animationPreset?: keyof typeof presets;
  statusBarTranslucent?: boolean;
  children?: ReactNode;
};

/** A window for content of any form. */
export function Modal({
  isOpen = false,
  onClose,
  animationPreset = 'fade',
  statusBarTranslucent = false,
  children,
}: ModalProps) {
  // Everything below follows `isShown` rather than `isOpen`, so the window, the scrim and the
  // content turn to leaving in the same render.
  const isShown = useOverlayShown(useWindowOpening(isOpen));
  const { Layer, ...duration } = presets[animationPreset];

  // The longer exit counts: max(180, 200) = 200 for "fade", max(300, 200) = 300 for "slide". The
  // content's layer lies over the scrim, and its `box-none` views let taps beside the content
  // through to it.
  return (
    <OverlayWindow
      isShown={isShown}
      exitMs={Math.max(duration.exitMs, backdrop.exitMs)}
      onBack={onClose}
      statusBarTranslucent={statusBarTranslucent}
    >
      <FadeLayer isShown={isShown} {...backdrop}>
        <Scrim onPress={onClose} />
      </FadeLayer>
      <Layer isShown={isShown} {...duration}>
        <View pointerEvents="box-none" style={[styles.place, styles[animationPreset]]}>
          {children}
        </View>
      </Layer>
    </OverlayWindow>
  );
}

type SectionProps = {
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/**
 * The provider sits inside the styled view, so toasts are placed within the content's bounds, not
 * across the whole window.
 */
export function ModalContent({ style, children }: SectionProps) {
  return (
    <View style={[styles.content, style]}>
      <ToastProvider>{children}</ToastProvider>
    </View>
  );
}

function Section({ style, children }: SectionProps) {
  return <View style={style}>{children}</View>;
}

export { Section as ModalFooter, Section as ModalHeader };

/**
 * The safe-area style comes after `style` and wins where both set the same property.
 */
export function ModalBody({ style, children, ...flags }: SectionProps & SafeAreaFlags) {
  return <View style={[style, useSafeAreaStyle(flags, style)]}>{children}</View>;
}

const styles = StyleSheet.create({
  place: { flex: 1 },
  fade: { alignItems: 'center', justifyContent: 'center' },
  slide: { justifyContent: 'flex-end' },
  content: { backgroundColor: colors.background.white },
});
