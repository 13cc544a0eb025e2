/*
 * Tests a challenge from its first code to its single outcome, with a mocked `post`, fake timers
 * and the recorded analytics calls. `setUp` begins the challenge with a chosen first answer, and
 * `settle` lets that answer arrive before a test goes on. Later answers are queued on `post` just
 * before the step that uses them. The checks look at what reached `onDone`, `onView`,
 * `tellFailure` and the tracking.
 */
import { reportedCalls } from '@/platform/analytics';
import { beginChallenge, mapBackendErr } from './beginChallenge';
import type { ChallengeRequest } from './runWithChallenge';

/**
 * Has to count as a loan application path, or nothing would be tracked and the lists of results
 * would be empty.
 */
const LOAN = '/velk-service-transaction/fundra/private/v1/loan/apply';
const sent = {
  sessionId: 's1',
  otpPrefix: 'ABC',
  maskedMobile: '****4567',
  resendIntervalSeconds: 30,
};

// The timers are faked before any challenge can start its expiry, and the shared list is emptied
// in place so that no test sees another's calls.
beforeEach(() => {
  jest.useFakeTimers();
  reportedCalls.length = 0;
});

afterEach(() => jest.useRealTimers());

/**
 * The first answer is queued before `beginChallenge`, which posts at once. An Error or anything
 * with a truthy `code` rejects; later posts without a queued answer resolve to {}.
 */
function setUp(changes: Partial<ChallengeRequest> = {}, firstAnswer: unknown = sent) {
  const post = jest.fn(async (_path: string, _body?: unknown): Promise<unknown> => ({}));
  if (firstAnswer instanceof Error || Object(firstAnswer).code)
    post.mockRejectedValueOnce(firstAnswer);
  else post.mockResolvedValueOnce(firstAnswer);
  const tellFailure = jest.fn();
  const onView = jest.fn();
  const onDone = jest.fn();
  const request = {
    path: LOAN,
    challengeId: 'c',
    challengeType: 'SMS_OTP',
    maskedMobile: '',
    expireSeconds: 0,
    ...changes,
  };
  const challenge = beginChallenge(request, { post: post as never, tellFailure, onView, onDone });
  return { challenge, post, tellFailure, onView, onDone };
}

const settle = () => jest.advanceTimersByTimeAsync(0);
/**
 * The page view is tracked without a `result`, hence the leading undefined in the expected lists.
 */
const trackedResults = () => reportedCalls.map(({ values }) => Object(values[1]).result);

it.each([
  ['a text', 'proof'],
  ['a record', { ticket: 'proof' }],
])(
  'ends with the proof, %s; the closing of the sheet that follows is no cancel',
  async (_, checkCredentials) => {
    const { challenge, post, onView, onDone } = setUp();
    await settle();
    expect(onView).toHaveBeenLastCalledWith({
      show: true,
      optPrefix: 'ABC',
      phoneNum: '****4567',
      resendIntervalSeconds: 30,
    });
    post.mockResolvedValueOnce({ checkCredentials });
    await challenge.verify('123456');
    // Stands for the sheet's closing; `onDone` must still have just the one call.
    challenge.cancel();
    expect(post.mock.lastCall?.[1]).toEqual({
      challengeId: 'c',
      sessionId: 's1',
      otpCode: '123456',
    });
    expect(onDone.mock.calls).toEqual([[{ code: 0, checkCredentials, sessionId: 's1' }]]);
    expect(onView).toHaveBeenLastCalledWith({ show: false });
    expect(trackedResults()).toEqual([undefined, 'success']);
  },
);

it('lets the user try again after a wrong code, but not once the server has given up', async () => {
  const { challenge, post, onDone } = setUp();
  await settle();
  // This code isn't among the ending ones, so the challenge stays open; 10022150 below is, and
  // becomes -601.
  const wrong = { code: 10020320, msg: 'The code is not correct.' };
  post.mockRejectedValueOnce(wrong);
  await expect(challenge.verify('000000')).rejects.toBe(wrong);
  expect(onDone).not.toHaveBeenCalled();

  post.mockResolvedValueOnce({ ...sent, sessionId: 's2' });
  await challenge.resend(jest.fn(), jest.fn());
  const expired = { code: 10022150, msg: 'Expired.' };
  post.mockRejectedValueOnce(expired);
  await expect(challenge.verify('000000')).rejects.toBe(expired);
  // The resend's answer replaced the session, so the second attempt must carry 's2' instead of
  // 's1'.
  expect(post.mock.lastCall?.[1]).toMatchObject({ sessionId: 's2' });
  expect(onDone.mock.calls).toEqual([[{ code: -601, msg: 'Expired.' }]]);
});

