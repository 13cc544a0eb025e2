/*
 * Takes a change of contact details and saves it as the same first step that the confirming page
 * saves. On Next the format rules run first, then the check for what is lacking, then the
 * conversion of the address line, and only after these the save, with a code where the number is
 * new. The save reads the form afresh and takes the converted line and the accepted cards from two
 * refs, so it can be repeated after a wrong code or a refused card.
 */
import { useRef, useState } from 'react';
import type { Control } from 'react-hook-form';
import { StyleSheet } from 'react-native';
import type { FlatProduct } from '@/engine/configuration/applicationChannel';
import { useUserInfo } from '@/engine/user/useUserInfo';
import { AddressLineField } from '@/features/application-documents/offers/AddressLineField';
import { ForbiddenRovuv } from '@/features/application-documents/offers/ForbiddenRovuv';
import { useAddressLine } from '@/features/application-documents/offers/useAddressLine';
import { useCheckPinyin } from '@/features/application-documents/offers/useCheckPinyin';
import { OTPInputPanel } from '@/forms/codeSheet/OTPInputPanel';
import { FormInput, FormPhoneSearchInput, FormSelect, useAppForm } from '@/forms/form';
import { useLocalization, useRequestToast, useSubmit } from '@/hooks';
import { ErrorText, FormCard, FormCardBody, FormCardHeader, MainButton, Text, VStack } from '@/kit';
import { sendTaggedOtp } from '../api';
import { CODE_REFUSALS, useConfirmedSave } from '../flow/useConfirmedSave';
import { useRefusedCards } from '../flow/useRefusedCards';
import { mobileText } from '../personal/mobileNumber';
import {
  type ContactValues,
  hasMailingAddress,
  mailingFields,
  missingContact,
  ruleFun,
} from './contactRules';
import { useSaveContact } from './useSaveContact';

type ECMPersonInfoEditProps = {
  /** The step is saved. */
  handlerNext: () => void;
};

