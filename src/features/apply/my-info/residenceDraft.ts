import { withHomePhone } from './myInfoSaveBody';
import type { MyInfoRecord, MyInfoValues } from './myInfoValues';

/** What the residence step holds, as the record would have it once it is saved. */
export type ResidenceDraft = Pick<
  MyInfoRecord,
  'sameResidentialFlag' | 'residentAddress' | 'billingAddress'
>;

/** `shown` is what the step began with. */
export function residenceDraft(values: MyInfoValues, shown: MyInfoRecord): ResidenceDraft {
  return {
    sameResidentialFlag: values.sameResidentialFlag,
    residentAddress: withHomePhone(values.residentAddress),
    // Until its postal code has been looked up again, the form has no other part of an address.
    billingAddress: { ...shown.billingAddress, ...values.billingAddress },
  };
}
