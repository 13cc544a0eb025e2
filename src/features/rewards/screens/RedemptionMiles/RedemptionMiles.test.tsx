/*
 * Drives the miles screen against a fake server whose calls wait until a test answers, refuses or
 * times them out, so the test decides the order of events. Confirm leads to /miles/exchange, and
 * the balance from /statistics/search then tells whether an exchange without an answer was made.
 * Between these steps the tests change the store, the clock and the phone's state to play another
 * card, a late server or an application left behind. The order of the answers is part of what is
 * tested and can't be changed freely.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Keyboard } from 'react-native';
import { routePush } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { userSlice } from '@/engine/store/slices/userSlice';
import { enterRewards, rewardedCard, selectAnotherCard } from '@/testing/enterRewards';
import { fakePhone } from '@/testing/fakePhone';
import { frontRoute, openScreen } from '@/testing/openScreen';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { fill, goBack, press, pressQuickly } from '@/testing/userActions';

const { answer, refuse, server } = prepareScreenTests();

/**
 * Part of the row the server sends and of the bodies expected back, so a name or number lost on
 * the way fails the match.
 */
const account = { family: 'TAN', given: 'GRACE', accountNumber: '881' };
const milesRow = { loyaltyProjectId: 'MILES', projectStatus: '1', ...account };
/**
 * Holds no balance. Tests add one, and the test of a missing balance sends it as it is.
 */
const statistics = { loyaltyProjectId: 'MILES', currency: 'SGD' };

/**
 * The accounts are asked for when the screen opens, and this answers that call. Tests that need
 * the statistics first, or no accounts yet, open the screen themselves.
 */
async function open(activityList: object[] = [milesRow]) {
  await openScreen('RedemptionMiles');
  await answer('/activity/search', { activityList });
}

/**
 * Ends the waiting call with its outcome unknown. That differs from refuse(), after which it is
 * certain that nothing was exchanged.
 */
async function timeOut(path: string) {
  server.waitingCallTo(path).timeOut();
  await pass();
}

// The tests reckon from the miles set here: a later balance of 7000 counts as 5000 redeemed, and
// 12000 as nothing redeemed yet.
beforeEach(() => enterRewards());

it('redeems what is chosen, and a refresh that fails afterwards changes nothing', async () => {
  await open();
  await press('15000');
  await press('5000');
  // Confirm hands over the choice it was drawn with, still 5000, while 10000 has just been chosen.
  // The two differ, so nothing is sent until the next press.
  await pressQuickly('10000', 'Confirm');
  expect(server.callsTo('/miles/exchange')).toHaveLength(0);
  await press('Confirm');
  expect(await answer('/miles/exchange')).toEqual({
    balance: '10000',
    ...account,
    cardNumber: 'sealed',
    loyaltyCustomerId: 'L7',
  });
  // The answer to the exchange is enough to leave. The statistics are still waiting at this point,
  // so their failure can't take the success back.
  expect(frontRoute()?.name).toBe('TabBar');
  expect(server.lastCallTo('/statistics/search')?.body).toEqual(rewardedCard);
  server.waitingCallTo('/statistics/search').loseConnection();
  await pass();
  screen.getByText('Submitted Successfully');
});

it('tells whoever turned to another application meanwhile when they are back', async () => {
  const phone = fakePhone();
  const isRemembered = () => appStore.getState().global.doubts.length > 0;
  // Begins with an empty list, so that its length speaks of this test's exchange alone.
  appStore.dispatch(globalSlice.actions.setDoubts([]));
  await open();
  await press('5000');
  await press('Confirm');
  await phone.leave();
  // The exchange succeeds while nobody is looking, so its message has to wait for the return.
  await answer('/miles/exchange');
  // The phone may close the application before.
  expect(isRemembered()).toBe(true);
  await phone.comeBack(60_000);
  await pass(1000);
  screen.getByText('Submitted Successfully');
  expect(isRemembered()).toBe(false);
  // Seen a second after the return and gone four seconds later: the message has its full time in
  // front of the customer.
  await pass(4000);
  expect(screen.queryByText('Submitted Successfully')).toBeNull();
});

it('remembers an exchange that goes out behind another application, long after one in doubt', async () => {
  const phone = fakePhone();
  appStore.dispatch(globalSlice.actions.setDoubts([]));
  await open();
  await press('5000');
  await press('Confirm');
  await timeOut('/miles/exchange');
  await timeOut('/statistics/search');
  // 25 hours later the first attempt no longer counts. The balance of 7000 would otherwise be
  // taken for its late success, and the second exchange wouldn't go out.
  jest.setSystemTime(Date.now() + 25 * 3_600_000);
  await press('Confirm');
  await phone.leave();
  await answer('/statistics/search', { ...statistics, balance: 7000 });
  expect(server.callsTo('/miles/exchange')).toHaveLength(2);
  await phone.comeBack();
  // One and not two: the exchange now running is kept, and the old one no longer stands beside it.
  expect(appStore.getState().global.doubts).toHaveLength(1);
  await answer('/miles/exchange');
  await answer('/statistics/search', { ...statistics, balance: 2000 });
});

