/*
 * Passes amounts through the functions of `wireAmounts` and then through
 * `formattingRequestParams`, the step that would otherwise convert them by name and type, so the
 * expectations show what the server receives. The last two tests cover refused input and reading
 * answers.
 */
import { formattingRequestParams } from '@/engine/http/formattingRequestParams';
import {
  amount,
  amountInCents,
  amountInThousandths,
  asNumber,
  inCents,
  inMajorUnits,
} from './wireAmounts';

// 1.005 gives 100.5 cents and rounds to 101, where binary arithmetic would fall just below the
// half. -12.5 becomes -13, away from zero. 9007199254740993 is beyond the integers that a number
// holds exactly.
it.each([
  [12.5, '1250', '12.5'],
  ['12.50', '1250', '12.50'],
  [0.29, '29', '0.29'],
  [1.005, '101', '1.005'],
  [-0.125, '-13', '-0.125'],
  [0, '0', '0'],
  [1e-7, '0', '0.0000001'],
  [' 1,234.50 ', '123450', '1234.50'],
  ['90071992547409.93', '9007199254740993', '90071992547409.93'],
])('%p goes as %s cents or %s, and reaches the server so', (value, cents, majorUnits) => {
  const amounts = { payAmount: inCents(value), price: inMajorUnits(value) };
  const body = { ...amounts, deeper: amounts, list: [amounts] };
  const expected = { payAmount: cents, price: majorUnits };
  expect(formattingRequestParams(body)).toEqual({
    ...expected,
    deeper: expected,
    list: [expected],
  });
});

it('reaches the server as a number under any name where that is asked for', () => {
  // The values turn into numbers in `toJSON`, hence the comparison after `JSON.stringify`.
  const amounts = { amount: asNumber(inCents(19.99)), payAmount: asNumber(inMajorUnits(19.99)) };
  const sent = JSON.stringify(formattingRequestParams({ ...amounts, list: [amounts] }));
  const expected = { amount: 1999, payAmount: 19.99 };
  expect(JSON.parse(sent)).toEqual({ ...expected, list: [expected] });
});

// `Number` would read blanks as 0 and accept '1e3' and '0x1F'.
it.each([
  '',
  ' ',
  '-',
  'abc',
  '1e3',
  '0x1F',
  '1.2.3',
  '12,50',
  Number.NaN,
  Number.POSITIVE_INFINITY,
])('neither sends nor reads %p as an amount', (value) => {
  expect(() => inCents(value)).toThrow('Not an amount');
  expect(() => inMajorUnits(value)).toThrow('Not an amount');
  for (const read of [amount, amountInCents, amountInThousandths]) {
    expect(read(value)).toBeUndefined();
  }
});

it('reads amounts in the unit that they come in, and never takes an unknown one for 0', () => {
  expect([amount(5), amount('5.00'), amount(null)]).toEqual([5, '5.00', undefined]);
  expect([amountInCents('1999'), amountInCents(29), amountInCents(null)]).toEqual([
    19.99,
    0.29,
    undefined,
  ]);
  expect([amountInThousandths(100000), amountInThousandths({})]).toEqual([100, undefined]);
});
