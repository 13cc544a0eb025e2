/*
 * Drives the earnings history screen against a fake server whose calls stay open until a test
 * answers them. That lets the tests choose the order in which pages arrive, which the refresh and
 * failure cases depend on. The others check limits and what a posting's row and dialog show.
 */
import { act, screen } from '@testing-library/react-native';
import { FlatList } from 'react-native';
import { enterRewards, rewardedCard } from '@/testing/enterRewards';
import { openScreen } from '@/testing/openScreen';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { press } from '@/testing/userActions';

const { answer, server } = prepareScreenTests();

const PATH = '/history/search';
/**
 * One posting per page, yet a pageCount of 3: at ten a page the screen reckons with 30 records, so
 * there is more to ask for.
 */
const page = (title: string, posting = {}) => ({
  listData: [{ title, loyaltyAmnt: 10, loyaltyProjectId: 'MILES', ...posting }],
  pageCount: 3,
});
const list = () => screen.UNSAFE_getByType(FlatList).props;

it('lets a refresh take the place of a page on its way', async () => {
  enterRewards();
  await openScreen('EarningsHistory');
  expect(await answer(PATH, page('First'))).toEqual({ ...rewardedCard, pageNum: 1, pageSize: 10 });
  act(() => list().onEndReached());
  await pass();
  // Left unanswered on purpose, so that page 2 is still on its way when the refresh begins.
  const second = server.waitingCallTo(PATH);
  expect(second.body.pageNum).toBe(2);

  act(() => list().refreshControl.props.onRefresh());
  await pass();
  server.waitingCallTo(PATH).answer(page('Refreshed'));
  // Arrives after the refreshed page and must be dropped, so the list stays at one row.
  second.answer(page('Second'));
  await pass();
  screen.getByText('Refreshed');
  expect(list().data).toHaveLength(1);

  act(() => list().onEndReached());
  await answer(PATH, page('Second'));
  expect(list().data).toHaveLength(2);
});

it('stops at a page that fails, keeps the others, and asks for it again', async () => {
  enterRewards();
  await openScreen('EarningsHistory');
  await answer(PATH, page('First'));
  act(() => list().onEndReached());
  await pass();
  server.waitingCallTo(PATH).loseConnection();
  await pass();
  act(() => list().onEndReached());
  await pass();
  // Page 1 and the failed page 2; reaching the end again has sent nothing. Only Retry asks for
  // page 2 anew.
  expect(server.callsTo(PATH)).toHaveLength(2);
  screen.getByText('First');
  await press('Retry');
  expect(await answer(PATH, page('Second'))).toMatchObject({ pageNum: 2 });
  screen.getByText('Second');
});

// The two balances lie on either side of the limit, which itself is enough to redeem.
it.each([
  [4999, true],
  [5000, false],
])('with %d miles the redemption is held back: %s', async (balance, isDisabled) => {
  enterRewards({ balance });
  await openScreen('EarningsHistory');
  const button = screen.getByRole('button', { name: 'Redeem Miles' });
  expect(Boolean(button.props.accessibilityState?.disabled)).toBe(isDisabled);
});

it.each(['CASHBACK', 'MORVEX_CASHBACK'])(
  'shows no money where a card of %s has earned what this version doesn’t know',
  async (programme) => {
    enterRewards({ loyaltyProjectId: programme });
    await openScreen('EarningsHistory');
    await answer(PATH, page('Points', { loyaltyProjectId: 'POINTS', loyaltyAmnt: 2286 }));
    screen.getByText('2286');
    await press('Points');
    // Once in the row and once in the opened dialog.
    expect(screen.getAllByText('2286')).toHaveLength(2);
    expect(screen.queryByText(/S\$/)).toBeNull();
  },
);

// The fee and the masked card appear together or not at all. A fee of 25 shows both; a fee of 0,
// or an expired posting without one, shows neither.
it.each([
  ['Redeemed', { redeemFee: 25 }, 1],
  ['Redeemed for free', { redeemFee: 0 }, 0],
  ['Expired', { postType: 2 }, 0],
])('tells of miles that were %s which card paid for it: %j', async (title, more, count) => {
  enterRewards();
  await openScreen('EarningsHistory');
  const posting = { loyaltyAmnt: '-5000', cardNumber: '5399810000001848', ...more };
  await answer(PATH, page(title, posting));
  await press(title);
  expect(screen.queryAllByText('Conversion Fee')).toHaveLength(count);
  expect(screen.queryAllByText('5399 **** 1848')).toHaveLength(count);
});
