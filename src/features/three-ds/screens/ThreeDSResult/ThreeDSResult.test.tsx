/*
 * Opens the result page through the app's routes and checks what it shows, where it leads and when
 * it leaves by itself. Before each test the store gets one payment, 'first', already approved,
 * because the page takes its payment from the store as it opens. The tests then move the clock and
 * watch the mocked openAddress, the names on the navigation stack and the requests for the list of
 * payments.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { navigationRef } from '@/engine/navigation/navigationRef';
import { appStore } from '@/engine/store/appStore';
import { threeDSSlice } from '@/engine/store/slices/threeDSSlice';
import { userSlice } from '@/engine/store/slices/userSlice';
import { isModalGateBlocked } from '@/kit/overlays/modalGate';
import * as links from '@/platform/links';
import { fakePhone } from '@/testing/fakePhone';
import { openRoutes, openScreen } from '@/testing/openScreen';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { press } from '@/testing/userActions';
import {
  markBioEnrollPrompted,
  resetBioEnrollPrompt,
  shouldPromptBioEnroll,
} from '../../credential/enrollRules';
import { toChallengeDetail } from '../../records';

const { server } = prepareScreenTests();
const { start, loaded, verifying, settle, detailSettled, reset } = threeDSSlice.actions;

const LIST = '/challenge/list';
const shopAddress = 'shopapp://orders/1';
/**
 * Fields in more win over the defaults, as they are spread last. With the default PENDING status
 * the page keeps to its own texts and ignores any display text.
 */
const detailOf = (challengeId: string, more?: object) =>
  toChallengeDetail({
    challengeId,
    status: 'PENDING',
    merchantName: 'Harbour Home',
    redirectAppUrl: shopAddress,
    ...more,
  });
/**
 * Makes a payment the current one in the store. The act lets a page that is already open render
 * the change before the test goes on.
 */
const hold = (challengeId: string, more?: object) =>
  act(() => {
    appStore.dispatch(start(challengeId));
    appStore.dispatch(loaded({ detail: detailOf(challengeId, more), remaining: null }));
  });
const stack = () => openRoutes().map(({ name }) => name);

let openAddress: jest.SpyInstance;
beforeEach(() => {
  appStore.dispatch(userSlice.actions.updateLoginStatus(true));
  // Without this mark the invitation would open 500 ms after the page and end the countdown that
  // several tests wait for.
  markBioEnrollPrompted();
  appStore.dispatch(reset());
  hold('first');
  act(() => {
    appStore.dispatch(verifying());
    appStore.dispatch(settle({ challengeId: 'first', reasonCode: 'APPROVED_OTP' }));
  });
  // By default the merchant's address opens. A test that needs the other outcome replaces this
  // with a rejection.
  openAddress = jest.spyOn(links, 'openAddress').mockResolvedValue();
});

test('an approval leads back to the merchant by itself, and looks for nothing else', async () => {
  await openScreen('ThreeDSResult');
  expect(isModalGateBlocked()).toBe(true);
  screen.getByText('Return to Merchant (3s)');
  // The seconds are passed one by one, since the timer for the next is set only after the page has
  // rendered the last.
  await pass(1000);
  screen.getByText('Return to Merchant (2s)');
  await pass(1000);
  await pass(1000);
  expect(openAddress.mock.calls).toEqual([[shopAddress]]);
  expect(stack()).toEqual(['TabBar']);
  expect(isModalGateBlocked()).toBe(false);
  // A search for the next payment would go out 350 ms after the page has left, so one more second
  // is enough to show that none was planned.
  await pass(1000);
  expect(server.callsTo(LIST)).toEqual([]);
});

test('a merchant that can’t be opened leaves the customer to the next payment', async () => {
  openAddress.mockRejectedValue(new Error('No application'));
  await openScreen('ThreeDSResult');
  // The element is kept, so that both presses reach the same button. The second must do nothing,
  // although the first is still waiting for the address to open.
  const button = screen.getByText('Return to Merchant (3s)');
  fireEvent.press(button);
  fireEvent.press(button);
  // Equals the delay after which the page looks for the next payment, here because the merchant
  // could not be opened.
  await pass(350);
  expect(openAddress).toHaveBeenCalledTimes(1);
  expect(stack()).toEqual(['TabBar']);
  expect(server.callsTo(LIST)).toHaveLength(1);
});

