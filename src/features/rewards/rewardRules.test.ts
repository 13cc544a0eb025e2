/*
 * Pins down the rules of the rewards screens through plain functions, without rendering or
 * requests. The cases cover how numbers are masked, which miles can be redeemed, when a benefit
 * may be changed, and how postings, addresses and vouchers are prepared for display. Many of them
 * feed in text, zeros or absent fields, and fix which of these count as a value and which as
 * nothing.
 */
import { availableMiles } from './availableMiles';
import {
  changeSituation,
  periodWord,
  showsAccount,
} from './screens/ChangeBenefits/changeSituation';
import { cobrandPosting } from './screens/EarningsHistory/cobrandPosting';
import { nameConvert } from './screens/EarningsHistory/nameConvert';
import {
  chooseCustom,
  choosePreset,
  noMiles,
  typeMiles,
} from './screens/RedemptionMiles/milesAmount';
import { rulesAddress, segmentProfile } from './screens/SpendRewards/segment';
import { inOrder, pictureAddress } from './screens/SpendRewards/vouchers';

// A full run of digits is shortened to a fixed mask, whereas an x in either case becomes one star,
// so the length stays the same there.
it.each([
  ['12345', '12345'],
  ['5399810000001848', '5399 **** 1848'],
  ['5399XXXXXXXX1848', '5399********1848'],
  ['abx123', 'ab*123'],
  ['+6591234x', '+6591234*'],
  ['', ''],
])('masks %j as %j', (number, masked) => {
  expect(nameConvert(number)).toBe(masked);
});

describe('an amount of miles', () => {
  const custom = chooseCustom(noMiles);

  // With 5000 as the last argument, 15000 is valid and 7500 isn't, though it is larger; 0 is
  // refused too. Digits are kept even when invalid, but a text with any other character is
  // emptied.
  it.each([
    ['15000', '15000', true],
    ['7500', '7500', false],
    ['', '', false],
    ['0', '0', false],
    ['5000.', '', false],
    ['5k', '', false],
  ])('typed as %j is kept as %j; valid: %s', (typed, amount, isValid) => {
    expect(typeMiles(custom, typed, 5000)).toEqual({ amount, isValid, isCustom: true });
  });

  it('forgets what was typed wrong once one on offer is chosen', () => {
    expect(choosePreset(10000)).toEqual({ amount: '10000', isCustom: false, isValid: true });
    // Going back to a custom amount starts empty instead of taking over the 10000.
    expect(chooseCustom(choosePreset(10000)).amount).toBe('');
  });
});

describe('what may be changed', () => {
  const current = { loyaltyProjectId: 'CASHBACK', projectStatus: '1' };
  const pending = { loyaltyProjectId: 'MILES', projectStatus: '0' };
  // Takes the flag or the date of a case; the list stays empty, since the rows are handed over
  // separately.
  const rules = (change: object) => ({ activityList: [], ...change });

  // The same date closes a change to another benefit and lets the pending one be shown; without
  // it, the pending one stays hidden.
  it.each([
    ['open', { projectModifiableFlag: true }, [current], 'INVESTMENT', true],
    ['open, for cash', { projectModifiableFlag: true }, [current], 'CASHBACK', false],
    [
      'not before a date',
      { nextModifiableStartDate: '2027-02-01' },
      [current],
      'INVESTMENT',
      false,
    ],
    ['pending', { nextModifiableStartDate: '2027-02-01' }, [current, pending], 'MILES', true],
    ['pending without a date', {}, [current, pending], 'MILES', false],
  ] as const)('%s', (_, change, rows, benefit, isShown) => {
    // The pending benefit is tested without a selection, so its result comes from the rows and the
    // date alone.
    const selected = benefit === 'MILES' ? undefined : benefit;
    expect(showsAccount(changeSituation(rules(change), rows), benefit, selected)).toBe(isShown);
  });

  it('says how often', () => {
    expect(periodWord('S', 'en')).toBe('per quarter');
    expect(periodWord('H', 'zh')).toBe('每半年');
    // An unknown period gives an empty text, not the code itself.
    expect(periodWord('W', 'en')).toBe('');
  });
});

test('miles are told by the programme, or by what is left of it', () => {
  const statistics = { preAmount: 0, balance: 7000 };
  const row = { loyaltyProjectId: 'MILES', preAmount: '4000' };
  const rewards = { accountMILESInfo: undefined, accountInformationList: [row] };
  const withProgramme = (loyaltyProjectId: string) => ({ ...statistics, loyaltyProjectId });
  // The programme's own balance of 7000 goes before the 4000 of the row.
  expect(availableMiles({ ...rewards, equityStatistics: withProgramme('MILES') })).toBe(7000);
  const other = { ...rewards, equityStatistics: withProgramme('CASHBACK') };
  expect(availableMiles(other)).toBe(4000);
  const newer = { loyaltyProjectId: 'MILES', preAmount: 0 };
  // Zero is an answer here: a check for truthiness would fall through to the older 4000.
  expect(availableMiles({ ...other, accountMILESInfo: newer })).toBe(0);
});

test('the co-brand card tells vouchers only when there are some', () => {
  const posting = { loyaltyAmnt: '12.5', title: 'A', cardNumber: '5399XXXXXXXX1848' };
  // Without a rebate amount, the whole 12.5 counts as cash. A voucher amount of '0' is text and
  // therefore truthy, so it has to be read as a number to count as none.
  expect(cobrandPosting({ ...posting, quibVoucherAmount: '0' })).toEqual({
    title: 'A',
    total: 12.5,
    date: '-',
    cashRebate: { amount: 12.5, account: '5399********1848' },
    vouchers: undefined,
  });
  const withVouchers = { ...posting, cashRebateAmount: 2.5, quibVoucherAmount: 10 };
  // Compares just the fields named here; the total is left out.
  expect(cobrandPosting(withVouchers)).toMatchObject({
    cashRebate: { amount: 2.5 },
    vouchers: { amount: 10, channel: '' },
  });
});

test('the rules are those of the segment', () => {
  expect(segmentProfile('PASSENGER')).toBe('passenger');
  // Without a segment, the driver's rules apply.
  expect(segmentProfile(undefined)).toBe('driver');
  // An address that has a query already is continued with an ampersand, so its own parameter
  // survives.
  expect(rulesAddress('https://a.example/r?v=1', 'zh', 'driver')).toBe(
    'https://a.example/r?v=1&language=zh&profile=driver',
  );
  expect(rulesAddress('https://a.example/r', 'en', 'passenger')).toBe(
    'https://a.example/r?language=en&profile=passenger',
  );
  // An empty address gives undefined, not a query with nothing before it.
  expect(rulesAddress('', 'en', 'driver')).toBeUndefined();
});

test('vouchers stand in their order, with their pictures', () => {
  const vouchers = [
    { benefitCode: 'b', sort: 2 },
    { benefitCode: 'n' },
    { benefitCode: 'a', sort: 1 },
  ];
  // A voucher without a sort comes before those with 1 and 2.
  expect(inOrder(vouchers).map(({ benefitCode }) => benefitCode)).toEqual(['n', 'a', 'b']);
  const server = 'https://s.example/rn';
  // A leading slash makes no difference to the joined address, while a complete address is kept as
  // it is.
  expect(pictureAddress('/a.png', server)).toBe(pictureAddress('a.png', server));
  expect(pictureAddress('https://b.example/a.png', server)).toBe('https://b.example/a.png');
});
