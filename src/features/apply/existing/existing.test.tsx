/*
 * Plays whole passages of this application on the real screens, with the server's side answered by
 * hand. Each answer call settles one request and returns the body that was sent, so the tests
 * check both the traffic and the page. The order of answers matters: a page that loads the record
 * shows no Next until its query is answered, and coming back to it asks again.
 */
import { act, screen } from '@testing-library/react-native';
import { option } from '@/engine/dictionary/dictionaryEntries';
import { setDict } from '@/engine/dictionary/dictStateSlice';
import { leaveScreen } from '@/engine/navigation/navigationRef';
import { TokenService } from '@/engine/session/TokenService';
import { appStore } from '@/engine/store/appStore';
import { cardApplyProcessSlice } from '@/engine/store/slices/cardApplyProcessSlice';
import { userSlice } from '@/engine/store/slices/userSlice';
import { UserInfoService } from '@/engine/user/UserInfoService';
import { openRoutes, openScreen } from '@/testing/openScreen';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { typeSmsCode } from '@/testing/typeSmsCode';
import { fill, press } from '@/testing/userActions';

const { answer, refuse, server } = prepareScreenTests();
const { actions } = cardApplyProcessSlice;
const QUERY = '/exists/queryCustomerInfo';
const SAVE = '/exists/saveApplication';

/**
 * Both ids are the same number, so a card is easily matched with its verdict below.
 */
const product = (productId: number) => ({
  productId,
  channelCreditCardId: productId,
  channelCardName: `Card ${productId}`,
  productList: [{ productId }],
});

/**
 * Card 1 is refused with a reason and card 2 accepted, which is the least that gives the applicant
 * a choice to go on with.
 */
const firstCardRefused = {
  applyRovuvFlag: true,
  applyRovuv: [
    { channelCreditCardId: 1, channelCardName: 'Card 1', applyStatus: 'N', reasonMsg: 'Held' },
    { channelCreditCardId: 2, channelCardName: 'Card 2', applyStatus: 'Y' },
  ],
};

/**
 * Serves as the answer to the second save. It refuses card 2 as well, to show that somebody who
 * has already decided isn't asked again.
 */
const everyCardRefused = {
  ...firstCardRefused,
  applyRovuv: firstCardRefused.applyRovuv.map((card) => ({ ...card, applyStatus: 'N' })),
};

beforeEach(async () => {
  const { dispatch } = appStore;
  // The store outlives a single test, so an application number from the one before would otherwise
  // be sent along.
  dispatch(actions.clearApplication());
  dispatch(actions.setAppliedRovuv([product(1), product(2)]));
  dispatch(userSlice.actions.updateLoginStatus(true));
  // Sets the customer's own number, which the edit form compares with the one typed.
  UserInfoService.getInstance().saveUserInfo({
    userId: 7,
    areaCode: '+65',
    phoneNumber: btoa('91234567'),
  });
  await openScreen('ApplyCardECM');
  // Settles the first load, so each test starts on a page that can be confirmed. Counts of queries
  // include this one.
  await answer(QUERY, { custName: 'GRACE TAN-LEE', email: 'G@A.SG' });
});

it('goes on with the accepted cards, and submits what the last page holds', async () => {
  await press('Next');
  const first = await answer(SAVE, firstCardRefused);
  // The number is still empty, as no application has been opened yet.
  expect(first).toMatchObject({ stepNo: 1, channelApplyNo: '' });
  await press('Continue to apply');
  // The answer carries refusals and a number. Since the request named its cards, the number wins
  // and the flow moves on.
  const second = await answer(SAVE, { ...everyCardRefused, channelApplyNo: 'A9' });
  // Only the accepted card is left in the second request.
  expect(second.cardAndProductList).toMatchObject([{ productId: 2 }]);

  await answer(QUERY, { custName: 'GRACE TAN-LEE' });
  await press(/I confirm I have read/);
  await press(/NOT a US tax resident/);
  await press('Next');
  // The second step goes to the application opened by the first. The hyphen of the name has become
  // a space in the name for the card.
  expect(await answer(SAVE)).toMatchObject({
    stepNo: 2,
    channelApplyNo: 'A9',
    preNameOnCard: 'GRACE TAN LEE',
    pdpaFlag: 'Y',
    salesStaff: '',
  });
  // Handing in follows the save and sends nothing but the number, so whatever the last page holds
  // must be saved before.
  expect(await answer('/exists/submitApplication')).toEqual({ channelApplyNo: 'A9' });
  // The pages of the application are gone from the stack, so going back from the result leads to
  // the tabs.
  expect(openRoutes().map(({ name }) => name)).toEqual(['TabBar', 'ResultPage']);
});

// Coming back from the edit page loads the record again. The empty answer makes queryCustomerInfo
// throw, which brings up Retry in place of the card.
it('has nobody confirm a record that is empty', async () => {
  await press('Edit');
  await press('Back');
  await answer(QUERY, {});
  expect(screen.queryByText('Next')).toBeNull();
  await press('Retry');
  await answer(QUERY, { custName: 'GRACE TAN-LEE' });
  screen.getByText('Next');
});

// The save is still on its way when the applicant opens the edit page. Its late answer must not
// pull them to the next step.
it('moves nobody whose save is answered after they went on to their contact details', async () => {
  await press('Next');
  await press('Edit');
  await answer(SAVE, { channelApplyNo: 'A9' });
  screen.getByText('You may update your contact and mailing address details below.');
});

