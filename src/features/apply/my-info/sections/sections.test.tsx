/*
 * Draws the sections of the form one at a time inside a real form and checks what they lock, hold
 * back, show and store. A test hands openSection a draw function; Step calls it with a fresh form
 * and leaves that form in a module variable, so the test can read values after each press. The
 * card applied for lives in the shared store, so it is set anew before every test. Requests are
 * answered by the test itself, which lets it look at the section before and after an answer. The
 * address line is tested without a screen.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { type ReactNode, useRef } from 'react';
import type { UseFormReturn } from 'react-hook-form';
import { appStore } from '@/engine/store/appStore';
import type { ApplyCardProduct } from '@/engine/store/records/applicationRecords';
import { cardApplyProcessSlice } from '@/engine/store/slices/cardApplyProcessSlice';
import { useAppForm } from '@/forms/form';
import { openAlone } from '@/testing/openAlone';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { fill, press } from '@/testing/userActions';
import { useConsents } from '../../declaration/useConsents';
import {
  type MyInfoRecord,
  type MyInfoValues,
  myInfoRecord,
  type ResidenceChecks,
} from '../myInfoValues';
import { addressLine } from './addressLine';
import { BasicInfo } from './BasicInfo';
import { CardPersonalization } from './CardPersonalization';
import { Declaration } from './Declaration';
import { IncomeInfo } from './IncomeInfo';
import { ResidenceInfo } from './ResidenceInfo';

const { server, answer } = prepareScreenTests();

const LOOK_UP = '/utils/addressLookup';
const LIMITS = '/preCreditLimit/range';

/**
 * Fields go through the same conversion as a server answer, so tests write them the way the server
 * does. The cast is sound because the fields are always an object here.
 */
const recordOf = (fields: object) => myInfoRecord(fields) as MyInfoRecord;

/**
 * Set at each render of Step, so it is only meaningful once openSection has resolved.
 */
let form: UseFormReturn<MyInfoValues>;

/**
 * Step calls this as a plain function during its render, not as a component. Hooks used in a draw
 * function, such as useRef or useConsents, therefore belong to Step and must run in the same order
 * each time.
 */
let drawSection: (ownForm: UseFormReturn<MyInfoValues>) => ReactNode;

function Step() {
  form = useAppForm<MyInfoValues>();
  return drawSection(form);
}

/** Opens a section within a form. */
async function openSection(draw: typeof drawSection) {
  drawSection = draw;
  await openAlone(Step);
}

/**
 * Replaces the whole list with one card. The two ids are defaults that the given fields may
 * override.
 */
function choose(card: Partial<ApplyCardProduct>) {
  const chosen = { channelCreditCardId: 1, productId: 1, ...card };
  appStore.dispatch(cardApplyProcessSlice.actions.setAppliedRovuv([chosen]));
}

// Clears what an earlier test chose, such as imtokenFlag or a product list, which would otherwise
// stay in the store.
beforeEach(() => choose({}));

/**
 * Only an explicit false counts as locked; an input that leaves the property out is open.
 */
const isLocked = (label: string) => screen.getByLabelText(label).props.editable === false;

describe('the particulars', () => {
  // With one argument the first record equals the latest, as if everything came from the register.
  // Locking depends on the first one, so tests of it pass both.
  const openParticulars = (latest: object, first: object = latest) =>
    openSection(({ control }) => (
      <BasicInfo myInfoData={recordOf(latest)} orgMyInfoData={recordOf(first)} control={control} />
    ));

  // Each row gives the latest record, the first record, the card and the expected locks. A row
  // without passport expects no such field at all: the query gives null, && passes it on, and the
  // missing expectation becomes null too. False means that the field is there and open.
  test.each<
    [string, object, object, Partial<ApplyCardProduct>, { passport?: boolean; mobile: boolean }]
  >([
    [
      'what the register gave',
      { passport: 'K1', mobile: '+65 81234567' },
      { passport: 'K1', mobile: '+65 81234567' },
      {},
      { passport: true, mobile: true },
    ],
    [
      'nothing of what was saved since',
      { passport: 'K1', mobile: '+65 81234567' },
      {},
      {},
      { passport: false, mobile: false },
    ],
    [
      'the number by which an account is known',
      {},
      {},
      { imtokenFlag: true },
      { passport: false, mobile: true },
    ],
    [
      'no passport where none is needed',
      { isAlien: '1', passport: 'K1' },
      {},
      {},
      { mobile: false },
    ],
  ])('lock %s', async (_, latest, first, card, locked) => {
    choose(card);
    await openParticulars(latest, first);
    expect(screen.queryByLabelText('Passport Number') && isLocked('Passport Number')).toBe(
      locked.passport ?? null,
    );
    // Found by its placeholder, and compared with false in the same strict way as isLocked does.
    const number = screen.getByPlaceholderText('Enter your mobile phone no.');
    expect(number.props.editable === false).toBe(locked.mobile);
  });

  // Two kinds of gap are told apart here: a missing alias drops its whole row, while other missing
  // particulars keep theirs and show a dash. At least four dashes are expected.
  test('leave out what the register may lack, and mark what it should have', async () => {
    const known = { custName: 'TAN MEI', residentialStatus: 'P', nationality: 'ME' };
    await openParticulars({ ...known, gender: 'X' });
    screen.getByText('TAN MEI');
    screen.getByText('MONTENEGRO');
    screen.getByText('PR');
    expect(screen.queryByText('Alias')).toBeNull();
    expect(screen.getAllByText('-').length).toBeGreaterThan(3);
  });
});

