/*
 * Shows the fields for work, income and funds inside a form that its parent owns. The saved
 * application goes through `readOccupation` first, and the result supplies the default of each
 * field. Two fields depend on the applicant: the employer on the present value of the checkbox,
 * and the expiry of the employment pass on residence and card. Nothing is submitted here; the
 * parent may pass in a button for that.
 */
import type { ReactNode } from 'react';
import type { Control } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import type { ApplicationRecord } from '@/engine/store/records/applicationRecords';
import { FormCheckbox, FormDatePicker, FormInput, FormSelect } from '@/forms/form';
import { useLocalization } from '@/hooks';
import { FormCard, FormCardBody, FormCardHeader, HStack, Text, VStack } from '@/kit';
import { readOccupation } from '../occupation/occupationRecord';
import { FundsFields } from './FundsFields';
import type { OccupationValues } from './occupationStep';

export type ApplyOtherFormProps = {
  control: Control<OccupationValues>;
  /** What the applicant entered before. */
  info: ApplicationRecord | undefined;
  /** The applicant is a citizen or permanent resident. */
  isSingapo: boolean;
  /** The application is for a lite card. */
  isHundred: boolean;
  /** Gives the present value of `selfEmployment`. */
  onWatch: () => OccupationValues['selfEmployment'];
  /**
   * Placed below the card; a parent that has its own way to submit leaves it out.
   */
  submitButton?: ReactNode;
};

const LONGEST_EMPLOYER = 80;
/**
 * Counts characters rather than digits, so the decimal point takes one of the ten: 1234567.89 just
 * fits.
 */
const LONGEST_INCOME = 10;

/** Asks for occupation, income and the origin of funds. `occupationStep` has its rules. */
export function ApplyOtherForm({
  control,
  info,
  isSingapo,
  isHundred,
  onWatch,
  submitButton,
}: ApplyOtherFormProps) {
  const { t } = useLocalization();
  // An application that is missing or can't be read gives an empty object, so each value below may
  // be undefined. Several fields then start from an empty string, and the checkbox from `N`.
  // Income has already been turned into major units: 5000000 cents in the record come out as
  // 50000, which the input needs as text.
  const saved = readOccupation(info);

  // `onWatch` is called during rendering, so the employer's field goes away when the parent
  // renders again with `Y`; a value that is still undefined hides it as well. The pass is asked
  // for when both flags are false: a foreigner who applies for another card than the lite one sees
  // it, while a permanent resident doesn't. Its placeholder date was read as undefined, so the
  // picker starts empty instead of in 1970.
  return (
    <VStack style={styles.step}>
      <FormCard>
        <FormCardHeader>{t('apply_upgrade_occupation_income')}</FormCardHeader>
        <FormCardBody>
          <FormCheckbox
            control={control}
            name="selfEmployment"
            label={t('apply_form_i_am_self_employed')}
            defaultValue={saved.selfEmployment ?? 'N'}
          />
          {onWatch() === 'N' && (
            <FormInput
              control={control}
              name="companyName"
              label={t('apply_form_employer')}
              placeholder={t('apply_form_employer_placeholder')}
              defaultValue={saved.companyName ?? ''}
              maxLength={LONGEST_EMPLOYER}
              autoCapitalize="characters"
            />
          )}
          <FormSelect
            control={control}
            name="jobIndustry"
            label={t('apply_form_job_industry')}
            placeholder={t('apply_form_job_industry_placeholder')}
            defaultValue={saved.jobIndustry ?? ''}
            dictType="JOB_INDUSTRY"
          />
          <FormSelect
            control={control}
            name="profession"
            label={t('apply_form_occupation')}
            placeholder={t('apply_form_occupation_placeholder')}
            defaultValue={saved.profession ?? ''}
            dictType="PROFESSION"
          />
          <FormSelect
            control={control}
            name="jobSeniorityList"
            label={t('apply_form_job_seniority')}
            defaultValue={saved.jobSeniorityList}
            dictType="JOB_SENIORITY_LIST"
            isArrayValue
          />
          <VStack style={styles.period}>
            <Text variant="subtitle-sm">{t('apply_form_length_of_employment')}</Text>
            <HStack style={styles.columns}>
              <View style={styles.column}>
                <FormSelect
                  control={control}
                  name="serviceYears"
                  label={t('apply_form_years')}
                  defaultValue={saved.serviceYears}
                  dictType="YEARDATA"
                />
              </View>
              <View style={styles.column}>
                <FormSelect
                  control={control}
                  name="serviceMonths"
                  label={t('apply_form_months')}
                  defaultValue={saved.serviceMonths}
                  dictType="MONTHSDATA"
                />
              </View>
            </HStack>
          </VStack>
          <FormInput
            control={control}
            name="incomeYear"
            label={t('apply_form_gross_annual_income')}
            defaultValue={saved.incomeYear?.toString() ?? ''}
            currency="S$"
            keyboardType="decimal-pad"
            maxLength={LONGEST_INCOME}
          />
          <FundsFields control={control} saved={saved} />
          {!isSingapo && !isHundred && (
            <FormDatePicker
              control={control}
              name="empPassExpiryDate"
              label={t('apply_form_employment_pass_expiry')}
              defaultValue={saved.empPassExpiryDate}
              formatStr="DD MMM YYYY"
            />
          )}
        </FormCardBody>
      </FormCard>
      {submitButton}
    </VStack>
  );
}

/**
 * Years and months share the row in equal halves. They are aligned at the top, so that one that
 * grows taller doesn't push the other out of line.
 */
const styles = StyleSheet.create({
  step: { gap: 24 },
  period: { gap: 8 },
  columns: { alignItems: 'flex-start', gap: 12 },
  column: { flex: 1 },
});