it('confirms a new number by a code, and keeps the form when the code is wrong', async () => {
  await press('Edit');
  // Nothing is filled in, so this press only brings up the hint and sends no request.
  await press('Next');
  screen.getByText(/three must fill in one/);
  await fill(/Mobile Number/, '87654321');
  await press('Next');
  const sent = await answer('/utils/sendOTP', { otpPrefix: 'ABC' });
  // The number goes out with its area code and a space, the same text that the save sends later.
  expect(sent).toEqual({ mobileNo: '+65 87654321', otpTag: 'ECM' });
  await pass(1000);
  await typeSmsCode('111111');
  // The refusal leaves the code panel open, so the second code is typed without pressing Next
  // again.
  await refuse(SAVE, { code: 12060370, msg: 'Wrong code' });
  await typeSmsCode('123456');
  // The prefix comes from the answer to sendOTP and is sent back together with the code.
  expect(await answer(SAVE, { channelApplyNo: 'A9' })).toMatchObject({
    mobile: '+65 87654321',
    otp: '123456',
    otpPrefix: 'ABC',
  });
  await answer(QUERY, { custName: 'GRACE TAN-LEE', mobile: '+65 87654321' });
  screen.getByText('+65 87654321');
  // A wrong code doesn't send a new one: both attempts belong to the same message.
  expect(server.callsTo('/utils/sendOTP')).toHaveLength(1);
});

it('saves a Chinese address in Latin letters, although nothing had shown them before', async () => {
  // Fills the list of countries, without which there would be no entry to choose.
  appStore.dispatch(setDict({ COUNTRY_CODE_ISO2: [option('CN', 'P.R. CHINA', '中国')] }));
  await press('Edit');
  await press('Please select Country');
  await press('P.R. CHINA');
  await fill(/Mailing Address/, '北京路5号');
  // Next follows the typing directly, so the conversion is started by the press and the save has
  // to wait for it.
  await press('Next');
  await answer('/utils/toPinyin', { pinyin: 'BEI JING LU 5 HAO' });
  expect(await answer(SAVE, { channelApplyNo: 'A9' })).toMatchObject({
    billingAddress: { country: 'CN', line1: 'BEI JING LU 5 HAO' },
    mobile: '',
  });
});

it('confirms nothing that is just being changed, as after Back from its save', async () => {
  await press('Edit');
  await fill('Email Address', 'new@a.sg');
  await press('Next');
  await press('Back');
  // The one query is that of the setup. Coming back has not asked again, because the load waits
  // for the save to end.
  expect(server.callsTo(QUERY)).toHaveLength(1);
  expect(screen.queryByText('Next')).toBeNull();

  await answer(SAVE, { channelApplyNo: 'A9' });
  const profile = { custName: 'GRACE TAN-LEE', email: 'new@a.sg' };
  // The change belongs to the application that the save has opened.
  expect(await answer(QUERY, profile)).toEqual({ channelApplyNo: 'A9' });
  screen.getByText('new@a.sg');
  screen.getByText('Next');
});

it('takes back a change that has not been sent when the applicant goes back', async () => {
  appStore.dispatch(setDict({ COUNTRY_CODE_ISO2: [option('CN', 'P.R. CHINA', '中国')] }));
  await press('Edit');
  await press('Please select Country');
  await press('P.R. CHINA');
  await fill(/Mailing Address/, '北京路5号');
  await press('Next');
  // Back comes while the conversion is unanswered, so no save has been sent and the query needn't
  // wait.
  await press('Back');
  await answer(QUERY, { custName: 'GRACE TAN-LEE' });
  // The late conversion would lead on to the save if the press were still followed up.
  await answer('/utils/toPinyin', { pinyin: 'BEI JING LU 5 HAO' });
  expect(server.callsTo(SAVE)).toHaveLength(0);
});

it('changes the contact details also when a card is refused on the way', async () => {
  await press('Edit');
  await fill('Email Address', 'new@a.sg');
  await press('Next');
  await answer(SAVE, firstCardRefused);
  screen.getByText('Held');
  await press('Continue to apply');
  // Typed while the second save is on its way. The form keeps the earlier address, so what is
  // shown stays the same as what is sent.
  await fill('Email Address', 'late@a.sg');
  screen.getByDisplayValue('NEW@A.SG');
  // The repeated save carries the changed e-mail as well as the card choice; losing either would
  // save only half of what was decided.
  expect(await answer(SAVE, { ...everyCardRefused, channelApplyNo: 'A9' })).toMatchObject({
    email: 'NEW@A.SG',
    cardAndProductList: [{ productId: 2 }],
  });
  expect(await answer(QUERY, { custName: 'GRACE TAN-LEE' })).toEqual({ channelApplyNo: 'A9' });
});

it('keeps the number of an application that was left out of the next one', async () => {
  await press('Next');
  // Closes the page while its save is unanswered, as if the applicant had left for another card.
  act(() => leaveScreen(openRoutes().at(-1)?.key ?? ''));
  await answer(SAVE, { channelApplyNo: 'A9' });
  // The answer still arrives, but its page is no longer open. Keeping A9 would tie the next
  // application to this one.
  expect(appStore.getState().cardApply.channelApplyNo).toBe('');
});

it('hands nothing in once another customer has signed in', async () => {
  await TokenService.getInstance().setToken('first');
  await press('Next');
  await answer(SAVE, { channelApplyNo: 'A9' });
  await answer(QUERY, { custName: 'GRACE TAN-LEE' });
  await press(/I confirm I have read/);
  await press(/NOT a US tax resident/);
  await press('Next');
  await pass();
  // Another user id takes over while the last save is unanswered, the setup having signed in user
  // 7.
  UserInfoService.getInstance().saveUserInfo({ userId: 8 });
  await answer(SAVE);
  // The answer to that save belongs to the former customer, so the submit that normally follows
  // must not go out.
  expect(server.callsTo('/exists/submitApplication')).toHaveLength(0);
});
