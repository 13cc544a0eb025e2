/*
 * Runs the address step on its own, against a test server and the app's real store, and checks
 * what reaches the three callbacks of its parent. A test first sets the server's answers and the
 * proof in the store, then opens the step with a saved application, and from there works through
 * labels and buttons as an applicant would. The callbacks are shared mocks, emptied before each
 * test. Calls that get no answer up front stay open until the test answers them, which lets it
 * look at the form while it waits.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { TextInput } from 'react-native';
import { appConfigCache } from '@/engine/configuration/appConfigCache';
import { appStore } from '@/engine/store/appStore';
import type { ApplicationRecord } from '@/engine/store/records/applicationRecords';
import { cardApplyProcessSlice } from '@/engine/store/slices/cardApplyProcessSlice';
import * as focus from '@/platform/focusView';
import { openAlone } from '@/testing/openAlone';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { fill, press } from '@/testing/userActions';
import { AddressForm } from './AddressForm';

const { server, answer } = prepareScreenTests();

const LOOK_UP = '/utils/addressLookup';
const TO_PINYIN = '/utils/toPinyin';
/**
 * As the look-up answers. The form shows `building_number` as the block and `building_name` as the
 * building.
 */
const tampines = { building_name: '', street: 'TAMPINES ST 11', building_number: '101' };

const saveFun = jest.fn();
const saveOkFun = jest.fn();
const keepDraft = jest.fn();

/**
 * `Step` takes no props, so the saved application reaches it through this variable, which has to
 * be set before the step is rendered.
 */
let application: ApplicationRecord;

/**
 * Plays the parent that owns the busy flag. The form sets the flag through its props, so it must
 * be real state here: the tests that expect the button to be enabled again after a refusal depend
 * on it.
 */
function Step() {
  const [isBusy, setBusy] = useState(false);
  return (
    <AddressForm
      queryInfo={{ info: application }}
      saveFun={saveFun}
      saveOkFun={saveOkFun}
      isEdit={false}
      setCardDraftDataFun={keepDraft}
      submitLoadings={isBusy}
      setSubmitLoadingsFun={setBusy}
    />
  );
}

async function openStep(info: ApplicationRecord) {
  application = info;
  await openAlone(Step);
}

/**
 * Puts a proof into the store as if it had been uploaded and read. The country is the one read
 * from the document, and the form compares it with the country chosen.
 */
function proveAddressIn(country: string) {
  const proof = {
    ocrAttachedImage: 'file-1',
    ocrFileurl: 'file:///proof',
    ocrCountryName: country,
  };
  appStore.dispatch(cardApplyProcessSlice.actions.setOcrInfoData(proof));
}

const nextButton = () => screen.getByRole('button', { name: 'Next' });

beforeEach(() => {
  // Needed because tests read `lastCall` or expect no call at all, and a call from the test before
  // would mislead both.
  for (const mock of [saveFun, saveOkFun, keepDraft]) mock.mockReset();
  proveAddressIn('');
});

/**
 * Block and street agree with `tampines`, so a look-up of this postal code leaves the saved
 * address as it was.
 */
const inTampines = {
  country: 'SG',
  postal: '520101',
  block: '101',
  street: 'TAMPINES ST 11',
  floor: '05',
  unit: '12',
};

test('a saved address is looked up and goes on as it is', async () => {
  server.when(LOOK_UP, (call) => call.answer({ address: tampines }));
  proveAddressIn('SG');
  await openStep({ residentAddress: inTampines, billingAddress: inTampines });
  await press('Next');

  // The saved address has neither `line1` nor `building`; both are sent as empty strings beside
  // the unchanged rest.
  const address = { ...inTampines, line1: '', building: '' };
  expect(saveFun).toHaveBeenCalledWith(
    expect.objectContaining({ residentAddress: address, billingAddress: address }),
  );
  expect(saveOkFun).toHaveBeenCalled();
});

