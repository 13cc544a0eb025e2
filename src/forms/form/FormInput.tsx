/*
 * Connects a text or password input to a form field and decides when typed text takes its stored
 * form. While the field has focus, a change passes through `readTyped` and is written as it is;
 * upper case, trimming and the replacing of apostrophes wait until the field is left. Text that
 * arrives without focus is finished at once, since no blur will follow. For the time of focus an
 * entry is also opened for the form, through which the text can be finished without a blur.
 */
import { useEffectEvent, useId, useLayoutEffect, useState } from 'react';
import type { FieldValues } from 'react-hook-form';
import { StyleSheet, type TextInputProps, type TextStyle } from 'react-native';
import { type ColorText, colors, resolveColor } from '@/design/colors';
import { useLocalization } from '@/i18n/useLocalization';
import { Input, type InputProps } from '@/kit/inputs/Input';
import { lockedBackground } from '@/kit/inputs/lockedBackground';
import { PasswordInput } from '@/kit/inputs/PasswordInput';
import { Text } from '@/kit/text/Text';
import { openEntry } from './entries';
import { FormField } from './FormField';
import { type FormFieldProps, useDefaultValue, useFormField } from './useFormField';

/**
 * These go to the input as the caller gives them, apart from the focus and blur handlers, which
 * are wrapped. Value, error and the locked states aren't in the list, because the field works them
 * out itself.
 */
type PassedToInput = Pick<
  InputProps,
  | 'autoCapitalize'
  | 'autoComplete'
  | 'textContentType'
  | 'importantForAutofill'
  | 'maxLength'
  | 'keyboardType'
  | 'multiline'
  | 'clearable'
  | 'currency'
  | 'left'
  | 'right'
  | 'onFocus'
  | 'onBlur'
  | 'returnKeyType'
  | 'onSubmitEditing'
  | 'placeholderTextColor'
  | 'smallPlaceholder'
  | 'accessibilityLabel'
>;

export interface FormInputProps<Values extends FieldValues>
  extends FormFieldProps<Values>,
    PassedToInput {
  /** A line under the label. */
  subLabel?: string;
  /** Names the field in the text about a missing value; the label unless told. */
  errorLabel?: string;
  /**
   * The password input doesn't get `multiline`, `clearable`, `currency`, `right` or
   * `importantForAutofill`; those reach the plain input alone.
   */
  isPassword?: boolean;
  /** Leaves out white space as it is typed. */
  stripSpaces?: boolean;
  /** Gives what of a typed text stands in the field. */
  readTyped?: (typed: string) => string;
  minHeight?: number;
  bgColor?: ColorText;
  /**
   * Applies while the field is disabled but not read-only: the locked background comes first.
   * Without it, `bgColor` stays.
   */
  disabledBgColor?: ColorText;
  showErrorBorder?: boolean;
  style?: TextStyle;
  /**
   * Gets the text as written to the form, which may differ from what was typed. Defaults and the
   * finishing at blur aren't reported here.
   */
  onChangeText?: (text: string) => void;
}

/**
 * Matches whole names: "billingAddress.street" fits, while "billingAddress.city" and "street"
 * don't.
 */
const ADDRESS_FIELD = /^(billing|resident)Address\.(building|street|line1)$/;

