/*
 * Shows the applicant what has been entered so far, one step per card, with a way back to edit it.
 * `DeclarationFormSection` picks a review by `type` and passes all its props on. The address,
 * occupation and card reviews read the application record, while the documents come from
 * `filesList`. Each review turns stored codes, amounts and dates into readable text and leaves the
 * layout to `ReviewCard`. Nothing here changes the application; `onEdit` is the one way out.
 */
import { StyleSheet } from 'react-native';
import { amountInCents } from '@/engine/http/wireAmounts';
import type { ApplicationRecord } from '@/engine/store/records/applicationRecords';
import { useLocalization, useRefreshData } from '@/hooks';
import type { MessageKey } from '@/i18n/locales';
import { useMessageLanguage } from '@/i18n/useMessageLanguage';
import { writeDate } from '@/i18n/writeDate';
import { Text, VStack } from '@/kit';
import { KnownAmount } from '@/kit/display/KnownAmount';
import { addressText, readAddress } from '../address/applicationAddress';
import { readOccupation } from '../occupation/occupationRecord';
import { ReviewCard, type ReviewRow } from './ReviewCard';

/** What a card reviews. */
export const DeclarationFormType = {
  Address: 0,
  Other: 1,
  Upload: 2,
  Personal: 3,
} as const;

/** The documents of one kind. */
export type DeclarationFiles = {
  /**
   * Undefined or empty draws neither the kind's title nor a name.
   */
  value: readonly { attachedName?: string }[] | undefined;
  /** The kind's title. */
  lable: MessageKey;
  /**
   * Decides whether the kind counts at all. If no kind has it set, the whole documents card is
   * left out.
   */
  show: boolean;
};

export type DeclarationFormSectionProps = {
  /**
   * One of the numbers 0 to 3, derived from the object above, so a new kind of card widens this
   * type by itself. It needs a case in the `switch` below as well.
   */
  type: (typeof DeclarationFormType)[keyof typeof DeclarationFormType];
  /** The application as the server holds it. */
  info: ApplicationRecord | undefined;
  /** Of the documents alone. */
  filesList?: readonly DeclarationFiles[];
  /** The applicant is a citizen or permanent resident. */
  isSingapo?: boolean;
  /** The application is for a lite card. */
  isHundred?: boolean;
  onEdit: () => void;
};

/** Shows again what one step of an application has gathered. */
export function DeclarationFormSection(props: DeclarationFormSectionProps) {
  switch (props.type) {
    case DeclarationFormType.Address:
      return <AddressReview {...props} />;
    case DeclarationFormType.Other:
      return <OccupationReview {...props} />;
    case DeclarationFormType.Upload:
      return <DocumentsReview {...props} />;
    case DeclarationFormType.Personal:
      return <CardReview {...props} />;
  }
}

/**
 * Both addresses go through the same two steps: `readAddress` reads the stored form, then
 * `addressText` writes it as text. A missing record is passed on as undefined.
 */
function AddressReview({ info, onEdit }: DeclarationFormSectionProps) {
  const { t } = useLocalization();
  return (
    <ReviewCard
      title={t('apply_upgrade_address_info')}
      onEdit={onEdit}
      rows={[
        {
          label: t('apply_form_residential_addr'),
          value: addressText(readAddress(info?.residentAddress)),
        },
        {
          label: t('apply_form_mailing_addr'),
          value: addressText(readAddress(info?.billingAddress)),
        },
      ]}
    />
  );
}

/**
 * Lists the answers on work and money. Both flags default to false, so a caller that gives neither
 * gets the row on the employment pass.
 */
