import type { ApplicationRecord } from '@/engine/store/records/applicationRecords';
import { type ApplicationAddress, isLocalAddress, readAddress } from './applicationAddress';

/** What the address step begins with. */
export function readSavedAddresses(info: ApplicationRecord | undefined) {
  const residence = readAddress(info?.residentAddress) ?? {};
  const mailing = readAddress(info?.billingAddress) ?? {};
  const isResident = info?.residentialStatus === 'C' || info?.residentialStatus === 'P';
  return {
    residence,
    mailing,
    country: residence.country || (isResident ? 'SG' : undefined),
    isMailedAbroad: Boolean(mailing.country) && !isLocalAddress(mailing),
  };
}

/**
 * An address as the draft keeps it when the step is left half-way: fields that were never shown stay
 * as they were saved. A postal code that wasn't looked up leaves no part of the building before it.
 */
export function draftAddress(
  held: ApplicationAddress | undefined,
  saved: ApplicationAddress,
  isPostalOpen: boolean,
): ApplicationAddress {
  if (!isPostalOpen) return { ...saved, ...held };
  return { country: held?.country, postal: held?.postal, line1: held?.line1 };
}
