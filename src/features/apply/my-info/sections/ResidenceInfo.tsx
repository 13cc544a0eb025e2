/*
 * Draws a card for the home address and one for the mailing address, and hands its parent two
 * checks through `ref`. The `sameResidentialFlag` radio steers the mailing part: 'N' brings up the
 * billing fields and makes both checks take them into account. The result of the postal code
 * search is shared state, given to the billing fields as `postal` and read by `checkgetaddress`. A
 * check that fails tells the applicant why in a toast.
 */
import { type Ref, useImperativeHandle } from 'react';
import type { UseFormReturn } from 'react-hook-form';
import { type KeyboardTypeOptions, StyleSheet } from 'react-native';
import {
  missingFloorOrUnit,
  missingLookup,
} from '@/features/application-documents/offers/addressChecks';
import { PostalAddressFields } from '@/features/application-documents/offers/PostalAddressFields';
import { usePostalLookup } from '@/features/application-documents/offers/usePostalLookup';
import { FormInput, FormPhoneSearchInput, FormRadio, FormSelect } from '@/forms/form';
import { useLocalization } from '@/hooks';
import type { MessageKey } from '@/i18n/locales';
import { FormCard, FormCardBody, FormCardHeader, useToast, VStack } from '@/kit';
import type { MyInfoRecord, MyInfoValues, ResidenceChecks } from '../myInfoValues';
import { ownershipText } from './ownershipText';

type ResidenceInfoProps = {
  myInfoData: MyInfoRecord;
  /** What the register gave can't be changed. */
  orgMyInfoData: MyInfoRecord | undefined;
  /**
   * `setValue` isn't called in this component, but has to be here because the whole `form` goes on
   * to `usePostalLookup`.
   */
  form: Pick<
    UseFormReturn<MyInfoValues>,
    'control' | 'getValues' | 'setFocus' | 'setValue' | 'watch'
  >;
  /**
   * The checks are reached this way because the search result they need lives in this component.
   */
  ref: Ref<ResidenceChecks>;
};

/** The country of an address that the register has as lines only. No card can be mailed there. */
const UNFORMATTED = 'SGUNFORMATTED';

