/*
 * Shows a stored date in the user's language and opens the platform's date dialog to change it. A
 * press works out the permitted range and the starting date, waits for the dialog, and writes the
 * pick back to the form as text. The form's value stays the single source: the shown text is
 * derived from it at each render, and the component's state holds just the pattern and whether the
 * dialog is open.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import type { FieldValues } from 'react-hook-form';
import { type DateValue, readDate } from '@/engine/utilities/readDate';
import { today } from '@/engine/utilities/singaporeClock';
import { shortDateFormats } from '@/i18n/dateLanguage';
import { useLocalization } from '@/i18n/useLocalization';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import { writeDate } from '@/i18n/writeDate';
import { Dropdown } from '@/kit/choice/Dropdown';
import { pickDate } from '@/platform/datePicker';
import { FormField } from './FormField';
import { type FormFieldProps, useDefaultValue, useFormField } from './useFormField';

export interface FormDatePickerProps<Values extends FieldValues>
  extends Omit<FormFieldProps<Values, string | Date>, 'placeholder'> {
  /** How the date is shown, as the date library writes patterns; the language's own unless told. */
  formatStr?: string;
  minimumDate?: Date;
  /** Without `minimumDate`: how many years back the choice goes. */
  minimumYear?: number;
  maximumDate?: Date;
  /** Without `maximumDate`: how many years ahead the choice goes. -18 is for birthdays of adults. */
  maximumYear?: number;
  /** Where the dialog opens while there is no date; today unless told. */
  defaultSelectType?: 'min' | 'max';
}

/**
 * The reach in either direction when neither a date nor a number of years is given. A number of 0
 * counts as not given.
 */
const FARTHEST_YEARS = 100;

/** A calendar date, stored as "YYYY-MM-DD". */
export function FormDatePicker<Values extends FieldValues>(props: FormDatePickerProps<Values>) {
  const {
    defaultValue,
    label = '',
    isDisabled = false,
    isReadOnly,
    formatStr,
    minimumDate,
    minimumYear,
    maximumDate,
    maximumYear,
    defaultSelectType,
  } = props;
  const { t } = useLocalization();
  const language = useMessageLanguage();
  // The pattern is settled at the first render and kept for as long as the field is mounted.
  const [pattern] = useState(formatStr ?? shortDateFormats[language]);
  const [isOpen, setOpen] = useState(false);
  const pleaseChoose = t('apply_form_please_choose') + label;
  const field = useFormField(props, { required: pleaseChoose });
  const date = field.value as DateValue;
  useDefaultValue(defaultValue, field.writeDefault);

  const choose = async () => {
    if (field.isHeld()) return;
    // Both limits are worked out at the press, so a page left open overnight still counts from the
    // current day. An explicit date wins over years. With `maximumYear` at -18 on 10 May 2024, the
    // latest date is 10 May 2006.
    const earliest =
      minimumDate ??
      today()
        .subtract(minimumYear || FARTHEST_YEARS, 'year')
        .toDate();
    const latest =
      maximumDate ??
      today()
        .add(maximumYear || FARTHEST_YEARS, 'year')
        .toDate();
    const emptyStart = { min: earliest, max: latest };

    // The dropdown looks open for as long as the dialog is up; `finally` resets it after a pick, a
    // cancellation or a failure alike.
    setOpen(true);
    const picked = await pickDate({
      start:
        readDate(date)?.toDate() ??
        (defaultSelectType ? emptyStart[defaultSelectType] : today().toDate()),
      earliest,
      latest,
      confirmLabel: t('common_comfirm'),
      cancelLabel: t('common_cancel_upper'),
    }).finally(() => setOpen(false));
    // Without a pick the stored date stays as it was.
    if (picked) field.write(dayjs(picked).format('YYYY-MM-DD'));
  };

  return (
    <FormField label={label} errorText={field.errorText}>
      <Dropdown
        ref={field.ref}
        value={writeDate(date, pattern, language)}
        placeholder={pleaseChoose}
        disabled={isDisabled}
        readOnly={isReadOnly}
        error={field.isInvalid}
        open={isOpen}
        onPress={choose}
      />
    </FormField>
  );
}
