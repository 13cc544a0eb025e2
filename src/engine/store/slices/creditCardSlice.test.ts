/*
 * Runs the creditCard reducer on small hand-made states, without a store or server. Besides the
 * stored values the tests check object identity, because an unchanged reference is how selectors
 * and screens can tell that nothing happened.
 */
import type { ServerCardRecord } from '../records/cardRecords';
import { creditCardSlice } from './creditCardSlice';

const { actions, reducer, getInitialState } = creditCardSlice;

const card: ServerCardRecord = {
  customerCardInfoId: 7,
  cardNo: 'opaque',
  cardProductNo: '000001',
  cardProductName: 'Card',
  dispalyCardNo2: '**** 1234',
  currency: 'SGD',
};

// An overdrawn card shows 0, a text with a thousands separator is read as a number, and an unknown
// balance stays undefined instead of turning into 0.
test.each([
  [-25.3, 0],
  ['1,120.5', 1120.5],
  [undefined, undefined],
])('a balance of %p is shown as %p', (currencyBalance, shown) => {
  const state = reducer(undefined, actions.setCreditCardDetail({ ...card, currencyBalance }));
  expect(state.selCardDetail?.currencyBalanceView).toBe(shown);
});

test('the block flag follows the open card only', () => {
  const closed = getInitialState();
  // With no card open the reducer writes nothing, so the very same state returns.
  expect(reducer(closed, actions.setCardBlockFlag(2))).toBe(closed);
  const open = reducer(closed, actions.setCreditCardDetail(card));
  expect(reducer(open, actions.setCardBlockFlag(2)).selCardDetail?.cardBlockFlag).toBe(2);
});

test('the last statement is the first of the periods', () => {
  const periods = [{ statementDate: '2026-02-01' }, { statementDate: '2026-01-01' }];
  const billed = reducer(undefined, actions.setLastPeriodList(periods));
  expect(billed.lastBillPeriod).toEqual(periods[0]);
  const unbilled = reducer(billed, actions.setLastPeriodList([]));
  expect(unbilled).toMatchObject({ lastPeriodList: [], lastBillPeriod: undefined });
});

test('an answer that says the same as the last leaves the identical state', () => {
  // Each call builds new objects, so identity below can only come from comparing contents.
  const list = () => [{ ...card, currencyBalanceView: 0 }];
  const filled = reducer(undefined, actions.setCreditCardList(list()));
  expect(reducer(filled, actions.setCreditCardList(list()))).toBe(filled);
  expect(reducer(filled, actions.setCreditCardList([]))).not.toBe(filled);
});

test('resetting the card-list answer leaves an empty list', () => {
  const answer = { cardList: [{ ...card, currencyBalanceView: 0 }], sgdCardRepaymentInfo: {} };
  const filled = reducer(undefined, actions.setAllRovuvData(answer));
  // toEqual ignores members that are undefined, so the two emptied repayment infos need not be
  // listed.
  expect(reducer(filled, actions.setAllRovuvData()).allRovuvData).toEqual({ cardList: [] });
});
