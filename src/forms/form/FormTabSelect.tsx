/*
 * Shows a set of options as a wrapping row of pills and binds the chosen one to a field of a
 * react-hook-form form. The options come from a dictionary table or from the caller;
 * `useFormField` supplies the value, the error and the write function, and a press stores the
 * option's `value`. The component keeps no selection of its own: which pill looks chosen follows
 * from the form's value at each render.
 */
import type { FieldValues } from 'react-hook-form';
import { Pressable, StyleSheet, View } from 'react-native';
import { colors } from '@/design/colors';
import { radius } from '@/design/spacing';
import type { DictEntry } from '@/engine/dictionary/dictionaryEntries';
import { useLocalization } from '@/i18n/useLocalization';
import { lockedBackground } from '@/kit/inputs/lockedBackground';
import { Text } from '@/kit/text/Text';
import { FormField } from './FormField';
import { useDictionaryTable, useOptionLabel } from './fieldOptions';
import { type FormFieldProps, useDefaultValue, useFormField } from './useFormField';

export interface FormTabSelectProps<Values extends FieldValues>
  extends Omit<FormFieldProps<Values>, 'placeholder'> {
  /** A table of the dictionary; wins over `options`. */
  dictType?: string;
  options?: readonly DictEntry[];
}

/** A row of pills, one of which is chosen. */
export function FormTabSelect<Values extends FieldValues>(props: FormTabSelectProps<Values>) {
  // With neither `dictType` nor `options` the group is drawn without pills. An empty `dictType`
  // counts as none.
  const {
    defaultValue,
    label = '',
    isDisabled = false,
    isReadOnly = false,
    dictType,
    options = [],
  } = props;
  const { t } = useLocalization();
  const optionLabel = useOptionLabel();
  // Called even without a `dictType`, because hooks must run in the same order at each render; the
  // choice between table and `options` is made while drawing.
  const table = useDictionaryTable(dictType);
  const field = useFormField(props, { required: t('apply_form_please_choose') + label });
  useDefaultValue(defaultValue, field.writeDefault);

  return (
    <FormField label={label} errorText={field.errorText}>
      <View accessibilityRole="radiogroup" accessibilityLabel={label} style={styles.pills}>
        {(dictType ? table : options).map((option, index) => {
          // The comparison is strict, so a stored number 1 doesn't select an option whose value is
          // the text "1".
          const isSelected = option.value === field.value;
          // Only the first pill gets the field's ref, so the ref has one view to point at. In the
          // style list later entries win: a chosen pill keeps its brand background even when it is
          // read-only.
          return (
            <Pressable
              key={option.value}
              ref={index === 0 ? field.ref : undefined}
              accessibilityRole="radio"
              aria-checked={isSelected}
              disabled={isDisabled || isReadOnly}
              hitSlop={4}
              onPress={() => field.write(option.value)}
              style={[
                styles.pill,
                isReadOnly && styles.lockedPill,
                isSelected && styles.selectedPill,
              ]}
            >
              <Text variant="body-md" color={isSelected ? 'text-on-primary' : 'text-sec'}>
                {optionLabel(option)}
              </Text>
            </Pressable>
          );
        })}
      </View>
    </FormField>
  );
}

const styles = StyleSheet.create({
  pills: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  pill: {
    minHeight: 36,
    justifyContent: 'center',
    paddingHorizontal: 16,
    paddingVertical: 7,
    borderWidth: 1,
    borderColor: colors.borderDivider.strong,
    borderRadius: radius.full,
  },
  lockedPill: { backgroundColor: lockedBackground },
  selectedPill: {
    borderColor: 'transparent',
    backgroundColor: colors.brand.blue,
  },
});
