import type { Control, FieldPath, FieldValues } from 'react-hook-form';
import { useAppConfig } from '@/engine/configuration/useAppConfig';
import { FormPhoneAreaInput, FormPhoneSearchInput } from '@/forms/form';
import { useLocalization } from '@/hooks';
import type { PhoneValues } from '@/services/requests/phoneCheck';

const TYPED_WITHOUT_PLUS = 2;

/** Whether area codes are typed, as "65", rather than picked from a list, as "+65". */
export function useIsAreaCodeTyped(): boolean {
  return useAppConfig(({ areaCodeDisplayMode }) => areaCodeDisplayMode === TYPED_WITHOUT_PLUS);
}

type PhoneFieldProps<Values extends FieldValues> = {
  control: Control<Values>;
  /** Counts only where area codes are typed. */
  isAreaDisabled?: boolean;
};

/** The phone number by which customers sign in. */
export function PhoneField<Values extends FieldValues & PhoneValues>({
  control,
  isAreaDisabled,
}: PhoneFieldProps<Values>) {
  const { t } = useLocalization();
  const isTyped = useIsAreaCodeTyped();
  const field = {
    control,
    name: 'phoneNumber' as FieldPath<Values>,
    areaCodeName: 'areaCode' as FieldPath<Values>,
    label: t('common_username'),
    placeholder: t('controled_form_mobile_no'),
  };

  if (!isTyped) return <FormPhoneSearchInput {...field} />;
  return <FormPhoneAreaInput {...field} isAreaDisabled={isAreaDisabled} />;
}
