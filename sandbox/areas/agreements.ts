/*
 * Answers the calls about agreements from one shared list, and tells from the consents in
 * `world.data` whether a customer has agreed. The consent call is open, so it stores a consent
 * under a phone number alone; `popupDecision` later compares that number with the signed-in
 * customer's. Calls that name a single agreement go through `findAgreement`, which refuses an
 * unknown id before anything is stored or answered.
 */
import { agreements } from '../data/agreements';
import type { Customer } from '../data/Customer';
import type { DemoData } from '../data/createDemoData';
import { siteAddress } from '../server/webSite';
import { Refusal } from '../wire/answerCodes';
import type { Area } from './Area';

export const agreementCalls: Area = {
  open: {
    '/velk-apply-online/agreement/privacy/list': ({ fields, origin }) => {
      const types = fields.list('agreementTypes');
      // Types that match nothing add nothing, so the answer may be an empty list but is no
      // refusal.
      return agreements
        .filter(({ agreementType }) => types.includes(agreementType))
        .map(({ page, ...agreement }) => ({
          ...agreement,
          content: '',
          policyUrl: `${siteAddress(origin)}${page}`,
          termsPolicyUrl: `${siteAddress(origin)}/terms`,
        }));
    },
    '/velk-apply-online/card/apply/agreement/petrane/consent': ({ world, fields }) => {
      // The lookup comes first, so an unknown id is refused even when `agreed` isn't set.
      const { agreementId } = findAgreement(fields.text('agreementId'));
      const consent = {
        agreementId,
        areaCode: fields.text('areaCode'),
        mobileNo: fields.text('mobileNo'),
      };
      // Declining leaves no record and doesn't withdraw an earlier consent. Agreeing twice adds a
      // second entry, which changes nothing for `hasAgreed`: one match is enough.
      if (fields.flag('agreed')) world.data.consents.push(consent);
    },
  },
  signedIn: {
    '/velk-apply-online/agreement/privacy/pushAgreement': ({ fields }) => {
      findAgreement(fields.text('agreementId'));
    },
    '/velk-apply-online/agreement/privacy/popupDecision': ({ world, customer, fields, origin }) => {
      const { page, ...agreement } = findAgreement(fields.text('agreementId'));
      const signStatus = hasAgreed(world.data, customer, agreement.agreementId);
      return {
        ...agreement,
        policyUrl: `${siteAddress(origin)}${page}`,
        shouldDisplay: !signStatus,
        signStatus,
      };
    },
    '/velk-virtual-account/userAgreement/queryUserAgreement': ({ customer }) => [
      { agreementType: 1, expirationFlag: customer.acceptedAccountAgreement ? '1' : '2' },
    ],
  },
};

function findAgreement(agreementId: string) {
  const agreement = agreements.find((candidate) => candidate.agreementId === agreementId);
  if (!agreement) throw new Refusal(10040010, 'The agreement does not exist.');
  return agreement;
}

/**
 * Area code and number must both match exactly: a consent stored with `65` isn't found for a
 * customer with `+65`.
 */
function hasAgreed(data: DemoData, customer: Customer, agreementId: string): boolean {
  return data.consents.some(
    (consent) =>
      consent.agreementId === agreementId &&
      consent.areaCode === customer.areaCode &&
      consent.mobileNo === customer.phoneNumber,
  );
}
