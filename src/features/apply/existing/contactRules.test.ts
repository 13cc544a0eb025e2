/*
 * Tests the contact rules without a screen: what is lacking, what is badly formed and what is sent
 * of an address. The expected messages are the real English texts.
 */
import { translateIn } from '@/i18n/translate';
import { type ContactValues, mailingFields, missingContact, ruleFun } from './contactRules';

/**
 * Complete as it stands; the cases below empty single fields of it.
 */
const local = {
  country: 'SG',
  postal: '018956',
  block: '8',
  street: 'ROAD',
  floor: '3',
  unit: '2',
};

const t = translateIn('en');
const incomplete = t('ecm_complete_address');

// An area code alone is no change, and neither is an empty country. Floor and unit may both be
// empty, but one without the other is reported by name.
test.each([
  [{ mobileAreaCode: '+65' }, t('ecm_must_one')],
  [{ email: 'A@B.SG' }, undefined],
  [{ mobile: '91234567', billingAddress: { country: '' } }, undefined],
  [{ billingAddress: { country: 'SG' } }, incomplete],
  [{ billingAddress: local }, undefined],
  [{ billingAddress: { ...local, floor: '', unit: '' } }, undefined],
  [{ billingAddress: { ...local, floor: '' } }, 'Please enter Floor Number'],
  [{ billingAddress: { ...local, block: '' } }, incomplete],
  [{ email: 'A@B.SG', billingAddress: { line1: 'ROAD 5' } }, incomplete],
  [{ billingAddress: { country: 'CN' } }, incomplete],
  [{ billingAddress: { country: 'CN', line1: 'ROAD 5' } }, undefined],
])('%j lacks %s', (values, missing) => {
  expect(missingContact(values, t)).toBe(missing);
});

const errorsOf = async (values: ContactValues) => {
  // The least a resolver must be given; only the errors matter here.
  const options = { fields: {}, names: [], shouldUseNativeValidation: false };
  return (await ruleFun(t)(values, undefined, options)).errors;
};

test.each([
  ['TAN@GMAIL.COM', []],
  ['', []],
  ['TAN@GMAIL.', ['email']],
  ['TAN MEI@GMAIL.COM', ['email']],
])('the e-mail address “%s” is wrong in %j', async (email, wrong) => {
  expect(Object.keys(await errorsOf({ email }))).toEqual(wrong);
});

test('a line that was typed for another country neither stops the form nor leads the card there', async () => {
  // The angle brackets break the rule for an address abroad, so an empty result shows that this
  // rule doesn't run for SG.
  const values = { billingAddress: { ...local, line1: '5 <ROAD>' } };
  expect(await errorsOf(values)).toEqual({});
  expect(mailingFields(values, '')).toEqual({ ...local, line1: '' });
});
