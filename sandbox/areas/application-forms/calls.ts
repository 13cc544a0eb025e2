/*
 * Connects the paths of card applications to the steps that save, show and hand them in. The path
 * of a save decides the form number, and `saveStep` keeps the values among the customer's saved
 * applications, where the queries find them. `handIn` takes an application out of that list, so
 * the queries here no longer find it afterwards.
 */
import type { Area, SignedInCall } from '../Area';
import { ageOf } from './ageOf';
import { describeDocuments } from './describeDocuments';
import { existingCustomers } from './existingCustomers';
import { handIn } from './handIn';
import { confirmMobile, sendCode } from './mobileCodes';
import { findSavedApplication, savedApplicationsOf } from './records';
import { describeRegistered, exchangeSignOn } from './register';
import { saveStep } from './saveStep';

/** What comes of every check that the vendor has carried out. */
const PASSPORT_APPROVED = 2;

/** Applications on their way: steps save them, and the last one hands them in. */
export const applicationForms: Area = {
  open: {
    '/velk-apply-online/card/apply/sendApplyOtp': (call) => sendCode(call, 'apply for a card'),
    '/velk-apply-online/card/apply/utils/sendOTP': (call) => sendCode(call, 'apply for a card'),
    // An application is nobody's business without a login.
    '/velk-apply-online/card/apply/queryApplicationbyStep/v4': () => undefined,
    '/velk-apply-online/card/apply/preCreditLimit/range': () => ({
      preCreditLimitMin: 1_000_00,
      preCreditLimitMax: 150_000_00,
      preCreditLimitStep: 100_00,
    }),
  },
  signedIn: {
    ...existingCustomers.signedIn,
    '/velk-apply-online/card/apply/login/saveApplication/manual/v2': (call) =>
      saveWithMobile(call, 3),
    '/velk-apply-online/card/apply/login/saveApplication/jumio': (call) => saveWithMobile(call, 4),
    '/velk-apply-online/card/apply/login/saveApplication/myinfo/v4': (call) =>
      saveWithMobile(call, 2),
    '/velk-apply-online/myinfo/thirdParty/callback/v2': exchangeSignOn,
    '/velk-apply-online/card/apply/login/queryLastestApplication': ({ customer, fields }) => {
      // Saving moves an application to the front, so this finds the one of this form that was
      // saved last. Without one the number is undefined, and the call still succeeds.
      const form = fields.number('applicationType');
      return {
        channelApplyNo: savedApplicationsOf(customer).find((saved) => saved.form === form)?.number,
      };
    },
    '/velk-apply-online/card/apply/login/queryApplicationbyStep/v4': (call) => {
      const { customer, fields, now } = call;
      if (fields.optionalText('myinfoApplyNo')) return describeRegistered(call);
      const { values } = findSavedApplication(customer, fields.text('channelApplyNo'));
      // The order matters: `values` holds bare document ids under names ending in `Files`, and the
      // described documents must come later to replace them. The age is worked out anew for each
      // answer: born 1994-09-02, the applicant is 31 on 2026-09-01 and 32 a day later.
      return {
        ...values,
        ...describeDocuments(call, values),
        age: ageOf(values.birthDate, now),
        passportVerificationStatus: values.jumioAccountId ? PASSPORT_APPROVED : undefined,
      };
    },
    '/velk-apply-online/card/apply/login/sumbitApplication/v5': handIn,
  },
};

/**
 * The number is confirmed before `saveStep` runs, so a wrong code in step 1 leaves nothing saved.
 * Form 6 isn't among these: its call has its own condition for the check.
 */
function saveWithMobile(call: SignedInCall, form: 2 | 3 | 4) {
  if (call.fields.number('stepNo') === 1) confirmMobile(call);
  return saveStep(call, form);
}
