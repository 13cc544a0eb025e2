/*
 * Draws the income step as one card: assessed income to read on top, inputs for work and funds
 * below, and pass details and contributions at the end. The inputs belong to the form through
 * `control`, and the record supplies what they begin with. The last two parts depend on the
 * applicant: pass details need `isAlien` '0', and contributions need `hasContributions` to agree.
 * Both tables and the pass rows also serve the declaration, so a change to them shows in both
 * places.
 */
import { FundsFields } from '@/features/application-documents/offers/FundsFields';
import { FormCheckbox, FormInput, FormSelect } from '@/forms/form';
import { useLocalization } from '@/hooks';
import { Divider, FormCard, FormCardBody, ListItem, Text, VStack } from '@/kit';
import type { SectionProps } from '../myInfoValues';
import { AssessedIncomeTable, ContributionsTable, hasContributions } from './historyTables';
import { WorkPassRows } from './WorkPassRows';

/** Shows what the register knows of the applicant's income, and asks for the rest. */
export function IncomeInfo({ myInfoData, control }: SectionProps) {
  // The checkbox works with 'Y' and 'N' instead of a boolean, and begins as 'N' unless the record
  // says 'Y', so a missing answer becomes 'N'. Seniority is kept as a list, hence `isArrayValue`;
  // the declaration later shows its first entry.
  const { t } = useLocalization();
  return (
    <FormCard>
      <FormCardBody>
        <Text variant="heading-xxs">{t('apply_form_assessable_income')}</Text>
        <AssessedIncomeTable myInfoData={myInfoData} />
        <Divider />
        <FormCheckbox
          control={control}
          name="selfEmployment"
          label={t('apply_form_self_employed')}
          defaultValue={myInfoData.selfEmployment === 'Y' ? 'Y' : 'N'}
        />
        <FormInput
          control={control}
          name="companyName"
          label={t('apply_form_employer_name')}
          defaultValue={myInfoData.companyName}
          maxLength={124}
          autoCapitalize="characters"
        />
        <FormSelect
          control={control}
          name="jobIndustry"
          label={t('apply_form_job_industry')}
          defaultValue={myInfoData.jobIndustry}
          dictType="JOB_INDUSTRY"
        />
        <FormSelect
          control={control}
          name="profession"
          label={t('apply_form_job_title')}
          defaultValue={myInfoData.profession}
          dictType="PROFESSION"
        />
        <FormSelect
          control={control}
          name="jobSeniorityList"
          label={t('apply_form_job_seniority')}
          defaultValue={myInfoData.jobSeniorityList}
          dictType="JOB_SENIORITY_LIST"
          isArrayValue
        />
        <FundsFields control={control} saved={myInfoData} />
        {myInfoData.isAlien === '0' && (
          <VStack>
            <ListItem label={t('apply_guide_occupation')} value={myInfoData.occupation} />
            <WorkPassRows myInfoData={myInfoData} />
          </VStack>
        )}
        {hasContributions(myInfoData) && (
          <>
            <Divider />
            <Text variant="heading-xxs">{t('apply_form_cpf_contribution')}</Text>
            <ContributionsTable myInfoData={myInfoData} />
          </>
        )}
      </FormCardBody>
    </FormCard>
  );
}
