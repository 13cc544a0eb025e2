/*
 * Checks what a customer sees of cash loans and transfers: first recordTabs and findLoanCard with
 * tables of cases, then the list and the detail screen against a fake server. A screen test opens
 * a route, settles the waiting calls by their paths with `answer` or `refuse`, and reads the text
 * that is shown then. Because what the hub offers and the list of cards outlive a screen, each
 * test runs as another customer, and the card test sets the list it needs itself.
 */
import { act, screen } from '@testing-library/react-native';
import { appStore } from '@/engine/store/appStore';
import { creditCardSlice } from '@/engine/store/slices/creditCardSlice';
import { UserInfoService } from '@/engine/user/UserInfoService';
import { reportedCalls } from '@/platform/analytics';
import { bareCard } from '@/testing/card';
import { frontRoute, openScreen } from '@/testing/openScreen';
import { prepareScreenTests } from '@/testing/prepareScreenTests';
import { layOut, press } from '@/testing/userActions';
import { setHubProducts } from '../hubProducts';
import { findLoanCard } from './findLoanCard';
import { recordTabs } from './recordTabs';

const { server, answer, refuse } = prepareScreenTests();
const LOANS = '/transaction/record';
const ORDERS = '/pageQuery4app';

let userId = 100;
// Another customer, of whom the hub knows nothing.
beforeEach(() => {
  // The id only grows while these tests run, so the first one is customer 101 and no id comes
  // twice.
  userId += 1;
  UserInfoService.getInstance().saveUserInfo({ userId });
});

const loan = (applyNo: string, status: number) => ({ applyNo, status, applyCash: 900 });
const order = { uniteOrderNo: 'RM1', orderAmount: 100_000 };

// Once the hub has named its products they alone decide on transfers: in the fourth row 'remitto'
// is left out although there may be some. Loans are added from either source, so the third row has
// 'fundra' although the hub names only 'remitto'.
test.each([
  [undefined, false, false, []],
  [undefined, true, true, ['fundra', 'remitto']],
  [['remitto'], true, false, ['fundra', 'remitto']],
  [['fundra'], false, true, ['fundra']],
  [[], false, true, []],
] as const)('a hub with %p, loans: %s, transfers: %s', (hubProducts, loans, transfers, tabs) => {
  const known = { hubProducts, mayHaveLoans: loans, mayHaveTransfers: transfers };
  expect(recordTabs(known)).toEqual(tabs);
});

const cards = ['**** 1848', '5399 **** 1848', '**** 7316 '].map((number) => ({
  dispalyCardNo2: number,
}));

// Spaces don't count: '****7316' finds '**** 7316 '. Two cards end in 1848, so the digits in front
// decide: 5399 picks the second, and 6250, which contradicts that one, leaves the first, which
// shows none. An index of -1 reads undefined from the array and so stands for no card.
test.each([
  ['5399 **** 1848', 1],
  ['****7316', 2],
  ['6250********1848', 0],
  ['**** 0000', -1],
  [' ', -1],
  [undefined, -1],
])('the card %p of a loan is the one at %i', (cardNo, index) => {
  expect(findLoanCard(cards, cardNo)).toBe(cards[index]);
});

test('one kind of records stands alone, and is counted once it is known', async () => {
  await openScreen('CashRecords');
  await answer(ORDERS, { data: [] });
  expect(screen.queryByText('Remitto')).toBeNull();
  // The two loans of status 1 make two rows but a single SUBMITTED in the report, and status 9
  // adds no name to it.
  const loans = [loan('A', 1), loan('B', 2), loan('C', 1), loan('D', 9)];
  await answer(LOANS, { cashRecords: loans, total: 4 });
  expect(screen.getAllByText('Submitted')).toHaveLength(2);
  expect(screen.queryByText('Remitto')).toBeNull();
  expect(JSON.stringify(reportedCalls)).toContain('"visible_status":"SUBMITTED,APPROVED"');
  await press('Approved');
  expect(frontRoute()).toMatchObject({ name: 'CashRecordDetail', params: { applyNo: 'B' } });
});

test('loans that fail to load are offered again, beside the transfers', async () => {
  await openScreen('CashRecords');
  await answer(ORDERS, { data: [order] });
  await refuse(LOANS);
  screen.getByText('Remitto');
  await layOut();
  await press('Retry');
  // The other tab has to stay while the loans load a second time.
  screen.getByText('Remitto');
  await answer(LOANS, { cashRecords: [loan('A', 1)] });
  screen.getByText('Submitted');
});

test('the hub has said that there is nothing', async () => {
  // An empty list is an answer, unlike undefined: it rules transfers out, so no orders are asked
  // for, while the loans still are.
  setHubProducts([]);
  await openScreen('CashRecords');
  await answer(LOANS, { cashRecords: [] });
  screen.getByText('No transactions found');
  expect(server.callsTo(ORDERS)).toHaveLength(0);
});

const details = {
  cardInfo: { cardName: 'Travel Card', cardNo: '****4092' },
  loanCash: 1200,
  currency: 'USD',
  rate: 0,
  payeeAccountInfo: { userName: 'Ann' },
};

test('an approved loan leads to its card', async () => {
  // With no cards in the store the button has to ask the server, which first refuses and then
  // knows of none. Each outcome has its own message.
  act(() => void appStore.dispatch(creditCardSlice.actions.setCreditCardList([])));
  await openScreen('CashRecordDetail', { applyNo: 'A' });
  await answer('/recordDetail', { ...details, status: 2, rate: 12.5 });
  screen.getByText('12.5% p.a.');
  screen.getByText('1,200.00');
  await press('Installments');
  await refuse('/queryList/v5');
  screen.getByText('Failed, please try again');
  await press('Installments');
  await answer('/queryList/v5', { cardList: [] });
  screen.getByText('Card not found');

  const card = {
    ...bareCard,
    currencyBalanceView: 0,
    canLinkDetail: 1,
  };
  // Now the card is in the store, and the press leads on without an answer from the server.
  act(() => void appStore.dispatch(creditCardSlice.actions.setCreditCardList([card])));
  await press('Installments');
  expect(frontRoute()?.name).toBe('CardDetail');
  expect(appStore.getState().creditCard.selCardDetail?.cardNo).toBe('seven');
});

test('a submitted loan has no instalments yet', async () => {
  await openScreen('CashRecordDetail', { applyNo: 'A' });
  // A rate of 0 counts as none, so no "p.a." may appear, and without `cardInfo` there is no card
  // to lead to.
  await answer('/recordDetail', { ...details, cardInfo: undefined, status: 1 });
  screen.getByText('Submitted');
  expect(screen.queryByText(/undefined|p\.a\.|Installments|Contact customer service/)).toBeNull();
  // Its term, its date and four amounts aren't known. A rate or a bank account it may well lack.
  expect(screen.getAllByText('-')).toHaveLength(6);
});
