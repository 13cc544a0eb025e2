/*
 * Drives the form that the register fills in through whole screens, against a server whose calls
 * wait until a test answers, refuses or drops them. That makes it possible to set the order of
 * events, such as a save that is answered after its form was left. Each test starts from a cleared
 * application with one chosen card and then checks three things: what was sent, which route is in
 * front and what the screen shows. The application store is shared by all tests, so whatever one
 * of them needs has to be set up anew.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { clearAgreementList } from '@/engine/agreements/agreementList';
import { appConfigCache } from '@/engine/configuration/appConfigCache';
import { HARBROOK_PRODUCT_CODE } from '@/engine/configuration/productFlags';
import { appStore } from '@/engine/store/appStore';
import { cardApplyProcessSlice } from '@/engine/store/slices/cardApplyProcessSlice';
import { frontRoute, openScreen } from '@/testing/openScreen';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { fill, goBack, press } from '@/testing/userActions';
import { whatStands } from '@/testing/whatStands';

/**
 * The result of answer is the body that the call was sent with, so one line can check a request
 * and let the screen go on.
 */
const { server, answer, refuse } = prepareScreenTests();
const { actions } = cardApplyProcessSlice;
const { dispatch } = appStore;

const EXCHANGE = '/thirdParty/callback/v2';
const QUERY = '/queryApplicationbyStep/v4';
const SAVE = '/saveApplication/myinfo/v4';
/**
 * Stands for the register's data and has no mailing address, which matters to the tests on typed
 * addresses below.
 */
const record = {
  custName: 'TAN',
  mobile: '+65 91234567',
  email: 'A@B.SG',
  residentAddress: { postal: '598012', block: '18', street: 'LORONG KISMIS' },
  preCreditLimit: 500000,
};

// Without a chosen card the form would give way to the choice of cards. The code 7 under strongCue
// is what tells the refusals with 7 from those with 8 in the tests below.
beforeEach(() => {
  dispatch(actions.clearApplication());
  dispatch(actions.setAppliedRovuv([{ productId: 2, channelCreditCardId: 1 }]));
  appConfigCache.update({ newErrCode: { time: {}, strongCue: { Home: [7] } } });
});

/** Opens the form on a record that the register has filled in already. */
async function openForm(step = '1') {
  // Has to be set before the screen opens: without this number, and without a code to exchange,
  // the form gives way to ApplyCard.
  dispatch(actions.setMyinfoApplyNo('M1'));
  await openScreen('MyInfoForm', { step });
  await answer(QUERY, record);
}

// The second query brings another phone number, but myInfoData keeps the first. It also holds the
// credit limit as a hundredth of what was sent: 500000 becomes 5000.
test('a return is exchanged once, and its record stays the first', async () => {
  await openScreen('callback', { code: 'once', state: '1' });
  expect(await answer(EXCHANGE, { myinfoApplyNo: 'M1' })).toEqual({ code: 'once', state: '1' });
  expect(await answer(QUERY, record)).toMatchObject({ myinfoApplyNo: 'M1', applicationType: 2 });
  await press('Next');
  await answer(SAVE, { channelApplyNo: 'A1' });
  expect(await answer(QUERY, { ...record, mobile: '+65 80000000' })).toMatchObject({
    channelApplyNo: 'A1',
  });
  expect(appStore.getState().cardApply.myInfoData).toMatchObject({
    mobile: '+65 91234567',
    preCreditLimit: 5000,
  });

  // The same code comes back after the application was cleared and the screen was unmounted. The
  // count is still one, so the code wasn't sent again.
  dispatch(actions.clearApplication());
  screen.unmount();
  await openScreen('callback', { code: 'once', state: '1', skey: '' });
  expect(frontRoute()?.name).toBe('ApplyCard');
  expect(server.callsTo(EXCHANGE)).toHaveLength(1);
});

// A refusal by the applicant leads home without a word, any other error leads home with a text,
// and a return with neither code nor error leads to the cards.
test.each([
  [{ error: 'access_denied' }, 'TabBar', undefined],
  [{ error: 'server_error' }, 'TabBar', 'server_error'],
  [{}, 'ApplyCard', undefined],
])('with %j the form gives way to %s', async (params, route, text) => {
  await openScreen('MyInfoForm', params);
  expect(frontRoute()?.name).toBe(route);
  expect(screen.queryAllByText(/error|access/).length > 0).toBe(text !== undefined);
});

// The code must stay unused here, hence the check that no exchange was called.
test('an application without its cards begins with their choice', async () => {
  dispatch(actions.setAppliedRovuv([]));
  await openScreen('callback', { code: 'late' });
  expect(frontRoute()?.name).toBe('ApplyCard');
  expect(server.callsTo(EXCHANGE)).toHaveLength(0);
});

