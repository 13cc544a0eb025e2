/*
 * Drives the application forms through rendered screens and the real store, with the tests
 * standing in for the server. `answer` and `refuse` settle a request that the screen has made, and
 * `answer` returns the body that was sent, so one call both moves the form on and shows what it
 * saved. Most cases start with `openForm`, which settles the two queries of a fresh form; the
 * others prepare the store themselves. What counts afterwards is the text on the screen, the open
 * routes and the `cardApply` state.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';
import { routePush } from '@/engine/navigation/navigationRef';
import { isSecondTap } from '@/engine/navigation/secondTap';
import { appStore } from '@/engine/store/appStore';
import {
  APPLICATION_TYPE,
  cardApplyProcessSlice,
} from '@/engine/store/slices/cardApplyProcessSlice';
import { userSlice } from '@/engine/store/slices/userSlice';
import { UserInfoService } from '@/engine/user/UserInfoService';
import { frontRoute, openRoutes, openScreen } from '@/testing/openScreen';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { fill, goBack, press } from '@/testing/userActions';

const { server, answer, refuse } = prepareScreenTests();
const { actions } = cardApplyProcessSlice;
const { dispatch } = appStore;
const SAVE = '/saveApplication/jumio';

/**
 * One number serves as product and as card, so card 2 is expected in a save as `productId` 2 with
 * `channelCreditCardId` 2.
 */
const product = (productId: number) => ({
  productId,
  channelCreditCardId: productId,
  channelCardName: `Card ${productId}`,
  productList: [{ productId }],
});

// The store outlives a single test, so the application and the draft of the one before are cleared
// before two cards are chosen afresh.
beforeEach(() => {
  dispatch(actions.clearApplication());
  dispatch(actions.clearApplayCardDraftData());
  dispatch(actions.setAppliedRovuv([product(1), product(2)]));
  dispatch(userSlice.actions.updateLoginStatus(true));
  UserInfoService.getInstance().saveUserInfo({
    userId: 7,
    areaCode: '+65',
    phoneNumber: btoa('91234567'),
  });
});

/** On the first step, with what was saved the last time. */
async function openForm(saved: object = {}) {
  // Both queries have to be answered in this order before the first step can be used. The ID
  // number is there by default, so a test decides by the e-mail address alone whether the step is
  // complete.
  await openScreen('ApplyCardJumio');
  await answer('/queryLastestApplication', { channelApplyNo: 'A1' });
  await answer('/queryApplicationbyStep/v4', { homeCountryIdNumber: 'E5', ...saved });
}

it('goes on with the cards that the server accepts, and keeps what was typed', async () => {
  await openForm({ email: 'OLD@A.SG' });
  await fill('Email Address', 'new@a.sg');
  await press('Next');
  const judged = [
    { channelCreditCardId: 1, channelCardName: 'Card 1', applyStatus: 'N', reasonMsg: 'Held' },
    { channelCreditCardId: 2, channelCardName: 'Card 2', applyStatus: 'Y' },
  ];
  const first = await answer(SAVE, { applyRovuvFlag: 1, applyRovuv: judged });
  expect(first).toMatchObject({ stepNo: 1, mobile: '+65 91234567', otp: '', applicationType: 4 });
  // The answer named no number, and the 'A1' of the query isn't taken over either, so the store
  // still has none.
  expect(appStore.getState().cardApply.channelApplyNo).toBe('');

  await press('Continue to apply');
  // The refused card is named once more, though it isn't applied for any longer.
  const second = await answer(SAVE, {
    channelApplyNo: 'A9',
    applyRovuvFlag: 1,
    applyRovuv: judged,
  });
  // Card 1 was judged 'N' and is gone from the second save; only card 2 is sent.
  expect(second.cardAndProductList).toEqual([
    { productId: 2, channelCreditCardId: 2, cardFaceCode: '' },
  ]);
  // The address was typed in small letters and is kept in capitals. The number now comes from the
  // second answer.
  expect(appStore.getState().cardApply).toMatchObject({
    channelApplyNo: 'A9',
    appliedRovuv: [{ productId: 2 }],
    applayCardDraftDataJumio: { email: 'NEW@A.SG' },
  });
  screen.getByText('Residential Address');
});

test.each([
  [true, '+65 91234567'],
  [false, '+65 81112222'],
])(
  'a number that is fixed (%s) is the own one, not that of the draft',
  async (imtokenFlag, mobile) => {
    dispatch(actions.setAppliedRovuv([{ ...product(1), imtokenFlag }]));
    await openForm({ email: 'A@A.SG', mobile: '+65 81112222' });
    // The field shows the number without its area code: '+65 81112222' from position 4 on is
    // '81112222'.
    screen.getByDisplayValue(mobile.slice(4));
  },
);

/**
 * Runs on through both rows of the next test and is never set back, so the times handed to
 * `isSecondTap` only grow: 1000 and 1200 in the first row, 2200 and 2400 in the second.
 */
let now = 0;
/** At the place of the last one, so many milliseconds after it. */
const isUnmeantAfter = (pause: number) => {
  now += pause;
  return isSecondTap({ x: 180, y: 700, at: now });
};

