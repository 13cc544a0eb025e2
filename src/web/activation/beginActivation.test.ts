/*
 * Checks the rules by which one activation ends, without any rendering: the first outcome counts,
 * and a cancel during a check waits for the check's result. The tests call the methods in the
 * order in which a sheet might, and compare the list of codes passed to onDone. An empty list
 * means that the activation has no outcome so far.
 */
import type { CreditCardRecord } from '@/engine/store/records/cardRecords';
import { beginActivation } from './beginActivation';

const card = { customerCardInfoId: 5, cardNo: 'no' } as CreditCardRecord;

function setUp() {
  // The same mock stands for the code check and for the activation, so its call count covers both,
  // and a rejection queued on it hits whichever comes first.
  const post = jest.fn(async (): Promise<unknown> => ({}));
  const onDone = jest.fn();
  const activation = beginActivation(
    { card, context: 'generic' },
    {
      post: post as never,
      activate: post as never,
      onStage: jest.fn(),
      onActivated: jest.fn(),
      onDone,
    },
  );
  return { activation, post, codes: () => onDone.mock.calls.map(([{ code }]) => code) };
}

// Declining gives -200; the closing that follows would give -201, but finish ignores it.
it('ends with the first outcome', () => {
  const { activation, codes } = setUp();
  activation.declineGuide();
  activation.closeSheet();
  expect(codes()).toEqual([-200]);
});

// A check that succeeds leaves the verifying flag on, so the remembered cancel is never acted on
// and activate goes through to code 0.
it('goes on after a cancel during a check that succeeds', async () => {
  const { activation, codes } = setUp();
  const check = activation.submitCode('123456', 's');
  activation.closeSheet();
  await check;
  await activation.activate();
  expect(codes()).toEqual([0]);
});

it('activates nothing when its code turns out right after a sign-out', async () => {
  const { activation, post, codes } = setUp();
  const check = activation.submitCode('123456', 's');
  activation.abandon();
  await check;
  await activation.activate();
  // The one call is the code check. Activate returns before it posts because abandon has marked
  // the activation as finished.
  expect(post).toHaveBeenCalledTimes(1);
  expect(codes()).toEqual([]);
});

it('ends with a cancel during a check that fails', async () => {
  const { activation, post, codes } = setUp();
  post.mockRejectedValueOnce({ code: 10020320, msg: 'Wrong.' });
  const check = activation.submitCode('000000', 's');
  activation.closeSheet();
  // Closing has only been noted so far. The -201 comes when the check rejects, and the rejection
  // still reaches the caller.
  expect(codes()).toEqual([]);
  await expect(check).rejects.toEqual({ code: 10020320, msg: 'Wrong.' });
  expect(codes()).toEqual([-201]);
});

it('stays open after a wrong code until it is closed', async () => {
  const { activation, post, codes } = setUp();
  post.mockRejectedValueOnce({ code: 10020320 });
  await activation.submitCode('000000', 's').catch(() => {});
  expect(codes()).toEqual([]);
  activation.closeSheet();
  expect(codes()).toEqual([-201]);
});

// A plain Error carries no code of its own, so the result falls back to the bridge's network code,
// -3.
it('answers -3 when the activation got no answer', async () => {
  const { activation, post, codes } = setUp();
  post.mockRejectedValueOnce(new Error('Network Error'));
  await activation.activate();
  expect(codes()).toEqual([-3]);
});
