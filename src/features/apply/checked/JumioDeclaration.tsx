/*
 * Fills the shared declaration step with what is particular to the Jumio flow: the steps its cards
 * lead back to, the contact rows, the file groups and the identity numbers for the submission.
 * Those rows come from the application record in queryInfo, while the passport card reads the
 * result of the check from the store. The passport card and the verification status go in as
 * children, which the shared step places before the consents.
 */
import { useAppSelector } from '@/engine/store/useAppSelector';
import { ReviewCard } from '@/features/application-documents/offers/ReviewCard';
import { useLocalization, useRefreshData } from '@/hooks';
import { familyKey } from '@/i18n/familyKey';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import { writeDate } from '@/i18n/writeDate';
import { buildSettings } from '@/platform/buildSettings';
import { DeclarationStep } from '../declaration/DeclarationStep';
import { filesOf, textOf } from '../declaration/reviewRows';
import { jumioFlow } from '../flow/applicationFlows';
import type { StepProps } from '../flow/applicationSteps';

/**
 * The two identity numbers in submitFields fall back separately, and || makes an empty string fall
 * back just like a missing one.
 */
export function JumioDeclaration(props: StepProps) {
  const { t } = useLocalization();
  // For a lite product (isHundred) the conditions on income proof, student ID and parent consent
  // are all false, whatever isStudent and isChild say. The identity document depends on isSingapo
  // alone.
  const { info, isSingapo, isHundred, isStudent, isChild } = props.queryInfo;
  // May be empty, in which case the row below keeps its label and shows a blank value.
  const status = familyKey('idVerificationStsDes', textOf(info.passportVerificationStatus));
  return (
    <DeclarationStep
      {...props}
      flow={jumioFlow}
      steps={{
        person: 'JumioPersonInfo',
        address: 'JumioAddressInfo',
        other: 'JumioOtherInfo',
        upload: 'JumioUpload',
        card: 'JumioCardPersonal',
      }}
      particulars={[
        { label: t('apply_upgrade_home_country_num'), value: textOf(info.homeCountryIdNumber) },
        { label: t('apply_form_email'), value: textOf(info.email) },
        { label: t('apply_manual_mobile_phone'), value: textOf(info.mobile) },
      ]}
      files={[
        filesOf(info, 'identityFiles', 'apply_manual_upload_your_id_document', isSingapo),
        filesOf(info, 'incomeProofFiles', 'apply_manual_upload_proof', !isHundred),
        filesOf(info, 'studentIdFiles', 'apply_manual_upload_student_id', !isHundred && isStudent),
        filesOf(info, 'parentConsentFiles', 'apply_manual_upload_parent', !isHundred && isChild),
      ]}
      submitFields={({ jumioInfoData }) => ({
        jumioAccountId: jumioInfoData?.accountId || buildSettings.identityFallbackAccountId,
        jumioWorkflowExecutionId:
          jumioInfoData?.workflowExecutionId || buildSettings.identityFallbackWorkflowId,
      })}
    >
      <PassportCard />
      <ReviewCard
        title={t('routeName_ID_Verification')}
        rows={[{ label: t('idVerificationStatus'), value: status ? t(status) : '' }]}
      />
    </DeclarationStep>
  );
}

/** What the vendor read in the passport. It can't be changed. */
function PassportCard() {
  const { t } = useLocalization();
  const language = useMessageLanguage();
  const { getDictValue } = useRefreshData();
  const passport = useAppSelector(({ cardApply }) => cardApply.jumioInfoData?.idResult);
  // Has to stay below the hooks: they must run in the same order whether or not there is a result.
  if (!passport) return null;

  // The length picks the table: "SGP" is looked up among the ISO3 codes, "SG" among the ISO2
  // codes. A missing nationality goes to ISO2 as well.
  const countries = passport.nationality?.length === 3 ? 'COUNTRY_CODE_ISO3' : 'COUNTRY_CODE_ISO2';
  const dateOf = (date: string | undefined) => writeDate(date, 'DD MMM YYYY', language);
  return (
    <ReviewCard
      title={t('apply_jumio_passport')}
      rows={[
        {
          label: t('apply_form_name'),
          value: [passport.firstName, passport.lastName].filter(Boolean).join(' '),
        },
        { label: t('apply_form_gender'), value: getDictValue('GENDER', passport.gender) },
        { label: t('apply_form_date_of_birth'), value: dateOf(passport.dateOfBirth) },
        {
          label: t('apply_form_nationality'),
          value: getDictValue(countries, passport.nationality),
        },
        { label: t('apply_form_passport_num'), value: passport.documentNumber },
        { label: t('apply_form_passport_expiry_date'), value: dateOf(passport.expiryDate) },
      ]}
    />
  );
}