describe('the residence', () => {
  // Stands in for the ref that ResidenceStep holds, so a test can call the checks directly. Each
  // opened section fills the same object again.
  const checks: { current: ResidenceChecks | null } = { current: null };
  // The first record is empty by default, so no part of the address counts as the register's own.
  const openResidence = (latest: object, first: object = {}) =>
    openSection((ownForm) => (
      <ResidenceInfo
        myInfoData={recordOf(latest)}
        orgMyInfoData={recordOf(first)}
        form={ownForm}
        ref={useRef(checks).current}
      />
    ));
  const home = { country: 'SG', postal: '520101', block: '101', street: 'TAMPINES ST 11' };
  // The look-up has its own field names: building_number 10 is expected to arrive in the form as
  // block 10.
  const found = { building_name: '', street: 'ANSON RD', building_number: '10' };

  // The floor is only in the latest record, so it stays open although it has a value; the unit is
  // in neither.
  test('locks the parts of the address that the register gave', async () => {
    await openResidence({ residentAddress: { ...home, floor: '05' } }, { residentAddress: home });
    expect(
      ['Postal Code', 'Block / House No.', 'Street Name', 'Floor Number', 'Unit Number'].map(
        isLocked,
      ),
    ).toEqual([true, true, true, false, false]);
  });

  test('holds back another mailing address until its present postal code was looked up', async () => {
    await openResidence({ residentAddress: home });
    // False means that nothing is held back: mail still goes to the residence, which needs no
    // look-up.
    expect(checks.current?.checkgetaddress()).toBe(false);
    await press('Another Mailing Address');

    // The first postal code on the screen is the residence's, so slice(1) leaves it alone and
    // types into the mailing address only.
    const type = async (code: string) => {
      for (const field of screen.getAllByLabelText('Postal Code').slice(1)) {
        fireEvent.changeText(field, code);
      }
      await pass();
    };
    // A check that holds the step back does two things, and both are tested: it returns true and
    // it tells the applicant why.
    const expectHeldBack = async (text: string) => {
      expect(checks.current?.checkgetaddress()).toBe(true);
      await pass();
      screen.getByText(text);
    };
    await expectHeldBack('Please fill in the 6-digit zip code first');
    await type('079903');
    await expectHeldBack('Please get the address first');
    await press('Get address');
    // The answer resolves to the body that was sent, so this also proves which code was asked for
    // and for which address.
    expect(await answer(LOOK_UP, { address: found })).toEqual({
      postalCode: '079903',
      type: 'billing',
    });
    expect(checks.current?.checkgetaddress()).toBe(false);
    expect(form.getValues('billingAddress')).toMatchObject({ block: '10', street: 'ANSON RD' });

    // One other digit undoes the look-up: 079903 was found, 079904 was not, so the step is held
    // back again although block and street are filled.
    await type('079904');
    expect(checks.current?.checkgetaddress()).toBe(true);
  });

  // The mailing address has unit 12 and no floor, which is refused while the flag is N. Once mail
  // goes to the residence, the same unfinished address no longer matters.
  test('asks for a floor with every unit, but only of an address that is used', async () => {
    server.when(LOOK_UP, (call) => call.answer({ address: found }));
    await openResidence({
      residentAddress: home,
      billingAddress: { ...home, unit: '12' },
      sameResidentialFlag: 'N',
    });
    expect(checks.current?.toastfloorandunit()).toBe(true);
    await pass();
    screen.getByText('Please enter Floor Number');
    await press('Same as Residential Address');
    expect(checks.current?.toastfloorandunit()).toBe(false);
  });

  // Such a residence has no parts to copy, so pressing the choice must leave the flag at N.
  test('mails nothing to an address that the register has as lines only', async () => {
    await openResidence({ residentAddress: { country: 'SGUNFORMATTED' } });
    await press('Another Mailing Address');
    await press('Same as Residential Address');
    expect(form.getValues('sameResidentialFlag')).toBe('N');
  });
});

