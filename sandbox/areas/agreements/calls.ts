/*
 * Answers the calls about agreements: it lists them by type, records consents and decides whether
 * one still has to be shown. A consent is tied to an area code and a phone number, not to an
 * account, so one given before signing in counts once a customer with that number asks. Both the
 * open and the signed-in calls reach these records through `consentsOf(world)`.
 */
import { siteAddress } from '../../server/webSite';
import { Refusal } from '../../wire/answerCodes';
import type { Area } from '../Area';
import { agreements } from './agreements';
import { consentsOf } from './records';

export const agreementCalls: Area = {
  open: {
    '/velk-apply-online/agreement/privacy/list': ({ fields, origin }) => {
      const types = fields.list('agreementTypes');
      // Texts get the bare host name for `{site}`, without scheme or port. One text has the mark
      // twice, hence `replaceAll`; an agreement without a text gets an empty `content`.
      return agreements
        .filter(({ agreementType }) => types.includes(agreementType))
        .map(({ page, content = '', ...agreement }) => ({
          ...agreement,
          content: content.replaceAll('{site}', new URL(siteAddress(origin)).hostname),
          policyUrl: `${siteAddress(origin)}${page}`,
          termsPolicyUrl: `${siteAddress(origin)}/terms`,
        }));
    },
    '/velk-apply-online/card/apply/agreement/petrane/consent': ({ world, fields }) => {
      const { agreementId } = findAgreement(fields.text('agreementId'));
      const consent = {
        agreementId,
        areaCode: fields.text('areaCode'),
        mobileNo: fields.text('mobileNo'),
      };
      // Only a consent is kept; declining is answered alike and leaves earlier consents in place.
      if (fields.flag('agreed')) consentsOf(world).push(consent);
    },
  },
  signedIn: {
    '/velk-apply-online/agreement/privacy/pushAgreement': ({ fields }) => {
      findAgreement(fields.text('agreementId'));
    },
    '/velk-apply-online/agreement/privacy/popupDecision': ({ world, customer, fields, origin }) => {
      const { page, ...agreement } = findAgreement(fields.text('agreementId'));
      // With the consent that `records.ts` starts with, +65 81234567 gets `signStatus` true for
      // `privacy-2026`, but false for `terms-2026` until that is agreed to as well.
      const signStatus = consentsOf(world).some(
        ({ agreementId, areaCode, mobileNo }) =>
          agreementId === agreement.agreementId &&
          areaCode === customer.areaCode &&
          mobileNo === customer.phoneNumber,
      );
      return {
        ...agreement,
        policyUrl: `${siteAddress(origin)}${page}`,
        shouldDisplay: !signStatus,
        signStatus,
      };
    },
  },
};

function findAgreement(agreementId: string) {
  const agreement = agreements.find((candidate) => candidate.agreementId === agreementId);
  if (agreement) return agreement;
  throw new Refusal(10040010, { en: 'The agreement does not exist.', zh: '该协议不存在。' });
}
