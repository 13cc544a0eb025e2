import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import {
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputProps,
  View,
  type ViewStyle,
} from 'react-native';
import { colors, semanticColors, withAlpha } from '@/design/colors';
import { radius } from '@/design/spacing';
import { resolveTextStyle } from '@/design/typography';
import { focusedFieldStyle } from '@/platform/focusedField';
import { textFontOf } from '@/platform/textFont';
import { Text } from '../text/Text';
import { ClearControl } from './ClearControl';
import { useClearField } from './useClearField';
import { useControlledState } from './useControlledState';

export interface InputProps extends TextInputProps {
  /** Reaches the platform's text input. */
  ref?: Ref<TextInput | null>;
  left?: ReactNode;
  right?: ReactNode;
  disabled?: boolean;
  /** Not editable, but drawn as usual. */
  readOnly?: boolean;
  error?: boolean;
  clearable?: boolean;
  /** For one that small phones would cut at the usual size. */
  smallPlaceholder?: boolean;
  /** A currency code before the text. */
  currency?: string;
  /** Style of the box; `style` is the style of the text. */
  containerStyle?: StyleProp<ViewStyle>;
}

type FieldState = {
  disabled: boolean;
  isFocused: boolean;
  error: boolean;
};

function borderColor({ disabled, isFocused, error }: FieldState) {
  if (disabled) return 'transparent';
  if (isFocused) return colors.borderDivider.primary;
  return error ? colors.borderDivider.error : 'transparent';
}

/** The text field of the application: a box with slots around the platform's text input. */
export function Input({
  ref,
  left,
  right,
  disabled = false,
  readOnly = false,
  error = false,
  clearable = false,
  smallPlaceholder = false,
  currency,
  containerStyle,
  style,
  onFocus,
  onBlur,
  onChangeText,
  ...textInputProps
}: InputProps) {
  const { value, defaultValue, multiline = false } = textInputProps;
  const field = useRef<TextInput>(null);
  const [isFocused, setFocused] = useState(false);
  const [hasText, setHasText] = useControlledState(
    value == null ? undefined : value !== '',
    Boolean(defaultValue),
  );

  useImperativeHandle<TextInput | null, TextInput | null>(ref, () => field.current, []);

  const changeText = (text: string) => {
    setHasText(text !== '');
    onChangeText?.(text);
  };
  const clear = useClearField(field, () => {
    // Whoever holds the text decides whether it goes.
    if (value == null) field.current?.clear();
    changeText('');
  });

  const isEditable = !disabled && !readOnly;
  const color = semanticColors[disabled ? 'text-disabled' : 'text-default'];
  const { fontWeight } = StyleSheet.flatten([styles.text, style]);

  return (
    <View
      style={[
        styles.box,
        multiline && styles.multilineBox,
        { borderColor: borderColor({ disabled, isFocused, error }) },
        containerStyle,
      ]}
    >
      {currency ? <CurrencyPrefix currency={currency} color={color} /> : null}
      {left}
      <TextInput
        editable={isEditable}
        placeholderTextColor={semanticColors[disabled ? 'text-disabled' : 'text-ter']}
        cursorColor={colors.text.link}
        selectionHandleColor={colors.text.link}
        // Lies behind the text, which has to stay readable.
        selectionColor={withAlpha(colors.text.link, 0.3)}
        allowFontScaling={false}
        {...textInputProps}
        ref={field}
        onFocus={(event) => {
          setFocused(true);
          onFocus?.(event);
        }}
        onBlur={(event) => {
          setFocused(false);
          onBlur?.(event);
        }}
        onChangeText={changeText}
        style={[
          styles.text,
          multiline && styles.multilineText,
          smallPlaceholder && !hasText && styles.smallText,
          { color, fontFamily: textFontOf(fontWeight) },
          style,
          isFocused && focusedFieldStyle,
        ]}
      />
      {clearable && hasText && isFocused && isEditable ? <ClearControl onClear={clear} /> : null}
      {right}
    </View>
  );
}

function CurrencyPrefix({ currency, color }: { currency: string; color: string }) {
  return (
    <View style={styles.currency}>
      <Text variant="body-md" color={color}>
        {currency}
      </Text>
      <View style={styles.currencyDivider} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 48,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: radius.xs,
    overflow: 'hidden',
    backgroundColor: colors.background.form,
  },
  multilineBox: { alignItems: 'stretch', paddingVertical: 14 },
  text: {
    ...resolveTextStyle('body-md'),
    flex: 1,
    // As high as the box, so that a touch anywhere in it reaches the text.
    alignSelf: 'stretch',
    minWidth: 0,
    margin: 0,
    padding: 0,
    includeFontPadding: false,
    textAlignVertical: 'center',
    // The box shows the focus; a browser would frame the text as well.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  multilineText: { textAlignVertical: 'top' },
  smallText: { fontSize: 12 },
  currency: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  currencyDivider: {
    width: 1,
    height: 15,
    backgroundColor: colors.borderDivider.strong,
  },
});
