/*
 * Plays the mock API as a caller would: it arms a scenario, makes calls, and compares the answers
 * and what they leave behind. The run and the armed scenario live in modules and would carry over,
 * so each test starts with a new run and nothing armed. Answers arrive after a delay, which the
 * helpers pass by moving the fake clock before they await the promise.
 */
import { ENV } from '@/engine/environment/env';
import { MOCK_OTP_OK } from './mockOtp';
import { newMockChallengeId, resetThreeDSMockRun } from './mockRun';
import { mockThreeDSApi as api } from './mockThreeDSApi';
import { THREEDS_MOCK_SCENARIOS, type ThreeDSMockScenario } from './scenarios';
import {
  armThreeDSMockFromPush,
  getThreeDSMock,
  noteMockPushedId,
  setThreeDSMock,
} from './threeDSMock';

beforeEach(() => {
  jest.useFakeTimers();
  // The reset also takes a new number, so ids from earlier tests don't come back.
  resetThreeDSMockRun();
  setThreeDSMock(null);
});
afterEach(() => jest.useRealTimers());

/**
 * The call is made while the argument is evaluated, so its timer already exists when the clock
 * moves by the mock's 400 ms. Every use therefore also adds 400 ms to the time that challenges
 * see.
 */
async function arrived<Answer>(answer: Promise<Answer>): Promise<Answer> {
  jest.advanceTimersByTime(400);
  return answer;
}
const detail = (id: string) => arrived(api.fetchChallengeDetail(id));
const enter = (challengeId: string, otpCode: string) =>
  arrived(api.submitChallenge({ challengeId, method: 'OTP', otpCode }));
/**
 * Gives the ids in the order of the list, or false for a failed answer, which equals no list.
 */
const waiting = async () => {
  const answer = await arrived(api.fetchPendingList({ status: 'PENDING' }));
  return answer.ok && answer.data.items.map(({ challengeId }) => challengeId);
};

/**
 * The new id becomes the current one, which counts as waiting until it is answered.
 */
function play(scenario: ThreeDSMockScenario): string {
  setThreeDSMock(scenario);
  return newMockChallengeId();
}

/**
 * These shapes are partial, since toMatchObject passes over fields that they don't name.
 */
const pending = { ok: true, data: { status: 'PENDING', biometricEnrolled: true } };
const ended = (status: string, reasonCode: string) => ({ ok: true, data: { status, reasonCode } });
const elsewhere = ended('APPROVED', 'OTHER_DEVICE_HANDLED');
const approved = ended('APPROVED', 'APPROVED_FINGERPRINT');
const done = { ok: true };

/** What each scenario says of a challenge, of its approval, and of the challenge afterwards. */
const PLAYS: Record<ThreeDSMockScenario, [object, object, object]> = {
  pending: [pending, done, approved],
  pendingNoBio: [{ ok: true, data: { biometricEnrolled: false } }, done, approved],
  multiPending: [{ ok: true, data: { biometricEnrolled: false } }, done, approved],
  expired: [ended('EXPIRED', 'TIMEOUT'), done, approved],
  smsSwitched: [ended('EXPIRED', 'SWITCHED_TO_SMS'), done, approved],
  otherDevice: [elsewhere, done, approved],
  processing: [ended('PROCESSING', 'OTHER_DEVICE_HANDLED'), done, approved],
  alreadyHandled: [pending, { kind: 'business', code: 16060610 }, elsewhere],
  networkErr: [{ kind: 'network' }, { kind: 'network' }, { kind: 'network' }],
  auth401: [{ kind: 'auth', code: 401 }, { kind: 'auth', code: 401 }, { kind: 'auth' }],
  realBio: [{ ok: true, data: { biometricEnrolled: null } }, done, approved],
  shortExpire: [pending, done, approved],
  otpOnly: [{ ok: true, data: { allowedVerifyTypes: ['OTP'] } }, done, approved],
};

// The third answer shows whether the approval was recorded. Most scenarios record it, even those
// that began as ended; alreadyHandled only marks a hand-off, and networkErr and auth401 change
// nothing.
test.each(THREEDS_MOCK_SCENARIOS.map(({ key }) => key))('%s plays its part', async (scenario) => {
  const challengeId = play(scenario);
  const [before, answer, after] = PLAYS[scenario];
  expect(await detail(challengeId)).toMatchObject(before);
  const approval = api.submitChallenge({ challengeId, method: 'FINGERPRINT' });
  expect(await arrived(approval)).toMatchObject(answer);
  expect(await detail(challengeId)).toMatchObject(after);
});

test('The right code approves, the third wrong one ends the challenge', async () => {
  const first = play('pendingNoBio');
  for (const remainingAttempts of [2, 1]) {
    const refusal = { code: 16060640, data: { remainingAttempts } };
    expect(await enter(first, '000000')).toMatchObject(refusal);
  }
  // The last attempt gets a code of its own and no count of attempts. The decision stays null
  // afterwards, as the user neither approved nor rejected.
  expect(await enter(first, '000000')).toMatchObject({ code: 16060641 });
  expect(await detail(first)).toMatchObject({
    data: { status: 'REJECTED', decision: null, reasonCode: 'VERIFY_FAILED_LIMIT' },
  });

  // Wrong codes are counted for each challenge apart, so the new one starts with all its attempts.
  const second = newMockChallengeId();
  expect(await enter(second, MOCK_OTP_OK)).toMatchObject({ ok: true });
  expect(await detail(second)).toMatchObject({ data: { display: { title: '交易已验证' } } });
});