test('a failed save keeps the form only if it may help to try again', async () => {
  await openForm();
  await press('Next');
  server.waitingCallTo(SAVE).loseConnection();
  await pass(4000);
  await press('Next');
  // Both refusals keep the form, the first because its code is listed under strongCue, the second
  // because it has no message. Next is pressed at the end of each round, so a save is already
  // waiting for the following refusal.
  for (const refusal of [{ code: 7, msg: 'Listed' }, { code: 8 }]) {
    await refuse(SAVE, refusal);
    expect(frontRoute()?.name).toBe('MyInfoForm');
    await pass(4000);
    await press('Next');
  }
  // A message with a code that isn't listed ends the attempt and leads home.
  await refuse(SAVE, { code: 8, msg: 'Over' });
  expect(frontRoute()?.name).toBe('TabBar');
});

test('the last step leads to one that is changed, and back by either way', async () => {
  await openForm('6');
  // The round that saves also changes the email and checks that it is sent; the other goes back
  // without a save. After both, the record is queried again before the summary returns.
  for (const goOn of ['save', 'back']) {
    fireEvent.press(screen.getAllByText('Edit')[0] as never);
    await pass();
    await answer(QUERY, record);
    if (goOn === 'save') {
      await fill(/Email/, 'C@D.SG');
      await press('Next');
      expect(await answer(SAVE, { channelApplyNo: 'A1' })).toMatchObject({ email: 'C@D.SG' });
    } else await press('Back');
    await answer(QUERY, record);
    screen.getByText('Consumer Advisory');
  }
});

// Step 6 is the last, so 7 is out of range and falls back to the first step. So does "2x", which
// shows that a leading digit isn't enough. The single query shows that the fallback doesn't load
// the record twice.
test.each([
  ['4', 'Upload Documents'],
  ['7', 'Basic Information'],
  ['2x', 'Basic Information'],
])('a link to step %s shows "%s"', async (step, title) => {
  await openForm(step);
  expect(screen.getAllByText(title)).not.toHaveLength(0);
  expect(server.callsTo(QUERY)).toHaveLength(1);
});

test('nothing is handed in before the present record was seen', async () => {
  await openForm('5');
  await fill('Embossed Name on Card', 'TAN MEI');
  await press('Next');
  await answer(SAVE, { channelApplyNo: 'A1' });
  await pass();
  // The save went through but the record that followed was lost, so the summary has nothing
  // current to show and must not offer Submit until Retry has brought it.
  server.waitingCallTo(QUERY).loseConnection();
  await pass();
  expect(screen.queryByText('Submit')).toBeNull();
  await press('Retry');
  await answer(QUERY, { ...record, preNameOnCard: 'TAN MEI' });
  screen.getByText('TAN MEI');
  screen.getByText('Submit');
});

test("the partner's card isn't applied for without consent to an agreement that comes late", async () => {
  const productCode = HARBROOK_PRODUCT_CODE;
  // Makes the list of agreements load again, so that the test can hold its answer back.
  clearAgreementList();
  dispatch(actions.setAppliedRovuv([{ productId: 2, channelCreditCardId: 1, productCode }]));
  await openForm('6');
  await press(/I confirm I have read/);
  await press(/NOT a US tax resident/);
  // The two general consents are given, but the partner's agreement hasn't arrived, so nothing may
  // be saved yet.
  await press('Submit');
  expect(server.callsTo(SAVE)).toHaveLength(0);

  const agreementType = 'HARBROOK-AGREEMENT';
  const agreement = { agreementId: 'h1', agreementType, agreementVersion: '3' };
  await answer('/agreement/privacy/list', [
    { ...agreement, agreementNameEn: 'Partner terms', content: 'Terms' },
  ]);
  // Now the agreement is there but not ticked, which has to stop the application just the same.
  await press('Submit');
  expect(server.callsTo(SAVE)).toHaveLength(0);
  fireEvent.press(screen.getAllByRole('checkbox').at(-1) as never);
  await press('Submit');
  // The calls are answered in the order they have to come: the save, then the consent with the
  // agreement's own id, type and version, then the submission.
  await answer(SAVE, { channelApplyNo: 'A1' });
  expect(await answer('/petrane/consent')).toMatchObject({ ...agreement, agreed: true });
  await answer('/sumbitApplication/v5');
  expect(frontRoute()?.name).toBe('DemotionCard');
});

test('a saved mailing address is there again, although the record could not be loaded since', async () => {
  const lookUp = { address: { building_number: '101', street: 'TAMPINES ST 11' } };
  server.when('/utils/addressLookup', (call) => call.answer(lookUp));
  await openForm('2');
  await press('Another Mailing Address');
  // Both addresses have a field with this label; the last one belongs to the mailing address.
  fireEvent.changeText(screen.getAllByLabelText('Postal Code').at(-1) as never, '520101');
  await pass();
  await press('Get address');
  await press('Next');
  // What was sent is kept for comparison, as no later query brings the address back.
  const saved = await answer(SAVE, { channelApplyNo: 'A1' });
  expect(saved.billingAddress).toMatchObject({ postal: '520101', block: '101' });

  // The queries after the save and after the step back are both lost, so the address sent at the
  // end can only come from what the app kept.
  server.waitingCallTo(QUERY).loseConnection();
  await pass();
  await press('Back');
  server.waitingCallTo(QUERY).loseConnection();
  await pass(4000);
  await press('Next');
  expect(await answer(SAVE)).toMatchObject({
    sameResidentialFlag: 'N',
    billingAddress: saved.billingAddress,
  });
});

