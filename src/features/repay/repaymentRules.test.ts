/*
 * Pins down the rules for amounts, for paying from the account and for the cards on offer, mostly
 * as tables of input and expected result. The order of the checks matters as much as their limits,
 * so several rows break two rules at once.
 */
import { ENV } from '@/engine/environment/env';
import {
  amountOptionsOf,
  amountTextOf,
  defaultOptionOf,
  findAmountFault,
  isRepayable,
  judgeAccountPayment,
} from './repaymentRules';

const { appMode } = ENV;

// ENV is one shared object, so a mode set by one test would otherwise reach the next.
afterEach(() => {
  ENV.appMode = appMode;
});

// 0.001 has too many decimals but is reported as too small, because the limits are checked first.
// 1.234 lies within them and fails on its third decimal.
test.each([
  ['', 'repayment_limit_less'],
  ['0.5', 'repayment_limit_less'],
  ['0.001', 'repayment_limit_less'],
  ['1.234', 'rule_invalid_input'],
  ['12,50', 'rule_invalid_input'],
  ['1.2.3', 'rule_invalid_input'],
  ['1e3', 'rule_invalid_input'],
  ['200000.01', 'repayment_limit_two_thousand'],
  ['200000', undefined],
  ['1', undefined],
  ['1,000.50', undefined],
])('"%s" typed as an amount: %s', (text, fault) => {
  ENV.appMode = 'prod';
  expect(findAmountFault(text)).toBe(fault);
});

it('takes cents in test builds', () => {
  ENV.appMode = 'sit';
  expect(findAmountFault('0.5')).toBeUndefined();
});

// The first amount above zero wins, and -3 counts as 0, which leaves the customer's own amount.
test.each([
  [{ totalDueAmount: 50, statementDueAmount: 900, outStandingAmt: 1200.5 }, 'miniPay', '50.00'],
  [
    { totalDueAmount: 0, statementDueAmount: '0.00', outStandingAmt: '1200.5' },
    'outsPay',
    '1,200.50',
  ],
  [{ totalDueAmount: 0, outStandingAmt: -3 }, 'enterPay', ''],
  [{}, 'enterPay', ''],
] as const)('of %p the customer first sees %s', (card, type, text) => {
  const options = amountOptionsOf(card);
  expect(defaultOptionOf(options)).toBe(type);
  expect(amountTextOf(options, type)).toBe(text);
});

it('takes no due that nobody knows for paid', () => {
  const options = amountOptionsOf({ totalDueAmount: 0, statementDueAmount: 'n/a' });
  expect(options.map(({ amount }) => amount)).toEqual([0, undefined, undefined, undefined]);
});

// With a balance of 0 the outstanding amount isn't compared, so 80 against 50 owed reports the
// short balance.
test.each([
  // More than is owed is refused before what the account lacks.
  [{ amount: 80, balance: 100, outstanding: 50 }, true, false],
  [{ amount: 80, balance: 60, outstanding: 50 }, true, false],
  [{ amount: 80, balance: 60, outstanding: 500 }, false, true],
  [{ amount: 80, balance: 0, outstanding: 50 }, false, true],
  [{ amount: 80, balance: undefined, outstanding: 500 }, false, false],
  [{ amount: 80, balance: '1,000.00', outstanding: '80' }, false, false],
])('from the account, %p', (payment, exceedsOutstanding, balanceShort) => {
  expect(judgeAccountPayment(payment)).toEqual({ exceedsOutstanding, balanceShort });
});

test.each([
  ['ACTIVE', 1, '7', true],
  ['NO_CARD_ACTIVE', '1', '7', true],
  ['ACTIVE', 2, '7', false],
  ['INACTIVE', 1, '7', false],
  ['ACTIVE', 1, '', false],
] as const)(
  'a card that is %s with the block flag %p and the number "%s" is offered: %p',
  (activationCode, cardBlockFlag, cardNo, is) => {
    expect(isRepayable({ activationCode, cardBlockFlag, cardNo })).toBe(is);
  },
);
