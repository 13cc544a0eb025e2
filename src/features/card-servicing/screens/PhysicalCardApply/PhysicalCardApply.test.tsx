/*
 * Tests that a physical card is ordered once at most, through lost answers, remounts and a card
 * list that lags behind. Each test opens the screen for a card, presses the button and then
 * answers, refuses or drops the calls in the order in which the hook makes them. The number of
 * order calls and the route in front tell the result.
 */
import { screen } from '@testing-library/react-native';
import { appStore } from '@/engine/store/appStore';
import { frontRoute, openScreen } from '@/testing/openScreen';
import { pass, prepareScreenTests } from '@/testing/prepareScreenTests';
import { press } from '@/testing/userActions';

const { server, answer, refuse } = prepareScreenTests();

const LIST = '/queryList/v5';
const ORDER = '/virtualToPhysical';

const card = (customerCardInfoId: number, physicalActivateFlag = 3) => ({
  customerCardInfoId,
  cardNo: `no-${customerCardInfoId}`,
  cardProductNo: 'UNP002',
  cardProductName: 'Online Card',
  dispalyCardNo2: '**** 3381',
  currencyBalanceView: 0,
  physicalActivateFlag,
});

/**
 * Doubts and running submissions are kept by card id, so each test uses an id of its own.
 */
const open = (id: number, applyPhysicalCardRes = true) =>
  openScreen('PhysicalCardApply', { reCardFee: '15', applyPhysicalCardRes, cardInfo: card(id) });

const orders = () => server.calls.filter(({ path }) => path?.endsWith(ORDER)).length;

it('holds the button until the card tells of the order', async () => {
  await open(1);
  await press('Confirm of issue');
  expect(await answer(ORDER)).toEqual({ cardNo: 'no-1' });
  expect(frontRoute()?.name).toBe('PhysicalCardApply');
  expect(screen.queryByText('Confirm of issue')).toBeNull();
  await answer(LIST, { cardList: [card(1, 1)] });
  expect(frontRoute()?.name).toBe('TabBar');
  screen.getByText('Submitted successfully, please wait patiently');
});

it('never orders a second card after an order without an answer', async () => {
  await open(2);
  await press('Confirm of issue');
  // Without an answer the hook turns to the card list; as that is refused too, the outcome stays
  // unclear and the screen stays open.
  server.lastCallTo(ORDER)?.loseConnection();
  await pass();
  await refuse(LIST);
  screen.getByText(/couldn't confirm whether your new card was ordered/);
  await press('Confirm of issue');
  await answer(LIST, { cardList: [card(2, 1)] });
  // The first list settled the doubt; this one is the reload that follows each order found to be
  // done.
  await answer(LIST, { cardList: [card(2, 1)] });
  expect(orders()).toBe(1);
  expect(frontRoute()?.name).toBe('TabBar');
});

const doubts = () => appStore.getState().global.doubts.map(({ reference }) => reference);

it('remembers an order over a restart, until the server has clearly refused it', async () => {
  await open(5);
  await press('Confirm of issue');
  // Whatever ends the application now, the store keeps this.
  expect(doubts()).toContain('5');
  await refuse(ORDER);
  expect(doubts()).not.toContain('5');
});

it('never orders a second card while the first order is under way', async () => {
  await open(6);
  await press('Confirm of issue');
  screen.unmount();
  // The submission is keyed by the card and outlives the first screen, so the new one shows it as
  // busy.
  await open(6);
  expect(screen.queryByText('Confirm of issue')).toBeNull();
  await answer(ORDER);
  expect(orders()).toBe(1);
});

it('never orders a second card while the list still shows none', async () => {
  server.when(LIST, (call) => call.answer({ cardList: [card(4)] }));
  server.when(ORDER, (call) => call.answer());
  // The first visit leaves a note that the order was taken, as the list doesn't confirm it. The
  // second visit finds that note and ends as done without a call.
  for (const _visit of [1, 2]) {
    await open(4);
    await press('Confirm of issue');
    expect(frontRoute()?.name).toBe('TabBar');
    screen.unmount();
  }
  expect(orders()).toBe(1);
});

it('mails within Singapore alone, unless that was settled before', async () => {
  await open(3, false);
  await answer('/mailingAddress', { addressList: [{ countryCode: 'MY', address: '1 Jalan' }] });
  screen.getByText('1 Jalan');
  await press('Confirm of issue');
  // The address lies outside Singapore and the route doesn't waive the check, so the press orders
  // nothing.
  expect(orders()).toBe(0);
});
