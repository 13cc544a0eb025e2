/*
 * Collects the type and number of an identity document with a birth date, and hands them to
 * `onSubmit` once validation passes. The form holds the values, while the caller does the sending
 * and shows through `isBusy` that it is under way.
 */
import { StyleSheet } from 'react-native';
import {
  createValidationResolver,
  FormDatePicker,
  FormInput,
  FormSelect,
  useAppForm,
} from '@/forms/form';
import { useLocalization } from '@/hooks';
import type { MessageKey } from '@/i18n/locales';
import { Box, MainButton, VStack } from '@/kit';
import type { IdentityProof } from '../api';

export type IdType = IdentityProof['idType'];

/**
 * `satisfies` demands a text for each document type and keeps the literal keys, so a type added to
 * `IdentityProof` won't compile until it has one here.
 */
export const idTypeTexts = {
  I: 'pwd_id_singa',
  P: 'pwd_id_passport',
} as const satisfies Record<IdType, MessageKey>;

type IdentityFormProps = {
  /**
   * Only the initial choice: the select can change it, and the submitted proof carries the form's
   * value.
   */
  idType: IdType;
  isBusy: boolean;
  onSubmit: (proof: IdentityProof) => void;
};

/**
 * Applies twice: as the field's `maxLength`, and in the resolver, which trims the number before
 * measuring it.
 */
const LONGEST_NUMBER = 25;
const OF_AGE = 18;

/** Asks for what the identity document on file says. */
export function IdentityForm({ idType, isBusy, onSubmit }: IdentityFormProps) {
  const { t } = useLocalization();
  const { control, handleSubmit, watch } = useAppForm<IdentityProof>({
    mode: 'onBlur',
    defaultValues: { idType, idNumber: '', birthDate: '' },
    // The number leaves in capitals also when the field never lost the focus.
    resolver: createValidationResolver(({ object, string }) =>
      object({
        idType: string(),
        idNumber: string().trim().uppercase().required().max(LONGEST_NUMBER),
        birthDate: string().required(),
      }),
    ),
  });
  // Watched rather than read once, so the number field's label follows the select.
  const isPassport = watch('idType') === 'P';

  return (
    <VStack style={styles.form}>
      <Box card style={styles.fields}>
        <FormSelect
          control={control}
          name="idType"
          label={t('profile_id_type')}
          options={[
            { value: 'I', label: t(idTypeTexts.I) },
            { value: 'P', label: t(idTypeTexts.P) },
          ]}
        />
        <FormInput
          control={control}
          name="idNumber"
          label={t(isPassport ? 'apply_form_passport_num' : 'profile_id_no')}
          maxLength={LONGEST_NUMBER}
          autoCapitalize="characters"
          autoComplete="off"
        />
        <FormDatePicker
          control={control}
          name="birthDate"
          label={t('apply_form_date_of_birth')}
          maximumYear={-OF_AGE}
          defaultSelectType="max"
        />
      </Box>
      <MainButton loading={isBusy} onPress={handleSubmit(onSubmit)}>
        {t('common_next')}
      </MainButton>
    </VStack>
  );
}

const styles = StyleSheet.create({
  form: { gap: 24 },
  fields: { gap: 20 },
});
