/*
 * Renders the inputs for the parts of one address, under the residential or the mailing branch of
 * the form. Block, street and building begin with what the lookup gave, then with what was saved.
 * Floor and unit aren't part of a lookup, so they begin with the saved values alone.
 */
import type { Control, FieldPath, FieldValues } from 'react-hook-form';
import { FormInput } from '@/forms/form';
import { useLocalization } from '@/hooks';
import type { FoundAddress } from '../api';
import type { AddressType } from './addressValues';
import type { ApplicationAddress } from './applicationAddress';

type SgPostalFieldsProps<Values extends FieldValues> = {
  control: Control<Values>;
  addressType: AddressType;
  /** What the postal code told. It is certain, so what it gives can't be changed. */
  addressData: FoundAddress;
  /** What was saved with this postal code. */
  info: ApplicationAddress;
};

/**
 * Shared by street and building. Block, floor and unit have no cap while typing and rely on the
 * address rules, which allow 10, 5 and 30 characters.
 */
const LONGEST_NAME = 66;

/** The parts of an address in Singapore. */
export function SgPostalFields<Values extends FieldValues>({
  control,
  addressType,
  addressData: { building_number, street, building_name },
  info,
}: SgPostalFieldsProps<Values>) {
  const { t } = useLocalization();
  // The cast is needed because TypeScript can't prove that a joined path such as
  // `billingAddress.block` exists in the generic `Values`; a form without it would still compile.
  const field = (part: keyof ApplicationAddress) => ({
    control,
    name: `${addressType}.${part}` as FieldPath<Values>,
    autoCapitalize: 'characters' as const,
  });
  // `||` lets an empty string from the lookup fall through to the saved value, and the same
  // emptiness leaves block or street open for typing. The building name stays editable even when
  // it was found.
  return (
    <>
      <FormInput
        {...field('block')}
        label={t('apply_form_block')}
        defaultValue={building_number || info.block || ''}
        isReadOnly={Boolean(building_number)}
      />
      <FormInput
        {...field('street')}
        label={t('apply_form_street_name')}
        defaultValue={street || info.street || ''}
        isReadOnly={Boolean(street)}
        maxLength={LONGEST_NAME}
      />
      <FormInput
        {...field('floor')}
        label={t('apply_upgrade_floor_name')}
        defaultValue={info.floor ?? ''}
        keyboardType="numbers-and-punctuation"
      />
      <FormInput {...field('unit')} label={t('apply_form_unit')} defaultValue={info.unit ?? ''} />
      <FormInput
        {...field('building')}
        label={t('apply_form_building')}
        defaultValue={building_name || info.building || ''}
        maxLength={LONGEST_NAME}
      />
    </>
  );
}
