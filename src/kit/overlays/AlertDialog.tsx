/*
 * Shows content in the middle of the screen above a dimmed layer, either in a window of its own or
 * in the one it sits in. `isOpen` passes through `useOverlayShown`, and the result drives both the
 * window and the fade. `onClose` is handed to the window's back action, to the scrim if allowed,
 * and through a context to the close button, so content needn't pass it down. The caller owns the
 * open state: closing only calls `onClose`.
 */
import { createContext, type ReactNode, useContext } from 'react';
import {
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { colors } from '@/design/colors';
import { CloseLineIcon } from '@/design/icons/genericIcons';
import { useLocalization } from '@/i18n/useLocalization';
import { DimmingPressable } from '../layout/DimmingPressable';
import { FadeLayer } from './FadeLayer';
import { InlineWindow } from './InlineWindow';
import { OverlayWindow } from './OverlayWindow';
import { Scrim } from './Scrim';
import { ToastProvider } from './ToastProvider';
import { useOverlayShown } from './useOverlayShown';

const ENTER_MS = 220;
/**
 * Given to the window as well as to the fade, so that both reckon with the same time for leaving.
 */
const EXIT_MS = 180;

/**
 * Undefined outside a dialog, or in one without `onClose`; the close button is then drawn but does
 * nothing.
 */
const CloseContext = createContext<(() => void) | undefined>(undefined);

export type AlertDialogProps = {
  isOpen?: boolean;
  onClose?: () => void;
  /**
   * Off unless told. The back action gets `onClose` either way.
   */
  closeOnOverlayClick?: boolean;
  /** Draws in the window it sits in, in place of one of its own. */
  inline?: boolean;
  children?: ReactNode;
};

/** The shell of every centred dialog: a dimmed layer that fades in and out around its content. */
export function AlertDialog({
  isOpen = false,
  onClose,
  closeOnOverlayClick = false,
  inline = false,
  children,
}: AlertDialogProps) {
  const isShown = useOverlayShown(isOpen);
  // The two are different component types, so changing `inline` while the dialog is open would
  // remount the content and lose its state.
  const Window = inline ? InlineWindow : OverlayWindow;

  return (
    <Window isShown={isShown} exitMs={EXIT_MS} onBack={onClose}>
      <ToastProvider besideCard>
        <FadeLayer isShown={isShown} enterMs={ENTER_MS} exitMs={EXIT_MS}>
          <Scrim onPress={closeOnOverlayClick ? onClose : undefined} />
          <View pointerEvents="box-none" style={styles.centre}>
            <CloseContext value={onClose}>{children}</CloseContext>
          </View>
        </FadeLayer>
      </ToastProvider>
    </Window>
  );
}

type AlertDialogContentProps = {
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

export function AlertDialogContent({ style, children }: AlertDialogContentProps) {
  const { width: windowWidth } = useWindowDimensions();
  // Three quarters of the window, up to 380: a window of 360 gives 270, one of 600 would give 450
  // and gets 380. The caller's `style` comes later in the array and can override it.
  const width = Math.min(380, Math.round(windowWidth * 0.75));
  return <View style={[styles.content, { width }, style]}>{children}</View>;
}

/**
 * Placed absolutely, so it belongs directly inside `AlertDialogContent`, whose corner it then sits
 * in. The icon's 16 and twice the padding of 8 make 32 across, and `hitSlop` widens that to 60 for
 * the finger.
 */
export function AlertDialogCloseButton() {
  const { t } = useLocalization();
  return (
    <DimmingPressable
      accessibilityLabel={t('common_close')}
      hitSlop={14}
      onPress={useContext(CloseContext)}
      style={styles.closeButton}
    >
      <CloseLineIcon width={16} color="#666" />
    </DimmingPressable>
  );
}

const styles = StyleSheet.create({
  centre: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  content: { borderRadius: 8, overflow: 'hidden', backgroundColor: colors.background.white },
  closeButton: {
    position: 'absolute',
    top: 12,
    right: 12,
    zIndex: 1,
    padding: 8,
    borderRadius: 16,
    // Unseen on the dialog itself, it keeps the cross clear of pictures.
    backgroundColor: colors.background.white,
  },
});