// The mailing address is in Malaysia, which has one line of text and no postal fields. That leaves
// one field for each label, as `getByLabelText` throws when it finds two.
test('another postal code brings another building, and nothing of the one before', async () => {
  server.when(LOOK_UP, (call) => call.answer({ address: tampines }));
  proveAddressIn('SG');
  await openStep({ residentAddress: inTampines, billingAddress: { country: 'MY', line1: 'X' } });
  expect(screen.getByLabelText('Floor Number').props.value).toBe('05');
  await fill('Unit Number', '99');
  await fill('Building Name', '');

  // Five digits are no complete postal code: the look-up is locked, and the fields that belonged
  // to 520101 go away at once.
  await fill('Postal Code', '73050');
  expect(screen.getByRole('button', { name: 'Get address' })).toBeDisabled();
  expect(screen.queryByLabelText('Floor Number')).toBeNull();

  // From here on the look-up stays unanswered, so that the code can change from 730501 to 730502
  // while the first call is still open.
  server.when(LOOK_UP, () => {});
  await fill('Postal Code', '730501');
  await press('Get address');
  await fill('Postal Code', '730502');
  // The answer is about the code before.
  await answer(LOOK_UP, { address: { ...tampines, street: 'WOODLANDS DR 50' } });
  expect(screen.queryByLabelText('Street Name')).toBeNull();

  await press('Get address');
  // This answer has no street. The field must then be empty rather than keep TAMPINES ST 11, and
  // neither the saved floor 05 nor the typed unit 99 may return.
  await answer(LOOK_UP, { address: { building_number: '502', building_name: 'TOWER B' } });
  screen.getByText('Acquire success');
  expect(screen.getByLabelText('Block / House No.').props.value).toBe('502');
  expect(screen.getByLabelText('Building Name').props.value).toBe('TOWER B');
  for (const name of ['Street Name', 'Floor Number', 'Unit Number']) {
    // The name is compared along with the value, so that a failure tells which field it was.
    expect([name, screen.getByLabelText(name).props.value]).toEqual([name, '']);
  }
});

// Each row has the saved home address, the country that its proof is for, and the message that
// stops it. Floor and unit go together: 05 without a unit is refused, while an address with
// neither passes.
test.each([
  ['without its look-up', { country: 'SG' }, 'SG', 'Please get the address first'],
  ['with a floor alone', { ...inTampines, unit: '' }, 'SG', 'Please enter Unit Number'],
  ['without its proof', inTampines, '', 'Please complete the information and resubmit'],
])('an address %s stays, and so does the way on', async (_, saved, provenIn, text) => {
  server.when(LOOK_UP, (call) => call.answer({ address: tampines }));
  proveAddressIn(provenIn);
  await openStep({ residentAddress: saved, billingAddress: inTampines });
  await press('Next');
  screen.getByText(text);
  expect(nextButton()).toBeEnabled();
  expect(saveFun).not.toHaveBeenCalled();
});

// Nothing is shown of the home address before its proof is there, so the proof is what has to be
// brought into view. `focusView` is replaced, and its argument is compared with the view that
// holds the upload button.
test('the way on leads to the missing proof, far above it, rather than to an address that is not shown', async () => {
  const focusView = jest.spyOn(focus, 'focusView').mockReturnValue();
  await openStep({ residentAddress: { country: 'SG' } });
  await press('Next');
  const upload = screen.getByRole('button', { name: 'Upload proof of address' });
  expect(focusView.mock.lastCall?.[0]).toBe(upload.parent?.instance);
  screen.getByText('Please complete the information and resubmit');
});

test('the way on leads to the address that lacks its unit, and not to the one in sight', async () => {
  server.when(LOOK_UP, (call) => call.answer({ address: tampines }));
  proveAddressIn('SG');
  // Both addresses lack a unit, but only the first has a floor, so only the first is incomplete.
  // The two fields have the same label text and differ by the id in `aria-labelledby`.
  const [home, mailing] = [
    { ...inTampines, unit: '' },
    { ...inTampines, floor: '', unit: '' },
  ];
  await openStep({ residentAddress: home, billingAddress: mailing });
  // The spy sits on the prototype to catch every input, and `contexts` holds the input that each
  // call was made on. The list has one entry, so a second call to `focus` would fail the test too.
  const focusField = jest.spyOn(TextInput.prototype, 'focus').mockClear();
  await press('Next');
  const [unitAtHome] = screen.getAllByLabelText('Unit Number');
  const label = unitAtHome?.props['aria-labelledby'];
  expect(focusField.mock.contexts).toMatchObject([{ props: { 'aria-labelledby': label } }]);
});

