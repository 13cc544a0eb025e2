/*
 * Lists the applicant's particulars as rows of label and value, both for the first step and for
 * the declaration. Coded values such as gender or nationality are turned into labels through the
 * dictionary, while name, identity number and race appear as stored. With `firstPage` the passport
 * and mobile rows are dropped, because `BasicInfo` has inputs for them.
 */
import { useLocalization, useRefreshData } from '@/hooks';
import { ListItem } from '@/kit';
import { TextTime } from '@/kit/display/TextTime';
import { countryLabel } from '../../personal/nationalities';
import type { MyInfoRecord } from '../myInfoValues';

type ReadOnlyListProps = {
  myInfoData: MyInfoRecord;
  /** Leaves out what stands among the inputs of the first step. */
  firstPage?: boolean;
};

/** Who the applicant is, as the national register has it. */
export function ReadOnlyList({ myInfoData, firstPage = false }: ReadOnlyListProps) {
  const { t } = useLocalization();
  const { getDictValue } = useRefreshData();
  const { aliasName, birthDate, passport, passportExpiryDate, residentialStatus } = myInfoData;
  // Binds the dictionary lookup, so nationality and country of birth get their labels in the same
  // way. A missing code is passed on as undefined.
  const countryOf = (code: string | undefined) => countryLabel(code, getDictValue);

  // Alias, residential status and the two passport rows disappear when they are empty; the others
  // keep their place even without a value. The passport's expiry date is printed as stored, unlike
  // the birth date, which goes through `TextTime`.
  return (
    <>
      <ListItem label={t('apply_form_name')} value={myInfoData.custName} />
      {aliasName ? <ListItem label={t('apply_form_alias_name')} value={aliasName} /> : null}
      <ListItem label={t('apply_form_gender')} value={getDictValue('GENDER', myInfoData.gender)} />
      <ListItem
        label={t('apply_form_date_of_birth')}
        value={<TextTime value={birthDate} variant="subtitle-sm" />}
      />
      <ListItem label={t('apply_form_nationality')} value={countryOf(myInfoData.nationality)} />
      <ListItem label={t('apply_form_NRIC_FIN')} value={myInfoData.icNumber} />
      <ListItem label={t('apply_form_your_country')} value={countryOf(myInfoData.countryOfBirth)} />
      <ListItem
        label={t('apply_form_maritial_status')}
        value={getDictValue('MARITAL_STATUS', myInfoData.maritalStatus)}
      />
      <ListItem label={t('apply_form_race')} value={myInfoData.race} />
      {residentialStatus ? (
        <ListItem
          label={t('apply_form_residential_status')}
          value={getDictValue('RESIDENTIAL_STATUS_MYINFO', residentialStatus)}
        />
      ) : null}
      {!firstPage && (
        <>
          {passport ? <ListItem label={t('apply_form_passport_num')} value={passport} /> : null}
          {passportExpiryDate ? (
            <ListItem label={t('apply_form_passport_expiry_date')} value={passportExpiryDate} />
          ) : null}
          <ListItem label={t('apply_form_mobile_phone')} value={myInfoData.mobile} />
        </>
      )}
    </>
  );
}
