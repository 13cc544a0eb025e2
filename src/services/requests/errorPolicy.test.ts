/*
 * Checks two separate decisions about a failed call: what the user is told, and whether the server
 * has refused it or may have carried it out. The notices depend on path, failure and the display
 * rules below; the second decision looks at the failure alone.
 */
import { AxiosError } from 'axios';
import { chooseNotice, isOutcomeUnclear, isRefusal } from './errorPolicy';

/**
 * Codes listed twice show that the last list wins: 8 gets 6000 and not 5000, 2 opens `Home` and
 * doesn't stay. 10 stands under a key that is no number, so its toast has no duration.
 */
const display = {
  time: { 5000: [7, 8], 6000: [8], long: [10] },
  strongCue: { slight: [1, 2, 12060290], Home: [2] },
};

/**
 * The default path is neither a change nor on the silent list, so the failure alone decides.
 */
const choose = (failure: object, path = '/pay') => chooseNotice(path, failure, display);

it.each([
  ['a load that takes too long', { message: 'timeout of 10000ms exceeded', code: 'ECONNABORTED' }],
  ['a cancelled duplicate', { message: '[pendingQueen] duplicated', code: 'ERR_CANCELED' }],
  ['a code that is handled elsewhere', { code: 15010040, msg: 'x' }],
  ['a payment key that is no longer valid', { code: 16060460, msg: 'x' }],
  ['an answer without a text', { code: 9 }],
  ['an answer without a code', { msg: 'x' }],
])('says nothing about %s', (_, failure) => {
  expect(choose(failure)).toEqual({ kind: 'none' });
});

it('says that the outcome of a change is unclear when its time is over, also with a query', () => {
  const path = '/velk-service-user/fomoPay/order/submit/v2';
  for (const address of [path, `${path}?orderNo=1`]) {
    const notice = choose({ message: 'timeout of 60000ms exceeded' }, address);
    expect(notice).toEqual({ kind: 'unclear' });
  }
});

// The silent list is compared with the whole path, so a query is enough to miss it. A failure with
// a `message` is settled before that list is looked at.
it('keeps silent for listed paths, as they are written, but not about the transport', () => {
  const path = '/velk-service-auth/userInfo/loginStatus';
  const refusal = { code: 11020090, msg: 'out' };
  expect(choose(refusal, path)).toEqual({ kind: 'none' });
  expect(choose(refusal, `${path}?x=1`)).toEqual({ kind: 'logout', text: 'out' });
  expect(choose({ message: 'Network Error' }, path)).toMatchObject({ kind: 'transport' });
});

it.each([
  [
    { code: 10021220, msg: 'x' },
    { kind: 'unavailable', code: 10021220 },
  ],
  [
    { code: 10040110, msg: 'x' },
    { kind: 'unavailable', code: 10040110 },
  ],
  [
    { code: 1, msg: 'x' },
    { kind: 'dialog', text: 'x', route: undefined, offersBack: false },
  ],
  [
    { code: 2, msg: 'x' },
    { kind: 'dialog', text: 'x', route: 'Home', offersBack: false },
  ],
  [
    { code: 12060290, msg: 'x' },
    { kind: 'dialog', text: 'x', route: undefined, offersBack: true },
  ],
  [
    { code: 7, msg: 'x' },
    { kind: 'toast', text: 'x', duration: 5000 },
  ],
  [
    { code: 8, msg: 'x' },
    { kind: 'toast', text: 'x', duration: 6000 },
  ],
  [
    { code: 9, msg: 'x' },
    { kind: 'toast', text: 'x' },
  ],
  [
    { code: 10, msg: 'x' },
    { kind: 'toast', text: 'x' },
  ],
])('tells of %j with %j', (failure, notice) => {
  expect(choose(failure)).toEqual(notice);
});

// The two answers are never both true, but both can be false: with an ended login or an outdated
// key the call was turned away before anyone judged it, so nothing was carried out. The gateway's
// page has no code at all, and what can't be placed counts as unclear.
it.each<[string, unknown, isJudgement: boolean, isUnclear: boolean]>([
  ['a refused password', { code: 16060410, msg: 'Wrong' }, true, false],
  ['a time-out of the client', new AxiosError('timeout of 10000ms exceeded'), false, true],
  ['a time-out behind the server', { code: 10040110, msg: 'x' }, false, true],
  ['a login that has ended', { code: 11020090, msg: 'x' }, false, false],
  ['an outdated key', { code: 16060460, msg: 'x' }, false, false],
  ['a request that came twice', { code: 11010130, msg: 'x' }, false, true],
  ['a page of a gateway', '<html>', false, true],
])(
  'takes %s for a judgement: %3$s; leaves its outcome unclear: %4$s',
  (_, failure, ...expected) => {
    expect([isRefusal(failure), isOutcomeUnclear(failure)]).toEqual(expected);
  },
);