function OccupationReview({
  info,
  isSingapo = false,
  isHundred = false,
  onEdit,
}: DeclarationFormSectionProps) {
  const { t } = useLocalization();
  const language = useMessageLanguage();
  const { getDictValue } = useRefreshData();
  // The defaults stand in for fields that are undefined. The empty lists matter most, since `[0]`
  // and `map` below would throw on undefined.
  const {
    selfEmployment,
    companyName,
    jobIndustry,
    profession,
    jobSeniorityList = [],
    serviceYears = '',
    serviceMonths = '',
    incomeYear = 0,
    purposeOfAccountList = [],
    sourceOfFundsList = [],
    sourceOfFundsCountryList = [],
    sourceOfWealthList = [],
    empPassExpiryDate,
  } = readOccupation(info);
  // Writes the labels of several codes in a row, in the order in which they were saved: two codes
  // give "first, second" and an empty list gives an empty text.
  const labelsOf = (table: string, codes: string[]) =>
    codes.map((code) => getDictValue(table, code)).join(', ');

  // A condition that fails leaves `false` in place of its row. The employer appears for "N" alone,
  // so it is also missing while the question is unanswered. The pass expiry needs both flags to be
  // false. Seniority, account purpose and country of funds are lists that hold a single choice,
  // hence `[0]`; sources of funds and of wealth may hold several and show them all.
  const rows: (ReviewRow | false)[] = [
    { label: t('apply_form_i_am_self_employed'), value: selfEmployment },
    selfEmployment === 'N' && { label: t('apply_form_employer'), value: companyName },
    { label: t('apply_form_job_industry'), value: getDictValue('JOB_INDUSTRY', jobIndustry) },
    { label: t('apply_form_occupation'), value: getDictValue('PROFESSION', profession) },
    {
      label: t('apply_form_job_seniority'),
      value: getDictValue('JOB_SENIORITY_LIST', jobSeniorityList[0]),
    },
    {
      label: t('apply_form_length_of_employment_b'),
      value: `${serviceYears} ${t('apply_form_years')} ${serviceMonths} ${t('apply_form_months')}`,
    },
    { label: t('apply_form_gross_annual_income'), value: <Money value={incomeYear} /> },
    {
      label: t('apply_form_account_purpose'),
      value: getDictValue('PURPOSE_OF_ACCOUNT_LIST', purposeOfAccountList[0]),
    },
    {
      label: t('apply_form_fund_source', { suffix: '' }).trim(),
      value: labelsOf('SOURCE_OF_FUNDS_LIST', sourceOfFundsList),
    },
    {
      label: t('apply_form_fund_source_country'),
      value: getDictValue('SOURCE_OF_FUNDS_COUNTRY_LIST', sourceOfFundsCountryList[0]),
    },
    {
      label: t('apply_form_wealth_source', { suffix: '' }).trim(),
      value: labelsOf('SOURCE_OF_WEALTH_LIST', sourceOfWealthList),
    },
    !isSingapo &&
      !isHundred && {
        label: t('apply_form_employment_pass_expiry'),
        value: writeDate(empPassExpiryDate, 'DD MMM YYYY', language),
      },
  ];
  // `ReviewCard` takes rows without gaps, so the `false` entries are dropped here.
  return (
    <ReviewCard
      title={t('apply_upgrade_other_info')}
      onEdit={onEdit}
      rows={rows.filter((row) => row !== false)}
    />
  );
}

/**
 * Groups the names of the files under the title of their kind.
 */
function DocumentsReview({ filesList = [], onEdit }: DeclarationFormSectionProps) {
  const { t } = useLocalization();
  const shown = filesList.filter(({ show }) => show);
  // The card disappears when no kind is to be shown. A kind that is shown but has no files keeps
  // the card and its edit link, so the applicant can still go back and add some.
  if (shown.length === 0) return null;

  return (
    <ReviewCard title={t('apply_form_upload_docs')} onEdit={onEdit}>
      <VStack style={styles.documents}>
        {shown.map(({ lable, value }) =>
          value?.length ? (
            <VStack key={lable} style={styles.kind}>
              <Text variant="body-md" color="text-sec">
                {t(lable)}
              </Text>
              {value.map(({ attachedName }, index) => (
                // biome-ignore lint/suspicious/noArrayIndexKey: two files may have one name
                <Text key={index} variant="body-md" color="text-link">
                  {attachedName}
                </Text>
              ))}
            </VStack>
          ) : null,
        )}
      </VStack>
    </ReviewCard>
  );
}

function CardReview({ info, onEdit }: DeclarationFormSectionProps) {
  const { t } = useLocalization();
  const limit = amountInCents(info?.preCreditLimit);
  // The amount is shown if the applicant declined to have the limit determined and named one. With
  // "N" and a limit of 0 or none, or with any other flag, the text says that the limit is left to
  // be determined.
  const isOwnLimit = info?.determineLimitFlag === 'N' && Boolean(limit);
  return (
    <ReviewCard
      title={t('apply_form_card_personalization')}
      onEdit={onEdit}
      rows={[
        {
          label: t('apply_form_credit_lit_preference'),
          value: isOwnLimit ? <Money value={limit} /> : t('apply_form_let_velk_determine'),
        },
        { label: t('apply_form_name_on_card'), value: String(info?.preNameOnCard ?? '') },
      ]}
    />
  );
}

/**
 * Gives the income and the credit limit one look and one currency.
 */
const Money = ({ value }: { value: number | undefined }) => (
  <KnownAmount value={value} currency="SGD" variant="subtitle-sm" fontWeight="500" />
);

const styles = StyleSheet.create({
  documents: { gap: 16, paddingVertical: 8 },
  kind: { gap: 4 },
});