describe('another proof', () => {
  // Removes the proof and puts another in its place. The dispatch comes from outside any event of
  // the screen, hence `act`.
  const replaceProof = async (country: string) => {
    await press(/Remove/);
    act(() => proveAddressIn(country));
    await pass();
  };

  test('leaves what was entered of an address in Singapore', async () => {
    server.when(LOOK_UP, (call) => call.answer({ address: tampines }));
    proveAddressIn('SG');
    await openStep({ residentAddress: inTampines, billingAddress: { country: 'MY', line1: 'X' } });
    // Differs from the saved 05, so the test can tell a kept entry from a saved value that was
    // filled in again.
    await fill('Floor Number', '09');
    await replaceProof('SG');
    expect(screen.getByLabelText('Floor Number').props.value).toBe('09');
  });

  // The saved line must not come back either, although the new proof is for the same country.
  test('takes the line of the address before, for good', async () => {
    proveAddressIn('MY');
    await openStep({ residentAddress: { country: 'MY', line1: '1 JALAN AMPANG' } });
    await replaceProof('MY');
    expect(screen.getByLabelText('Permanent Home Address').props.value).toBe('');
  });
});

// The mailing address is in Singapore, so the one MALAYSIA on the screen is the country of the
// home address, and pressing it opens that choice.
test('an address goes on for no other country than the one that it was proved for', async () => {
  server.when(LOOK_UP, (call) => call.answer({ address: tampines }));
  proveAddressIn('MY');
  await openStep({
    residentAddress: { country: 'MY', line1: '1 JALAN AMPANG' },
    billingAddress: inTampines,
  });
  await press('MALAYSIA');
  await press('AUSTRALIA');
  await press('Next');
  expect(saveFun).not.toHaveBeenCalled();
  screen.getByText('Please complete the information and resubmit');
});

test('a mailing address that was typed no longer follows the residential one', async () => {
  proveAddressIn('MY');
  await openStep({ residentAddress: { country: 'MY' }, billingAddress: { country: 'MY' } });
  // Each row has the home line, what is then typed as the mailing line, and what the mailing line
  // must show. It follows twice, is typed over in the third row, and in the fourth keeps 9 JALAN
  // TUN although the home line changes again.
  for (const [line, typed, stands] of [
    ['1 JALAN AMPANG', undefined, '1 JALAN AMPANG'],
    ['2 JALAN AMPANG', undefined, '2 JALAN AMPANG'],
    ['3 JALAN AMPANG', '9 JALAN TUN', '9 JALAN TUN'],
    ['4 JALAN AMPANG', undefined, '9 JALAN TUN'],
  ] as const) {
    await fill('Permanent Home Address', line);
    if (typed) await fill('Mailing Address', typed);
    expect(screen.getByLabelText('Mailing Address').props.value).toBe(stands);
  }
  // The first match is the home country, which stands above the mailing one. Afterwards each
  // country must be found once: the home address has moved to Australia and the mailing address
  // has stayed.
  fireEvent.press(screen.getAllByText('MALAYSIA')[0] as never);
  await pass();
  await press('AUSTRALIA');
  await pass(1000);
  screen.getByText('AUSTRALIA');
  screen.getByText('MALAYSIA');
});

describe('in China', () => {
  const inChina = { residentAddress: { country: 'CN' }, billingAddress: inTampines };

  // Unlike elsewhere, the button itself is locked; for other countries it can be pressed and leads
  // to the missing proof.
  test('nothing is asked before the proof is there', async () => {
    await openStep({ residentAddress: { country: 'CN' } });
    expect(nextButton()).toBeDisabled();
    expect(screen.queryByLabelText('Permanent Home Address')).toBeNull();
  });

  // No answer is set for the conversion, so the step waits on it after the press. Saving has to
  // come after the answer, with the converted text in `line1`.
  test('the address is saved in Latin letters, once the server has written it so', async () => {
    server.when(LOOK_UP, (call) => call.answer({ address: tampines }));
    proveAddressIn('CN');
    await openStep(inChina);
    await fill('Permanent Home Address', '北京市');
    await press('Next');
    expect(saveFun).not.toHaveBeenCalled();
    await answer(TO_PINYIN, { pinyin: 'BEI JING SHI' });
    expect(saveFun.mock.lastCall[0].residentAddress).toMatchObject({ line1: 'BEI JING SHI' });
  });

  // The first row has no answer, so the server refuses. The second answers with 201 letters, one
  // more than a line may have, although the two characters typed were well within the limit.
  test.each([
    ['fails', undefined, 'Chinese pinyin conversion failed, please try again.'],
    ['gets too long', { pinyin: 'B'.repeat(201) }, /^201\/200/],
  ])('an address whose writing %s stops the step', async (_, pinyin, text) => {
    server.when(LOOK_UP, (call) => call.answer({ address: tampines }));
    server.when(TO_PINYIN, (call) => (pinyin ? call.answer(pinyin) : call.refuse()));
    proveAddressIn('CN');
    await openStep(inChina);
    await fill('Permanent Home Address', '北京市');
    await press('Next');
    screen.getByText(text);
    expect(nextButton()).toBeEnabled();
    expect(saveFun).not.toHaveBeenCalled();
  });
});

