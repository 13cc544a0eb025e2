/*
 * Lets the user pick several options in a sheet and shows them as removable chips. The form holds
 * a list of option values, and the picked options are derived from it at each render. Both ways of
 * changing the picks, the sheet and the chips, go through `commit`, which writes the whole new
 * list and never a single change. The sheet and the chips know options by text, so their answers
 * are matched to the options again before anything is stored.
 */
import type { FieldValues } from 'react-hook-form';
import type { DictEntry } from '@/engine/dictionary/dictionaryEntries';
import { useLocalization } from '@/i18n/useLocalization';
import { Dropdown } from '@/kit/choice/Dropdown';
import { SelectSheet } from '@/kit/choice/SelectSheet';
import { useDisclose } from '@/kit/overlays/useDisclose';
import { FormField } from './FormField';
import { useDictionaryTable, useOptionLabel, useSheetOptions } from './fieldOptions';
import { type FormFieldProps, useDefaultValue, useFormField } from './useFormField';

export interface FormMultiSelectProps<Values extends FieldValues>
  extends FormFieldProps<Values, readonly (string | null)[]> {
  /** A table of the dictionary; wins over `options`. */
  dictType?: string;
  options?: readonly DictEntry[];
  /** Called as the sheet opens. */
  onHideErrorChange?: () => void;
}

/**
 * Reduces options to what the form stores; labels never get there.
 */
const valuesOf = (picks: readonly DictEntry[]) => picks.map(({ value }) => value);

/** Several picks from a sheet, shown as chips. */
export function FormMultiSelect<Values extends FieldValues>(props: FormMultiSelectProps<Values>) {
  const {
    defaultValue,
    label = '',
    placeholder,
    isDisabled = false,
    isReadOnly,
    dictType,
    options: ownOptions = [],
    onHideErrorChange,
  } = props;
  const { t } = useLocalization();
  const optionLabel = useOptionLabel();
  const table = useDictionaryTable(dictType);
  const sheet = useDisclose();
  const field = useFormField(props, { required: t('apply_form_please_choose') + label, min: 1 });
  const options = dictType ? table : ownOptions;
  const sheetOptions = useSheetOptions(options);

  // A field without a value yet, or with one that isn't a list, counts as no picks.
  const values = Array.isArray(field.value) ? field.value : [];
  // Picks follow the order of the options, not that of picking: with options A, B, C and a value
  // of [C, A], the chips read A, C. A stored value that has no option gets no chip and drops out
  // at the next commit.
  const picked = options.filter(({ value }) => values.includes(value));
  // Stores the options' own values, so a null stays null although the sheet handles it as the text
  // "null".
  const commit = (next: readonly DictEntry[]) => field.write(valuesOf(next));

  // Values without a matching option are left out of the default.
  useDefaultValue(defaultValue, (given) => {
    if (given) field.writeDefault(valuesOf(options.filter(({ value }) => given.includes(value))));
  });

  return (
    <FormField label={label} errorText={field.errorText}>
      <Dropdown
        ref={field.ref}
        chips={picked.map((option) => ({ key: String(option.value), label: optionLabel(option) }))}
        onRemoveChip={(key) => commit(picked.filter(({ value }) => String(value) !== key))}
        placeholder={placeholder || t('apply_form_please_select') + label}
        disabled={isDisabled}
        readOnly={isReadOnly}
        error={field.isInvalid}
        open={sheet.isOpen}
        onPress={() => {
          // A held field neither opens the sheet nor calls the caller.
          if (field.isHeld()) return;
          onHideErrorChange?.();
          sheet.onOpen();
        }}
      />
      <SelectSheet
        mode="multi"
        isOpen={sheet.isOpen}
        onClose={sheet.onClose}
        title={label}
        options={sheetOptions}
        value={picked.map(({ value }) => String(value))}
        onChange={(values) => commit(options.filter(({ value }) => values.includes(String(value))))}
        searchPlaceholder={placeholder || t('apply_form_please_enter') + label}
      />
    </FormField>
  );
}
