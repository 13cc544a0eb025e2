/*
 * Builds the closing summary of the application and takes the consents beneath it. What the cards
 * tell of the applicant comes from the record in `myInfoData`, not from the form's inputs, so they
 * show what is saved; the passport files come in as a prop of their own. The form's `control`
 * serves only the consents and the watched tax answer. Two hooks prepare the rows of the residence
 * and employment cards, and `editStep` leads from a card back to the step that fills it.
 */
import { useWatch } from 'react-hook-form';
import { StyleSheet } from 'react-native';
import { useAppSelector } from '@/engine/store/useAppSelector';
import type { AttachedFile } from '@/features/application-documents/offers/attachedFiles';
import { DeclarationConsentSection } from '@/features/application-documents/offers/DeclarationConsentSection';
import {
  DeclarationFormSection,
  DeclarationFormType,
} from '@/features/application-documents/offers/DeclarationFormSection';
import { ReviewCard, type ReviewRow } from '@/features/application-documents/offers/ReviewCard';
import { useLocalization, useRefreshData } from '@/hooks';
import type { MessageKey } from '@/i18n/locales';
import { ListItem, Text, VStack } from '@/kit';
import { TextAmount } from '@/kit/display/TextAmount';
import type { useConsents } from '../../declaration/useConsents';
import { isLiteApplication } from '../../flow/mainProduct';
import type { MyInfoRecord, SectionProps } from '../myInfoValues';
import { addressLine } from './addressLine';
import { AssessedIncomeTable, ContributionsTable, hasContributions } from './historyTables';
import { ownershipText } from './ownershipText';
import { ReadOnlyList } from './ReadOnlyList';
import { WorkPassRows } from './WorkPassRows';

/**
 * Without `userPassportFiles` the component takes an empty list, which turns off the passport
 * entry through its `show` condition.
 */
type DeclarationProps = SectionProps & {
  /** What this visit has saved; what an earlier one did isn't shown. */
  userPassportFiles: AttachedFile[] | undefined;
  /**
   * Typed by what the hook returns, because the whole object is spread onto the consent section. A
   * change to the hook's result has to suit that section's props.
   */
  consents: ReturnType<typeof useConsents>;
  /**
   * Gets the step as text: '1' for particulars, '2' for both address cards, '3' for employment,
   * '4' for the passport files, '5' for limit and name. Reordering the steps means changing these
   * values too.
   */
  editStep: (name: string) => void;
};

/** Shows the whole application once more, and takes the consents. */
export function Declaration({
  myInfoData,
  control,
  userPassportFiles = [],
  consents,
  editStep,
}: DeclarationProps) {
  const { t } = useLocalization();
  const isLite = useAppSelector(({ cardApply }) => isLiteApplication(cardApply.appliedRovuv));
  // Subscribes to the answer, so a change renders the consents again. The `watch` prop below hands
  // back this one value, whatever name it is asked for.
  const usaTaxResident = useWatch({ control, name: 'usaTaxResident' });

  const { residentAddress, billingAddress } = myInfoData;
  // The block decides whether there is a mailing address to show. One that is absent, or has a
  // country but no block, gives way to the home address.
  const mailingAddress = billingAddress?.block ? billingAddress : residentAddress;
  // The check for truth relies on the type: the number 0 is falsy and hides the card, while the
  // text '0' is truthy and shows it with 'status_submitted'. Turning the value into a number or a
  // text beforehand would lose that difference.
  const verification = myInfoData.passportVerificationStatus;
  // A code outside the table leaves this undefined. The card is still drawn then, only without a
  // value: '2' gives 'status_approved', '9' gives none.
  const status = verification ? verificationStatuses[verification] : undefined;
  // `useResidenceRows` and `useEmploymentRows` are hooks called inside the JSX, so their cards
  // must stay unconditional; a condition around one would change the order of hooks between
  // renders. The limit row shows an amount only for `determineLimitFlag` 'N', and any other value,
  // undefined included, gives the text instead.
  return (
    <VStack style={styles.cards}>
      <ReviewCard title={t('apply_form_declaration_particulars')} onEdit={() => editStep('1')}>
        <ReadOnlyList myInfoData={myInfoData} />
        <ListItem label={t('apply_form_email')} value={myInfoData.email} />
      </ReviewCard>
      <ReviewCard
        title={t('apply_form_residence_details')}
        onEdit={() => editStep('2')}
        rows={useResidenceRows(myInfoData)}
      />
      <ReviewCard
        title={t('apply_form_mailing_addr')}
        onEdit={() => editStep('2')}
        rows={[{ label: t('common_address').trim(), value: addressLine(mailingAddress) }]}
      />
      <ReviewCard title={t('apply_form_assessable_income')}>
        <AssessedIncomeTable myInfoData={myInfoData} />
      </ReviewCard>
      <ReviewCard
        title={t('apply_form_employment_details')}
        onEdit={() => editStep('3')}
        rows={useEmploymentRows(myInfoData)}
      >
        {myInfoData.isAlien === '0' && <WorkPassRows myInfoData={myInfoData} />}
      </ReviewCard>
      {hasContributions(myInfoData) && (
        <ReviewCard title={t('apply_form_cpf_contribution')}>
          <ContributionsTable myInfoData={myInfoData} />
        </ReviewCard>
      )}
      <DeclarationFormSection
        type={DeclarationFormType.Upload}
        info={undefined}
        filesList={[
          {
            value: userPassportFiles,
            lable: 'apply_guide_passport',
            show: userPassportFiles.length > 0,
          },
        ]}
        onEdit={() => editStep('4')}
      />
      <ReviewCard
        title={t('apply_form_card_personalization')}
        onEdit={() => editStep('5')}
        rows={[
          {
            label: t('apply_form_credit_lit_preference'),
            value:
              myInfoData.determineLimitFlag === 'N' ? (
                <TextAmount
                  value={myInfoData.preCreditLimit}
                  currency="SGD"
                  variant="subtitle-sm"
                  fontWeight="500"
                />
              ) : (
                t('apply_form_let_velk_determine')
              ),
          },
          { label: t('apply_form_name_on_card'), value: myInfoData.preNameOnCard },
        ]}
      />
      {verification ? (
        <ReviewCard
          rows={[{ label: t('routeName_ID_Verification'), value: status && t(status) }]}
        />
      ) : null}
      <ConsumerAdvisory />
      <DeclarationConsentSection
        control={control}
        watch={() => usaTaxResident}
        isHundred={isLite}
        isFromRegister
        {...consents}
      />
    </VStack>
  );
}

