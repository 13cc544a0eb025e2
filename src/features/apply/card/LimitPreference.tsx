/*
 * Draws a radio choice, bound to the form field `determineLimitFlag`, between a limit set by the
 * issuer ("Y") and one set by the applicant ("N"). The caller decides what appears below it and
 * when, by way of `children`.
 */
import type { ReactNode } from 'react';
import type { Control, FieldPath, FieldValues } from 'react-hook-form';
import { StyleSheet } from 'react-native';
import { FormRadio } from '@/forms/form';
import { useLocalization } from '@/hooks';
import { FormCard, FormCardBody, FormCardHeader } from '@/kit';
import type { LimitChoice } from './limits';

type LimitPreferenceProps<Values extends FieldValues> = {
  control: Control<Values>;
  defaultValue: 'Y' | 'N';
  isHidden?: boolean;
  /** Takes the applicant's own limit, if they want one. */
  children: ReactNode;
};

/** Asks who is to choose the limit: the issuer or the applicant. */
export function LimitPreference<Values extends FieldValues & LimitChoice>({
  control,
  defaultValue,
  isHidden = false,
  children,
}: LimitPreferenceProps<Values>) {
  const { t } = useLocalization();
  // Hiding is a matter of style: the radio stays mounted and bound to the form, so its default
  // value still counts. The cast is needed because TypeScript can't prove that a literal is a path
  // of the generic `Values`.
  return (
    <FormCard style={isHidden && styles.hidden}>
      <FormCardHeader>{t('apply_form_credit_lit_preference')}</FormCardHeader>
      <FormCardBody>
        <FormRadio
          control={control}
          name={'determineLimitFlag' as FieldPath<Values>}
          defaultValue={defaultValue}
          vertical
          options={[
            { value: 'Y', label: t('apply_form_let_velk_determine') },
            { value: 'N', label: t('apply_form_set_my_preferred_limit') },
          ]}
        />
        {children}
      </FormCardBody>
    </FormCard>
  );
}

const styles = StyleSheet.create({ hidden: { display: 'none' } });
