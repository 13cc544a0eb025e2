/*
 * Tests the occupation step from its rules to its form. The rules are called as a plain resolver,
 * without a form, and the conversions between form values and saved fields are checked in both
 * directions. `Step` then renders the real form on a saved record. Everything starts from
 * `complete`, of which each test changes just what it is about.
 */
import { screen } from '@testing-library/react-native';
import { useAppForm } from '@/forms/form';
import { useLocalization } from '@/hooks';
import { translateIn } from '@/i18n/translate';
import { Button } from '@/kit';
import { openAlone } from '@/testing/openAlone';
import { prepareScreenTests } from '@/testing/prepareScreenTests';
import { fill, press } from '@/testing/userActions';
import { readOccupation } from '../occupation/occupationRecord';
import { ApplyOtherForm } from './ApplyOtherForm';
import {
  type OccupationValues,
  occupationDraft,
  occupationFields,
  occupationRules,
} from './occupationStep';

prepareScreenTests();

/**
 * Has to pass every rule by itself, or the table below would report fields that a case didn't
 * touch. Income is in whole units here, and in cents once saved.
 */
const complete: OccupationValues = {
  selfEmployment: 'N',
  companyName: 'ACME TRADING',
  jobIndustry: 'ACCOMMODATION',
  profession: '1191',
  jobSeniorityList: ['2'],
  serviceYears: '3',
  serviceMonths: '0',
  incomeYear: '1000.29',
  purposeOfAccountList: ['1'],
  sourceOfFundsList: ['1'],
  sourceOfFundsCountryList: ['SG'],
  sourceOfWealthList: ['1'],
  empPassExpiryDate: '2028-03-04',
};

// Each row gives a name, the change to `complete`, `isHundred`, and the fields that must be
// refused, in the order of the errors.
test.each<[string, OccupationValues, boolean, string[]]>([
  ['everything', {}, false, []],
  ['a company with a figure', { companyName: 'ACME 2' }, false, ['companyName']],
  ['no company when self-employed', { selfEmployment: 'Y', companyName: '' }, false, []],
  ['no income', { incomeYear: '0' }, false, ['incomeYear']],
  ['an income with a leading zero', { incomeYear: '012' }, false, ['incomeYear']],
  ['an income beyond the cent', { incomeYear: '12.345' }, false, ['incomeYear']],
  ['an emptied list', { sourceOfFundsList: [] }, false, ['sourceOfFundsList']],
  ['no pass', { empPassExpiryDate: undefined }, false, ['empPassExpiryDate']],
  ['no pass for a lite card', { empPassExpiryDate: undefined }, true, []],
])('%s', async (_, change, isHundred, refused) => {
  const resolve = occupationRules(translateIn('en'), false, isHundred);
  const options = { fields: {}, names: [], shouldUseNativeValidation: false };
  // The change is spread last, so an explicit undefined also removes a value, as the cases without
  // a pass need.
  const result = await resolve?.({ ...complete, ...change }, undefined, options);
  expect(Object.keys(result?.errors ?? {})).toEqual(refused);
});

test('the income is saved to the cent, and so is an unfinished one', () => {
  // With `isHundred` the fixed date replaces the one in `complete`, which is 2028-03-04.
  expect(occupationFields(complete, true)).toMatchObject({
    stepNo: 3,
    incomeYear: '100029',
    empPassExpiryDate: '1970-01-01',
  });
  expect(occupationFields({ ...complete, selfEmployment: 'Y' }, false).companyName).toBe('');
  // In floating point 1.15 * 100 is slightly below 115, so cutting off the fraction would save
  // 114. An empty income stays undefined and doesn't become zero.
  expect(occupationDraft({ incomeYear: '1.15' })).toEqual({ incomeYear: '115' });
  expect(occupationDraft({ incomeYear: '' }).incomeYear).toBeUndefined();
});

// Reads back what was just written: the fixed date must count as no date, while a real one
// survives.
test('a lite card leaves no date for the next application', () => {
  expect(readOccupation(occupationFields(complete, true)).empPassExpiryDate).toBeUndefined();
  expect(readOccupation(occupationFields(complete, false)).empPassExpiryDate).toBe('2028-03-04');
});

const submitted = jest.fn();
/**
 * In the form of a record: cents, and years as a number. Seniority '9' stands for a choice that
 * the tables lack.
 */
const saved = { ...complete, incomeYear: '100029', serviceYears: 3, jobSeniorityList: ['9'] };

function Step() {
  const { t } = useLocalization();
  const { control, watch, handleSubmit } = useAppForm<OccupationValues>({
    resolver: occupationRules(t, true, false),
  });
  return (
    <ApplyOtherForm
      control={control}
      info={saved}
      isSingapo
      isHundred={false}
      onWatch={() => watch('selfEmployment')}
      submitButton={
        <Button variant="primary" onPress={handleSubmit(submitted)}>
          Next
        </Button>
      }
    />
  );
}

// The unknown seniority isn't kept silently: the form asks for it again, and that error holds back
// the submission. The pass is neither shown nor demanded, as `Step` sets `isSingapo`.
test('the form begins with what was saved, and asks for what the tables no longer have', async () => {
  await openAlone(Step);
  expect(screen.getByLabelText('Gross Annual Income').props.value).toBe('1000.29');
  expect(screen.queryByText('Employment Pass Expiry Date')).toBeNull();
  await press('Next');
  screen.getByText('Please choose Job Seniority');
  expect(submitted).not.toHaveBeenCalled();

  await fill('Employer', 'OTHER');
  await press('I am self-employed');
  expect(screen.queryByLabelText('Employer')).toBeNull();
});
