/*
 * Moves the server's clock by hand and checks what becomes of a kept doubt. Time has to be set
 * before `keepDoubt`, which stamps the doubt with it, and again before the question, because age
 * is the difference between the two.
 */
import { UserInfoService } from '@/engine/user/UserInfoService';
import { setServerTime } from '@/testing/setServerTime';
import { findOutcome, isInDoubt, keepDoubt } from './doubts';

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

const SENT = '2027-03-05T12:00:00Z';

it('doubts for a day how a payment has ended', () => {
  setServerTime(SENT);
  keepDoubt('repayment', 'SGD');
  setServerTime('2027-03-06T11:00:00Z');
  expect(isInDoubt('repayment', 'SGD')).toBe(true);
  setServerTime('2027-03-06T13:00:00Z');
  expect(isInDoubt('repayment', 'SGD')).toBe(false);
});

const cannotTell = async () => {
  throw new Error('Network Error');
};

// A plain "not there" counts from 90 seconds on: 70 seconds is still unknown, exactly 90 is not
// done. Without an answer only the day counts, so 6 hours is unknown and 25 is not done.
it.each([
  { at: '2027-03-05T12:00:12Z', seen: 'it', isSeen: async () => true, outcome: 'done' },
  { at: '2027-03-05T12:01:10Z', seen: 'nothing', isSeen: async () => false, outcome: 'unknown' },
  { at: '2027-03-05T12:01:30Z', seen: 'nothing', isSeen: async () => false, outcome: 'notDone' },
  { at: '2027-03-05T18:00:00Z', seen: 'no answer', isSeen: cannotTell, outcome: 'unknown' },
  { at: '2027-03-06T13:00:00Z', seen: 'no answer', isSeen: cannotTell, outcome: 'notDone' },
])('at $at, when the server shows $seen, it is $outcome', async ({ at, isSeen, outcome }) => {
  setServerTime(SENT);
  const doubt = keepDoubt('card', '7');
  setServerTime(at);
  expect(await findOutcome(doubt, isSeen)).toBe(outcome);
  expect(isInDoubt('card', '7')).toBe(outcome !== 'notDone');
});

it('takes nothing for an answer that is about the next customer', async () => {
  setServerTime(SENT);
  const doubt = keepDoubt('card', '7');
  setServerTime('2027-03-05T12:05:00Z');
  // The customer changes while the answer is on its way. Five minutes on, `false` would otherwise
  // mean not done and end the doubt.
  const signInAnother = async () => {
    UserInfoService.getInstance().saveUserInfo({ userId: 8 });
    return false;
  };
  expect(await findOutcome(doubt, signInAnother)).toBe('unknown');
});
