import { randomInt } from 'node:crypto';
import type { Language } from '../../wire/Language';
import { isRecord } from '../../wire/openEnvelope';
import type { Customer } from '../../world/Customer';
import type { SignedInCall } from '../Area';
import { applicationsOf } from '../applications/records';
import { cardsOf } from '../cards/records';
import { describeProduct, findProduct, type Product } from '../catalogue/products';
import {
  type FormType,
  findSavedApplication,
  type SavedApplication,
  savedApplicationsOf,
} from './records';

/** Begins with the vendor's check of a passport. */
const CHECKED = 4;

/** Asks only for what is to change: whatever else is known stays. */
const SHORT_FORM = 6;

/** What a save tells of itself, not of the applicant. */
const NOT_KEPT = ['stepNo', 'pageType', 'otp', 'otpPrefix', 'channelApplyNo', 'applicationType'];

/**
 * Keeps what a step sent. The first step opens the application, unless the customer holds one of the
 * chosen cards already: then the answer judges each of them, and nothing is kept.
 */
export function saveStep(call: SignedInCall, form: FormType) {
  const { customer, fields } = call;
  // Who never heard that it was handed in saves the last step again, and hands it in again.
  const channelApplyNo = fields.optionalText('channelApplyNo');
  if (applicationsOf(customer).some(({ number }) => number === channelApplyNo)) {
    return { channelApplyNo };
  }
  if (fields.number('stepNo') === 1) {
    const verdict = judge(call);
    if (verdict) return verdict;
  }
  const saved = findOrOpen(call, form);
  const values = fields.all();
  for (const [name, value] of Object.entries({ ...values, ...addressProofs(saved, values) })) {
    const isUnchanged = form === SHORT_FORM && value === '';
    if (!isUnchanged && !NOT_KEPT.includes(name)) saved.values[name] = value;
  }
  const applications = savedApplicationsOf(customer);
  applications.splice(applications.indexOf(saved), 1);
  applications.unshift(saved);
  return { channelApplyNo: saved.number };
}

/**
 * Most saves know of the address step's photo alone, if that: it joins the proofs that are there. After a
 * check, the step for documents names all of them.
 */
function addressProofs({ values, form }: SavedApplication, given: Record<string, unknown>) {
  const { addressProofFiles, incomeProofFiles } = given;
  if (!Array.isArray(addressProofFiles) || (form === CHECKED && incomeProofFiles)) return {};
  const proofs = [values.addressProofFiles ?? [], addressProofFiles].flat().filter(Boolean);
  return { addressProofFiles: [...new Set(proofs)] };
}

function findOrOpen({ customer, fields, now }: SignedInCall, form: FormType): SavedApplication {
  const number = fields.optionalText('channelApplyNo');
  const applications = savedApplicationsOf(customer);
  // A form filled in by hand goes on with the application that was left last.
  const known = applications.find((saved) =>
    number === undefined && form === 3 ? saved.form === form : saved.number === number,
  );
  if (known) return known;
  if (fields.number('stepNo') !== 1) return findSavedApplication(customer, number ?? '');
  const day = now.toISOString().slice(0, 10).replaceAll('-', '');
  const opened = { number: number ?? `A${day}${randomInt(1000, 10_000)}`, form, values: {} };
  applications.unshift(opened);
  return opened;
}

function judge({ customer, fields, language, origin }: SignedInCall) {
  const chosen = fields
    .list('cardAndProductList')
    .filter(isRecord)
    .map((entry) => findProduct(({ productId }) => productId === Number(entry.productId)));
  if (!chosen.some((product) => holds(customer, product))) return undefined;
  return {
    applyRovuvFlag: true,
    applyRovuv: chosen.map((product) => ({
      ...nameOf(product, language, origin),
      applyStatus: holds(customer, product) ? 'N' : 'Y',
      reasonMsg: holds(customer, product) ? reason[language] : '',
    })),
  };
}

const reason = { en: 'You hold this card already.', zh: '您已持有该卡片。' };

const holds = (customer: Customer, { productCode }: Product) =>
  cardsOf(customer).some((card) => card.productCode === productCode);

function nameOf(product: Product, language: Language, origin: string) {
  const described = describeProduct(product, language, origin);
  const { channelCreditCardId, channelCardName, channelCardShowImage } = described;
  return { channelCreditCardId, channelCardName, channelCardShowImage };
}
