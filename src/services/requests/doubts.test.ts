import { setServerTime } from '@/testing/setServerTime';
import { isInDoubt, keepDoubt } from './doubts';

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

it('doubts for a day how a payment has ended', () => {
  setServerTime('2027-03-05T12:00:00Z');
  keepDoubt('repayment', 'SGD');
  setServerTime('2027-03-06T11:00:00Z');
  expect(isInDoubt('repayment', 'SGD')).toBe(true);
  setServerTime('2027-03-06T13:00:00Z');
  expect(isInDoubt('repayment', 'SGD')).toBe(false);
});
