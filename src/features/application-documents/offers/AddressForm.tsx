/*
 * Lays out the address step: the home address with its proof, the mailing address and the button
 * that leads on. `useAddressForm` holds the values and the rules, and this component decides which
 * fields the current country and proof call for. Changes of the proof and of the home line are
 * reported back through `followProof` and `followLine`, and a press of the button calls `next`.
 */
import { StyleSheet } from 'react-native';
import { FormSelect } from '@/forms/form';
import { useLocalization } from '@/hooks';
import { FormCard, FormCardBody, FormCardHeader, MainButton, VStack } from '@/kit';
import { isLocalAddress } from '../address/applicationAddress';
import { MailingAddressCard } from '../address/MailingAddressCard';
import { ProofOfAddress } from '../address/ProofOfAddress';
import { useAddressCountries } from '../address/useAddressCountries';
import { type AddressFormProps, useAddressForm } from '../address/useAddressForm';
import { AddressLineField } from './AddressLineField';
import { PostalAddressFields } from './PostalAddressFields';

/** The address step of an application: where the applicant lives, and where the card is mailed to. */
export function AddressForm(props: AddressFormProps) {
  const { t } = useLocalization();
  const { residential, mailing } = useAddressCountries();
  const state = useAddressForm(props);
  // `state` is also kept whole, because the card for the mailing address works on the same form.
  const { form, saved, country, isProofUploaded, residencePostal, residenceLine } = state;
  const { control } = form;

  // Without a proof, the home address shows just its country and the upload. With one, a local
  // address gets the postal fields and any other a single line; the two conditions exclude each
  // other. The button is locked for China alone: with `CN` and no proof it is disabled, while with
  // `MY` it can be pressed, so that `next` can point to what is missing.
  return (
    <VStack style={styles.step}>
      <FormCard>
        <FormCardHeader>{t('apply_form_residential_addr')}</FormCardHeader>
        <FormCardBody>
          <FormSelect
            control={control}
            name="residentAddress.country"
            label={t('apply_form_property_country')}
            defaultValue={saved.country}
            {...residential}
          />
          <ProofOfAddress
            control={control}
            country={country}
            isUploaded={isProofUploaded}
            onChange={state.followProof}
          />
          {isProofUploaded && isLocalAddress({ country }) && (
            <PostalAddressFields
              control={control}
              addressType="residentAddress"
              postal={residencePostal}
              info={saved.residentAddress}
            />
          )}
          {isProofUploaded && !isLocalAddress({ country }) && (
            <AddressLineField
              control={control}
              addressType="residentAddress"
              label={t('apply_form_permanent_home_addr')}
              defaultValue={state.savedLine}
              line={residenceLine}
              onChangeText={state.followLine}
            />
          )}
        </FormCardBody>
      </FormCard>
      <MailingAddressCard state={state} countries={mailing} />
      <MainButton
        disabled={country === 'CN' && !isProofUploaded}
        loading={props.submitLoadings}
        onPress={() => state.next()}
      >
        {t('common_next')}
      </MainButton>
    </VStack>
  );
}

const styles = StyleSheet.create({ step: { gap: 16 } });
