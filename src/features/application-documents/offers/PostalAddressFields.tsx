import type { Control, FieldPath, FieldValues } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { FormInput } from '@/forms/form';
import { useLocalization } from '@/hooks';
import { Button, HStack } from '@/kit';
import type { AddressType } from '../address/addressValues';
import type { ApplicationAddress } from '../address/applicationAddress';
import { SgPostalFields } from '../address/SgPostalFields';
import type { PostalLookup } from './usePostalLookup';

type PostalAddressFieldsProps<Values extends FieldValues> = {
  control: Control<Values>;
  addressType: AddressType;
  /** From `usePostalLookup`. */
  postal: PostalLookup;
  /** The address as it was saved. */
  info: ApplicationAddress;
};

const POSTAL_CODE_LENGTH = 6;

/** An address in Singapore: its postal code, then whatever that leaves open. */
export function PostalAddressFields<Values extends FieldValues>({
  control,
  addressType,
  postal,
  info,
}: PostalAddressFieldsProps<Values>) {
  const { t } = useLocalization();
  const { lookup, isBusy, canFetch, fetchAddress, allowFetch, forgetAddress } = postal;
  return (
    <>
      <HStack style={styles.row}>
        <View style={styles.field}>
          <FormInput
            control={control}
            name={`${addressType}.postal` as FieldPath<Values>}
            label={t('apply_form_postal_code')}
            defaultValue={info.postal}
            maxLength={POSTAL_CODE_LENGTH}
            keyboardType="numeric"
            autoCapitalize="characters"
            onChangeText={forgetAddress}
            onFocus={allowFetch}
          />
        </View>
        <Button
          variant="primary"
          size="md"
          disabled={!canFetch}
          loading={isBusy}
          onPress={() => fetchAddress()}
          style={styles.button}
        >
          {t('apply_form_geturl')}
        </Button>
      </HStack>
      {lookup?.isFound && (
        <SgPostalFields
          control={control}
          addressType={addressType}
          addressData={lookup}
          // What was saved belongs to the building that it was saved with.
          info={lookup.postal === info.postal ? info : {}}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'flex-start', gap: 8 },
  field: { flex: 1 },
  // Beside the field, below the height of its label; as narrow as lets the field say what it wants.
  button: { marginTop: 32, paddingHorizontal: 12 },
});
