/*
 * Binds a group of radio buttons to a field of a react-hook-form form. A choice is written through
 * the field first and then told to the caller, while a default is written only if the field has no
 * entry yet. The form's value is the single source of what is selected, so the component keeps no
 * state of its own.
 */
import type { ReactNode } from 'react';
import type { FieldValues } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { useLocalization } from '@/i18n/useLocalization';
import { Radio } from '@/kit/choice/Radio';
import { RadioGroup } from '@/kit/choice/RadioGroup';
import { FormField } from './FormField';
import { type FormFieldProps, useDefaultValue, useFormField } from './useFormField';

type RadioValue = string | number | boolean;

export interface FormRadioProps<Values extends FieldValues, Value extends RadioValue>
  extends Omit<FormFieldProps<Values, Value>, 'placeholder'> {
  /**
   * Values are turned into text for the keys, so 1 and '1' must not both be offered.
   */
  options: readonly { value: Value; label: string; isDisabled?: boolean }[];
  vertical?: boolean;
  /** Stands before the radio buttons. */
  children?: ReactNode;
  /** Told a default too, when it is written, and its absence. */
  onChange?: (value: Value | null | undefined) => void;
}

export function FormRadio<Values extends FieldValues, Value extends RadioValue>(
  props: FormRadioProps<Values, Value>,
) {
  const {
    defaultValue,
    label = '',
    isDisabled,
    isReadOnly,
    options,
    vertical = false,
    children,
    onChange,
  } = props;
  const { t } = useLocalization();
  const field = useFormField(props, { required: t('apply_form_please_choose') + label });

  // The caller hears of a choice only when the field reports that it was written, so a refused one
  // causes no follow-up.
  const choose = (value: Value | null) => {
    if (field.write(value)) onChange?.(value);
  };
  // An entry already in the form wins over a default that arrives later, and onChange is then not
  // called either.
  useDefaultValue(defaultValue, (given) => {
    if (field.hasEntry()) return;
    field.writeDefault(given);
    onChange?.(given);
  });

  // An undefined form value becomes null, so the group is told plainly that nothing is selected.
  // The field's ref goes to the first radio button, since the group as a whole has several buttons
  // and the field has one ref.
  return (
    <FormField label={label} errorText={field.errorText}>
      <RadioGroup
        value={(field.value as Value | undefined) ?? null}
        onChange={choose}
        isDisabled={isDisabled}
      >
        {children}
        <View style={vertical ? styles.column : styles.rows}>
          {options.map((option, index) => (
            <Radio
              key={String(option.value)}
              ref={index === 0 ? field.ref : undefined}
              value={option.value}
              isDisabled={option.isDisabled}
              isReadOnly={isReadOnly}
              labelStyle={styles.label}
            >
              {option.label}
            </Radio>
          ))}
        </View>
      </RadioGroup>
    </FormField>
  );
}

const styles = StyleSheet.create({
  column: { gap: 12 },
  rows: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 15, rowGap: 12 },
  label: { fontSize: 14, color: colors.text.default },
});
