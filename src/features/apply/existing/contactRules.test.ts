import { translateIn } from '@/i18n/translate';
import { mailingFields, missingContact, ruleFun } from './contactRules';

const local = {
  country: 'SG',
  postal: '018956',
  block: '8',
  street: 'ROAD',
  floor: '3',
  unit: '2',
};

test.each([
  [{ mobileAreaCode: '+65' }, 'ecm_must_one'],
  [{ email: 'A@B.SG' }, undefined],
  [{ mobile: '91234567', billingAddress: { country: '' } }, undefined],
  [{ billingAddress: { country: 'SG' } }, 'ecm_complete_address'],
  [{ billingAddress: local }, undefined],
  [{ billingAddress: { ...local, floor: '' } }, 'ecm_complete_address'],
  [{ email: 'A@B.SG', billingAddress: { line1: 'ROAD 5' } }, 'ecm_complete_address'],
  [{ billingAddress: { country: 'CN' } }, 'ecm_complete_address'],
  [{ billingAddress: { country: 'CN', line1: 'ROAD 5' } }, undefined],
])('%j lacks %s', (values, missing) => {
  expect(missingContact(values)).toBe(missing);
});

test('a line that was typed for another country neither stops the form nor leads the card there', async () => {
  const values = { billingAddress: { ...local, line1: '5 <ROAD>' } };
  const options = { fields: {}, names: [], shouldUseNativeValidation: false };
  const result = await ruleFun(translateIn('en'))(values, undefined, options);
  expect(result.errors).toEqual({});
  expect(mailingFields(values, '')).toEqual({ ...local, line1: '' });
});
