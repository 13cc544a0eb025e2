/*
 * Offers the area codes of the dictionary in a searchable sheet and stores the chosen one in the
 * form. The sheet tells rows apart by the area's key, while the form holds the code, so a pick is
 * looked up by key and its code written. The list can change while the field is mounted: the
 * default is checked against it, and opening the sheet asks for a fresh list when hardly any areas
 * are there. Each row is drawn by `AreaRow`, which shows the code beside the name.
 */
import type { FieldValues } from 'react-hook-form';
import { CheckIcon } from '@/design/icons/genericIcons';
import { useRefreshOperations } from '@/hooks';
import { useLocalization } from '@/i18n/useLocalization';
import { Dropdown } from '@/kit/choice/Dropdown';
import { OPTION_ROW_HEIGHT } from '@/kit/choice/Option';
import { optionRowStyles } from '@/kit/choice/optionRowStyles';
import { SelectSheet } from '@/kit/choice/SelectSheet';
import { FieldLabel } from '@/kit/inputs/FormControl';
import { DimmingPressable } from '@/kit/layout/DimmingPressable';
import { useDisclose } from '@/kit/overlays/useDisclose';
import { Text } from '@/kit/text/Text';
import { FormField } from './FormField';
import { useDictionaryTable, useOptionLabel } from './fieldOptions';
import { type FormFieldProps, useDefaultValue, useFormField } from './useFormField';

/** An area code of the dictionary, stored with its plus. */
export function FormPhoneCodeSelect<Values extends FieldValues>(props: FormFieldProps<Values>) {
  const { defaultValue, label = '', placeholder, isDisabled = false, isReadOnly } = props;
  const { t } = useLocalization();
  const optionLabel = useOptionLabel();
  const areas = useDictionaryTable('PHONEAREACODES');
  // A failed refresh is passed over in silence; the sheet has already opened by then and goes on
  // with the list it has.
  const { refreshData } = useRefreshOperations();
  const sheet = useDisclose();
  const field = useFormField(props, { required: t('apply_form_please_choose') + label });
  // The form stores no key, so the row marked as picked is the first area with the stored code.
  // For a code that is not in the list, no row is marked.
  const current = areas.find(({ value }) => value === field.value);

  // The server's list may arrive after the field.
  const writeDefault = (given: typeof defaultValue) => {
    // Nothing is written while the list is empty, as every default would look unknown and be
    // replaced by an empty text. Once there are areas, a default of "+65" is kept if one of them
    // has that code.
    if (!given || areas.length === 0) return;
    field.writeDefault(areas.some(({ value }) => value === given) ? given : '');
  };
  // The list goes along because the outcome depends on it: a default that had to wait for areas
  // needs another try when they come.
  useDefaultValue(defaultValue, writeDefault, areas);

  return (
    <FormField label={label} errorText={field.errorText}>
      <FieldLabel value={label || t('areaCodePlacehd')}>
        <Dropdown
          ref={field.ref}
          value={field.value ? String(field.value) : undefined}
          placeholder={placeholder || t('apply_form_please_select') + label}
          disabled={isDisabled}
          readOnly={isReadOnly}
          error={field.isInvalid}
          open={sheet.isOpen}
          onPress={() => {
            // A press on a held field ends here, without a sheet or a refresh.
            if (field.isHeld()) return;
            sheet.onOpen();
            // The start may have been offline, and has left the one that is built in.
            if (areas.length <= 1) refreshData('PHONE_AREA_CODES').catch(() => {});
          }}
        />
      </FieldLabel>
      <SelectSheet
        isOpen={sheet.isOpen}
        onClose={sheet.onClose}
        title={t('areaCodePlacehd')}
        options={areas.map((area) => ({
          value: String(area.key),
          label: optionLabel(area),
          keywords: [String(area.value)],
        }))}
        value={current && String(current.key)}
        onChange={(key) => field.write(areas.find((area) => area.key === key)?.value)}
        searchPlaceholder={`${t('apply_form_please_enter')} ${t('areaCodePlacehd')}`}
        renderItem={(option, isPicked, onPress) => (
          <AreaRow
            country={option.label}
            areaCode={option.keywords?.[0]}
            isPicked={isPicked}
            onPress={onPress}
          />
        )}
      />
    </FormField>
  );
}

type AreaRowProps = {
  country: string;
  /**
   * Travels as the option's first keyword, which also lets the search find a country by its code.
   * Keywords are optional on an option, hence the undefined.
   */
  areaCode: string | undefined;
  isPicked: boolean;
  onPress: () => void;
};

/**
 * Stands in for the sheet's usual row, so it has to supply the radio role and the checked state
 * for screen readers itself.
 */
function AreaRow({ country, areaCode, isPicked, onPress }: AreaRowProps) {
  return (
    <DimmingPressable
      accessibilityRole="radio"
      aria-checked={isPicked}
      onPress={onPress}
      style={[optionRowStyles.row, { minHeight: OPTION_ROW_HEIGHT }]}
    >
      <Text variant="subtitle-sm" numberOfLines={1} style={optionRowStyles.fill}>
        {country}
      </Text>
      <Text variant="subtitle-sm" color="text-sec">
        {areaCode}
      </Text>
      {isPicked ? <CheckIcon width={20} color="icon-brand" /> : null}
    </DimmingPressable>
  );
}
