/*
 * Checks `checkAmount` with a `t` that returns the key and its values.
 */
import { checkAmount } from './useAmountLimits';

const t = (key: string | undefined, values: object = {}) =>
  [key, ...Object.values(values)].join(' ');

// The limits are judged before the decimals: '0.555' is reported as too small.
it.each([
  ['', ''],
  ['1,000', ''],
  ['1000.5', ''],
  ['200000.01', 'common_maximun_text 200000'],
  ['0.5', 'common_minium_text 1'],
  ['0.555', 'common_minium_text 1'],
  ['12.345', 'rule_invalid_input'],
  ['12.3.4', 'rule_invalid_input'],
])('judges the amount "%s"', (text, fault) => {
  expect(checkAmount(text, { min: 1, max: 200_000 }, t as never)).toBe(fault);
});
