import {
  type ReactNode,
  type Ref,
  useContext,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import {
  Pressable,
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputProps,
  View,
  type ViewStyle,
} from 'react-native';
import { type ColorToken, colors, semanticColors } from '@/design/colors';
import { radius } from '@/design/spacing';
import { useLocalization } from '@/i18n/useLocalization';
import { outsideTabOrder } from '@/platform/focus';
import { focusedFieldStyle } from '@/platform/focusedField';
import { focusView } from '@/platform/focusView';
import { WindowShown } from '../overlays/ToastProvider';
import { ErrorText } from '../text/ErrorText';
import { Text } from '../text/Text';
import { UnseenText } from '../text/UnseenText';
import { useFreshError } from './useFreshError';

export type PinInputHandle = {
  focus: () => void;
  blur: () => void;
};

export type PinInputProps = {
  ref?: Ref<PinInputHandle>;
  /** The digits entered so far. */
  value: string;
  /** The number of cells. */
  length?: number;
  /**
   * Given, the cells bring up the number keyboard and report the digits typed. Absent, they only
   * show a value that is typed elsewhere.
   */
  onChangeText?: (digits: string) => void;
  mask?: boolean;
  error?: boolean;
  errorText?: string;
  disabled?: boolean;
  /** Without `onChangeText`: whether the next cell shows the caret. */
  active?: boolean;
  /** Draws the caret in place of the one that stands still. */
  caret?: ReactNode;
  /** Brings up the keyboard as soon as there is a window for it. */
  autoFocus?: boolean;
  onFocus?: () => void;
  onBlur?: () => void;
  /** Further settings of the hidden text field. */
  textInputProps?: TextInputProps;
  style?: StyleProp<ViewStyle>;
};

export const pinCaretStyle = {
  width: 1.5,
  height: 22,
  borderRadius: 1,
  backgroundColor: colors.brand.blue,
} as const;

const CELL_SIZE = 48;
const CELL_GAP = 11;

type CellStatus = 'default' | 'active' | 'filled' | 'error' | 'disabled';

/** A row of cells for a short string of digits. */
export function PinInput({
  ref,
  value,
  length = 6,
  onChangeText,
  mask = false,
  error = false,
  errorText = '',
  disabled = false,
  active = true,
  caret = <View style={pinCaretStyle} />,
  autoFocus = false,
  onFocus,
  onBlur,
  textInputProps,
  style,
}: PinInputProps) {
  const { t } = useLocalization();
  const field = useRef<TextInput>(null);
  const [isFocused, setFocused] = useState(false);
  const isInErrorLook = useFreshError({ value, error, errorText });
  const hasCaret = onChangeText ? isFocused : active;

  useImperativeHandle(
    ref,
    () => ({ focus: () => openKeyboard(field.current), blur: () => field.current?.blur() }),
    [],
  );
  useFocusOnOpening(autoFocus, () => {
    if (value.length < length) openKeyboard(field.current);
  });

  const cellStatus = (index: number): CellStatus => {
    if (disabled) return 'disabled';
    if (isInErrorLook) return 'error';
    if (index < value.length) return 'filled';
    return hasCaret && index === value.length ? 'active' : 'default';
  };

  const filled = t('common_filled_of', { count: value.length, length });
  const cells = Array.from({ length }, (_, index) => (
    <Cell
      // biome-ignore lint/suspicious/noArrayIndexKey: a cell is its place in the row
      key={index}
      status={cellStatus(index)}
      character={value[index]}
      mask={mask}
      caret={caret}
    />
  ));

  return (
    <View style={[styles.pin, { width: length * (CELL_SIZE + CELL_GAP) - CELL_GAP }, style]}>
      {onChangeText ? (
        <Pressable
          accessibilityLabel={textInputProps?.accessibilityLabel}
          aria-valuetext={filled}
          // The tab key gets at the field itself.
          {...outsideTabOrder}
          disabled={disabled}
          onPress={() => openKeyboard(field.current)}
          style={styles.row}
        >
          {cells}
          {/* Screen readers have the cells, and the phone offers no code to a field that can't be seen. */}
          <View importantForAccessibility="no-hide-descendants" style={styles.hidden}>
            <TextInput
              value={value}
              keyboardType="number-pad"
              editable={!disabled}
              caretHidden
              contextMenuHidden
              selectionColor="transparent"
              autoCorrect={false}
              spellCheck={false}
              onFocus={() => {
                setFocused(true);
                onFocus?.();
              }}
              onBlur={() => {
                setFocused(false);
                onBlur?.();
              }}
              {...textInputProps}
              ref={field}
              onChangeText={(text) => onChangeText(text.replace(/[^0-9]/g, '').slice(0, length))}
              style={[styles.field, isFocused && focusedFieldStyle]}
            />
          </View>
        </Pressable>
      ) : (
        <View style={styles.row}>{cells}</View>
      )}
      <UnseenText isLive>{filled}</UnseenText>
      <ErrorText variant="body-md">{isInErrorLook && !disabled && errorText}</ErrorText>
    </View>
  );
}

function openKeyboard(field: TextInput | null) {
  if (field) focusView(field);
}

const FOCUS_ATTEMPTS = 5;
const FOCUS_INTERVAL_MS = 150;

/**
 * Nobody tells when a window has come that can have the keyboard. A dialog that is just closing may hold it
 * up, and take the focus away from it again. So the field asks several times, also if it has the focus: it
 * may have got it before its window, and then without a keyboard.
 */
function useFocusOnOpening(isWanted: boolean, ask: () => void) {
  const isOpen = useContext(WindowShown) && isWanted;
  const askNow = useEffectEvent(ask);

  useEffect(() => {
    if (!isOpen) return;

    let attempts = 0;
    const timer = setInterval(() => {
      attempts += 1;
      if (attempts === FOCUS_ATTEMPTS) clearInterval(timer);
      askNow();
    }, FOCUS_INTERVAL_MS);
    return () => clearInterval(timer);
  }, [isOpen]);
}

type CellProps = {
  status: CellStatus;
  character: string | undefined;
  mask: boolean;
  caret: ReactNode;
};

const contentColors: Record<CellStatus, ColorToken> = {
  default: 'text-default',
  active: 'brand-blue',
  filled: 'text-default',
  error: 'text-error',
  disabled: 'text-disabled',
};

function Cell({ status, character, mask, caret }: CellProps) {
  const color = contentColors[status];

  const content = () => {
    if (status === 'active') return caret;
    if (!character) return null;
    if (mask) return <View style={[styles.dot, { backgroundColor: semanticColors[color] }]} />;
    return (
      <Text variant="heading-md" color={color} textAlign="center">
        {character}
      </Text>
    );
  };

  return (
    <View
      aria-hidden
      style={[
        styles.cell,
        status === 'active' && styles.activeCell,
        status === 'error' && styles.errorCell,
      ]}
    >
      {content()}
    </View>
  );
}

const styles = StyleSheet.create({
  pin: { alignSelf: 'center', maxWidth: '100%' },
  row: { flexDirection: 'row', gap: CELL_GAP, height: CELL_SIZE },
  cell: {
    width: CELL_SIZE,
    height: CELL_SIZE,
    flexGrow: 1,
    flexShrink: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.xs,
    backgroundColor: colors.background.form,
  },
  activeCell: { borderWidth: 1.5, borderColor: colors.brand.blue },
  errorCell: {
    borderWidth: 1,
    borderColor: colors.borderDivider.error,
    backgroundColor: colors.background.errorSubdued,
  },
  dot: { width: 10, height: 10, borderRadius: 5 },
  hidden: { ...StyleSheet.absoluteFill, opacity: 0.01, pointerEvents: 'none' },
  field: { flex: 1 },
});