it('never shows the miles of one card for those of another', async () => {
  // What enterRewards put into the store belongs to the former card, so the screen has to ask for
  // the statistics again before it shows a number.
  selectAnotherCard();
  await openScreen('RedemptionMiles');
  await answer('/statistics/search', { ...statistics, balance: 5000 });
  await answer('/activity/search', { activityList: [milesRow] });
  screen.getByText(/Available Miles: 5000/);
});

it('keeps its card and what was chosen while a push opens another card', async () => {
  await open();
  const { selCardDetail: own } = appStore.getState().creditCard;
  // Opens another screen on top, changes the store as that one might, and comes back. The selected
  // card must then be the screen's own again.
  const visitAnother = async (visit: () => void) => {
    act(() => routePush('CardDetail'));
    await pass();
    act(visit);
    await goBack();
    expect(appStore.getState().creditCard.selCardDetail).toEqual(own);
  };
  await press('5000');
  await visitAnother(selectAnotherCard);
  await press('Confirm');
  // The amount shows that the choice outlived the visit. A refusal keeps the screen open, which
  // the second visit needs.
  expect(await refuse('/miles/exchange')).toMatchObject({ balance: '5000' });

  // Its own have to come again, and no sooner than somebody looks at them.
  await visitAnother(() => enterRewards({ balance: 99000 }));
  expect(screen.queryByText(/99000/)).toBeNull();
  await answer('/statistics/search', { ...statistics, balance: 7000 });
  await answer('/activity/search', { activityList: [milesRow] });
  screen.getByText(/Available Miles: 7000/);
});

it('keeps what was typed of an account when the old one arrives, and fills the rest', async () => {
  // With no account known, the window opens empty, and the old account arrives only after 99 has
  // been typed.
  appStore.dispatch(userSlice.actions.setAccountInformationList([]));
  await openScreen('RedemptionMiles');
  await press('Change');
  await fill(/KrisFlyer account number/, '99');
  act(() => void appStore.dispatch(userSlice.actions.setAccountInformationList([milesRow])));
  // The window stands before the footer in the tree, so the first button found is its own.
  for (const button of screen.getAllByText('Confirm').slice(0, 1)) fireEvent.press(button);
  // The number typed wins over 881, while both names, left untouched, come from the row that
  // arrived late.
  expect(await answer('/account/update')).toMatchObject({ ...account, accountNumber: '99' });
  // The next time it begins with what the server has.
  await answer('/activity/search', { activityList: [{ ...milesRow, accountNumber: '100' }] });
  await pass(1000);
  await press('Change');
  screen.getByDisplayValue('100');
});

it('sends nothing but whole multiples', async () => {
  await open();
  await press('Custom\nAmount');
  // 7500 leaves 2500 when divided by 5000. The field keeps the digits, but the choice is invalid
  // and Confirm does nothing.
  await fill(/multiples of 5000/, '7500');
  screen.getByText('Miles redemption must be in multiples of 5000 miles.');
  await press('Confirm');
  expect(server.callsTo('/miles/exchange')).toHaveLength(0);
});

it('stays when the server refuses', async () => {
  await open();
  await press('5000');
  await press('Confirm');
  await refuse('/miles/exchange');
  expect(frontRoute()?.name).toBe('RedemptionMiles');
  // A refusal settles the matter, so the balance isn't asked for as it is after a timeout.
  expect(server.callsTo('/statistics/search')).toHaveLength(0);
});

it('finds by the balance that an exchange without an answer was made', async () => {
  await open();
  await press('5000');
  await press('Confirm');
  await timeOut('/miles/exchange');
  // The balance stands in for the lost answer: with 5000 miles gone, the screen ends just as after
  // a confirmed exchange.
  await answer('/statistics/search', { ...statistics, balance: 7000 });
  screen.getByText('Submitted Successfully');
  expect(frontRoute()?.name).toBe('TabBar');
});

it('sends no other while one runs, whichever screen asks', async () => {
  await open();
  await press('5000');
  await press('Confirm');
  await goBack();
  // The exchange goes on without its screen, and the next screen has to know of it.
  screen.unmount();

  await openScreen('RedemptionMiles');
  await press('5000');
  await press('Confirm');
  // Still the first call. The second Confirm starts neither an exchange nor a question about the
  // balance while that one is open.
  expect(server.callsTo('/miles/exchange')).toHaveLength(1);
  expect(server.callsTo('/statistics/search')).toHaveLength(0);

  // The balance is loaded for the new screen before the call has ended.
  appStore.dispatch(userSlice.actions.setEquityStatistics({ ...statistics, balance: 7000 }));
  await timeOut('/miles/exchange');
  await timeOut('/statistics/search');
  await press('Confirm');
  // The store held 7000 before this press, so a comparison with it would find no change. Only the
  // balance from before the first attempt shows that 5000 are gone.
  await answer('/statistics/search', { ...statistics, balance: 7000 });
  screen.getByText(/^Your earlier attempt went through/);
  expect(server.callsTo('/miles/exchange')).toHaveLength(1);
});

