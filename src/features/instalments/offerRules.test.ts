/*
 * Pins down the choice of the first term, the rate that is charged and the advertising text, by
 * tables of raw values as the server may send them.
 */
import {
  defaultTermIndex,
  effectiveRate,
  formatRate,
  isDiscounted,
  promotionTagText,
} from './offerRules';

// Only a real `true` counts, neither 'true' nor 1. Of several the first wins, and without one it
// is term 0.
test.each([
  [[], 0],
  [[undefined, 'true', 1], 0],
  [[false, true, true], 1],
])('of the marks %p, term %p is chosen first', (marks, index) => {
  expect(defaultTermIndex(marks.map((defaultSelected) => ({ defaultSelected })))).toBe(index);
});

// The string '0' is a genuine discount to nothing, whereas the number 0 means that none is given.
test.each([
  [3, 2.5, '2.5%', true],
  ['3.00', '2.50', '2.5%', true],
  [10, '9', '9%', true],
  [3, '0', '0%', true],
  [3, 3, '3%', false],
  [3, 4, '3%', false],
  [3, 0, '3%', false],
  [3, '', '3%', false],
  [3, undefined, '3%', false],
  [undefined, 2, '%', false],
  ['free', 'none', 'free%', false],
])('of the rates %p and %p, %p is charged', (feeRate, discountFeeRate, shown, discounted) => {
  const rates = { feeRate, discountFeeRate };
  expect(formatRate(effectiveRate(rates))).toBe(shown);
  expect(isDiscounted(rates)).toBe(discounted);
});

test('a term is advertised in the language of the application alone', () => {
  const option = { offerTagEn: ' Best value ', offerTagZh: ' ' };
  expect(promotionTagText(option, 'en')).toBe('Best value');
  expect(promotionTagText(option, 'zh')).toBe('');
  expect(promotionTagText({}, 'en')).toBe('');
});
