/*
 * Runs the resolvers of the form directly on plain values, with no form rendered. `failuresOf`
 * calls a resolver and `textsOf` flattens its nested errors into one map from field path to text,
 * which each case compares as a whole, so an unexpected message fails a case just as a missing one
 * does.
 */
import type { FieldErrors, Resolver } from 'react-hook-form';
import { translateIn } from '@/i18n/translate';
import {
  basicRule,
  cardPersonalRule,
  declarationRule,
  filesRule,
  incomeInfoRule,
  residencelRule,
} from './myInfoRules';
import type { MyInfoValues } from './myInfoValues';

/**
 * The expected texts go through the same translations as the rules, so rewording one doesn't break
 * a case.
 */
const t = translateIn('en');

/** Each failure under the path of its field: its text, or "required", which the field words. */
async function failuresOf(rules: Resolver<MyInfoValues> | undefined, values: MyInfoValues) {
  // There is no form behind the call, hence no registered fields or names to pass.
  const options = { fields: {}, names: [], shouldUseNativeValidation: false };
  const result = await rules?.(values, undefined, options);
  return textsOf(result?.errors ?? {});
}

/**
 * Calls itself for groups: an error at `block` inside `residentAddress` ends up under
 * 'residentAddress.block'.
 */
const textsOf = (errors: FieldErrors): Record<string, unknown> =>
  Object.fromEntries(
    Object.entries(errors).flatMap(([name, error]) => {
      // A `type` that is a string marks the error of a single field; anything else is taken for a
      // group of fields.
      if (typeof error?.type === 'string') {
        // An empty passport list fails on its minimum length and not as "required", so its own
        // text is compared.
        return [[name, error.type === 'required' ? 'required' : error.message]];
      }
      const parts = Object.entries(textsOf(error as FieldErrors));
      return parts.map(([part, text]) => [`${name}.${part}`, text]);
    }),
  );

const email = 'A@B.SG';
const digits = (string: string) => ({ mobile: t('rule_digits', { string }) });
const home = { country: 'SG', postal: '598012', block: '18', street: 'LORONG KISMIS' };
/**
 * The slash breaks the pattern for a block, so this address passes only where the block counts as
 * supplied.
 */
const supplied = { ...home, block: '18/2' };
/**
 * Wrong in two places: the postal code has five digits instead of six, and the floor has a hyphen.
 * The empty unit is allowed.
 */
const elsewhere = { ...home, postal: '59801', floor: '0-4', unit: '' };
const consents = { pdpaFlag: 'Y', usaTaxResident: 'N' } as const;
const required = 'required';

// Each row gives a name, a rule, the values and the expected failures. Some values miss by one
// detail: '+7700900' has seven digits, within 5-20, and fails for its plus sign; ' 6123456' is one
// digit short of eight. `elsewhere` is used twice, ignored when the flag is 'Y' and checked when
// it is 'N'.
test.each<[string, Resolver<MyInfoValues> | undefined, MyInfoValues, Record<string, unknown>]>([
  ['a local number', basicRule(t), { email, mobileAreaCode: '+65', mobile: '91234567' }, {}],
  ['a short one', basicRule(t), { email, mobileAreaCode: '+65', mobile: '9123456' }, digits('8')],
  [
    'a number from elsewhere, with a plus sign',
    basicRule(t),
    { email, mobileAreaCode: '+44', mobile: '+7700900' },
    digits('5-20'),
  ],
  [
    'an address whose last label is too long',
    basicRule(t),
    { email: 'a@b.example', mobileAreaCode: '+86', mobile: '13800138000' },
    { email: t('rule_email') },
  ],
  [
    'what the register supplied, whatever it is',
    residencelRule(t, supplied),
    { residentAddress: supplied, sameResidentialFlag: 'Y', billingAddress: elsewhere },
    {},
  ],
  [
    'the same as typed, and a short home number',
    residencelRule(t, { postal: '598012' }),
    { residentAddress: { ...supplied, homePhoneAreaCode: '+65', homePhone: ' 6123456' } },
    {
      'residentAddress.block': t('rule_characters', { string: '1-10' }),
      'residentAddress.homePhone': t('rule_digits', { string: '8' }),
    },
  ],
  [
    'another mailing address',
    residencelRule(t, home),
    { residentAddress: home, sameResidentialFlag: 'N', billingAddress: elsewhere },
    {
      'billingAddress.postal': t('new_rule_digits'),
      'billingAddress.floor': t('rule_characters', { string: '1-5' }),
    },
  ],
  [
    'nothing of the income',
    incomeInfoRule(),
    { jobSeniorityList: ['1'], purposeOfAccountList: ['1'], sourceOfFundsCountryList: ['SG'] },
    { profession: required, sourceOfFundsList: required, sourceOfWealthList: required },
  ],
  [
    'no passport',
    filesRule(t),
    { passportFiles: [] },
    { passportFiles: t('apply_manual_upload_required_tip') },
  ],
  [
    'a digit in the name',
    cardPersonalRule(t, false),
    { preNameOnCard: 'TAN 2' },
    { preNameOnCard: t('rule_alphabets_spaces') },
  ],
  ['no name on the partner card', cardPersonalRule(t, true), { preNameOnCard: '' }, {}],
  [
    'consents that lack',
    declarationRule(t, true, true),
    { pdpaFlag: 'N', marlowFlag: 'N', harbrookFlag: 'N', usaTaxResident: 'Y' },
    {
      pdpaFlag: t('apply_form_please_check'),
      marlowFlag: t('apply_form_please_check'),
      harbrookFlag: t('apply_form_please_check'),
      usaTaxTin: required,
    },
  ],
  ['no others than those asked for', declarationRule(t, false, false), consents, {}],
])('%s', async (_, rules, values, failures) => {
  expect(await failuresOf(rules, values)).toEqual(failures);
});
