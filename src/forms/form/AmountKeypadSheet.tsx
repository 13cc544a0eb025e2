/*
 * Draws a keypad sheet over the bottom of a page and keeps no amount itself: key presses,
 * deletions and confirmation go straight to the caller. The sheet's own overlay is off, so a
 * pressable that fills the space behind the content catches touches above the keypad and passes
 * the event on for the caller to judge. The caller also decides when the sheet opens and closes.
 */
import { type GestureResponderEvent, Pressable, StyleSheet } from 'react-native';
import { colors } from '@/design/colors';
import { useLocalization } from '@/i18n/useLocalization';
import { KeyboardMainNumber } from '@/kit/inputs/KeyboardMainNumber';
import { Actionsheet, ActionsheetContent } from '@/kit/overlays/Actionsheet';
import { Text } from '@/kit/text/Text';
import { UnseenText } from '@/kit/text/UnseenText';
import { SecurityKeypad } from './SecurityKeypad';
import { useCountedKeypad } from './shownKeypads';

type AmountKeypadSheetProps = {
  isOpen: boolean;
  /** Anywhere on the page that is still in sight. */
  onPressAbove: (event: GestureResponderEvent) => void;
  /**
   * Gets the keypad's laid-out height, again whenever its layout changes, so the caller must take
   * repeated calls.
   */
  onHeight: (height: number) => void;
  /** The amount and its fault, for readers who can't get at the field beneath. */
  announcement: string;
  /**
   * When false, the keypad's frame and its confirm button stay and just the number keys are left
   * out.
   */
  hasKeys: boolean;
  onKey: (key: string) => void;
  onDelete: () => void;
  /**
   * Sets the colour of the confirm text and nothing more: a press calls `onConfirm` either way, so
   * the caller has to check the amount there.
   */
  canConfirm: boolean;
  onConfirm: () => void;
};

/** The keypad at the bottom of the screen. The amount above stays in view. */
export function AmountKeypadSheet({
  isOpen,
  onPressAbove,
  onHeight,
  announcement,
  hasKeys,
  onKey,
  onDelete,
  canConfirm,
  onConfirm,
}: AmountKeypadSheetProps) {
  const { t } = useLocalization();
  useCountedKeypad(isOpen);
  return (
    <Actionsheet isOpen={isOpen} disableOverlay>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={t('common_close')}
        onPress={onPressAbove}
        style={StyleSheet.absoluteFill}
      />
      <ActionsheetContent style={styles.sheet}>
        <UnseenText isLive>{announcement}</UnseenText>
        <SecurityKeypad
          onLayout={({ nativeEvent }) => onHeight(nativeEvent.layout.height)}
          action={
            <Pressable
              accessibilityRole="button"
              hitSlop={{ top: 4 }}
              onPress={onConfirm}
              style={styles.confirm}
            >
              <Text variant="body-md" color={canConfirm ? 'text-link' : 'text-disabled'}>
                {t('common_comfirm')}
              </Text>
            </Pressable>
          }
        >
          {hasKeys ? <KeyboardMainNumber setValue={onKey} deleteValue={onDelete} /> : null}
        </SecurityKeypad>
      </ActionsheetContent>
    </Actionsheet>
  );
}

const styles = StyleSheet.create({
  sheet: {
    padding: 0,
    borderTopLeftRadius: 0,
    borderTopRightRadius: 0,
    backgroundColor: colors.background.default,
  },
  confirm: { flex: 1, justifyContent: 'center', paddingHorizontal: 16 },
});
