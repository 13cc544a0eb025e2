/*
 * Checks how answers about online approval are read and how the calls sort their failures. The
 * readers and toConfirmBody are tested directly with plain values. The calls run against a
 * simulated server: a test starts the call, lets the server answer or refuse, and awaits the
 * result only then. The last test switches between a mock back end and the real calls.
 */
import { prepareScreenTests } from '@/testing/prepareScreenTests';
import { getThreeDSApi, sendEnrollOtp, toConfirmBody, verifyAddCardAndEnroll } from './api';
import { setThreeDSMockBackEnd, type ThreeDSMockBackEnd } from './offers/mockBackEnd';
import { toChallengeDetail, toOtpSendResult, toPendingPage } from './records';

const { answer, refuse, server } = prepareScreenTests();

describe('a challenge as the server tells it', () => {
  // Each row pairs the members sent with the members expected back. Unknown or malformed values
  // fall back rather than fail: the status 7 becomes PROCESSING, an expiry time of 'abc' becomes
  // null, and a summary entry without a value is dropped.
  it.each([
    [{ status: 'CANCELLED' }, { status: 'EXPIRED', reasonCode: 'MERCHANT_CANCELLED' }],
    [
      { status: 'PENDING', reasonCode: 'TIMEOUT' },
      { status: 'PENDING', reasonCode: undefined },
    ],
    [
      { status: 'APPROVED', decision: 'APPROVE', reasonCode: 'NEW' },
      { status: 'APPROVED', reasonCode: 'APPROVED_OTP' },
    ],
    [
      { status: 'APPROVED', decision: 'MAYBE' },
      { decision: null, reasonCode: 'OTHER_DEVICE_HANDLED' },
    ],
    [{ status: 7 }, { status: 'PROCESSING', reasonCode: 'OTHER_DEVICE_HANDLED' }],
    [
      { expiryTime: '1700000000000', serverTime: 0 },
      { expiryTime: 1.7e12, serverTime: null },
    ],
    [
      { expiryTime: 'abc', createTime: -5 },
      { expiryTime: null, createTime: null },
    ],
    [
      { amount: 12.5, cardLast4: 1848 },
      { amount: '12.5', cardLast4: '' },
    ],
    [{ amount: null }, { amount: '' }],
    [{ allowedVerifyTypes: ['OTP', 'OTP', 'SMS'] }, { allowedVerifyTypes: ['OTP'] }],
    [{ allowedVerifyTypes: [] }, { allowedVerifyTypes: ['BIOMETRIC', 'OTP'] }],
    [{ biometricEnrolled: '0' }, { biometricEnrolled: false }],
    [{ biometricEnrolled: 'perhaps' }, { biometricEnrolled: null }],
    [
      { display: { title: '', summary: [null, { key: 'region', value: 'SG' }, { key: 'x' }] } },
      { display: { title: null, summary: [{ key: 'region', label: null, value: 'SG' }] } },
    ],
  ])('%j is read as %j', (sent, read) => {
    // Compares the listed members alone, so a row needn't spell out the whole challenge.
    expect(toChallengeDetail(sent)).toMatchObject(read);
  });

  it('fills a page with what can be read', () => {
    const records = [{ challengeId: '1' }, null, { challengeId: '2' }];
    // The null record is dropped, and without a total from the server the two readable items are
    // counted instead.
    expect(toPendingPage({ records })).toMatchObject({ items: { length: 2 }, total: 2 });
    // A total sent as text is turned into a number, and wins over the count of items.
    expect(toPendingPage({ records, total: '25' }).total).toBe(25);
  });

  // cooldownSec goes before cooldown, even when it is 0. A negative or unreadable value gives 60
  // seconds.
  it.each([
    [{ cooldown: 15 }, 15],
    [{ cooldownSec: 0, cooldown: 15 }, 0],
    [{ cooldownSec: -1 }, 60],
    [{ cooldownSec: 'x' }, 60],
  ])('%j lets another code be asked for after %i seconds', (sent, cooldownSec) => {
    expect(toOtpSendResult(sent)).toMatchObject({ cooldownSec });
  });
});

