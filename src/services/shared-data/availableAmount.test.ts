/*
 * Checks that a card's spendable sum takes in the account of its currency only with a `vaBinding`
 * of 1: 100 and '1,020.50' make 1120.5.
 */
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { availableAmount } from './availableAmount';

const card = { currencyBalanceView: 100, currency: 'SGD' } as CreditCardRecord;

it('counts the account of its currency with a card that is linked to it', () => {
  const accounts = { SGD: { availableBalance: '1,020.50' }, USD: { availableBalance: 7 } } as never;
  expect(availableAmount(card, accounts)).toBe(100);
  expect(availableAmount({ ...card, vaBinding: 0 }, accounts)).toBe(100);
  expect(availableAmount({ ...card, vaBinding: 1 }, accounts)).toBe(1120.5);
  // Null says that there is no account and adds 0; a missing key leaves the sum unknown.
  expect(availableAmount({ ...card, vaBinding: 1 }, { SGD: null })).toBe(100);
  expect(availableAmount({ ...card, vaBinding: 1 }, {})).toBeNaN();
});