test('An answer says what held when it was asked for', async () => {
  const challengeId = play('pending');
  // The clock stands still until the rejection and the change of scenario are through. The answer
  // was worked out at this call, so neither can reach it.
  const asked = api.fetchChallengeDetail(challengeId);
  void api.submitChallenge({ challengeId, method: 'REJECT' });
  setThreeDSMock('networkErr');
  expect(await arrived(asked)).toMatchObject(pending);
  // An outcome outlasts the scenario in which it was reached.
  expect(await detail(challengeId)).toMatchObject(ended('REJECTED', 'USER_DENIED'));
});

test('The time of a challenge runs from the moment at which it was first asked for', async () => {
  const challengeId = play('shortExpire');
  // This minute is far longer than the 5000 ms lifetime, yet doesn't count, as nobody has asked
  // for the challenge.
  jest.advanceTimersByTime(60_000);
  const first = await detail(challengeId);
  const { createTime, expiryTime } = first.ok ? first.data : {};
  expect(Number(expiryTime) - Number(createTime)).toBe(5000);
  // The first answer took 400 ms, so this brings the time since the first request to exactly 5000
  // ms. A challenge has expired at that very moment, not only after it.
  jest.advanceTimersByTime(4600);
  expect(await detail(challengeId)).toMatchObject(ended('EXPIRED', 'TIMEOUT'));
});

describe('The list', () => {
  it('has what waits, with siblings, until it is answered', async () => {
    const challengeId = play('multiPending');
    // Of the three ids noted here, 'another' lacks the mock prefix and is dropped, and the current
    // one is listed once though it was also pushed.
    noteMockPushedId('mock-3ds-pushed');
    noteMockPushedId('another');
    noteMockPushedId(challengeId);
    // Settles this id alone, so its sibling with the -b ending goes on waiting.
    await enter(challengeId, MOCK_OTP_OK);
    const siblings = [`${challengeId}-b`, 'mock-3ds-pushed', 'mock-3ds-pushed-b'];
    expect(await waiting()).toEqual(siblings);
    // This scenario isn't one that lists, so nothing shows although the pushed ids are still
    // remembered.
    setThreeDSMock('expired');
    expect(await waiting()).toEqual([]);
    // Forgets the pushed ids and takes the current one off the list until another is made.
    resetThreeDSMockRun();
    setThreeDSMock('multiPending');
    expect(await waiting()).toEqual([]);
  });

  it('comes in pages, the samples after what waits', async () => {
    play('pending');
    // One waiting challenge and nine samples make 10. The third page of four starts at index 8,
    // which leaves two.
    const answer = await arrived(api.fetchPendingList({ size: 4, current: 3 }));
    expect(answer).toMatchObject({ data: { items: { length: 2 }, total: 10 } });
    setThreeDSMock(null);
    expect(await arrived(api.fetchPendingList())).toEqual({
      ok: true,
      data: { items: [], total: 0 },
    });
  });
});

test('Only mock challenges are known, and only while a scenario is armed', async () => {
  expect(await detail(newMockChallengeId())).toMatchObject({ code: -1, msg: 'mock off' });
  expect(await arrived(api.sendOtp('abc'))).toMatchObject({ code: -1, msg: 'mock off' });
  setThreeDSMock('pending');
  expect(await detail('abc')).toMatchObject({ code: 16060600 });
});

describe('A push', () => {
  // Puts the replaced appMode back, so that it doesn't reach the next test.
  afterEach(() => jest.restoreAllMocks());

  // A row holds the pushed id, the scenario that the push names, what is armed before, and what is
  // armed after.
  it.each([
    ['names its scenario', 'mock-3ds-7', 'otpOnly', 'expired', 'otpOnly'],
    ['leaves what is armed', 'mock-3ds-7', undefined, 'expired', 'expired'],
    ['names none that there is', 'mock-3ds-7', 'toString', 'expired', 'expired'],
    ['arms the plainest', 'mock-3ds-7', undefined, null, 'pendingNoBio'],
    ['announces a real challenge', 'abc', 'otpOnly', null, null],
  ] as const)('%s', (_name, challengeId, named, before, after) => {
    jest.replaceProperty(ENV, 'appMode', 'sit');
    setThreeDSMock(before);
    armThreeDSMockFromPush(challengeId, named);
    expect(getThreeDSMock()).toBe(after);
  });

  it('arms nothing in production', () => {
    jest.replaceProperty(ENV, 'appMode', 'prod');
    armThreeDSMockFromPush('mock-3ds-7', 'otpOnly');
    expect(getThreeDSMock()).toBeNull();
  });
});
