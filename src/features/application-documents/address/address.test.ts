/*
 * Tests the logic of the address step without rendering it: the rules, the fields that are
 * submitted, the draft, the checks that come before the rules, and the one-line text. The cases
 * share one address in Singapore and one abroad, and vary them by spreading, so a change to either
 * sample reaches most of the tables below.
 */
import { createLiveResolver } from '@/forms/form';
import { translateIn } from '@/i18n/translate';
import { missingFloorOrUnit, missingLookup } from '../offers/addressChecks';
import { draftAddress } from './addressDraft';
import { ruleFun } from './addressRules';
import type { AddressValues, MailingChoice } from './addressValues';
import { type ApplicationAddress, addressText } from './applicationAddress';
import { buildSubmitParams } from './buildSubmitParams';

/**
 * The rules need it for their messages, but the cases compare only the names of the failing
 * fields.
 */
const t = translateIn('en');

/**
 * Just the parts that the rules require in Singapore; floor, unit and building may be absent.
 */
const tampines: ApplicationAddress = {
  country: 'SG',
  postal: '520101',
  block: '101',
  street: 'TAMPINES ST 11',
};
const kualaLumpur: ApplicationAddress = { country: 'MY', line1: '1 JALAN AMPANG' };

const valuesOf = (
  residentAddress: ApplicationAddress,
  sameResidentialFlag: MailingChoice,
  billingAddress: ApplicationAddress,
): AddressValues => ({ residentAddress, billingAddress, sameResidentialFlag });

describe('the rules', () => {
  // Sends the values through the same kind of resolver as the form, so the choice within the
  // values picks the rules, and returns the paths of the failing fields.
  async function failures(values: AddressValues): Promise<string[]> {
    // Stands in for what react-hook-form hands to a resolver; there is no form here, so no field
    // is registered.
    const options = { fields: {}, names: [], shouldUseNativeValidation: false };
    const check = createLiveResolver<AddressValues>((_, { sameResidentialFlag }) =>
      ruleFun(sameResidentialFlag, t),
    );
    const { errors } = await check(values, undefined, options);
    // Errors are nested by address and then by part: `{ residentAddress: { postal: … } }` becomes
    // 'residentAddress.postal'.
    return Object.entries(errors).flatMap(([address, errors]) =>
      Object.keys(errors ?? {}).map((part) => `${address}.${part}`),
    );
  }

  // With 'Y' the mailing address follows the rules of Singapore whatever its country, so the first
  // case passes without one. With nothing entered, the residence has no country and counts as
  // abroad, hence its `line1` is asked for, while the mailing address lacks block, street and
  // postal code. In the last case '#5' and '<' would break their patterns, but each sits in a
  // field that doesn't count for its address.
  test.each<[string, AddressValues, string[]]>([
    ['both in Singapore', valuesOf(tampines, 'Y', { ...tampines, country: undefined }), []],
    ['both abroad', valuesOf(kualaLumpur, 'N', kualaLumpur), []],
    [
      'nothing yet',
      valuesOf({}, 'Y', {}),
      [
        'residentAddress.country',
        'residentAddress.line1',
        'billingAddress.block',
        'billingAddress.street',
        'billingAddress.postal',
      ],
    ],
    ['Chinese in China', valuesOf({ country: 'CN', line1: '北京市，建国路88号' }, 'N', {}), []],
    [
      'Chinese elsewhere',
      valuesOf({ country: 'MY', line1: '北京市' }, 'N', {}),
      ['residentAddress.line1'],
    ],
    [
      'parts of the wrong kind',
      valuesOf(
        {
          ...tampines,
          postal: '52010',
          block: '101-A',
          street: 'A/B',
          floor: '123456',
          unit: '#1',
        },
        'N',
        { country: 'MY', line1: '<b>' },
      ),
      [
        'residentAddress.postal',
        'residentAddress.block',
        'residentAddress.street',
        'residentAddress.floor',
        'residentAddress.unit',
        'billingAddress.line1',
      ],
    ],
    [
      'a mailing country that is Singapore after all',
      valuesOf(kualaLumpur, 'N', { country: 'SG', postal: '520101' }),
      ['billingAddress.block', 'billingAddress.street'],
    ],
    [
      'what was entered for another country',
      valuesOf({ ...kualaLumpur, floor: '#5', postal: '1' }, 'Y', { ...tampines, line1: '<' }),
      [],
    ],
  ])('%s', async (_, values, expected) => {
    // The order in which fields fail is no part of the rules, so both sides are sorted, the
    // expected list as a copy.
    expect((await failures(values)).sort()).toEqual([...expected].sort());
  });
});