describe('a mailing address that was typed', () => {
  const LOOK_UP = '/utils/addressLookup';
  const typed = { postal: '520101', block: '101', street: 'TAMPINES ST 11', floor: '05' };

  /** The mailing address stands below the residential one. */
  const mailing = (label: string) => screen.getAllByLabelText(label).at(-1) as never;
  // Answers each look-up as it comes, so the tests needn't wait for it by hand.
  const findBuildings = () =>
    server.when(LOOK_UP, (call) =>
      call.answer({ address: { building_number: typed.block, street: typed.street } }),
    );
  // The floor and unit are filled in after the look-up, which supplies the block and street.
  async function type({ postal, floor }: { postal: string; floor: string }) {
    fireEvent.changeText(mailing('Postal Code'), postal);
    await pass();
    await press('Get address');
    fireEvent.changeText(mailing('Floor Number'), floor);
    fireEvent.changeText(mailing('Unit Number'), '12');
    await pass();
  }
  // The record answered here has no mailing address, so one that is still there afterwards was
  // kept by the app. The same holds for goOn.
  async function stepBack() {
    await press('Back');
    await answer(QUERY, record);
  }
  async function goOn() {
    await press('Next');
    await answer(SAVE, { channelApplyNo: 'A1' });
    await answer(QUERY, record);
  }

  test('outlives every step back, also one before its building was found again', async () => {
    findBuildings();
    await openForm('2');
    await press('Another Mailing Address');
    await type(typed);
    await stepBack();
    // From here look-ups stay unanswered, so the step is opened and left again before the building
    // is found. The address has to survive that as well.
    server.when(LOOK_UP, () => {});
    await goOn();
    await stepBack();
    findBuildings();
    await goOn();
    await press('Next');
    expect(await answer(SAVE)).toMatchObject({
      sameResidentialFlag: 'N',
      billingAddress: { ...typed, unit: '12' },
    });

    // From then on the record has the last word.
    const billingAddress = { country: 'SG', postal: '238801' };
    // The record now has a mailing address of its own, and the form has to show its 238801 instead
    // of the 520101 typed before.
    const saved = { ...record, sameResidentialFlag: 'N', billingAddress };
    await answer(QUERY, saved);
    await press('Back');
    await answer(QUERY, saved);
    screen.getByDisplayValue('238801');
  });

  test('isn’t that of the summary before it is saved, and outlives a late save of another', async () => {
    findBuildings();
    await openForm('6');
    // The second Edit on the summary belongs to the addresses.
    const edit = async () => {
      fireEvent.press(screen.getAllByText('Edit')[1] as never);
      await pass();
    };
    await edit();
    await answer(QUERY, record);
    await press('Another Mailing Address');
    await type({ postal: '238801', floor: '01' });
    await press('Next');
    // This save, with 238801, is left waiting while the form is left and opened again, and another
    // address is typed.
    const save = server.waitingCallTo(SAVE);
    await press('Back');
    await edit();
    await type(typed);
    await press('Back');
    screen.getByText('Consumer Advisory');
    // The newer address was typed but never saved, so the summary mustn't show it.
    expect(screen.queryByText(/TAMPINES/)).toBeNull();
    // The older save succeeds only now. It must not replace the newer entry, so the form opens
    // with 520101 and not 238801.
    save.answer({ channelApplyNo: 'A1' });
    await pass();
    await answer(QUERY, record);
    await edit();
    screen.getByDisplayValue('520101');
  });
});

test('consent stays when the application could not be handed in', async () => {
  await openForm('6');
  await press(/I confirm I have read/);
  await press(/NOT a US tax resident/);
  // Taken after both consents were given, to be compared with the screen after the refusal: all of
  // it must still stand, followed only by the message and its button.
  const stood = whatStands();
  await press('Submit');
  await answer(SAVE, { channelApplyNo: 'A1' });
  await refuse('/sumbitApplication/v5', { code: 7, msg: 'Listed' });
  expect(whatStands()).toEqual([...stood, 'Listed', 'Confirm']);
});

test('a failure that comes after the form was left moves nobody', async () => {
  await openForm();
  await press('Next');
  // The form is left while its save is still waiting. The refusal that follows is of the kind that
  // leads home when the form is open.
  await goBack();
  await refuse(SAVE, { code: 8, msg: 'Over' });
  // The way home would have named the tab.
  expect(frontRoute()).toMatchObject({ name: 'TabBar' });
  expect(frontRoute()?.params).toBeUndefined();
});
