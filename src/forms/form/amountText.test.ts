/*
 * Checks amount texts through their whole use: typed key by key, opened for editing, read as
 * numbers, formatted, and converted into US dollars.
 */
import {
  deleteKey,
  editableAmount,
  estimateInUsd,
  formatAmount,
  isZeroAmount,
  readAmount,
  typeKey,
} from './amountText';

/**
 * Replays the keys from left to right, each on the text that the one before it left; "<" stands
 * for the delete key.
 */
const press = (keys: string, start = '', maxLength = 10) =>
  [...keys].reduce(
    (text, key) => (key === '<' ? deleteKey(text) : typeKey(text, key, maxLength)),
    start,
  );

test.each([
  ['12.507', '12.50', 'a third decimal'],
  ['1.2.3', '1.23', 'a second point'],
  ['.5', '5', 'a leading point'],
  ['0.', '0.', ''],
  ['0.05', '0.05', ''],
  ['12345678901', '1234567890', 'an eleventh digit'],
  ['123456789.5', '123456789.', 'a decimal beyond the length'],
  ['12.50<<7', '12.7', ''],
  ['<', '', ''],
  ['1<.', '', 'a point after everything was deleted'],
])('the keys %s give %p: ignored is %p', (keys, text) => {
  expect(press(keys)).toBe(text);
});

// A refused key gives back the text with its commas, while a deletion drops them: "1,000.00" goes
// through "1000.0" and "1000." to "1000", and then takes the 5.
test.each([
  // An amount set from outside may still be formatted while keys are pressed.
  ['1,000.00', '5', '1,000.00'],
  ['1,000.00', '<<<5', '10005'],
  ['1,000.500', '7', '1,000.500'],
])('%s and the keys %s give %s', (start, keys, text) => {
  expect(press(keys, start)).toBe(text);
});

test.each([
  ['1,000.00', '1000'],
  ['1,000.50', '1000.50'],
  ['5.000', '5'],
  ['1,005.005', '1005.005'],
  ['100', '100'],
  ['0.00', '0'],
  ['0.', '0.'],
  ['', ''],
])('%p opens as %p', (formatted, editable) => {
  expect(editableAmount(formatted)).toBe(editable);
});

// 1.005 has to become 1.01 although its binary value lies slightly below 1.005, which is why the
// rounding is done on decimals.
test.each([
  ['1000', 2, 1000, '1,000.00'],
  ['1,234,567.8', 2, 1234567.8, '1,234,567.80'],
  ['0.05', 2, 0.05, '0.05'],
  ['1.005', 2, 1.01, '1.01'],
  ['100.50', 0, 101, '101'],
  ['5', 3, 5, '5.000'],
  ['12.3', undefined, 12.3, '12.30'],
  ['12.', 2, 12, '12.00'],
  ['', 2, 0, '0.00'],
])('%p with %p decimals is the amount %p, shown as %p', (text, decimals, amount, shown) => {
  expect(readAmount(text, decimals)).toBe(amount);
  expect(formatAmount(text, decimals)).toBe(shown);
});

test('only texts of zeros are amounts of nothing', () => {
  expect(['0', '00', '0.', '0.0', '0.00'].filter(isZeroAmount)).toHaveLength(5);
  expect(['', '0.01', '10', '0.10'].filter(isZeroAmount)).toHaveLength(0);
});

// 100 / 1.35 * 1.01 is 74.8148, so the next cent is 74.82. The other rows differ in the third
// decimal of a cent: 100.0001 cents count as 100, but 100.001 cents go up to 101.
test.each([
  [100, { rate: 1.35, markup: 0.01 }, '74.82'],
  [1, { rate: 0.999999, markup: 0 }, '1.00'],
  [1, { rate: 0.99999, markup: 0 }, '1.01'],
])('%p at %p costs %s US dollars', (amount, terms, estimate) => {
  expect(estimateInUsd(amount, terms)).toBe(estimate);
});
