/*
 * Checks the rules for typed amounts and for payable cards, with tables of inputs that include
 * malformed ones.
 */
import { canPay, isOutOfRange, isTooLow, limitDecimals } from './transferRules';

const limits = { min: 30, singleMax: 200_000 };

it.each([
  ['12.345', '12.34'],
  ['12.3', '12.3'],
  ['12.', '12.'],
  ['1.234.5', '1.23'],
])('keeps the cents of %s as %s', (typed, kept) => {
  // Only the first two parts around the dots count once cents are cut: "1.234.5" splits into 1,
  // 234 and 5, which gives "1.23".
  expect(limitDecimals(typed)).toBe(kept);
});

it.each([
  { text: '', isRed: false, isStopped: true },
  { text: '29.99', isRed: true, isStopped: true },
  { text: '30', isRed: false, isStopped: false },
  { text: '1,000', isRed: false, isStopped: false },
  // Whether that much may be sent, the server decides.
  { text: '200000.01', isRed: true, isStopped: false },
  { text: '50.1.2', isRed: true, isStopped: true },
  { text: '150,50', isRed: true, isStopped: true },
])('takes "$text" as it should', ({ text, isRed, isStopped }) => {
  // The two differ for an empty text, which stops the transfer without turning red, and above
  // singleMax, which turns red without stopping it.
  expect(isOutOfRange(text, limits)).toBe(isRed);
  expect(isTooLow(text, limits)).toBe(isStopped);
});

const card = {
  customerCardInfoId: 1,
  cardNo: 'one',
  cardProductNo: '',
  cardProductName: '',
  dispalyCardNo2: '',
  currencyBalanceView: 100,
  currency: 'SGD',
  cardActivateFlag: 0,
  showCardFlag: 1,
  cardBlockFlag: '1',
} as const;

it('offers cards that are usable, shown and not blocked', () => {
  // Each change breaks one condition of a card that otherwise passes, so an empty result proves
  // that every one of them is enough to refuse it.
  const others = [{ cardActivateFlag: 1 }, { showCardFlag: 0 }, { cardBlockFlag: 2 }];
  expect(canPay(card)).toBe(true);
  expect(others.filter((change) => canPay({ ...card, ...change }))).toEqual([]);
});