/** Takes another phone number, e-mail or mailing address for this application. */
export function ECMPersonInfoEdit({ handlerNext }: ECMPersonInfoEditProps) {
  const { t } = useLocalization();
  const { post } = useRequestToast();
  // Undefined while no user is known, in which case any number that is filled in counts as new and
  // needs a code.
  const ownMobile = useUserInfo()?.phoneNumberDecode;
  const save = useSaveContact();
  const [isAsked, setAsked] = useState(false);
  const form = useAppForm<ContactValues>({ resolver: ruleFun(t) });
  const { control, getValues, handleSubmit, watch } = form;
  const line = useAddressLine('billingAddress', form, true);
  const checkPinyin = useCheckPinyin();
  /** The line as it is saved; empty where it goes as typed. */
  const latinLine = useRef('');
  // Undefined until the applicant goes on from the sheet of refused cards; until then the save
  // falls back on the cards in the store. As a ref it holds the new choice at once, where state
  // would show it only after the next render.
  const acceptedCards = useRef<FlatProduct[]>(undefined);

  // Gives an empty text when no number is typed, even if an area code is chosen. Otherwise a bare
  // area code would count as a new number and call for a code.
  const newMobile = () => (getValues('mobile') ? mobileText(getValues()) : '');
  const saving = useConfirmedSave({
    getMobile: newMobile,
    // A change of e-mail or address alone leaves the number empty and is saved without a code, and
    // so is the customer's own number typed again.
    needsCode: (mobile) => mobile !== '' && mobile !== ownMobile,
    sendCode: (mobile) => sendTaggedOtp(post, mobile, 'ECM'),
    restartCodes: CODE_REFUSALS,
    save: (code) => {
      // Read at the time of the save and not handed over from submit, because this also runs for a
      // second code and after the card sheet.
      const values = getValues();
      // Undefined without a country, so that no address is sent when only the phone number or the
      // e-mail changes.
      const billingAddress = mailingFields(values, latinLine.current);
      const contact = { billingAddress, mobile: newMobile(), email: values.email };
      return save({ contact, code, cards: acceptedCards.current });
    },
    onSaved: ({ verdicts }) => {
      // Nothing is changed as long as the choice holds a refused card.
      if (verdicts.length > 0) refusedCards.showVerdicts(verdicts);
      else handlerNext();
    },
  });
  // The choice is stored before the save starts, since the save reads it from the ref. The format
  // rules run again here, but the line isn't converted a second time: latinLine still holds the
  // text from the first press.
  const refusedCards = useRefusedCards((accepted) => {
    acceptedCards.current = accepted;
    void handleSubmit(saving.submitAgain)();
  });

  const { isBusy, submit } = useSubmit(async (values: ContactValues) => {
    // Comes before the check, so that a press which stops there still makes the reason appear
    // above the button.
    setAsked(true);
    // Works on the values passed in. The variable missing below can't serve here, as it stays
    // undefined until the render that follows setAsked.
    if (missingContact(values, t)) return;
    if (hasMailingAddress(values)) {
      // The save has to wait for this: a line such as 北京路5号 must have become BEI JING LU 5 HAO by
      // then, even if the field hasn't shown it yet. It runs for a local address too, whose line
      // mailingFields then empties.
      const latin = await line.convert();
      // A conversion that fails this check ends the press before a code is sent or anything is
      // saved.
      if (!checkPinyin([latin])) return;
      latinLine.current = latin.text;
    }
    await saving.submit();
  });

  // Nothing is reported before the first press of Next. From then on watch recomputes the text
  // with each change, so it disappears as soon as the form is complete.
  const missing = isAsked ? missingContact(watch(), t) : undefined;
  return (
    <VStack style={styles.step}>
      <Text color="text-sec">{t('ecm_edit_tip')}</Text>
      <FormCard>
        <FormCardHeader subHeader={t('ecm_edit_tip2')}>{t('apply_form_basic_info')}</FormCardHeader>
        <FormCardBody>
          <FormPhoneSearchInput
            control={control}
            name="mobile"
            label={t('apply_form_mobile_phone')}
          />
          <FormInput
            control={control}
            name="email"
            label={t('apply_form_email')}
            maxLength={40}
            keyboardType="email-address"
            autoCapitalize="characters"
          />
        </FormCardBody>
      </FormCard>
      <FormCard>
        <FormCardHeader subHeader={t('ecm_address_tip')}>
          {t('apply_form_mailing_addr')}
        </FormCardHeader>
        <FormCardBody>
          <FormSelect
            control={control}
            name="billingAddress.country"
            label={t('apply_form_property_country')}
            dictType="COUNTRY_CODE_ISO2"
            dictTopType="COUNTRY_CODE_ISO2_HEADER"
          />
          {watch('billingAddress.country') === 'SG' ? (
            <LocalAddressFields control={control} />
          ) : (
            <AddressLineField
              control={control}
              addressType="billingAddress"
              label={t('apply_form_mailing_addr')}
              defaultValue=""
              line={line}
            />
          )}
        </FormCardBody>
      </FormCard>
      <ErrorText textAlign="center" style={styles.error}>
        {missing}
      </ErrorText>
      <MainButton loading={isBusy || saving.isBusy} onPress={handleSubmit(submit)}>
        {t('common_next')}
      </MainButton>
      <OTPInputPanel
        {...saving.panelProps}
        phoneNum={watch('mobile')}
        phoneCode={watch('mobileAreaCode')}
      />
      <ForbiddenRovuv {...refusedCards.sheetProps} />
    </VStack>
  );
}

/**
 * Stands in for the single address line when the country is SG. The field names must match the
 * keys in ruleFun's branch for SG, or a field goes without its rule.
 */
function LocalAddressFields({ control }: { control: Control<ContactValues> }) {
  const { t } = useLocalization();
  // Without "as const" the value would widen to string, which the autoCapitalize prop doesn't
  // accept.
  const field = { control, autoCapitalize: 'characters' } as const;
  // The building may stay empty: missingContact doesn't ask for it.
  const building = `${t('apply_form_building')} ${t('apply_upgrade_optional')}`;
  return (
    <>
      <FormInput
        {...field}
        name="billingAddress.postal"
        label={t('apply_form_postal_code')}
        keyboardType="phone-pad"
      />
      <FormInput {...field} name="billingAddress.block" label={t('apply_form_block')} />
      <FormInput
        {...field}
        name="billingAddress.street"
        label={t('apply_form_street_name')}
        maxLength={66}
      />
      <FormInput
        {...field}
        name="billingAddress.floor"
        label={t('apply_upgrade_floor_name')}
        keyboardType="numbers-and-punctuation"
      />
      <FormInput {...field} name="billingAddress.unit" label={t('apply_form_unit')} />
      <FormInput {...field} name="billingAddress.building" label={building} maxLength={66} />
    </>
  );
}

const styles = StyleSheet.create({ step: { gap: 16 }, error: { paddingTop: 0 } });