test.each([
  ['the next step', 'A@A.SG'],
  ['a field that is missing', ''],
])('a second tap on “Next” means nothing of %s', async (_, email) => {
  await openForm({ email });
  expect(isUnmeantAfter(1000)).toBe(false);
  await press('Next');
  // Without an e-mail address the step isn't saved, so there is no request to answer, yet the tap
  // 200 ms later has to be ignored all the same.
  if (email) await answer(SAVE, { channelApplyNo: 'A9' });
  expect(isUnmeantAfter(200)).toBe(true);
});

it('stays where it is when a step is refused, and moves nobody who has gone back', async () => {
  await openForm({ email: 'A@A.SG' });
  await press('Next');
  await refuse(SAVE);
  screen.getByText('Home Country ID Number');

  // Back is pressed while the second save is still under way. Its late answer must not bring the
  // form to the front again.
  await press('Next');
  fireEvent.press(screen.getByLabelText('Back'));
  await answer(SAVE, { channelApplyNo: 'A9' });
  expect(frontRoute()?.name).not.toBe('ApplyCardJumio');
  // The refused save and the one that was answered after leaving.
  expect(server.callsTo(SAVE)).toHaveLength(2);
});

test.each([
  ['an earlier save gave', 'A1', undefined],
  ['the identity check gave', '', 'V1'],
  ['nobody gave', '', undefined],
])('goes on without a number in the answer only with one that %s', async (_, saved, applyNo) => {
  dispatch(actions.setChannelApplyNo(saved));
  dispatch(actions.setJumioWorkflowData({ applyNo }));
  dispatch(actions.setApplayCardDraftDataJumio({ homeCountryIdNumber: 'E5', email: 'A@A.SG' }));
  await openScreen('ApplyCardJumio');
  if (!saved) await answer('/queryLastestApplication');
  await fill('Home Country ID Number', 'E5');
  await fill('Email Address', 'A@A.SG');
  await press('Next');
  await answer(SAVE);
  // The stored number comes first: 'A1' in the first row, 'V1' in the second. The third row has
  // neither, so the form shows the failure and the store keeps an empty number.
  const number = saved || applyNo;
  screen.getByText(number ? 'Residential Address' : /^Failed, please try again/);
  expect(appStore.getState().cardApply.channelApplyNo).toBe(number ?? '');
});

test.each([
  ['ApplyCardManual', APPLICATION_TYPE.MANUAL],
  ['ApplyCardJumio', APPLICATION_TYPE.JUMIO],
  ['MyInfoForm', APPLICATION_TYPE.MYINFO],
] as const)('%s leads back to itself from the choice of cards', async (route, method) => {
  dispatch(actions.setAppliedRovuv([]));
  // A way to apply that none of the rows expects, so the right one afterwards can only have been
  // set by the form that was opened.
  dispatch(actions.setApplicationType(APPLICATION_TYPE.SUPPLEMENT));
  await openScreen(route);
  expect(frontRoute()?.name).toBe('ApplyCard');
  expect(appStore.getState().cardApply.applicationType).toBe(method);
});

test.each([
  ['ApplyCardManual', APPLICATION_TYPE.MANUAL],
  ['ApplyIDVerification', APPLICATION_TYPE.JUMIO],
  ['ApplyCardJumio', APPLICATION_TYPE.JUMIO],
  ['MyInfoForm', APPLICATION_TYPE.MYINFO],
] as const)(
  '%s gives way to an application begun above it, and to nothing else',
  async (route, method) => {
    dispatch(actions.setMyinfoApplyNo('M1'));
    // The choice of cards already lies below the form, so that the end of the test can tell going
    // back to it from opening another one.
    await openScreen(route, undefined, [{ name: 'TabBar' }, { name: 'ApplyCard' }]);
    act(() => routePush('ApplyCard'));
    await goBack();
    expect(frontRoute()?.name).toBe(route);

    // The same detour as before, but this time the application is cleared while the form is
    // covered. The form notices on its return that the journey is another one.
    act(() => routePush('ApplyCard'));
    act(() => void dispatch(actions.clearApplication()));
    await goBack();
    // Neither the form nor a second `ApplyCard` is left on the stack.
    expect(openRoutes().map(({ name }) => name)).toEqual(['TabBar', 'ApplyCard']);
    expect(appStore.getState().cardApply.applicationType).toBe(method);
  },
);

// The corrected address was never saved by the server; leaving the form must be enough to put it
// into the draft.
it('keeps what was corrected after a refused save, also when the form is left', async () => {
  await openForm({ email: 'A@A.SG' });
  await press('Next');
  await refuse(SAVE);
  await fill('Email Address', 'B@A.SG');
  await press('Back');
  expect(appStore.getState().cardApply.applayCardDraftDataJumio).toMatchObject({ email: 'B@A.SG' });
});

it("leads a step back by the phone's own button too, and leaves from the first", async () => {
  await openForm({ email: 'A@A.SG' });
  await press('Next');
  await answer(SAVE, { channelApplyNo: 'A9' });
  screen.getByText('Residential Address');

  // The navigator, which is asked last, has to be there before the form comes to the front.
  act(() => routePush('WebviewPage', { url: 'https://shop.example' }));
  await goBack();
  // Emits the event by which React Native reports the hardware back button.
  const pressBack = () => act(async () => DeviceEventEmitter.emit('hardwareBackPress'));
  await pressBack();
  await pass();
  // The e-mail field belongs to the first step, so the first press went back within the form; only
  // the second one leaves it.
  screen.getByDisplayValue('A@A.SG');
  await pressBack();
  await pass();
  expect(frontRoute()?.name).toBe('TabBar');
});
