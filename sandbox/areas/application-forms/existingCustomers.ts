/*
 * Serves the short form, which starts from what is already known of a customer. `describeCustomer`
 * puts together the customer's record, an earlier application and the changes saved so far; saving
 * and handing in use the same functions as the long forms.
 */
import type { Area, SignedInCall } from '../Area';
import { applicationsOf } from '../applications/records';
import { handIn } from './handIn';
import { confirmMobile } from './mobileCodes';
import { savedApplicationsOf } from './records';
import { saveStep } from './saveStep';

/** The short form of those who hold cards: what is known of them is shown, and may be changed. */
export const existingCustomers: Area = {
  signedIn: {
    '/velk-apply-online/card/apply/exists/queryCustomerInfo': describeCustomer,
    '/velk-apply-online/card/apply/exists/saveApplication': (call) => {
      // Checked in whichever step a mobile is sent; without one, no code is needed. The customer's
      // own number passes without a code too.
      if (call.fields.optionalText('mobile')) confirmMobile(call);
      return saveStep(call, 6);
    },
    '/velk-apply-online/card/apply/exists/submitApplication': handIn,
  },
};

function describeCustomer({ customer, fields }: SignedInCall) {
  const number = fields.optionalText('channelApplyNo');
  // Without a `channelApplyNo` nothing matches, and the known details are shown unchanged.
  const changed = savedApplicationsOf(customer).find((saved) => saved.number === number)?.values;
  const said = applicationsOf(customer).find(({ applicant }) => applicant)?.applicant;
  // The country and the postal code are told on their own.
  const [addressAll, postal] = customer.address.split(', Singapore ');
  // An address without the separator stays whole in `addressAll`, and `postal` is undefined.
  const address = { postal, addressAll, country: 'SG' };
  // Saved changes win over the earlier application, and that over the defaults. `||` lets empty
  // strings fall through as well, and an income that is missing or not a number becomes 84_000_00.
  return {
    custName: customer.username.toUpperCase(),
    birthDate: customer.birthDate,
    maritalStatus: said?.maritalStatus || 'S',
    nationality: customer.nationality,
    icNumber: customer.idNumber,
    email:
      changed?.email ||
      said?.email ||
      `${customer.username.replaceAll(' ', '.')}@example.com`.toUpperCase(),
    mobile: changed?.mobile || `${customer.areaCode} ${customer.phoneNumber}`,
    profession: said?.profession || '0900',
    incomeYear: Number(said?.incomeYear) || 84_000_00,
    residentAddress: address,
    billingAddress: changed?.billingAddress ? inOneLine(changed.billingAddress) : address,
  };
}

/**
 * `Object` turns null into an empty object, so taking it apart can't throw. Block 18, LORONG
 * KISMIS, floor 04, unit 11 become "18 LORONG KISMIS #04-11"; the door needs both floor and unit.
 */
function inOneLine(given: unknown) {
  const address: Record<string, unknown> = Object(given);
  const { postal, country, line1, block, street, floor, unit, building } = address;
  const door = floor && unit ? `#${floor}-${unit}` : '';
  const parts = country === 'SG' ? [block, street, door, building] : [line1];
  return { postal, addressAll: parts.filter(Boolean).join(' '), country };
}
