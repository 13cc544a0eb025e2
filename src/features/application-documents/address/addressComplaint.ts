import type { FieldPath } from 'react-hook-form';
import type { Translate } from '@/i18n/translate';
import { missingFloorOrUnit, missingLookup } from '../offers/addressChecks';
import type { PostalLookup } from '../offers/usePostalLookup';
import { type AddressType, type AddressValues, isMailedLocally } from './addressValues';
import { isLocalAddress } from './applicationAddress';

type Complaint = { text: string; field: FieldPath<AddressValues> };

/**
 * What keeps the address step from going on before its fields are even looked at; nothing if they may
 * be. An address in Singapore begins with its postal code, and has a floor and a unit or neither.
 */
export function addressComplaint(
  { residentAddress, billingAddress, sameResidentialFlag: choice }: AddressValues,
  postals: Record<AddressType, Pick<PostalLookup, 'lookup'>>,
  t: Translate,
): Complaint | undefined {
  const isResidenceOpen = isLocalAddress(residentAddress) && !postals.residentAddress.lookup;
  const isMailingOpen =
    choice === 'N' && isLocalAddress(billingAddress) && !postals.billingAddress.lookup;
  if (isResidenceOpen || isMailingOpen) {
    return {
      text: t(missingLookup([residentAddress.postal, billingAddress.postal])),
      field: isResidenceOpen ? 'residentAddress.postal' : 'billingAddress.postal',
    };
  }

  const missing = missingFloorOrUnit({
    residentAddress: isLocalAddress(residentAddress) ? residentAddress : undefined,
    billingAddress: isMailedLocally(choice, billingAddress) ? billingAddress : undefined,
  });
  return missing && { text: t('apply_form_please_enter') + t(missing.label), field: missing.field };
}