/** Asks where the applicant lives, and where the card is to be mailed. */
export function ResidenceInfo({ myInfoData, orgMyInfoData, form, ref }: ResidenceInfoProps) {
  const { t } = useLocalization();
  const toast = useToast();
  const { control, getValues, setFocus, watch } = form;
  // The empty default lets `postal` and `country` be read below when the record has no billing
  // address. `residentAddress` has no default, so it is read with `?.`.
  const { residentAddress, billingAddress = {}, sameResidentialFlag } = myInfoData;
  const postal = usePostalLookup('billingAddress', form, billingAddress.postal);
  // Watched, so that choosing another option renders the section again. Anything but 'N',
  // undefined included, counts as mailed home.
  const isMailedElsewhere = watch('sameResidentialFlag') === 'N';

  // There is no dependency list, so the handle is renewed with each render and the checks see the
  // current choice and search result. An empty list would leave them with those of the first
  // render.
  useImperativeHandle(ref, () => ({
    checkgetaddress: () => {
      // Passes when the card is mailed home or the address was found. A search that hasn't run
      // leaves `lookup` undefined, which counts as not found, so a code typed without a search
      // stops the step.
      if (!isMailedElsewhere || postal.lookup?.isFound) return false;
      toast.show({ description: t(missingLookup([getValues('billingAddress.postal')])) });
      return true;
    },
    toastfloorandunit: () => {
      // Read from the form at the moment of the call. These names hide the ones from the record
      // above, and hold what is typed but not yet saved.
      const { residentAddress, billingAddress } = getValues();
      // Billing values may still be in the form after a switch from 'N' back to 'Y'. Passing
      // undefined keeps them out of the check.
      const missing = missingFloorOrUnit({
        residentAddress,
        billingAddress: isMailedElsewhere ? billingAddress : undefined,
      });
      if (!missing) return false;
      toast.show({ description: t('apply_form_please_enter') + t(missing.label) });
      // react-hook-form finds the input by its name, so `missing.field` must be the name of a
      // registered field.
      setFocus(missing.field);
      return true;
    },
  }));

  // Each residential part is locked on its own: if the register has a block but no floor, the
  // block is fixed and the floor can be typed. The radio begins with 'N' only if the record has
  // both that flag and a billing country; 'N' without a country begins as 'Y'.
  return (
    <VStack style={styles.cards}>
      <FormCard>
        <FormCardHeader>{t('apply_form_residence_details')}</FormCardHeader>
        <FormCardBody>
          <CountryField control={control} name="residentAddress.country" />
          {residentialParts.map(({ part, label, ...inputProps }) => (
            <FormInput
              key={part}
              {...inputProps}
              control={control}
              name={`residentAddress.${part}`}
              label={t(label)}
              defaultValue={residentAddress?.[part]}
              autoCapitalize="characters"
              isReadOnly={Boolean(orgMyInfoData?.residentAddress?.[part])}
            />
          ))}
          <FormInput
            control={control}
            name="myInfoData.proOwnStatus"
            label={t('apply_form_proOwnStatus')}
            placeholder={t('apply_form_please_choose') + t('apply_form_proOwnStatus')}
            defaultValue={ownershipText(myInfoData)}
            isReadOnly
          />
          <FormPhoneSearchInput
            control={control}
            name="residentAddress.homePhone"
            label={t('apply_form_home_phone_optional')}
            placeholder={t('controled_form_home_phonePlaceholder')}
            defaultValue={residentAddress?.homePhone}
          />
        </FormCardBody>
      </FormCard>
      <FormCard>
        <FormCardHeader>{t('apply_form_mailing_addr')}</FormCardHeader>
        <FormCardBody>
          <FormRadio
            control={control}
            name="sameResidentialFlag"
            defaultValue={billingAddress.country && sameResidentialFlag === 'N' ? 'N' : 'Y'}
            options={[
              {
                value: 'Y',
                label: t('apply_form_singapore_address'),
                isDisabled: residentAddress?.country === UNFORMATTED,
              },
              { value: 'N', label: t('another_mailing_address') },
            ]}
          />
          {isMailedElsewhere && (
            <>
              <CountryField control={control} name="billingAddress.country" />
              <PostalAddressFields
                control={control}
                addressType="billingAddress"
                postal={postal}
                info={billingAddress}
              />
            </>
          )}
        </FormCardBody>
      </FormCard>
    </VStack>
  );
}

type CountryFieldProps = {
  control: ResidenceInfoProps['form']['control'];
  name: 'residentAddress.country' | 'billingAddress.country';
};

/** Whom the register knows lives here, and only here can an address be looked up. */
function CountryField(props: CountryFieldProps) {
  // The default is 'SG' under both names and isn't taken from the record.
  const { t } = useLocalization();
  return (
    <FormSelect
      {...props}
      label={t('apply_form_property_country')}
      defaultValue="SG"
      dictType="COUNTRY_CODE_ISO2"
      isReadOnly
    />
  );
}

/**
 * `part` is both the key read from the records and the end of the field's name: 'floor' becomes
 * `residentAddress.floor`.
 */
type ResidentialPart = {
  part: 'postal' | 'block' | 'street' | 'floor' | 'unit' | 'building';
  label: MessageKey;
  keyboardType?: KeyboardTypeOptions;
  maxLength?: number;
};

const LONGEST_NAME = 66;

/**
 * The order here is the order on the screen. What an entry has besides `part` and `label` is
 * spread onto the input ahead of the shared props, so those win if both set the same one.
 */
const residentialParts: readonly ResidentialPart[] = [
  { part: 'postal', label: 'apply_form_postal_code', keyboardType: 'phone-pad' },
  { part: 'block', label: 'apply_form_block' },
  { part: 'street', label: 'apply_form_street_name', maxLength: LONGEST_NAME },
  {
    part: 'floor',
    label: 'apply_upgrade_floor_name',
    keyboardType: 'numbers-and-punctuation',
  },
  { part: 'unit', label: 'apply_form_unit' },
  { part: 'building', label: 'apply_form_building', maxLength: LONGEST_NAME },
];

const styles = StyleSheet.create({ cards: { gap: 16 } });