function useResidenceRows(myInfoData: MyInfoRecord): ReviewRow[] {
  const { t } = useLocalization();
  const { residentAddress } = myInfoData;
  // Has to stay below the hook call, which must run on every render. Without a home address the
  // ownership row goes too, and the card has no rows.
  if (!residentAddress) return [];
  const { homePhone } = residentAddress;
  return [
    { label: t('apply_form_proOwnStatus'), value: ownershipText(myInfoData) },
    ...(homePhone ? [{ label: t('apply_form_home_phone'), value: homePhone }] : []),
    { label: t('common_address').trim(), value: addressLine(residentAddress) },
  ];
}

/**
 * Turns the stored keys into labels by way of the dictionary, except for the self-employment
 * answer and the employer's name, which are shown as stored. The employer appears only for an
 * explicit 'N', so a missing answer leaves it out.
 */
function useEmploymentRows(myInfoData: MyInfoRecord): ReviewRow[] {
  const { t } = useLocalization();
  const { getDictValue } = useRefreshData();
  const { selfEmployment, companyName, profession } = myInfoData;
  // Shows every chosen key: two keys give "first label, second label", and an empty list gives an
  // empty text.
  const labelsOf = (table: string, keys: string[]) =>
    keys.map((key) => getDictValue(table, key)).join(', ');
  // Shows only the first key, even if the list holds more. For an empty list `key` is undefined
  // and goes to the lookup like that; the list itself must exist, as destructuring undefined would
  // throw.
  const firstOf = (table: string, [key]: string[]) => getDictValue(table, key);

  return [
    { label: t('apply_form_self_employed'), value: selfEmployment },
    ...(selfEmployment === 'N'
      ? [{ label: t('apply_form_employer_name'), value: companyName }]
      : []),
    { label: t('apply_form_job_title'), value: getDictValue('PROFESSION', profession) },
    {
      label: t('apply_form_job_seniority'),
      value: firstOf('JOB_SENIORITY_LIST', myInfoData.jobSeniorityList),
    },
    {
      label: t('apply_form_account_purpose'),
      value: firstOf('PURPOSE_OF_ACCOUNT_LIST', myInfoData.purposeOfAccountList),
    },
    {
      label: t('apply_form_fund_source', { suffix: '' }).trim(),
      value: labelsOf('SOURCE_OF_FUNDS_LIST', myInfoData.sourceOfFundsList),
    },
    {
      label: t('apply_form_fund_source_country'),
      value: firstOf('SOURCE_OF_FUNDS_COUNTRY_LIST', myInfoData.sourceOfFundsCountryList),
    },
    {
      label: t('apply_form_wealth_source', { suffix: '' }).trim(),
      value: labelsOf('SOURCE_OF_WEALTH_LIST', myInfoData.sourceOfWealthList),
    },
  ];
}

/** Who gives applicants a free report of their credit, as the law has lenders tell them. */
function ConsumerAdvisory() {
  // The line breaks are texts within one `Text`, so the web addresses run on as parts of the same
  // paragraph.
  const { t } = useLocalization();
  return (
    <ReviewCard title={t('apply_form_consumer_advisory')}>
      <VStack style={styles.advisory}>
        <Text variant="body-md">{t('apply_form_explain')}</Text>
        <Text variant="body-md">
          {t('apply_form_credit_bureau')}
          {'\n'}
          <WebAddress>www.creditbureau.com.sg</WebAddress>
          {'\n'}
          {`${t('apply_form_or')} ${t('apply_form_dp_credit_bureau')}`}
          {'\n'}
          <WebAddress>www.dpcreditbureau.com.sg</WebAddress>
        </Text>
      </VStack>
    </ReviewCard>
  );
}

const WebAddress = ({ children }: { children: string }) => (
  <Text variant="body-md" color="text-link" textDecorationLine="underline">
    {children}
  </Text>
);

/**
 * Number keys of an object are texts at run time, so '3' and 3 both find
 * 'status_supporting_documents'. The number 0 is never looked up, since the caller takes it for no
 * check.
 */
const verificationStatuses: Readonly<Record<string, MessageKey>> = {
  0: 'status_submitted',
  1: 'status_processing',
  2: 'status_approved',
  3: 'status_supporting_documents',
  4: 'status_rejected',
  5: 'status_cancel',
};

const styles = StyleSheet.create({ cards: { gap: 16 }, advisory: { gap: 12 } });
