import { memo, type ReactNode, useEffect, useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { KeyboardAvoidingView } from 'react-native-keyboard-controller';
import { colors } from '@/design/colors';
import { radius } from '@/design/spacing';
import { BottomSheetSections, type SheetSections } from './BottomSheetSections';
import { SheetContent } from './SheetContent';
import { SHEET_EXIT_HOLD_MS, SheetBackdrop, SheetRoot, useSheetFrame } from './SheetRoot';
import { ToastProvider } from './ToastProvider';
import { useKeyboardHeight } from './useKeyboardHeight';
import { useOverlayShown } from './useOverlayShown';
import { useWindowOpening } from './useWindowOpening';
import { SheetDialogs, useSheetDialogs } from './VELKAlertProvider';

export type { SheetEmpty, SheetFooter } from './BottomSheetSections';

/** How long a screen that closes its sheet waits before it leaves. */
export const BOTTOM_SHEET_EXIT_MS = SHEET_EXIT_HOLD_MS;

const KEYBOARD_MODE_HEIGHT = 596;
const FILL_SHARE = 90;

export interface BottomSheetProps extends SheetSections {
  isOpen: boolean;
  /** Off: only the header's close icon closes. */
  dismissible?: boolean;
  /** Takes nearly the whole height, whatever the content. */
  fixed?: boolean;
  /** Makes room for the keyboard from the start; wins over `fixed`. */
  aboveKeyboard?: boolean;
  /** "white" is for cells of codes and passwords. */
  surface?: 'default' | 'white';
}

/**
 * The standard sheet: header, search field, content or empty state, and footer. Dialogs and toasts
 * that are asked for meanwhile show inside it.
 */
export function BottomSheet({ isOpen, dismissible = true, ...panel }: BottomSheetProps) {
  const isShown = useWindowOpening(useOverlayShown(isOpen));
  const dialogs = useSheetDialogs(isOpen, isShown);
  useEffect(() => {
    if (isOpen) Keyboard.dismiss();
  }, [isOpen]);

  return (
    <SheetRoot isOpen={isShown} onClose={dismissible ? panel.onClose : undefined}>
      <SheetBackdrop />
      <SheetDialogs host={dialogs}>
        <SheetPanel {...panel} isShown={isShown} />
      </SheetDialogs>
    </SheetRoot>
  );
}

type SheetPanelProps = Omit<BottomSheetProps, 'isOpen' | 'dismissible'> & { isShown: boolean };

/**
 * Keeps what it last showed while it slides out: callers clear their data as they close the sheet.
 */
const SheetPanel = memo(
  function SheetPanel({
    fixed = false,
    aboveKeyboard = false,
    surface = 'default',
    isShown: _,
    ...sections
  }: SheetPanelProps) {
    const isFilling = fixed && !aboveKeyboard;
    const content = <BottomSheetSections {...sections} isFilling={isFilling} />;

    return (
      <SheetContent
        sheetHeight={
          aboveKeyboard ? KEYBOARD_MODE_HEIGHT : isFilling ? `${FILL_SHARE}%` : undefined
        }
        aboveKeyboard={aboveKeyboard}
        style={[styles.panel, { backgroundColor: colors.background[surface] }]}
      >
        <ToastProvider>
          {isFilling ? <AboveKeyboard>{content}</AboveKeyboard> : content}
        </ToastProvider>
      </SheetContent>
    );
  },
  (_, next) => !next.isShown,
);

/** Holds still until the keyboard comes: one that is just leaving another field doesn't count. */
function AboveKeyboard({ children }: { children: ReactNode }) {
  const { isOpen, containerHeight } = useSheetFrame();
  const isKeyboardUp = useKeyboardHeight() > 0;
  const [hasComeUp, setHasComeUp] = useState(false);
  if (isKeyboardUp && !hasComeUp) setHasComeUp(true);

  return (
    <KeyboardAvoidingView
      behavior="padding"
      enabled={isOpen && hasComeUp}
      // The view only knows its place inside the sheet.
      keyboardVerticalOffset={containerHeight * (1 - FILL_SHARE / 100)}
      style={styles.fill}
    >
      {children}
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  panel: {
    alignItems: 'stretch',
    minHeight: 200,
    padding: 0,
    borderTopLeftRadius: radius.xs,
    borderTopRightRadius: radius.xs,
  },
  fill: { flex: 1 },
});
