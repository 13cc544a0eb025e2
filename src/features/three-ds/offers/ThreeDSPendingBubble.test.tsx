/*
 * Runs the bubble against a fake server. A test hangs a challenge id in the store as the banner,
 * answers the request for its details, and then reads the countdown, the hint or the banner id.
 * The store and the secure storage outlive a single test, so both are put back before the bubble
 * is mounted.
 */
import { act, screen } from '@testing-library/react-native';
import { navigationRef } from '@/engine/navigation/navigationRef';
import { VELKSecureStore } from '@/engine/session/VELKSecureStore';
import { appStore } from '@/engine/store/appStore';
import { threeDSSlice } from '@/engine/store/slices/threeDSSlice';
import { userSlice } from '@/engine/store/slices/userSlice';
import { FormPriceInput } from '@/forms/form/FormPriceInput';
import { goElsewhere, openAlone } from '@/testing/openAlone';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { press } from '@/testing/userActions';
import { setThreeDSActive } from './sheetState';
import { ThreeDSPendingBubble } from './ThreeDSPendingBubble';

const { server, answer, refuse } = prepareScreenTests();
const DETAIL = '/challenge/detail';
const HINT = /Notification Center/;

/**
 * Times are in milliseconds: 3,666,000 − 1000 leaves 3,665 seconds, which the bubble shows as
 * 61:05.
 */
const waiting = { status: 'PENDING', challengeId: 'c1', serverTime: 1000, expiryTime: 3_666_000 };
const banner = () => appStore.getState().threeDS.bannerChallengeId;
/**
 * Waits after the dispatch, so that the request for the details is out before the test answers it.
 */
const hang = async (challengeId: string | null) => {
  act(() => void appStore.dispatch(threeDSSlice.actions.setBanner(challengeId)));
  await pass();
};

beforeEach(async () => {
  // The tap is remembered outside the store, so resetting the slice alone would leave the hint
  // ended for the tests that follow.
  await VELKSecureStore.deleteItem('THREEDS_REVIEW_TAPPED');
  appStore.dispatch(threeDSSlice.actions.reset());
  appStore.dispatch(userSlice.actions.updateLoginStatus(true));
  await openAlone(ThreeDSPendingBubble);
});
afterEach(() => act(() => void appStore.dispatch(userSlice.actions.updateLoginStatus(false))));

it('leads back to the payment, and says where its history is until it has been tapped', async () => {
  await hang('c1');
  await answer(DETAIL, waiting);
  screen.getByText(/transaction pending confirmation/);
  screen.getByText('61:05');
  screen.getByText(HINT);

  await press('Review');
  // The first call fetched the details for the bubble, the second follows from the tap.
  expect(server.callsTo(DETAIL)).toHaveLength(2);
  expect(screen.queryByText(HINT)).toBeNull();
  act(() => setThreeDSActive(true));
  expect(screen.queryByText('Review')).toBeNull();
  act(() => setThreeDSActive(false));

  // A new id shows nothing until its own details arrive. The tap on c1 has ended the hint for c2
  // too.
  await hang('c2');
  expect(screen.queryByText('Review')).toBeNull();
  await answer(DETAIL, { ...waiting, challengeId: 'c2' });
  screen.getByText('Review');
  expect(screen.queryByText(HINT)).toBeNull();
});

it('leaves its place to the keypad of an amount, but not on a page that opens above that', async () => {
  // The bubble mounted before each test has to go first, as this page brings its own.
  screen.unmount();
  await openAlone(() => (
    <>
      <FormPriceInput currency="SGD" checkInput={() => ''} onConfirm={() => {}} />
      <ThreeDSPendingBubble />
    </>
  ));
  await hang('c1');
  await answer(DETAIL, waiting);
  // Hidden elements count as well, so null means that the bubble isn't drawn at all, and it can
  // still be found while its page lies under another.
  const bubble = () => screen.queryByText('Review', { includeHiddenElements: true });
  expect(bubble()).toBeNull();
  await goElsewhere();
  expect(bubble()).toBeTruthy();
  act(() => navigationRef.goBack());
  await pass();
  expect(bubble()).toBeNull();
  await press('Confirm');
  expect(bubble()).toBeTruthy();
});

it('goes when the time is up, and comes back for the same payment only by the server’s word', async () => {
  await hang('c1');
  // 10,000 − 1000 leaves nine seconds, so the 9000 ms passed below end the countdown exactly, and
  // the banner is cleared with it.
  await answer(DETAIL, { ...waiting, expiryTime: 10_000 });
  screen.getByText('00:09');
  await pass(9000);
  expect(banner()).toBeNull();
  expect(screen.queryByText('Review')).toBeNull();

  // The expired id may be hung again; it shows once the server grants new time, here 60 seconds.
  await hang('c1');
  expect(banner()).toBe('c1');
  await answer(DETAIL, { ...waiting, expiryTime: 61_000 });
  screen.getByText('01:00');
});

it('goes when the payment turns out to be approved, and stays while the connection is lost', async () => {
  await hang('c1');
  await answer(DETAIL, waiting);
  // Ten seconds on, another request for the details is waiting. Losing it changes nothing, and the
  // one after it brings the approval.
  await pass(10_000);
  server.waitingCallTo(DETAIL).loseConnection();
  await pass(10_000);
  screen.getByText('Review');
  await answer(DETAIL, { ...waiting, status: 'APPROVED' });
  expect(banner()).toBeNull();
});

it('forgets a payment that can’t be approved any more, but not the next one', async () => {
  await hang('c1');
  await answer(DETAIL, { ...waiting, status: 'APPROVED' });
  expect(banner()).toBeNull();

  await hang('c1');
  // Holds the request for c1 back until c2 has taken its place. Its late refusal must not clear
  // c2, while a refusal for c2 itself does.
  const late = server.waitingCallTo(DETAIL);
  await hang('c2');
  await act(async () => late.refuse());
  await pass();
  expect(banner()).toBe('c2');
  await refuse(DETAIL);
  expect(banner()).toBeNull();
});
