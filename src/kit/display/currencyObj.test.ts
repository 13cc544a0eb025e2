import {
  currencyObj,
  getCurrencyAmount,
  getCurrencySymbol,
  getCurrencySymbolByCode,
} from './currencyObj';

test('the table holds each currency once, by codes that agree', () => {
  const currencies = Object.entries(currencyObj);
  const withDecimals = (decimals: number) =>
    currencies.filter(([, { decimalPlaces }]) => decimalPlaces === decimals).length;

  expect(currencies).toHaveLength(167);
  expect(new Set(currencies.map(([, { currencyCode }]) => currencyCode)).size).toBe(167);
  expect([-1, 0, 2, 3, 4].map(withDecimals)).toEqual([1, 18, 140, 7, 1]);
  expect(currencyObj.ALL).toEqual({
    currencyCode: '008',
    currencyCodeUpi: 'ALL',
    currencySymbol: 'ALL',
    decimalPlaces: 2,
  });
});

test.each([
  [9999999.216, 'SGD', 'S$9,999,999.22'],
  [1500, 'KRW', '₩1500'],
  [undefined, 'SGD', 'S$0.00'],
  [10, 'toString', '10'],
  [0.00000012, 'DIG', '0.00000012'],
])('writes %s of %s as %s', (amount, code, text) => {
  expect(getCurrencyAmount(amount, code)).toBe(text);
});

test('finds symbols and alphabetic codes', () => {
  expect(['USD', 'DIG', 'XXX', ''].map(getCurrencySymbol)).toEqual(['US$', 'S$', 'S$', 'S$']);
  expect(['702', '036', '36', '000', ''].map(getCurrencySymbolByCode)).toEqual([
    'SGD',
    'AUD',
    '',
    'DIG',
    '',
  ]);
});