test('the page stays with its own payment, and nobody is taken away from the next one', async () => {
  // This kind shows the facts of the payment, so the merchant's name tells which payment the page
  // holds.
  await openScreen('ThreeDSResult', { kind: 'denied' });
  act(() => {
    const display = { title: 'Stopped', desc: 'As you wished.' };
    // The status has to change along with the text, as display is passed over while the payment is
    // PENDING.
    appStore.dispatch(detailSettled(detailOf('first', { status: 'REJECTED', display })));
  });
  screen.getByText('Stopped');
  hold('second', { merchantName: 'Another shop' });
  screen.getByText('Harbour Home');
  screen.getByText('Stopped');
});

test('an approval that another payment covers no longer leads away', async () => {
  await openScreen('ThreeDSResult');
  // The sheet takes the focus from the page, which ends the countdown. The five seconds below
  // exceed its three.
  await act(async () => navigationRef.navigate('ThreeDSSheet'));
  await pass(5000);
  expect(openAddress).not.toHaveBeenCalled();
  expect(stack()).toEqual(['TabBar', 'ThreeDSResult', 'ThreeDSSheet']);
});

// With 0 the application is in the background before the page mounts, so only the check on mount
// can notice it. With 1000 the change arrives while the countdown runs.
test.each([
  ['turns to another application', 1000],
  ['has done so before the page shows', 0],
])('nobody is taken away later who %s', async (_, leavesAfter) => {
  const phone = fakePhone();
  if (leavesAfter === 0) await phone.leave();
  await openScreen('ThreeDSResult');
  await pass(leavesAfter);
  if (leavesAfter > 0) await phone.leave();
  await phone.comeBack(3_600_000);
  // Four seconds would be enough for a whole new countdown. The label without seconds, matched in
  // full, shows that none is running.
  for (let second = 0; second < 4; second += 1) await pass(1000);
  expect(openAddress).not.toHaveBeenCalled();
  screen.getByText('Return to Merchant');
});

test('an invitation to use biometrics ends the return, and comes once', async () => {
  resetBioEnrollPrompt();
  await openScreen('ThreeDSResult');
  // At 500 ms the invitation opens, before the first second of the countdown has passed.
  await pass(500);
  await press('Cancel');
  await pass(5000);
  expect(openAddress).not.toHaveBeenCalled();
  screen.getByText('Return to Merchant');
  expect(shouldPromptBioEnroll()).toBe(false);
});

test('help is a call away, without leaving the page', async () => {
  appStore.dispatch(userSlice.actions.setContactInfo({ email: '', mobile: '+65 6000 0000' }));
  await openScreen('ThreeDSResult', { kind: 'denied' });
  await press('Contact Customer Service');
  await press('Call Now');
  expect(openAddress.mock.calls).toEqual([['tel:+6560000000']]);
  await press('More Contact Options');
  expect(stack()).toEqual(['TabBar', 'ThreeDSResult', 'WebviewPage']);
  // The contact page has the focus now, so the result page has let go of its hold although it is
  // still on the stack.
  expect(isModalGateBlocked()).toBe(false);
});

/**
 * The labels are filtered in this order, so the expected lists below must follow it too, whatever
 * the order on the screen.
 */
const ways = ['Contact Customer Service', 'Return to Merchant', 'Done', 'OK'];

test.each([
  ['cancelled', ['OK']],
  ['timeout', ['Return to Merchant', 'Done']],
  ['failed', ['Return to Merchant', 'Done']],
  ['denied', ['Contact Customer Service', 'Return to Merchant']],
] as const)('"%s" offers %j', async (kind, labels) => {
  await openScreen('ThreeDSResult', { kind });
  const offered = ways.filter((way) => screen.queryByText(way) !== null);
  expect(offered).toEqual(labels);
});