// Amounts come in hundredths: 1,000,000 reads 10000.00 and 975 reads 9.75, while zero reads 0
// without decimals.
test('incomes stand as they were assessed, and nothing is said of funds without contributions', async () => {
  const noahistoryBasics = [
    { yearofassessment: '2026', amount: 1_000_000 },
    { yearofassessment: '2025', amount: 975 },
    { yearofassessment: '2024', amount: 0 },
  ];
  await openSection(({ control }) => (
    <IncomeInfo
      myInfoData={recordOf({ noahistoryBasics, cpfcontributions: [], isAlien: '0' })}
      control={control}
    />
  ));
  for (const amount of ['10000.00', '9.75', '0']) screen.getByText(amount);
  screen.getByText('Work Pass Status');
  expect(screen.queryByText('CPF Contribution History')).toBeNull();
});

describe('the limit', () => {
  const openLimit = (preCreditLimit: number) =>
    openSection(({ control }) => (
      <CardPersonalization
        myInfoData={recordOf({ preCreditLimit, preNameOnCard: 'TAN MEI' })}
        control={control}
        isFixedLimit={false}
      />
    ));

  test('keeps within what the server tells where the product leaves it open', async () => {
    // A step of 0 leaves the limit open. The product's own range of 2,000 to 50,000 would allow
    // the 40,000 chosen below, so only the server's range can lower it.
    choose({ productList: [{ preCreditLimitStep: 0, minLimit: 200_000, maxLimit: 5_000_000 }] });
    await openLimit(4_000_000);
    expect(form.getValues()).toMatchObject({ determineLimitFlag: 'N', preCreditLimit: 40_000 });
    // The server allows 3,000 to 30,000, so the 40,000 in the form must come down to 30,000
    // without a press.
    await answer(LIMITS, { preCreditLimitMin: 300_000, preCreditLimitMax: 3_000_000 });
    expect(form.getValues('preCreditLimit')).toBe(30_000);
  });

  // A saved limit of 0 means that none was chosen, so the flag starts as Y and no range is asked
  // for.
  test('is left to the issuer unless one was chosen; the name shows on the card', async () => {
    await openLimit(0);
    expect(form.getValues('determineLimitFlag')).toBe('Y');
    expect(server.lastCallTo(LIMITS)).toBeUndefined();
    await fill('Embossed Name on Card', 'MEI TAN');
    screen.getByText('MEI TAN');
  });
});

// The third case lacks only the building, which becomes a dash. The fourth lacks floor and unit as
// well, and these share one dash instead of giving "#---".
test.each([
  [undefined, ''],
  [{ line1: '10 Anson Road', line2: 'Singapore 079903' }, '10 Anson Road Singapore 079903'],
  [
    { country: 'SG', block: '10', street: 'ANSON RD', floor: '05', unit: '12', postal: '079903' },
    '10 ANSON RD #05-12 - SG (079903)',
  ],
  [{ country: 'SG', block: '10', street: 'ANSON RD' }, '10 ANSON RD - - SG (-)'],
])('an address in one line: %o', (address, line) => {
  expect(addressLine(recordOf({ residentAddress: address }).residentAddress)).toBe(line);
});

// A mailing address with nothing but a country counts as not given, so the home is expected twice.
test('the summary leads back to each step, and shows the home where no other address was given', async () => {
  const editStep = jest.fn();
  const residentAddress = { country: 'SG', block: '10', street: 'ANSON RD', postal: '079903' };
  await openSection(({ control }) => (
    <Declaration
      myInfoData={recordOf({
        residentAddress,
        billingAddress: { country: 'SG' },
        passportVerificationStatus: '0',
      })}
      control={control}
      userPassportFiles={undefined}
      consents={useConsents()}
      editStep={editStep}
    />
  ));
  expect(screen.getAllByText(/^10 ANSON RD/)).toHaveLength(2);
  screen.getByText('Submitted');
  for (const edit of screen.getAllByText('Edit')) fireEvent.press(edit);
  // Step 2 comes twice because home and mailing address each have their own button. Flattening
  // lays all arguments end to end, so a second argument to editStep would fail the test too.
  expect(editStep.mock.calls.flat()).toEqual(['1', '2', '2', '3', '5']);
});
