import type { ApplicationRecord } from '@/engine/store/records/applicationRecords';
import type { PostalLookup } from '../offers/usePostalLookup';
import type { AddressType, AddressValues } from './addressValues';
import { type ApplicationAddress, isLocalAddress, readAddress } from './applicationAddress';

/** What the address step begins with. */
export function readSavedAddresses(info: ApplicationRecord) {
  const residentAddress = readAddress(info.residentAddress) ?? {};
  const billingAddress = readAddress(info.billingAddress) ?? {};
  const isResident = info.residentialStatus === 'C' || info.residentialStatus === 'P';
  const isMailedAbroad = Boolean(billingAddress.country) && !isLocalAddress(billingAddress);
  return {
    residentAddress,
    billingAddress,
    country: residentAddress.country || (isResident ? 'SG' : undefined),
    isMailedAbroad,
    /** It was typed, so the home address doesn't take its place. */
    hasOwnMailing:
      isMailedAbroad &&
      Boolean(billingAddress.line1) &&
      billingAddress.line1 !== residentAddress.line1,
  };
}

/** What the draft keeps of the step when it is left half-way. */
export function addressDraft(
  values: AddressValues,
  saved: Record<AddressType, ApplicationAddress>,
  postals: Record<AddressType, Pick<PostalLookup, 'lookup'>>,
): ApplicationRecord {
  const draftOf = (type: AddressType) =>
    draftAddress(values[type], saved[type], postals[type].lookup?.isFound === false);
  const mailing = draftOf('billingAddress');
  return {
    ...values,
    residentAddress: draftOf('residentAddress'),
    // The choice is known again by the country.
    billingAddress: values.sameResidentialFlag === 'Y' ? { ...mailing, country: 'SG' } : mailing,
  };
}

/**
 * Fields that were never shown stay as they were saved. A postal code that wasn't looked up leaves no
 * part of the building before it.
 */
export function draftAddress(
  held: ApplicationAddress | undefined,
  saved: ApplicationAddress,
  isPostalOpen: boolean,
): ApplicationAddress {
  if (!isPostalOpen) return { ...saved, ...held };
  return { country: held?.country, postal: held?.postal, line1: held?.line1 };
}
