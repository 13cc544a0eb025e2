/*
 * Sums up the application by hand before it is handed in. The particulars come from useParticulars
 * as rows of label and value, the files from filesOf with a condition for most groups, and
 * DeclarationStep puts both on the screen. Which rows and files appear depends on the residential
 * status and on flags of the queried record.
 */
import type { ReviewRow } from '@/features/application-documents/offers/ReviewCard';
import { useLocalization, useRefreshData } from '@/hooks';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import { writeDate } from '@/i18n/writeDate';
import { DeclarationStep } from '../declaration/DeclarationStep';
import { filesOf, textOf } from '../declaration/reviewRows';
import { manualFlow } from '../flow/applicationFlows';
import type { QueryInfo, StepProps } from '../flow/applicationSteps';
import { countryLabel } from '../personal/nationalities';

/**
 * The names given as steps have to match those in componentData, since they tell the summary which
 * step each part belongs to.
 */
export function ManualDeclaration(props: StepProps) {
  const { info, isSingapo, isHundred, isStudent, isChild } = props.queryInfo;
  return (
    <DeclarationStep
      {...props}
      flow={manualFlow}
      steps={{
        person: 'ManualPersonInfo',
        address: 'ManualAddressInfo',
        other: 'ManualOtherInfo',
        upload: 'ManualUpload',
        card: 'ManualCardPersonal',
      }}
      particulars={useParticulars(props.queryInfo)}
      files={[
        filesOf(info, 'identityFiles', 'apply_manual_upload_your_id_document', isSingapo),
        filesOf(info, 'incomeProofFiles', 'apply_manual_upload_proof', !isHundred),
        filesOf(info, 'studentIdFiles', 'apply_manual_upload_student_id', !isHundred && isStudent),
        filesOf(info, 'parentConsentFiles', 'apply_manual_upload_parent', !isHundred && isChild),
        filesOf(info, 'passportFiles', 'apply_guide_passport', !isSingapo),
        filesOf(info, 'otherDetailsFiles', 'apply_manual_upload_other'),
      ]}
    />
  );
}

/**
 * Codes such as the gender are turned into words through the dictionary, dates are written in the
 * language of the messages, and the rest is shown as it was recorded.
 */
function useParticulars({ info, isHundred }: QueryInfo): ReviewRow[] {
  const { t } = useLocalization();
  const language = useMessageLanguage();
  const { getDictValue } = useRefreshData();
  const labelOf = (table: string, name: string) => getDictValue(table, textOf(info[name]));
  const dateOf = (name: string) => writeDate(textOf(info[name]), 'DD MMM YYYY', language);
  const status = info.residentialStatus;

  // The status decides on the identity rows as it does in the form. "C" gives the NRIC or FIN
  // alone, "P" adds the nationality, and "A" has the nationality, both passport rows and both home
  // country rows but no NRIC or FIN. A row that doesn't apply stands as false, which keeps the
  // order readable in one list.
  const rows: (ReviewRow | false)[] = [
    { label: t('apply_form_name'), value: textOf(info.custName) },
    { label: t('apply_form_gender'), value: labelOf('GENDER', 'gender') },
    { label: t('apply_form_date_of_birth'), value: dateOf('birthDate') },
    !isHundred && {
      label: t('apply_form_maritial_status'),
      value: labelOf('MARITAL_STATUS', 'maritalStatus'),
    },
    {
      label: t('apply_upgrade_residence_status'),
      value: labelOf('RESIDENTIAL_STATUS_V2', 'residentialStatus'),
    },
    status !== 'A' && { label: t('apply_form_NRIC_FIN'), value: textOf(info.icNumber) },
    status !== 'C' && {
      label: t('apply_form_nationality'),
      value: countryLabel(textOf(info.nationality), getDictValue),
    },
    status === 'A' && { label: t('apply_form_passport_num'), value: textOf(info.passport) },
    status === 'A' && {
      label: t('apply_form_passport_expiry_date'),
      value: dateOf('passportExpiryDate'),
    },
    status === 'A' && {
      label: t('apply_upgrade_home_country_type'),
      value: labelOf('HOME_COUNTRY_ID_TYPE', 'homeCountryIdType'),
    },
    status === 'A' && {
      label: t('apply_upgrade_home_country_num'),
      value: textOf(info.homeCountryIdNumber),
    },
    { label: t('apply_form_email'), value: textOf(info.email) },
    { label: t('apply_manual_mobile_phone'), value: textOf(info.mobile) },
  ];
  // Takes out the rows that don't apply, so that the result holds nothing but real rows.
  return rows.filter((row) => row !== false);
}
