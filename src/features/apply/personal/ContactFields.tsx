/*
 * Contact inputs shared by forms with different value types. The field names are cast to
 * Path<Values>, so the compiler does not check that a form really has email, mobile or
 * homeCountryIdNumber; whoever uses these fields has to make sure of it.
 */
import type { Control, FieldValues, Path } from 'react-hook-form';
import { FormInput, FormPhoneSearchInput } from '@/forms/form';
import { useLocalization } from '@/hooks';
import { useIsMobileFixed } from './useIsMobileFixed';

type FieldProps<Values extends FieldValues> = {
  control: Control<Values>;
  /**
   * A missing email or home country number starts as an empty string, while a missing mobile is
   * handed on as undefined.
   */
  info: { email?: string; mobile?: string; homeCountryIdNumber?: string };
};

export function ContactFields<Values extends FieldValues>({ control, info }: FieldProps<Values>) {
  const { t } = useLocalization();
  return (
    <>
      <FormInput
        control={control}
        name={'email' as Path<Values>}
        label={t('apply_form_email')}
        defaultValue={info.email ?? ''}
        maxLength={40}
        keyboardType="email-address"
        autoCapitalize="characters"
      />
      <FormPhoneSearchInput
        control={control}
        name={'mobile' as Path<Values>}
        label={t('apply_form_mobile_phone')}
        defaultValue={info.mobile}
        isReadOnly={useIsMobileFixed()}
      />
    </>
  );
}

export function HomeCountryNumberField<Values extends FieldValues>({
  control,
  info,
}: FieldProps<Values>) {
  const { t } = useLocalization();
  return (
    <FormInput
      control={control}
      name={'homeCountryIdNumber' as Path<Values>}
      label={t('apply_upgrade_home_country_num')}
      defaultValue={info.homeCountryIdNumber ?? ''}
      maxLength={20}
      autoCapitalize="characters"
    />
  );
}