test('each choice of an address abroad says that no card comes there', async () => {
  await openStep({ residentAddress: { country: 'MY' } });
  // Closes the dialog as the system's back button does, without its own button. Both ways must
  // lead on to the mailing address.
  const goBack = async () => {
    fireEvent(screen.getByText('I got it'), 'requestClose');
    await pass();
  };
  for (const close of [() => press('I got it'), goBack]) {
    await press('Non-Singapore Region');
    expect(screen.queryByLabelText('Mailing Address')).toBeNull();
    await close();
    screen.getByLabelText('Mailing Address');
    await press('Singapore Region');
  }
});

test('the deployment says which countries there are', async () => {
  const { residentialAddressCountry, mailingAddressCountry } = appConfigCache.get();
  // The unknown code `??` is left out, so two of the three countries remain to choose from.
  // MALAYSIA is in the pattern to show that the saved mailing country appears nowhere once the
  // region abroad is hidden.
  appConfigCache.update({
    residentialAddressCountry: ['SG', '??', 'CN'],
    mailingAddressCountry: ['HIDE'],
  });
  await openStep({ billingAddress: { country: 'MY', line1: '1 JALAN AMPANG' } });
  await press('Please select Country');
  expect(screen.getAllByText(/^(SINGAPORE|CHINA|MALAYSIA)$/)).toHaveLength(2);
  expect(screen.queryByText('Non-Singapore Region')).toBeNull();
  // The configuration is shared by the tests of this file, so the values from before are put back.
  appConfigCache.update({ residentialAddressCountry, mailingAddressCountry });
});

test('what was typed is kept when the step is left, but not once it is saved', async () => {
  proveAddressIn('MY');
  await openStep({ residentAddress: { country: 'MY' }, billingAddress: { country: 'MY' } });
  await fill('Permanent Home Address', '1 jalan ampang');
  fireEvent(screen.getByLabelText('Permanent Home Address'), 'blur');
  await pass();
  // The line for letters follows.
  expect(screen.getByLabelText('Mailing Address').props.value).toBe('1 JALAN AMPANG');

  // Leaving the step is an unmount: the draft is handed over as the form goes away, with no press
  // of a button.
  screen.unmount();
  const address = { country: 'MY', line1: '1 JALAN AMPANG' };
  expect(keepDraft).toHaveBeenCalledWith(
    expect.objectContaining({
      residentAddress: expect.objectContaining(address),
      billingAddress: expect.objectContaining(address),
    }),
  );
});

describe('a home address that has the focus', () => {
  // What leaving the field makes of the text typed below: capitals, and a backtick for the
  // apostrophe.
  const asLeft = { country: 'MY', line1: '1 QUEEN`S ROAD' };

  // Each row has the act that ends the typing and the mock that receives the values. No blur is
  // fired, so the conversion has to happen on the way out.
  test.each<[string, () => Promise<void> | void, jest.Mock]>([
    ['sent', () => press('Next'), saveFun],
    ['kept when the step is left', () => screen.unmount(), keepDraft],
  ])(
    'is %s as if its field had been left, and so is the mailing address',
    async (_, end, taken) => {
      proveAddressIn('MY');
      await openStep({ residentAddress: { country: 'MY' }, billingAddress: { country: 'MY' } });
      fireEvent(screen.getByLabelText('Permanent Home Address'), 'focus');
      await fill('Permanent Home Address', "1 queen's road");
      await end();
      expect(taken.mock.lastCall[0]).toMatchObject({
        residentAddress: asLeft,
        billingAddress: asLeft,
      });
    },
  );

  // The exclamation mark is refused, which brings up the message. The curly apostrophe must clear
  // it while the field still has the focus, before leaving it would replace the character.
  test('may have any apostrophe while it is corrected', async () => {
    proveAddressIn('MY');
    await openStep({ residentAddress: { country: 'MY' }, billingAddress: { country: 'MY' } });
    await fill('Permanent Home Address', '1 QUEEN!S ROAD');
    await press('Next');
    screen.getByText(/are accepted/);
    fireEvent(screen.getByLabelText('Permanent Home Address'), 'focus');
    await fill('Permanent Home Address', '1 QUEEN’S ROAD');
    expect(screen.queryByText(/are accepted/)).toBeNull();
  });
});