/** The card system takes no apostrophes in an address: a backtick stands in for them. */
function storedText(name: string, text: string) {
  // Straight and curly single quotes are both replaced, as phone keyboards often type the curly
  // ones. Other fields keep theirs.
  return ADDRESS_FIELD.test(name) ? text.replace(/['\u2018\u2019]/g, '`') : text;
}

const asTyped = (text: string) => text;
/**
 * Takes out tabs and line breaks as well, also in the middle: "AB 12 3" becomes "AB123". A
 * `readTyped` from the caller replaces this step, even with `stripSpaces` set.
 */
const withoutSpaces = (text: string) => text.replace(/\s/g, '');

export function FormInput<Values extends FieldValues>({
  control,
  name,
  defaultValue,
  label = '',
  subLabel,
  errorLabel,
  placeholder,
  isDisabled = false,
  isReadOnly = false,
  hideError = false,
  otherHalf,
  isPassword = false,
  stripSpaces = false,
  readTyped = stripSpaces ? withoutSpaces : asTyped,
  multiline = false,
  clearable = !multiline,
  minHeight,
  bgColor = 'background-form',
  disabledBgColor,
  showErrorBorder = false,
  placeholderTextColor = colors.text.ter,
  style,
  accessibilityLabel,
  importantForAutofill,
  currency,
  left,
  right,
  onChangeText,
  onFocus,
  onBlur,
  ...inputProps
}: FormInputProps<Values>) {
  const { t } = useLocalization();
  const labelId = useId();
  const pleaseEnter = t('apply_form_please_enter');
  const field = useFormField(
    { control, name, defaultValue: defaultValue?.trim(), hideError, otherHalf, isReadOnly },
    { required: pleaseEnter + (errorLabel || label) },
  );

  // A default gets the same trimming and address treatment as stored text, but isn't put into
  // upper case.
  useDefaultValue(defaultValue, (given) => {
    field.writeDefault(given == null ? undefined : storedText(name, given.trim()));
  });

  // Trimming comes with upper case: under "characters", " ab 1 " becomes "AB 1", whereas other
  // fields keep their outer spaces.
  const finished = (text: string) =>
    storedText(name, inputProps.autoCapitalize === 'characters' ? text.toUpperCase().trim() : text);

  // Decides whether a change is finished at once or left for the blur, and whether an entry is
  // open.
  const [hasFocus, setFocus] = useState(false);
  const changeText = (typed: string) => {
    if (isDisabled || isReadOnly) return;

    const text = readTyped(typed);
    // The phone also fills in fields that don't have the focus, and so are never left.
    const next = hasFocus ? text : finished(text);
    if (field.write(next)) onChangeText?.(next);
  };

  /** Changes letters no earlier: a keyboard types the word again that is changed under it. */
  const finish = () => {
    // Reads the form's value at this moment, not the one of the last render, which may lag behind
    // the latest key press.
    const typed = String(field.read() ?? '');
    const text = finished(typed);
    // Text that is already finished causes no second write.
    if (text !== typed) field.rewrite(text);
  };
  // Gives the open entry the latest `finish`, so new props or text don't force the entry to be
  // closed and opened again.
  const finishLatest = useEffectEvent(finish);
  // Before the effects that keep a draft of a form as it goes: a field that goes along isn't left.
  useLayoutEffect(
    () => (hasFocus ? openEntry(control, () => finishLatest()) : undefined),
    [hasFocus, control],
  );

  const enter: TextInputProps['onFocus'] = (event) => {
    setFocus(true);
    onFocus?.(event);
  };
  // The text is finished before the blur is reported, so that whatever reacts to the blur, the
  // caller's handler included, finds the final value.
  const leave: TextInputProps['onBlur'] = (event) => {
    setFocus(false);
    finish();
    field.reportBlur();
    onBlur?.(event);
  };

  // An empty placeholder from the caller stays empty; just a missing one gets the standard text.
  const shownPlaceholder = placeholder ?? pleaseEnter + label;
  // A visible label names the input by its id. Without one, the spoken name is the caller's, then
  // the error label, then the placeholder.
  const shared: InputProps = {
    ...inputProps,
    ref: field.ref,
    'aria-labelledby': label ? labelId : undefined,
    accessibilityLabel: label ? undefined : accessibilityLabel || errorLabel || shownPlaceholder,
    value: String(field.value ?? ''),
    placeholder: shownPlaceholder,
    placeholderTextColor,
    disabled: isDisabled,
    readOnly: isReadOnly,
    error: field.isInvalid,
    left,
    containerStyle: {
      ...(minHeight !== undefined && { minHeight }),
      backgroundColor: isReadOnly
        ? lockedBackground
        : resolveColor((isDisabled && disabledBgColor) || bgColor),
      ...(showErrorBorder && styles.errorBorder),
    },
    style,
    onChangeText: changeText,
    onFocus: enter,
    onBlur: leave,
  };

  return (
    <FormField label={label} labelId={labelId} errorText={field.errorText}>
      {subLabel ? (
        <Text color="text-sec" style={styles.subLabel}>
          {subLabel}
        </Text>
      ) : null}
      {isPassword ? (
        <PasswordInput {...shared} />
      ) : (
        <Input
          {...shared}
          multiline={multiline}
          clearable={clearable}
          currency={currency}
          right={right}
          importantForAutofill={importantForAutofill}
        />
      )}
    </FormField>
  );
}

const styles = StyleSheet.create({
  subLabel: { marginBottom: 8 },
  errorBorder: { borderWidth: 1, borderColor: colors.text.error },
});
