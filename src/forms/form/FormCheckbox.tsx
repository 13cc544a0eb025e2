/*
 * Binds a checkbox to a form value of "Y" or "N" and shows its error below. A tick is turned into
 * the stored letter, written to the form and then reported to the caller. A default takes a
 * separate path: it already is a stored letter and is written just when the field has no entry
 * yet.
 */
import type { ReactNode } from 'react';
import type { FieldValues } from 'react-hook-form';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useLocalization } from '@/i18n/useLocalization';
import { Checkbox } from '@/kit/choice/Checkbox';
import { Text } from '@/kit/text/Text';
import { FormField } from './FormField';
import { type FormFieldProps, useDefaultValue, useFormField } from './useFormField';

type YesNo = 'Y' | 'N';

export interface FormCheckboxProps<Values extends FieldValues>
  extends Omit<FormFieldProps<Values, YesNo>, 'placeholder'> {
  /** Stores "N" for a ticked box: the statement is the opposite of what is stored. */
  reverse?: boolean;
  /** The statement; the label unless told. */
  children?: ReactNode;
  /** Keeps the box beside the first line of a long statement. */
  alignTop?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Told a default too, when it is written. */
  onChange?: (value: YesNo) => void;
}

export function FormCheckbox<Values extends FieldValues>(props: FormCheckboxProps<Values>) {
  const {
    defaultValue,
    label = '',
    isDisabled,
    isReadOnly,
    reverse = false,
    children = label,
    alignTop = false,
    style,
    onChange,
  } = props;
  const { t } = useLocalization();
  // With `reverse`, ticking stores "N" and unticking stores "Y". A default of "N" then shows a
  // ticked box, because the box compares the stored letter with this one.
  const ticked: YesNo = reverse ? 'N' : 'Y';
  const unticked: YesNo = reverse ? 'Y' : 'N';
  const field = useFormField(props, { required: t('apply_form_please_check') + label });

  // The caller hears of a change after the form has taken it; a write that is refused leaves
  // `onChange` uncalled.
  const tick = (isTicked: boolean) => {
    const value = isTicked ? ticked : unticked;
    if (field.write(value)) onChange?.(value);
  };
  // An existing entry wins over the default, as when the user returns to a form already filled in.
  // In that case `onChange` isn't called either.
  useDefaultValue(defaultValue, (given) => {
    if (!given || field.hasEntry()) return;
    field.writeDefault(given);
    onChange?.(given);
  });

  return (
    <FormField errorText={field.errorText} errorStyle={styles.error} style={style}>
      <Checkbox
        ref={field.ref}
        isChecked={field.value === ticked}
        onChange={tick}
        isDisabled={isDisabled}
        isReadOnly={isReadOnly}
        style={!alignTop && styles.centred}
      >
        <Text variant="body-md" style={styles.statement}>
          {children}
        </Text>
      </Checkbox>
    </FormField>
  );
}

const styles = StyleSheet.create({
  centred: { alignItems: 'center' },
  statement: { flex: 1 },
  error: { paddingLeft: 28 },
});