it('makes no second exchange before the balance after the first is known', async () => {
  await open();
  await press('5000');
  await press('Confirm');
  await timeOut('/miles/exchange');
  await timeOut('/statistics/search');
  screen.getByText(/couldn't confirm/);

  // The server may be slower than the application waits.
  await press('Confirm');
  // An unchanged 12000 so soon doesn't prove that the first exchange failed, so none is sent.
  await answer('/statistics/search', { ...statistics, balance: 12000 });
  expect(server.callsTo('/miles/exchange')).toHaveLength(1);

  // After 90 seconds the same 12000 is taken to mean that nothing was redeemed. It is still asked
  // for first: the count stays at one until the answer is in.
  jest.setSystemTime(Date.now() + 90_000);
  await press('Confirm');
  expect(server.callsTo('/miles/exchange')).toHaveLength(1);
  await answer('/statistics/search', { ...statistics, balance: 12000 });
  expect(server.callsTo('/miles/exchange')).toHaveLength(2);
  await answer('/miles/exchange');
  await answer('/statistics/search', { ...statistics, balance: 7000 });
});

// The same 5000 pressed with 12000 still shown counts as the first attempt, so its late success
// ends the screen. Another amount, or a screen that already showed 7000, means a new wish: the
// customer is told of the earlier attempt and stays.
it.each([
  { next: '5000', shown: 12000, told: 'Submitted Successfully', route: 'TabBar' },
  { next: '10000', shown: 12000, told: /^Your earlier attempt/, route: 'RedemptionMiles' },
  { next: '5000', shown: 7000, told: /^Your earlier attempt/, route: 'RedemptionMiles' },
])('finds with $next of $shown miles that 5000 were redeemed late', async (row) => {
  await open();
  await press('5000');
  await press('Confirm');
  await timeOut('/miles/exchange');
  await answer('/statistics/search', { ...statistics, balance: 12000 });
  screen.getByText(/couldn't confirm/);

  // The application may have been closed meanwhile.
  screen.unmount();
  const known = { ...statistics, balance: row.shown };
  appStore.dispatch(userSlice.actions.setEquityStatistics(known));
  await openScreen('RedemptionMiles');
  await press(row.next);
  await press('Confirm');
  await answer('/statistics/search', { ...statistics, balance: 7000 });
  screen.getByText(row.told);
  expect(frontRoute()?.name).toBe(row.route);
  // The one call is that from before the unmounting; no row sends a second.
  expect(server.callsTo('/miles/exchange')).toHaveLength(1);
});

it('takes no balance that is missing for one that has shrunk', async () => {
  await open();
  await press('5000');
  await press('Confirm');
  await timeOut('/miles/exchange');
  // Read as 0, the missing balance would look like a drop of more than 5000 and the exchange would
  // pass for done.
  await answer('/statistics/search', statistics);
  screen.getByText(/couldn't confirm/);
  expect(frontRoute()?.name).toBe('RedemptionMiles');
});

it('judges an exchange by the balance of its own card', async () => {
  await open();
  await press('5000');
  await press('Confirm');
  await timeOut('/miles/exchange');
  // Puts a balance of 0 into the store while the exchange is in doubt. It mustn't be taken for
  // miles spent; the 12000 answered next shows that none are gone.
  enterRewards({ balance: 0 });
  await answer('/statistics/search', { ...statistics, balance: 12000 });
  expect(screen.queryByText('Submitted Successfully')).toBeNull();
});

it('names the airline and takes its numbers, whatever the card earns now', async () => {
  const closeKeyboard = jest.spyOn(Keyboard, 'dismiss');
  // With cashback as the card's programme and a balance of 0, the 12000 on the screen can only
  // come from preAmount in the miles row.
  enterRewards({ loyaltyProjectId: 'CASHBACK', balance: 0 });
  await open([{ ...milesRow, projectStatus: undefined, preAmount: 12000 }]);
  screen.getByText('KrisFlyer Account Number');
  screen.getByText(/12000/);
  await press('Change');
  screen.getByText('Amend KrisFlyer Account Details');
  // A touch in a window also reaches the views in whose code it is written.
  fireEvent(screen.getByPlaceholderText(/given name/), 'touchEnd');
  expect(closeKeyboard).not.toHaveBeenCalled();
  // Capitals in the place of what a keyboard is still typing would have it type the name twice.
  await fill(/given name/, 'Grace');
  screen.getByDisplayValue('Grace');
  await fill(/KrisFlyer account number/, '99a');
  screen.getByText('Only numbers are accepted.');
  await fill(/KrisFlyer account number/, '99');
  // The page beneath has such a button too.
  for (const button of screen.getAllByText('Confirm').slice(0, 1)) fireEvent.press(button);
  // The name is sent as GRACE although the field shows Grace, so capitals are made on sending
  // only. toEqual also fails on a further field with a value, which toMatchObject would let pass.
  expect(await answer('/account/update')).toEqual({
    ...account,
    accountNumber: '99',
    loyaltyProjectId: 'MILES',
    loyaltyCustomerId: 'L7',
    accountManagementId: 'A7',
  });
  screen.getByText('Your KrisFlyer account has been updated.');
});
