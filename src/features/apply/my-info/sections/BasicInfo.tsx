/*
 * Draws the card of the first step: particulars to read on top, then inputs for passport, mobile
 * and email. Two records work together here: `myInfoData` fills the inputs, while `orgMyInfoData`
 * decides whether passport and mobile are locked. A passport number found only in `myInfoData`
 * therefore comes back editable. The passport inputs are left out for `isAlien` '1' alone, so they
 * also appear when the flag is missing.
 */
import { StyleSheet, View } from 'react-native';
import { useUserInfo } from '@/engine/user/useUserInfo';
import { FormDatePicker, FormInput, FormPhoneSearchInput } from '@/forms/form';
import { useLocalization } from '@/hooks';
import { FormCard, FormCardBody, FormCardHeader } from '@/kit';
import { useIsMobileFixed } from '../../personal/useIsMobileFixed';
import type { MyInfoRecord, SectionProps } from '../myInfoValues';
import { ReadOnlyList } from './ReadOnlyList';

type BasicInfoProps = SectionProps & {
  /** What the register gave can't be changed. */
  orgMyInfoData: MyInfoRecord | undefined;
};

/** Shows who the applicant is, and asks for what the register doesn't know. */
export function BasicInfo({ myInfoData, orgMyInfoData, control }: BasicInfoProps) {
  const { t } = useLocalization();
  const isMobileFixed = useIsMobileFixed();
  // May be undefined, as there may be no user. It serves only as the fallback of a fixed mobile
  // input. A saved `mobile` wins over it, and because the fallback hangs on `||`, an empty text in
  // the record counts as no number.
  const ownMobile = useUserInfo()?.phoneNumberDecode;
  const { passport, passportExpiryDate, mobile, email } = myInfoData;
  return (
    <FormCard>
      <FormCardHeader>{t('apply_form_personal_info')}</FormCardHeader>
      <FormCardBody>
        <View style={styles.particulars}>
          <ReadOnlyList myInfoData={myInfoData} firstPage />
        </View>
        {myInfoData.isAlien !== '1' && (
          <>
            <FormInput
              control={control}
              name="passport"
              label={t('apply_form_passport_num')}
              defaultValue={passport}
              maxLength={25}
              isReadOnly={Boolean(orgMyInfoData?.passport)}
            />
            <FormDatePicker
              control={control}
              name="passportExpiryDate"
              label={t('apply_form_passport_expiry_date')}
              defaultValue={passportExpiryDate}
              isReadOnly={Boolean(orgMyInfoData?.passport)}
            />
          </>
        )}
        <FormPhoneSearchInput
          control={control}
          name="mobile"
          label={t('apply_form_mobile_phone')}
          // Where it can't be typed, it can't be missing either.
          defaultValue={mobile || (isMobileFixed ? ownMobile : undefined)}
          isReadOnly={isMobileFixed || Boolean(orgMyInfoData?.mobile)}
        />
        <FormInput
          control={control}
          name="email"
          label={t('apply_form_email')}
          defaultValue={email}
          maxLength={40}
          keyboardType="email-address"
          autoCapitalize="characters"
        />
      </FormCardBody>
    </FormCard>
  );
}

/**
 * The negative margin pulls the list 12 closer to its neighbours above and below.
 */
const styles = StyleSheet.create({ particulars: { marginVertical: -12 } });