describe('what is saved', () => {
  // With both pinyin texts empty the typed lines are used, and without `isEdit` the file id must
  // not turn up in the result.
  const extras = {
    ocrInfoData: { ocrAttachedImage: 'file-1', ocrSessionId: '' },
    isEdit: false,
    residentPinyin: '',
    billingPinyin: '',
  };

  test('of an address in Singapore carries no line of another one', () => {
    // Both leftovers have to go: the residence's 'OLD' line, and the mailing country 'MY', which
    // 'Y' replaces with 'SG'.
    const values = valuesOf({ ...tampines, line1: 'OLD' }, 'Y', { ...tampines, country: 'MY' });
    // The flag goes out as 'N' although 'Y' was chosen, and `toEqual` would also fail on an
    // `addressProofFiles` that had a value.
    expect(buildSubmitParams(values, extras)).toEqual({
      stepNo: 2,
      ocrSessionId: '',
      residentAddress: { ...tampines, line1: '' },
      billingAddress: { ...tampines, line1: '' },
      sameResidentialFlag: 'N',
    });
  });

  test('of Chinese lines are their Latin letters, and on an edit the proof again', () => {
    const values = valuesOf({ country: 'CN', line1: '北京' }, 'N', {
      ...tampines,
      country: 'CN',
      line1: '上海',
    });
    const pinyin = { residentPinyin: 'BEI JING', billingPinyin: 'SHANG HAI' };
    expect(buildSubmitParams(values, { ...extras, ...pinyin, isEdit: true })).toMatchObject({
      residentAddress: { country: 'CN', line1: 'BEI JING' },
      billingAddress: { country: 'CN', line1: 'SHANG HAI' },
      addressProofFiles: ['file-1'],
    });
  });
});

// Each row gives what the form holds, whether the postal code is open, and what the draft keeps.
// In the first, the saved parts fill in whatever the form lacks; in the second, only country,
// postal code and line are taken, so unit '12' is dropped.
test.each<[ApplicationAddress, boolean, ApplicationAddress]>([
  // The unit was never shown.
  [{ country: 'SG' }, false, { ...tampines, unit: '12' }],
  // The unit belongs to another building.
  [{ country: 'SG', postal: '730501', unit: '12' }, true, { country: 'SG', postal: '730501' }],
])('%j, left with its postal code open: %s', (held, isPostalOpen, kept) => {
  expect(draftAddress(held, { ...tampines, unit: '12' }, isPostalOpen)).toEqual(kept);
});

// The residence's code comes first, then the mailing one. An empty string and undefined lead to
// different texts, and a full code such as '520101' still complains, because it hasn't been looked
// up.
test.each([
  [['', ''], 'apply_form_Correct_format'],
  [[undefined, ''], 'apply_form_complete_information'],
  [['520101', ''], 'apply_form_click_geturl'],
  [['52010', undefined], 'apply_form_complete_information'],
])('postal codes %j ask for "%s"', (codes, text) => {
  expect(missingLookup(codes)).toBe(text);
});

// Floor and unit go together, or both stay away. The residence is reported first: in the first row
// the mailing address lacks its floor as well, yet the residence's unit is named.
test.each([
  [{ floor: '05' }, { unit: '12' }, 'residentAddress.unit'],
  [{ unit: '12' }, { floor: '05' }, 'billingAddress.unit'],
  [{}, { unit: '12' }, 'billingAddress.floor'],
  [{ floor: '05', unit: '12' }, {}, undefined],
])('%j and %j lack "%s"', (residentAddress, billingAddress, missing) => {
  expect(missingFloorOrUnit({ residentAddress, billingAddress })?.field).toBe(missing);
});

// The country alone doesn't count as an address in Singapore, but abroad it is still shown after
// the dash. Parts are joined by spaces, which is why '#05-' and '12' end up apart.
test.each<[ApplicationAddress | undefined, string]>([
  [undefined, '-'],
  [{ country: 'SG' }, '-'],
  [{ country: 'MY', line1: '' }, '- MY'],
  [
    { ...tampines, floor: '05', unit: '12', building: 'TOWER A' },
    '101 TAMPINES ST 11 #05- 12 TOWER A SG (520101)',
  ],
])('%j reads "%s"', (address, text) => {
  expect(addressText(address)).toBe(text);
});
