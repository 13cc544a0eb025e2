/*
 * Renders the list alone and answers its requests by hand, which lets a test decide what each page
 * holds and count how often the list asks. Time is moved forward explicitly, so the countdown and
 * the refresh at expiry can be checked to the second.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { appStore } from '@/engine/store/appStore';
import { userSlice } from '@/engine/store/slices/userSlice';
import { reportedCalls } from '@/platform/analytics';
import { goElsewhere, openAlone } from '@/testing/openAlone';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { goBack, press } from '@/testing/userActions';
import { VerificationList } from './VerificationList';

const { server, answer, refuse } = prepareScreenTests();
const LIST = '/challenge/list';

/**
 * Server time and expiry lie exactly the given seconds apart, so waiting('late', 125) reads "2 min
 * 5 s left".
 */
const waiting = (challengeId: string, seconds: number) => ({
  challengeId,
  merchantName: `Shop ${challengeId}`,
  amount: '12.50',
  currency: 'SGD',
  cardLast4: '1848',
  status: 'PENDING',
  serverTime: 1000,
  expiryTime: 1000 + seconds * 1000,
});
/**
 * The extra members come last and so can replace the status, as with APPROVED.
 */
const ended = (challengeId: string, members = {}) => ({
  ...waiting(challengeId, 0),
  status: 'EXPIRED',
  ...members,
});

const open = () => openAlone(() => <VerificationList active />);
/**
 * Gathers the parameters of each report of one event: the name is the first value of a call, the
 * parameters the second.
 */
const reported = (event: string) =>
  reportedCalls.flatMap(({ values }) => (values[0] === event ? [values[1]] : []));

it('counts down what waits, and asks once how it ended', async () => {
  await open();
  // Answered out of order on purpose: the list has to put the 30 seconds before the 125, and what
  // has ended last.
  await answer(LIST, { records: [ended('old'), waiting('late', 125), waiting('soon', 30)] });
  expect(screen.getAllByText(/^Shop/).map(({ props }) => props.children)).toEqual([
    'Shop soon',
    'Shop late',
    'Shop old',
  ]);
  screen.getByText('2 min 5 s left');
  screen.getByText('Verification Timed Out');
  expect(reported('verification_tab_view')).toMatchObject([{ pending_count: 2 }]);

  // With one second left the list must not have asked again; the next second brings the single
  // further request.
  await pass(29_000);
  screen.getByText('0 min 1 s left');
  expect(server.callsTo(LIST)).toHaveLength(1);
  await pass(1000);
  // The server still calls "soon" pending with no time left. Its expiry has been handled already,
  // so five more seconds bring no third request.
  await answer(LIST, { records: [waiting('soon', 0), ended('late', { status: 'APPROVED' })] });
  await pass(5000);
  expect(server.callsTo(LIST)).toHaveLength(2);
  expect(reported('verification_tab_view')).toHaveLength(1);
});

it('opens the payment that is tapped, and looks again on coming back', async () => {
  appStore.dispatch(userSlice.actions.updateLoginStatus(true));
  await open();
  await answer(LIST, { records: [waiting('c1', 60)] });
  await press('Review');
  expect(server.lastCallTo('/challenge/detail')?.body).toEqual({ challengeId: 'c1' });
  // Losing the focus and getting it back is what makes the list ask again.
  await goElsewhere();
  await goBack();
  await answer(LIST, { records: [ended('c1', { display: { statusText: 'Paid in time' } })] });
  screen.getByText('Paid in time');
  expect(screen.queryByText('Review')).toBeNull();
});

it('adds further pages, each payment once', async () => {
  // Ten ended challenges with consecutive ids, beginning at the given number.
  const page = (from: number) => Array.from({ length: 10 }, (_, at) => ended(String(from + at)));
  await open();
  await answer(LIST, { records: page(0), total: 15 });
  const list = screen.UNSAFE_getByProps({ onEndReachedThreshold: 0.3 });
  fireEvent(list, 'endReached');
  // The second page holds the ids 9 to 14, of which 9 is known already: 10 + 5 make 15 rows.
  expect((await answer(LIST, { records: page(9).slice(0, 6), total: 15 })).current).toBe(2);
  expect(list.props.data).toHaveLength(15);
  // All 15 of the total are there, so reaching the end again asks for nothing.
  fireEvent(list, 'endReached');
  expect(server.callsTo(LIST)).toHaveLength(2);
});

it('offers a further page again that failed', async () => {
  await open();
  await answer(LIST, { records: [ended('old')], total: 15 });
  fireEvent(screen.UNSAFE_getByProps({ onEndReachedThreshold: 0.3 }), 'endReached');
  await refuse(LIST);
  // The retry asks for page 2 again, and the row from page 1 stays in the list.
  await press('Retry');
  expect((await answer(LIST, { records: [ended('older')], total: 15 })).current).toBe(2);
  screen.getByText('Shop older');
});
