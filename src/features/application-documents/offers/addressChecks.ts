import type { MessageKey } from '@/i18n/locales';
import type { AddressType } from '../address/addressValues';
import type { ApplicationAddress } from '../address/applicationAddress';

export const isPostalCode = (text: string | undefined): boolean => /^\d{6}$/.test(text ?? '');

/** What to do about addresses whose postal codes, as far as the form has them, weren't looked up. */
export function missingLookup(postalCodes: readonly (string | undefined)[]): MessageKey {
  if (postalCodes.every((code) => code === '')) return 'apply_form_Correct_format';
  return postalCodes.some(isPostalCode)
    ? 'apply_form_click_geturl'
    : 'apply_form_complete_information';
}

const halves = [
  { part: 'unit', other: 'floor', label: 'apply_form_unit' },
  { part: 'floor', other: 'unit', label: 'apply_upgrade_floor_name' },
] as const;

/** A floor says nothing without a unit, nor a unit without a floor: names the one to be added. */
export function missingFloorOrUnit(addresses: Partial<Record<AddressType, ApplicationAddress>>) {
  for (const { part, other, label } of halves) {
    for (const type of ['residentAddress', 'billingAddress'] as const) {
      const address = addresses[type];
      if (address?.[other] && !address[part]) return { label, field: `${type}.${part}` } as const;
    }
  }
  return undefined;
}

/** Of a street or a building, with any apostrophe: the field puts its own there only once it is left. */
export const placeNamePattern = /^[\w\s\-`'‘’.]*$/;
