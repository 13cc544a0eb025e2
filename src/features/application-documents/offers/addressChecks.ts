import type { MessageKey } from '@/i18n/locales';
import type { ApplicationAddress } from '../address/applicationAddress';

export const isPostalCode = (text: string | undefined): boolean => /^\d{6}$/.test(text ?? '');

/** What to do about addresses whose postal codes, as far as the form has them, weren't looked up. */
export function missingLookup(postalCodes: readonly (string | undefined)[]): MessageKey {
  if (postalCodes.every((code) => code === '')) return 'apply_form_Correct_format';
  return postalCodes.some(isPostalCode)
    ? 'apply_form_click_geturl'
    : 'apply_form_complete_information';
}

/** A floor says nothing without a unit, nor a unit without a floor: names the one to be added. */
export function missingFloorOrUnit(
  addresses: readonly ApplicationAddress[],
): MessageKey | undefined {
  if (addresses.some(({ floor, unit }) => floor && !unit)) return 'apply_form_unit';
  if (addresses.some(({ floor, unit }) => unit && !floor)) return 'apply_upgrade_floor_name';
  return undefined;
}

/** Of a street or a building, with any apostrophe: the field puts its own there only once it is left. */
export const placeNamePattern = /^[\w\s\-`'‘’.]*$/;
