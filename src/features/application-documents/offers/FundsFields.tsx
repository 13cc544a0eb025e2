/*
 * Renders four dictionary-backed selects on the use and the origin of the money, for any form that
 * has the four fields. All four keep lists of codes: the purpose and the country are picked singly
 * and stored as a list through `isArrayValue`, while the two sources take several picks.
 */
import type { Control, FieldPath, FieldValues } from 'react-hook-form';
import { FormMultiSelect, FormSelect } from '@/forms/form';
import { useLocalization } from '@/hooks';

type FundsField =
  'purposeOfAccountList' | 'sourceOfFundsList' | 'sourceOfFundsCountryList' | 'sourceOfWealthList';

type FundsFieldsProps<Values extends FieldValues> = {
  control: Control<Values>;
  /** The codes that were chosen before. */
  saved: Partial<Record<FundsField, readonly string[]>>;
};

/** Asks what the account is for, and where the money comes from. */
export function FundsFields<Values extends FieldValues>({
  control,
  saved,
}: FundsFieldsProps<Values>) {
  const { t } = useLocalization();
  // Fills the `suffix` of the two labels that allow several picks.
  const severalPicks = { suffix: t('apply_form_multiple_select') };
  // Collects the props that all four selects share. The cast is needed because TypeScript can't
  // tell that a generic `Values` has these names; the caller's form has to have them. A field that
  // wasn't saved gets no default.
  const field = (name: FundsField) => ({
    control,
    name: name as FieldPath<Values>,
    defaultValue: saved[name],
  });
  return (
    <>
      <FormSelect
        {...field('purposeOfAccountList')}
        label={t('apply_form_account_purpose')}
        dictType="PURPOSE_OF_ACCOUNT_LIST"
        isArrayValue
      />
      <FormMultiSelect
        {...field('sourceOfFundsList')}
        label={t('apply_form_fund_source', severalPicks)}
        placeholder={t('apply_form_please_select')}
        dictType="SOURCE_OF_FUNDS_LIST"
      />
      <FormSelect
        {...field('sourceOfFundsCountryList')}
        label={t('apply_form_fund_source_country')}
        dictType="SOURCE_OF_FUNDS_COUNTRY_LIST"
        isArrayValue
      />
      <FormMultiSelect
        {...field('sourceOfWealthList')}
        label={t('apply_form_wealth_source', severalPicks)}
        placeholder={t('apply_form_please_select')}
        dictType="SOURCE_OF_WEALTH_LIST"
      />
    </>
  );
}
