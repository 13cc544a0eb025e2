import type { ApplicationAddress } from './applicationAddress';
import { isLocalAddress } from './applicationAddress';

export type AddressType = 'residentAddress' | 'billingAddress';

/** "Y": cards are mailed within Singapore, "N": abroad. */
export type MailingChoice = 'Y' | 'N';

export type AddressValues = {
  residentAddress: ApplicationAddress;
  billingAddress: ApplicationAddress;
  sameResidentialFlag: MailingChoice;
};

/** Cards that are mailed within Singapore go to an address that is made of its parts. */
export const isMailedLocally = (choice: MailingChoice, address: ApplicationAddress): boolean =>
  choice === 'Y' || isLocalAddress(address);
