/*
 * Drives a polling by fake timers, with questions that stay open until a test answers or fails
 * them by hand. Each start opens a round; the tests follow which questions it asks and which
 * answers still reach onAnswer. The list of questions, the phone's state and the onAnswer mock are
 * shared, so they are set back before each test.
 */
import { CanceledError } from 'axios';
import { appStore } from '@/engine/store/appStore';
import { globalSlice } from '@/engine/store/slices/globalSlice';
import { createPolling, type PollingOptions, type PollingStep } from './polling';

type Question = { subject: string; answer: (text: string) => void; fail: (reason: Error) => void };

/**
 * Also lets settled promises run their callbacks, so pass() without a time is enough to deliver an
 * answer.
 */
const pass = (milliseconds = 0) => jest.advanceTimersByTimeAsync(milliseconds);
const phone = { isInFront: true };
const questions: Question[] = [];
const onAnswer = jest.fn((answer: string): PollingStep => (answer === 'paid' ? 'stop' : 'again'));

/** A polling every two seconds whose questions wait until the test answers them. */
function open(options: Partial<PollingOptions<string, string>> = {}) {
  const ask = (subject: string) =>
    new Promise<string>((answer, fail) => questions.push({ subject, answer, fail }));
  const all = { ask, onAnswer, interval: 2000, ...options } as PollingOptions<string, string>;
  return createPolling(
    () => all,
    () => phone.isInFront,
  );
}

beforeEach(() => {
  jest.useFakeTimers();
  questions.length = 0;
  phone.isInFront = true;
  // Clears the recorded calls but keeps the implementation that turns 'paid' into 'stop'.
  onAnswer.mockClear();
});
afterEach(() => jest.useRealTimers());

it('asks at every tick, one question at a time, until the answer ends it', async () => {
  open().start('code');
  await pass(1999);
  expect(questions).toHaveLength(0);
  // Now at 8000 ms four ticks have gone by, at 2000, 4000, 6000 and 8000, yet the open first
  // question holds back the others.
  await pass(6001);
  expect(questions).toHaveLength(1);

  questions[0]?.answer('waiting');
  await pass(2000);
  questions[1]?.answer('paid');
  await pass(60_000);
  expect(questions).toHaveLength(2);
  expect(onAnswer.mock.calls).toEqual([
    ['waiting', 'code'],
    ['paid', 'code'],
  ]);
});

it('asks at once and rests after each answer where it is told to, up to its limit', async () => {
  open({ pace: 'pauses', interval: 1000, limit: 3 }).start('order');
  // The rest counts from the answer, not from the question: answered at 700 ms, the first is
  // followed by the second at 1700 ms, not at 1000 ms.
  await pass(700);
  for (const count of [1, 2, 3]) {
    expect(questions).toHaveLength(count);
    questions.at(-1)?.answer('waiting');
    await pass(999);
    expect(questions).toHaveLength(count);
    await pass(1);
  }
  await pass(60_000);
  expect(questions).toHaveLength(3);
});

it('drops what belongs to an earlier round or comes after the stop', async () => {
  const polling = open({ pace: 'pauses' });
  polling.start('old');
  polling.start('new');
  // Were this answer heeded, its 'paid' would end the new round too.
  questions[0]?.answer('paid');
  await pass();
  expect(onAnswer).not.toHaveBeenCalled();

  questions[1]?.answer('waiting');
  await pass(2000);
  polling.stop();
  // The third question was asked before the stop, so its answer arrives with no round left to take
  // it.
  questions[2]?.answer('paid');
  await pass(60_000);
  expect(onAnswer.mock.calls).toEqual([['waiting', 'new']]);
  expect(questions.map(({ subject }) => subject)).toEqual(['old', 'new', 'new']);
});

it('leaves a round alone that was begun while an answer was looked at', async () => {
  const polling = open({
    pace: 'pauses',
    // The 'stop' belongs to the round of 'first', which the start inside this callback has already
    // replaced.
    onAnswer: () => {
      polling.start('renewed');
      return 'stop';
    },
  });
  polling.start('first');
  questions[0]?.answer('ended');
  await pass();
  expect(questions.map(({ subject }) => subject)).toEqual(['first', 'renewed']);
});

it('neither asks nor listens behind another screen, and goes on when it is back', async () => {
  open().start('code');
  await pass(2000);
  phone.isInFront = false;
  // This 'paid' is dropped, so it doesn't end the polling, and the question is asked again after
  // the return.
  questions[0]?.answer('paid');
  await pass(10_000);
  expect(questions).toHaveLength(1);
  expect(onAnswer).not.toHaveBeenCalled();

  phone.isInFront = true;
  await pass(2000);
  questions[1]?.answer('paid');
  await pass();
  expect(onAnswer).toHaveBeenCalledTimes(1);
});

// The number is how many questions there are after two ticks: 2 when the polling went on, 1 when
// it ended. In the last row onFailure would say 'stop', but a cancelled call doesn't get that far.
it.each([
  ['asks again after a failure', new Error('lost'), undefined, 2],
  ['ends with a failure where it is told to', new Error('lost'), 'stop', 1],
  ['takes a cancelled repeat for no failure', new CanceledError('duplicated'), 'stop', 2],
] as const)('%s', async (_, failure, step, count) => {
  open(step && { onFailure: () => step }).start('code');
  await pass(2000);
  questions[0]?.fail(failure);
  await pass(2000);
  expect(questions).toHaveLength(count);
});

it('renews what has expired instead of asking, and tries that again until it has worked', async () => {
  const renewals: (() => void)[] = [];
  const polling = open({
    // The round is 4000 ms old at its second tick, so that tick renews instead of asking.
    isExpired: (_, startedAt) => Date.now() - startedAt >= 4000,
    onExpired: () => new Promise<void>((settle) => renewals.push(settle)),
  });
  polling.start('old');
  await pass(2000);
  questions[0]?.answer('waiting');
  // The ticks at 6000, 8000 and 10000 ms start no second renewal while the first is open.
  await pass(8000);
  expect(renewals).toHaveLength(1);

  // The renewal settles without a new start, so the round is still expired and the next tick tries
  // again.
  renewals[0]?.();
  await pass(2000);
  expect(renewals).toHaveLength(2);
  // A new start counts its age from zero: at its first tick it is 2000 ms old and asks.
  polling.start('new');
  await pass(2000);
  expect(questions.map(({ subject }) => subject)).toEqual(['old', 'new']);
});

it('ends with all shared intervals, also while a question is on its way', async () => {
  const { clearTimers } = globalSlice.actions;
  open({ isShared: true }).start('code');
  await pass(2000);
  // Ends the polling through the store, without a call of its own stop; the answer that follows is
  // dropped.
  appStore.dispatch(clearTimers());
  questions[0]?.answer('paid');
  await pass(10_000);
  expect(questions).toHaveLength(1);
  expect(onAnswer).not.toHaveBeenCalled();
});
