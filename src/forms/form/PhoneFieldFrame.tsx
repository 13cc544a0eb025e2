/*
 * Lays out a phone number field: an area code field handed in by the caller beside a number input
 * that it draws itself. The two halves are separate values in the form, linked by
 * `areaCodeNameOf`, which gives the name of the area code's value. The frame watches that value so
 * that typed text is read against the current code, and it shows the number's error under both
 * halves instead of under the narrow input.
 */
import type { ReactNode } from 'react';
import {
  type Control,
  type FieldPath,
  type FieldValues,
  get,
  useFormState,
  useWatch,
} from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { useLocalization } from '@/i18n/useLocalization';
import { ErrorText } from '@/kit/text/ErrorText';
import { FormField } from './FormField';
import { FormInput, type FormInputProps } from './FormInput';
import { failureText } from './failureText';
import { typedPhoneNumber } from './typedPhoneNumber';

export type PhoneFieldProps<Values extends FieldValues> = {
  control: Control<Values>;
  /** Of the number. */
  name: FieldPath<Values>;
  /** Of the area code; that of the number with "AreaCode" behind it unless told. */
  areaCodeName?: FieldPath<Values>;
  /** "+65 81234567", or the number alone. */
  defaultValue?: string | null;
  label?: string;
  placeholder?: string;
  isDisabled?: boolean;
  isReadOnly?: boolean;
  /** A further error, below the field's own. */
  error?: string;
};

interface PhoneFieldFrameProps<Values extends FieldValues> extends PhoneFieldProps<Values> {
  areaField: ReactNode;
  autofill?: Pick<FormInputProps<Values>, 'autoComplete' | 'textContentType'>;
}

/**
 * For the name "mobile" this gives "mobileAreaCode", unless `areaCodeName` is passed. The cast is
 * needed because the compiler can't tell that the composed name is a path of the form, so the
 * caller must see to that.
 */
export function areaCodeNameOf<Values extends FieldValues>({
  name,
  areaCodeName,
}: Pick<PhoneFieldProps<Values>, 'name' | 'areaCodeName'>) {
  return areaCodeName ?? (`${name}AreaCode` as FieldPath<Values>);
}

/** An area code and a number side by side; the number's error has the whole width below them. */
export function PhoneFieldFrame<Values extends FieldValues>({
  control,
  name,
  areaCodeName,
  defaultValue,
  label = '',
  placeholder,
  isDisabled,
  isReadOnly,
  error,
  areaField,
  autofill,
}: PhoneFieldFrameProps<Values>) {
  const { t } = useLocalization();
  // Watching draws the frame again when the code changes; `readTyped` below would otherwise go on
  // using the code of an earlier render.
  const areaCode = useWatch({ control, name: areaCodeNameOf({ name, areaCodeName }) });
  const { errors } = useFormState({ control, name, exact: true });
  // `get` follows a dotted path such as "contact.mobile" into the nested errors, where plain
  // indexing would find nothing.
  const errorText = failureText(get(errors, name), {
    required: t('apply_form_please_enter') + label,
  });

  return (
    <View>
      <FormField label={label} errorText={errorText}>
        <View style={styles.row}>
          <View style={styles.area}>{areaField}</View>
          <View style={styles.number}>
            <FormInput
              {...autofill}
              control={control}
              name={name}
              otherHalf={areaCodeNameOf({ name, areaCodeName })}
              defaultValue={defaultValue}
              errorLabel={label}
              placeholder={placeholder || t('controled_form_mobilePlaceholder')}
              isDisabled={isDisabled}
              isReadOnly={isReadOnly}
              hideError
              readTyped={(text) => typedPhoneNumber(text, String(areaCode ?? ''))}
              keyboardType="phone-pad"
              maxLength={20}
            />
          </View>
        </View>
      </FormField>
      <ErrorText>{error}</ErrorText>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  area: { width: 74 },
  number: { flex: 1 },
});