it('takes an accepted code without a proof for a failure', async () => {
  // The verification gets the default {}, which has no proof, and without a failure to read the
  // fallback -603 serves as code and as message.
  const { challenge, onDone } = setUp();
  await settle();
  await challenge.verify('123456');
  expect(onDone.mock.calls).toEqual([[{ code: -603, msg: '-603' }]]);
});

it('expires, sheet or no sheet, and ignores what comes late', async () => {
  const { challenge, post, onDone } = setUp({ expireSeconds: 30 });
  // One millisecond short of the 30 seconds; the step of 1 below fires the expiry while the
  // verification is still waiting.
  await jest.advanceTimersByTimeAsync(29_999);
  let answer = (_proof: unknown) => {};
  post.mockReturnValueOnce(
    new Promise((resolve) => {
      // The executor runs at once, so `answer` is the real resolver by the time it is called.
      answer = resolve;
    }),
  );
  const verification = challenge.verify('123456');
  await jest.advanceTimersByTimeAsync(1);
  answer({ checkCredentials: 'proof' });
  await verification;
  expect(onDone.mock.calls).toEqual([[{ code: -601, msg: 'challenge expired' }]]);
});

it('repeats no call when its code turns out right after a sign-out', async () => {
  const { challenge, post, onDone } = setUp();
  await settle();
  post.mockResolvedValueOnce({ checkCredentials: 'proof' });
  const verification = challenge.verify('123456');
  // Abandoned while the answer is under way: the proof arrives, but the challenge already counts
  // as finished.
  challenge.abandon();
  await verification;
  expect(onDone).not.toHaveBeenCalled();
});

it.each([
  [{ challengeType: 'FACE' }, sent, { code: -605, msg: 'unsupported challenge type' }],
  [{}, new Error(''), { code: -603, msg: '-603' }],
  [{}, { code: 10022160, msg: 'Not yours.' }, { code: -602, msg: 'Not yours.' }],
  [{}, { code: 5, msg: '' }, { code: -603, msg: '5' }],
])('shows no sheet for %j when the first answer is %j', async (changes, answer, result) => {
  const { tellFailure, onView, onDone } = setUp(changes, answer);
  await settle();
  // Only the FACE row has `sent` as its answer. It ends before any post, so there is no failure to
  // tell; the other rows fail on the first code and tell it once.
  expect(tellFailure.mock.calls).toEqual(answer === sent ? [] : [[answer]]);
  expect(onDone.mock.calls).toEqual([[result]]);
  expect(onView).not.toHaveBeenCalledWith(expect.objectContaining({ show: true }));
});

it('sends another code, and ends only with the refusals that are final', async () => {
  const { challenge, post, onDone } = setUp();
  await settle();
  const onSent = jest.fn();
  const onFailed = jest.fn();
  post.mockResolvedValueOnce({ ...sent, sessionId: 's2' });
  await challenge.resend(onSent, onFailed);
  post.mockRejectedValueOnce({ code: 5, msg: 'Later.' });
  await challenge.resend(onSent, onFailed);
  // Code 5 doesn't end the challenge, so its message goes to `onFailed`; 10022190 below does, and
  // goes to `onDone` as -604.
  expect([onSent.mock.calls, onFailed.mock.calls]).toEqual([[[]], [['Later.']]]);
  expect(trackedResults()).toEqual([undefined, 'resend_success', 'resend_failed']);

  post.mockRejectedValueOnce({ code: 10022190, msg: 'Too many.' });
  await challenge.resend(onSent, onFailed);
  expect(onDone.mock.calls).toEqual([[{ code: -604, msg: 'Too many.' }]]);
});

it('reports nothing of other calls than the loan application', async () => {
  // With another path both the page view and the cancellation go untracked.
  const { challenge } = setUp({ path: '/other' });
  await settle();
  challenge.cancel();
  expect(reportedCalls).toEqual([]);
});

test('a failure keeps its own words', () => {
  // With no message the code itself becomes the text. 10020340 has its own mapping to -603, while
  // 1 has none and takes the fallback that was passed.
  expect(mapBackendErr({ code: 10020340 })).toEqual({ code: -603, msg: '10020340' });
  expect(mapBackendErr({ code: 1 }, -600)).toEqual({ code: -600, msg: '1' });
});
