import { scanStep, stepWithoutCode } from './scanSteps';

const holder = { isLoggedIn: true, hasCards: true };
const newcomer = { isLoggedIn: true, hasCards: false };
// Cards of whoever was signed in last may still be known.
const stranger = { isLoggedIn: false, hasCards: true };
const actionUrl = 'https://a.example';

test.each([
  [{ scanType: 1, actionUrl }, holder, { kind: 'furtherCard', page: actionUrl }],
  [{ action: '1', scanType: 2, actionUrl }, holder, { kind: 'furtherCard' }],
  [{ action: '1', scanType: 3 }, holder, { kind: 'furtherCard' }],
  [{}, holder, { kind: 'furtherCard' }],
  [{ scanType: 1, actionUrl }, newcomer, { kind: 'firstCard' }],
  [{ scanType: 1, actionUrl }, stranger, { kind: 'signIn' }],
  [{ action: '2', actionUrl }, stranger, { kind: 'webPage', url: actionUrl }],
  [{ action: '2' }, holder, { kind: 'nothing' }],
  [{ action: '3', actionUrl }, holder, { kind: 'nothing' }],
])('the code %j leads %j to %j', (code, applicant, step) => {
  expect(scanStep(code, applicant)).toEqual(step);
});

test('without a code, everybody begins at the list or at the choice of how to apply', () => {
  expect([holder, newcomer, stranger].map((one) => stepWithoutCode(one).kind)).toEqual([
    'furtherCard',
    'firstCard',
    'signIn',
  ]);
});