// The first code isn't in THREEDS_CODE, so it counts as 'auth' through LOGOUT_CODES; the second is
// NOT_LOGGED_IN. The third is ALREADY_HANDLED, which leaves the login alone.
it.each([
  ['a login that ended', 11020090, 'auth'],
  ['a login that this service misses', 16060620, 'auth'],
  ['anything else', 16060610, 'business'],
])('tells %s by its code', async (_name, code, kind) => {
  // Not awaited yet: the promise can't settle before the server refuses on the next line.
  const failing = getThreeDSApi().submitChallenge({ challengeId: '1', method: 'REJECT' });
  await refuse('/challenge/confirm', { code, msg: 'No', data: { remainingAttempts: 2 } });
  expect(await failing).toMatchObject({ ok: false, kind, code, data: { remainingAttempts: 2 } });
});

// Both codes are numbers, yet they don't end as a refusal, because the confirmation may have gone
// through. Reading them as 'business' would tell the customer that it failed.
it.each([
  ['has had the request before', 11010130],
  ['is still at it', 10040110],
])('takes a server that %s for a lost answer', async (_name, code) => {
  const failing = getThreeDSApi().submitChallenge({ challengeId: '1', method: 'REJECT' });
  await refuse('/challenge/confirm', { code, msg: 'Repeated request' });
  // The result carries neither the code nor the server's text, so a caller can't mistake it for a
  // judgement. A msg that is undefined would pass, since toEqual ignores such members.
  expect(await failing).toEqual({ ok: false, kind: 'network' });
});

it('fails without an answer, and with one that lacks what was asked for', async () => {
  server.when('/challenge/confirm', (call) => call.loseConnection());
  const broken = await getThreeDSApi().submitChallenge({ challengeId: '1', method: 'REJECT' });
  expect(broken).toEqual({ ok: false, kind: 'network', msg: 'Network Error' });

  const detail = getThreeDSApi().fetchChallengeDetail('1');
  // The answer succeeds but has no challengeId, which makes it an empty detail with the code of
  // NOT_FOUND.
  await answer('/challenge/detail', { status: 'PENDING' });
  expect(await detail).toMatchObject({ ok: false, code: 16060600, msg: 'empty detail' });

  const code = sendEnrollOtp();
  await answer('/enroll/otp/send', {});
  expect(await code).toMatchObject({ ok: false, kind: 'business', msg: 'empty otpRef' });
});

it('binds a card also when no credential comes with it', async () => {
  const binding = verifyAddCardAndEnroll({ cardNo: '5399', sessionId: 's', otp: '123456' });
  const body = await answer('/binding/verifyCode', {});
  // The flag that asks for a credential is added by the call; the caller passes the proof alone.
  expect(body).toEqual({ cardNo: '5399', sessionId: 's', otp: '123456', needBiometricToken: true });
  expect(await binding).toEqual({ ok: true, data: { token: null } });
});

it('sends with a decision only what belongs to it', () => {
  // Holds more than any one method needs, so each case below shows what is left out: a rejection
  // drops both proofs, and an approval keeps the one of its own method.
  const proof = { challengeId: '1', token: 't', otpCode: '123456' };
  expect(toConfirmBody({ ...proof, method: 'REJECT' })).toEqual({
    challengeId: '1',
    approved: false,
  });
  expect(toConfirmBody({ ...proof, method: 'FINGERPRINT' })).toEqual({
    challengeId: '1',
    approved: true,
    verifyType: 'BIOMETRIC',
    token: 't',
  });
  expect(toConfirmBody({ ...proof, method: 'OTP' })).toEqual({
    challengeId: '1',
    approved: true,
    verifyType: 'OTP',
    otpCode: '123456',
  });
});

it('asks a mock back end only while a scenario is armed there', async () => {
  const fetchPendingList = jest.fn(async () => ({ ok: true, data: { items: [], total: 0 } }));
  // Changed halfway through the test, after the api object was fetched, to show that the choice is
  // made at each call and not in getThreeDSApi.
  let scenario: string | null = 'pending';
  const backEnd = { getThreeDSMock: () => scenario, mockThreeDSApi: { fetchPendingList } };
  setThreeDSMockBackEnd(backEnd as unknown as ThreeDSMockBackEnd);
  const api = getThreeDSApi();
  await api.fetchPendingList();
  scenario = null;
  const real = api.fetchPendingList({ current: 2, size: 10 });
  expect(await answer('/challenge/list', {})).toEqual({ current: 2, size: 10 });
  await real;
  // Still one call, so the second request went to the server and not to the mock.
  expect(fetchPendingList).toHaveBeenCalledTimes(1);
  // Takes the mock away again, so that it isn't left in place after this test.
  setThreeDSMockBackEnd(undefined);
});
