/*
 * Shows a form field as a dropdown whose single value is picked from a sheet or from quick picks
 * above its list. Options come from the caller or from a dictionary table, and values are compared
 * as texts because the two sides may differ in type. Both ways of picking end in pick, which
 * writes the value and closes the sheet. A default is written only as far as the options contain
 * it. With isArrayValue the form holds a list of one, which is unwrapped for display and wrapped
 * again on writing.
 */
import type { FieldValues } from 'react-hook-form';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { colors } from '@/design/colors';
import { useLocalization } from '@/i18n/useLocalization';
import { Button } from '@/kit/buttons/Button';
import { Dropdown } from '@/kit/choice/Dropdown';
import { Option } from '@/kit/choice/Option';
import { SelectSheet, type SelectSheetProps } from '@/kit/choice/SelectSheet';
import { useDisclose } from '@/kit/overlays/useDisclose';
import { FormField } from './FormField';
import {
  type FieldOption,
  useDictionaryTable,
  useOptionLabel,
  useSheetOptions,
} from './fieldOptions';
import { type FormFieldProps, useDefaultValue, useFormField } from './useFormField';

export interface FormSelectProps<Values extends FieldValues>
  extends FormFieldProps<Values, string | readonly string[]> {
  /** Wins over the table `dictType`. */
  options?: readonly FieldOption[];
  /**
   * Also decides how rows are drawn: the country list of the source of funds gets its own row.
   */
  dictType?: string;
  /** Quick picks above the list; they win over the table `dictTopType`. */
  topOptions?: readonly FieldOption[];
  dictTopType?: string;
  /** Stores the pick as a list of one. */
  isArrayValue?: boolean;
  /** Called as the sheet opens. */
  onHideErrorChange?: () => void;
  triggerStyle?: StyleProp<ViewStyle>;
  triggerTextStyle?: StyleProp<TextStyle>;
}

/** Lists of the server hold some values as numbers; fields hold them as texts. */
const isSameValue = (offered: unknown, held: unknown) =>
  offered != null && held != null && String(offered) === String(held);

/**
 * Unwraps a list value; an empty list gives undefined, which matches no option.
 */
const firstOf = (value: unknown) => (Array.isArray(value) ? value[0] : value);

/** One pick from a sheet. */
export function FormSelect<Values extends FieldValues>(props: FormSelectProps<Values>) {
  const {
    defaultValue,
    label = '',
    placeholder,
    isDisabled = false,
    isReadOnly,
    options: ownOptions,
    dictType,
    topOptions,
    dictTopType,
    isArrayValue = false,
    onHideErrorChange,
    triggerStyle,
    triggerTextStyle,
  } = props;
  const { t } = useLocalization();
  const optionLabel = useOptionLabel();
  const table = useDictionaryTable(dictType);
  const quickTable = useDictionaryTable(dictTopType);
  const sheet = useDisclose();
  const field = useFormField(props, { required: t('apply_form_please_choose') + label, min: 1 });

  // Falls back to the table only when the caller gives no options at all: an empty list given by
  // the caller stays empty.
  const options = ownOptions ?? table;
  const sheetOptions = useSheetOptions(options);
  const quickPicks = topOptions ?? quickTable;
  const current = isArrayValue ? firstOf(field.value) : field.value;
  // Undefined when the held value is not among the options, and the dropdown then gets no label to
  // show.
  const currentOption = options.find((option) => isSameValue(option.value, current));

  useDefaultValue(defaultValue, (given) => {
    // Without a default the field is left untouched, rather than being emptied.
    if (given == null) return;

    const candidate = isArrayValue ? firstOf(given) : given;
    // A default that is not offered is written as empty, so the form never starts from one the
    // user could not pick. With options 1 and 2, a default of 2 is stored as '2', and a default of
    // 3 as ''.
    const isOffered = options.some((option) => isSameValue(option.value, candidate));
    // A list is written as it was given, though just its first item was looked up.
    if (isArrayValue) field.writeDefault(isOffered ? given : []);
    else field.writeDefault(isOffered ? String(candidate) : '');
  });

  // Shared by the sheet and the quick picks. The value is written with the type the option has,
  // and the sheet closes whatever the write returns.
  const pick = (value: FieldOption['value']) => {
    field.write(isArrayValue ? [value] : value);
    sheet.onClose();
  };

  return (
    <FormField label={label} errorText={field.errorText}>
      <Dropdown
        ref={field.ref}
        value={currentOption && optionLabel(currentOption)}
        placeholder={placeholder || t('apply_form_please_select') + label}
        disabled={isDisabled}
        readOnly={isReadOnly}
        error={field.isInvalid}
        open={sheet.isOpen}
        fieldStyle={triggerStyle}
        textStyle={triggerTextStyle}
        onPress={() => {
          // While the field is held the press ends here: the sheet stays closed and the caller is
          // not told to hide its error.
          if (field.isHeld()) return;
          onHideErrorChange?.();
          sheet.onOpen();
        }}
      />
      <SelectSheet
        isOpen={sheet.isOpen}
        onClose={sheet.onClose}
        title={label || placeholder}
        options={sheetOptions}
        value={current == null ? null : String(current)}
        onChange={(picked) => {
          // The sheet works with texts, so the option is looked up again to store its original
          // value: picking '7' stores the number 7 if the option holds a number. A text that
          // matches no option changes nothing.
          const option = options.find(({ value }) => String(value) === picked);
          if (option) pick(option.value);
        }}
        searchPlaceholder={placeholder || t('apply_form_please_enter') + label}
        beforeList={
          quickPicks.length > 0 ? <QuickPicks options={quickPicks} onPick={pick} /> : undefined
        }
        renderItem={dictType === 'SOURCE_OF_FUNDS_COUNTRY_LIST' ? countryRow : undefined}
      />
    </FormField>
  );
}

type QuickPicksProps = {
  options: readonly FieldOption[];
  onPick: (value: FieldOption['value']) => void;
};

/**
 * A tap hands over the option's own value without looking it up in the main list. If the list
 * lacks that value, it is still stored, but the dropdown finds no label for it. Values serve as
 * keys, so they must not repeat.
 */
function QuickPicks({ options, onPick }: QuickPicksProps) {
  const optionLabel = useOptionLabel();
  return (
    <View style={styles.quickPicks}>
      {options.map((option) => (
        <Button
          key={option.value}
          variant="primary"
          size="md"
          style={styles.quickPick}
          textStyle={styles.quickPickLabel}
          onPress={() => onPick(option.value)}
        >
          {optionLabel(option)}
        </Button>
      ))}
    </View>
  );
}

/** Bhutan's own name stands in a script whose letters are stacked. */
const countryRow: SelectSheetProps['renderItem'] = (option, isPicked, onPress) => (
  <Option
    label={option.label}
    selected={isPicked}
    onPress={onPress}
    textStyle={option.label.includes('འབྲུག') && styles.stackedScript}
  />
);

const styles = StyleSheet.create({
  quickPicks: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingHorizontal: 16 },
  quickPick: { backgroundColor: '#EDEFF4' },
  quickPickLabel: { color: colors.text.default },
  stackedScript: { lineHeight: 40 },
});
