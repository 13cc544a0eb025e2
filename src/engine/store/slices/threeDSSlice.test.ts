/*
 * Checks the guards of the 3-D Secure slice: which actions a challenge accepts at each stage, and
 * which must leave the state untouched. The states below grow out of one another through real
 * actions, from idle over loading, pending and verifying to approved, so a fault in an early step
 * shows in the later cases too. The cases share these states, as the reducer never alters its
 * input.
 */
import type { UnknownAction } from '@reduxjs/toolkit';
import type { ChallengeDetail } from '../records/challengeRecords';
import { type ThreeDSState, threeDSSlice } from './threeDSSlice';

const { actions, reducer, getInitialState } = threeDSSlice;

/**
 * Runs the actions in order from the initial state; without any it returns that state. `reduce`
 * also passes an index and the array, which the reducer ignores.
 */
const after = (...steps: UnknownAction[]): ThreeDSState => steps.reduce(reducer, getInitialState());

const detailOf = (challengeId: string, status: ChallengeDetail['status'] = 'PENDING') => ({
  challengeId,
  cardLast4: '1234',
  amount: '10.00',
  currency: 'SGD',
  merchantName: 'Shop',
  merchantCountry: null,
  createTime: null,
  expiryTime: null,
  serverTime: null,
  status,
  decision: null,
  display: { title: null, desc: null, statusText: null, summary: [] },
  biometricEnrolled: null,
  phoneMask: null,
  redirectAppUrl: null,
  allowedVerifyTypes: [],
});

/**
 * The tests only pass this on and compare it; no clock runs here.
 */
const remaining = { seconds: 60, anchorAt: 0 };
const loaded = (challengeId: string) =>
  actions.loaded({ detail: detailOf(challengeId), remaining });
const settled = (challengeId: string) =>
  actions.settle({ challengeId, reasonCode: 'APPROVED_OTP' });

const idle = after();
const loadingA = after(actions.start('A'));
const pendingA = after(actions.start('A'), loaded('A'));
const verifyingA = reducer(pendingA, actions.verifying());
const approvedA = reducer(verifyingA, settled('A'));

test.each<[string, ThreeDSState, UnknownAction]>([
  ['start of the challenge in hand', pendingA, actions.start('A')],
  ['start during a submit', verifyingA, actions.start('B')],
  ['a detail of another challenge', loadingA, loaded('B')],
  ['a detail after the settlement', approvedA, loaded('A')],
  ['a pending detail as settled', pendingA, actions.detailSettled(detailOf('A'))],
  ['a view before the detail', loadingA, actions.setView('bio')],
  ['a view after the settlement', approvedA, actions.setView('bio')],
  ['a code sent before the detail', loadingA, actions.otpSent({ otpRef: 'r', resendUntil: 1 })],
  ['the code layer of a settled challenge', approvedA, actions.setOtpLayerOpen(true)],
  ['suppressing biometrics after the settlement', approvedA, actions.suppressBio()],
  ['a submit before the detail', loadingA, actions.verifying()],
  ['a failure outside a submit', pendingA, actions.verifyFailed({ otpWrong: true, error: 'x' })],
  ['a settlement while idle', idle, settled('A')],
  ['a settlement of another challenge', pendingA, settled('B')],
  [
    'a second settlement',
    approvedA,
    actions.settle({ challengeId: 'A', reasonCode: 'USER_DENIED' }),
  ],
  ['a countdown after the settlement', approvedA, actions.setRemaining(remaining)],
])('%s changes nothing', (_, state, action) => {
  // `toBe` rather than `toEqual`: a refused action must return the same object. Starting A again
  // while it is pending passes as well, because `isAnsweredHere` is false already and setting it
  // to false is no change.
  expect(reducer(state, action)).toBe(state);
});

test('a settled challenge that is opened again has been answered before', () => {
  expect(approvedA.isAnsweredHere).toBe(true);
  // Only the flag differs: the outcome, the detail and the reason code stay, so the settled
  // challenge can be shown again without being loaded.
  expect(reducer(approvedA, actions.start('A'))).toEqual({ ...approvedA, isAnsweredHere: false });
});

test('a new challenge starts afresh and keeps the banner', () => {
  // Fills members that a new challenge must not inherit: the code data, the withheld biometrics
  // and the error.
  const busy = [
    actions.setBanner('C'),
    actions.otpSent({ otpRef: 'r', resendUntil: 1 }),
    actions.suppressBio(),
    actions.setError('x'),
  ].reduce(reducer, pendingA);
  expect(reducer(busy, actions.start('B'))).toEqual({
    ...getInitialState(),
    status: 'loading',
    challengeId: 'B',
    bannerChallengeId: 'C',
  });
});

test('a failed submit counts wrong codes and goes back to pending', () => {
  // Submits first, because `verifyFailed` is ignored unless the state is verifying.
  const fail = (state: ThreeDSState, ...payload: Parameters<typeof actions.verifyFailed>) =>
    reducer(reducer(state, actions.verifying()), actions.verifyFailed(...payload));

  // Without a count in the payload the slice adds one, 0 to 1. A count that comes along replaces
  // its own, 1 to 3, and a failure without payload leaves it at 3 but still clears the error.
  const once = fail(pendingA, { otpWrong: true, error: 'wrong' });
  expect(once).toMatchObject({ status: 'pending', error: 'wrong', otp: { errCount: 1 } });
  const told = fail(once, { otpWrong: true, otpErrCount: 3 });
  expect(told).toMatchObject({ error: null, otp: { errCount: 3 } });
  expect(fail(told)).toMatchObject({ error: null, otp: { errCount: 3 } });
});

test('a settlement closes the code layer and takes down its own banner', () => {
  const steps = [actions.setOtpLayerOpen(true), actions.setBanner('A'), settled('A')];
  expect(steps.reduce(reducer, pendingA)).toMatchObject({
    status: 'approved',
    reasonCode: 'APPROVED_OTP',
    otpLayerOpen: false,
    remaining: null,
    bannerChallengeId: null,
  });
  // The banner may point to another challenge than the one in hand, and then outlives this
  // settlement.
  const otherBanner = [actions.setBanner('B'), settled('A')].reduce(reducer, pendingA);
  expect(otherBanner.bannerChallengeId).toBe('B');
});
