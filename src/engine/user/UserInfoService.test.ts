/*
 * Runs the profile service against a fake store that has a single slot, `stored`. Reads take the
 * slot at once, while writes and deletes change it through promises, as the service queues them.
 * Fake timers move the clock for the five-minute memory and for slow operations alike, so a test
 * has to advance time before it looks at what was stored.
 */
import { secureStore } from '@/platform/secureStore';
import { UserInfoService } from './UserInfoService';

jest.mock('@/platform/secureStore', () => ({
  secureStore: { getItemSync: jest.fn(), setItem: jest.fn(), deleteItem: jest.fn() },
}));

const store = jest.mocked(secureStore);
let stored: string | null;
let service: UserInfoService;

/**
 * Advancing by 0 ms lets pending promise callbacks run. Saving and clearing return before the
 * store has changed, so `stored` and the log are only settled after this.
 */
const flush = () => jest.advanceTimersByTimeAsync(0);

beforeEach(() => {
  jest.useFakeTimers();
  stored = null;
  // Built directly rather than with `getInstance`, so that no memory, cleared flag or queue passes
  // from one test to the next.
  service = new UserInfoService();
  store.getItemSync.mockReset().mockImplementation(() => stored);
  store.setItem.mockReset().mockImplementation(async (_, text) => {
    stored = text;
  });
  store.deleteItem.mockReset().mockImplementation(async () => {
    stored = null;
  });
});

afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test('saves the known members over the record it has', async () => {
  const answer = { userId: 5, username: 'Ann', areaCode: '+65', token: 'not the profile' };
  service.saveUserInfo(answer);
  // `undefined` leaves "Ann" in place, while `null` is saved as a value. The readable number joins
  // the area code of the first answer with the number of this one.
  service.saveUserInfo({ username: undefined, nationality: null, phoneNumber: btoa('81234567') });
  await flush();

  const expected = {
    userId: 5,
    username: 'Ann',
    areaCode: '+65',
    nationality: null,
    phoneNumber: btoa('81234567'),
    phoneNumberDecode: '+65 81234567',
  };
  expect(service.getUserInfo()).toEqual(expected);
  expect(JSON.parse(stored ?? '')).toEqual(expected);
});

// Both ids are falsy, so the merge falls back to the known 5, while the new name is still taken.
test.each([null, ''])('keeps the id of the customer when an answer has %j for it', (userId) => {
  service.saveUserInfo({ userId: 5, username: 'Ann' });
  service.saveUserInfo({ userId, username: 'Anna' });
  expect(service.getUserInfo()).toEqual({ userId: 5, username: 'Anna' });
});

// Without an area code the blank still leads the text. "*" is no Base64, so decoding throws and
// the member stays undefined.
test.each([
  [{ phoneNumber: btoa('81234567') }, ' 81234567'],
  [{ areaCode: '+65', phoneNumber: '*' }, undefined],
])('reads the phone number of %j as %p', (given, readable) => {
  service.saveUserInfo(given);
  expect(service.getUserInfo()?.phoneNumberDecode).toBe(readable);
});

test('trusts its memory for five minutes, then asks the store again', () => {
  stored = '{"userId":1}';
  expect(service.getUserInfo()).toEqual({ userId: 1 });
  stored = '{"userId":2}';
  // The age is now exactly 300,000 ms, and only a greater one expires; the next millisecond makes
  // the service read the store again.
  jest.advanceTimersByTime(300_000);
  expect(service.getUserInfo()).toEqual({ userId: 1 });
  jest.advanceTimersByTime(1);
  expect(service.getUserInfo()).toEqual({ userId: 2 });
});

test('an empty store is asked each time', () => {
  expect([service.getUserInfo(), service.getUserInfo()]).toEqual([null, null]);
  expect(store.getItemSync).toHaveBeenCalledTimes(2);
});

test('a slow delete neither brings the last user back nor removes the next one', async () => {
  stored = '{"userId":1,"username":"Last"}';
  // The delete takes effect after 1000 ms, and the write waits behind it in the queue. Were both
  // started at once, the write would land first and the delete would wipe user 2.
  store.deleteItem.mockImplementation(async () => {
    await new Promise((resolve) => setTimeout(resolve, 1000));
    stored = null;
  });

  service.clearUserInfo();
  // `stored` still holds user 1 here; the cleared flag alone hides it. It also keeps the name
  // "Last" out of the record saved next.
  expect(service.getUserInfo()).toBeNull();
  service.saveUserInfo({ userId: 2 });
  await jest.advanceTimersByTimeAsync(2000);
  expect(stored).toBe('{"userId":2}');
});

test('failures of the store end in the log', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  const failure = new Error('locked');
  store.getItemSync.mockImplementation(() => {
    throw failure;
  });
  store.setItem.mockRejectedValue(failure);
  store.deleteItem.mockRejectedValue(failure);

  expect(service.getUserInfo()).toBeNull();
  service.clearUserInfo();
  // Saving looks up the known record first, but after a clear it doesn't ask the store, hence a
  // single read warning below. The failed delete is caught within the queue, so the write is still
  // tried.
  service.saveUserInfo({ userId: 1 });
  await flush();

  // Memory is set before the write starts, so the record is available although the store refused
  // it.
  expect(service.getUserInfo()).toEqual({ userId: 1 });
  expect(warn.mock.calls).toEqual([
    ['UserInfoService: failed to read user_info from SecureStore', failure],
    ['UserInfoService: failed to delete user_info from SecureStore', failure],
    ['UserInfoService: failed to write user_info to SecureStore', failure],
  ]);
});
