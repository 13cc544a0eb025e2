import { isRecord } from '../../wire/openEnvelope';
import type { Area, SignedInCall } from '../Area';
import { applicationsOf } from '../applications/records';
import { findProduct } from '../catalogue/products';
import { ageOf } from './ageOf';
import { confirmMobile, sendCode } from './mobileCodes';
import { findSavedApplication, savedApplicationsOf } from './records';
import { saveStep } from './saveStep';

const APPLY = '/velk-apply-online/card/apply';

/** Applications on their way: steps save them, and the last one hands them in. */
export const applicationForms: Area = {
  open: {
    [`${APPLY}/sendApplyOtp`]: (call) => sendCode(call, 'apply for a card'),
    [`${APPLY}/preCreditLimit/range`]: () => ({
      preCreditLimitMin: 1_000_00,
      preCreditLimitMax: 150_000_00,
      preCreditLimitStep: 100_00,
    }),
  },
  signedIn: {
    [`${APPLY}/login/saveApplication/manual/v2`]: (call) => saveWithMobile(call, 3),
    [`${APPLY}/login/saveApplication/jumio`]: (call) => saveWithMobile(call, 4),
    [`${APPLY}/login/queryLastestApplication`]: ({ customer, fields }) => {
      const form = fields.number('applicationType');
      return {
        channelApplyNo: savedApplicationsOf(customer).find((saved) => saved.form === form)?.number,
      };
    },
    [`${APPLY}/login/queryApplicationbyStep/v4`]: ({ customer, fields, now }) => {
      const { values } = findSavedApplication(customer, fields.text('channelApplyNo'));
      return { ...values, age: ageOf(values.birthDate, now) };
    },
    [`${APPLY}/login/sumbitApplication/v5`]: handIn,
  },
};

function saveWithMobile(call: SignedInCall, form: 3 | 4) {
  if (call.fields.number('stepNo') === 1) confirmMobile(call);
  return saveStep(call, form);
}

/** From here on it is an application whose state the customer can look up. */
export function handIn({ customer, fields, language, now }: SignedInCall): void {
  const saved = findSavedApplication(customer, fields.text('channelApplyNo'));
  const applications = savedApplicationsOf(customer);
  applications.splice(applications.indexOf(saved), 1);
  const products = Array.isArray(saved.values.cardAndProductList)
    ? saved.values.cardAndProductList.filter(isRecord)
    : [];
  applicationsOf(customer).unshift({
    number: saved.number,
    cards: products.map((chosen) => {
      const id = Number(chosen.productId);
      return findProduct(({ productId }) => productId === id).name[language];
    }),
    state: 1,
    createdAt: now.toISOString().slice(0, 19).replace('T', ' '),
    supplements: [],
  });
}
